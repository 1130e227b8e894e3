#pragma once

#include <vector>

#include "game/core/managers/singleton.h"
#include "game/player/level_place.h"
#include "game/social/facebook_user.h"

namespace voyage {

class LeaderboardLine;

/// Compares the player's score in a level with his friends' best. It keeps nothing: every answer is made from the
/// friends as they are now.
class LeaderboardManager : public Singleton<LeaderboardManager> {
public:
    struct Entry {
        FacebookUserPtr m_User;
        int m_BestScore;
    };

    /// In the selected level.
    bool HasBeatenFriendScore(int i_OldScore, int i_NewScore) const;
    /// False where no friend has played.
    bool IsRankedNumberOneForSpecificLevel(int i_WorldIndex, int i_LevelIndex, bool i_Airport, int i_Score) const;
    /// The best three of a level. A player who is not among them takes the last place.
    std::vector<Entry> GetShownEntries(const LevelPlace& i_Level) const;
    void CreateLeaderboard(const LevelPlace& i_Level, const Ref<LeaderboardLine>& i_Template,
                           SceneObject& i_Parent) const;
};

}  // namespace voyage
