#pragma once

#include "engine/scene/component.h"
#include "game/player/level_infos.h"

namespace voyage {

/// Score, stars, clock and card counter of the running level. It shows nothing yet.
class InGameHUDProgressionView : public Component {
public:
    void RefreshTime() {}
    void RefreshCardCount() {}
    void WinGame() {}
    void CheckScoreStarUnlock() {}
    void RemoveScoreStar() {}
    void SetUnlockedStar(LevelInfos::StarFlag /*i_StarFlag*/) {}
    Ref<SceneObject> GetTimeBonusFXContainer() const { return {}; }
};

}  // namespace voyage
