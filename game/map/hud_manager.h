#pragma once

#include "engine/base/vector.h"
#include "game/core/singleton.h"

namespace voyage {

/// The tools around the map, which come and go with it, and the coin counter. There are none yet.
class HUDManager : public Singleton<HUDManager> {
public:
    enum class TopMenuState { None, WorldSelection, LevelSection };

    void SetGameState(TopMenuState /*i_State*/) {}
    void ShowTopMenu(bool /*i_ShowInfos*/, bool /*i_ShowOptions*/) {}
    void RefreshMenuState() {}
    void ShowCoinsIncreaseAnim() {}
    /// Where trails of coins end.
    Vector3 GetCurrencyPosition() const { return {}; }
    Vector3 GetTravelBonusPosition() const { return {}; }
    void RefreshTravelBonus() {}
    void UpdateInboxNotif() {}
    void OnQuestSeen() {}
};

}  // namespace voyage
