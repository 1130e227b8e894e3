#pragma once

#include "game/core/managers/singleton.h"

namespace voyage {

/// Friends' best results in a level. Without a social network there are none.
class LeaderboardManager : public Singleton<LeaderboardManager> {
public:
    bool HasBeatenFriendScore(int /*i_OldScore*/, int /*i_NewScore*/) const { return false; }
    bool IsRankedNumberOneForSpecificLevel(int /*i_WorldIndex*/, int /*i_LevelIndex*/, bool /*i_Airport*/,
                                           int /*i_Score*/) const {
        return false;
    }
};

}  // namespace voyage
