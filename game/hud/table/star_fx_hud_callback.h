#pragma once

#include "engine/scene/component.h"
#include "game/player/level_infos.h"

namespace voyage {

class InGameHUDWindow;

/// Sits on the animation of a star that falls into its hole in the HUD, and tells when it is there.
class StarFxHUDCallback : public Component {
public:
    void RefreshStar();
    void Describe(Members& members) override;

private:
    Ref<InGameHUDWindow> m_HudWindow;
    LevelInfos::StarFlag m_StarFlag = LevelInfos::StarFlag::None;
};

}  // namespace voyage
