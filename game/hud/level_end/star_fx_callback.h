#pragma once

#include "engine/scene/component.h"
#include "game/player/level_infos.h"

namespace voyage {

class GameWinPopup;

/// Sits on the animation of a star that falls into its hole in the win popup, and tells when it is there.
class StarFxCallback : public Component {
public:
    void RefreshStar();
    void PlaySound();

    void Describe(Members& members) override;

private:
    Ref<GameWinPopup> m_WinWindow;
    LevelInfos::StarFlag m_StarFlag = LevelInfos::StarFlag::None;
};

}  // namespace voyage
