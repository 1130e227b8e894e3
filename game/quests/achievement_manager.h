#pragma once

#include "game/core/managers/singleton.h"

namespace voyage {

/// Achievements of the game itself. There are none yet.
class AchievementManager : public Singleton<AchievementManager> {
public:
    void InternalResetLevelAchievements() {}
};

}  // namespace voyage
