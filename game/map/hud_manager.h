#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The tools around the map. There are none yet.
class HUDManager : public Singleton<HUDManager> {
public:
    enum class TopMenuState { None };

    void SetGameState(TopMenuState) {}
    void ShowTopMenu(bool /*i_ShowInfos*/, bool /*i_ShowOptions*/) {}
    void ShowCoinsIncreaseAnim() {}
};

}  // namespace voyage
