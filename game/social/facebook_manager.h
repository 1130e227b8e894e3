#pragma once

#include <string>
#include <vector>

#include "game/core/singleton.h"
#include "game/social/facebook_user.h"

namespace voyage {

/// The social network's part in the game: friends, invitations, its own events. It isn't connected yet: nobody is
/// logged in and there are no friends.
class FacebookManager : public Singleton<FacebookManager> {
public:
    bool CheckPassedFriends = false;

    bool IsUserLoggedIn() const { return false; }
    void ClearAllOperations() {}
    FacebookUser* GetMyUser() const { return nullptr; }
    std::vector<FacebookUser*> GetFriendList() const { return {}; }
    std::vector<FacebookUser*> GetPassedFriends() { return {}; }
    FacebookUser* GetBeatenFriendWithLowestScore(int /*i_WorldIndex*/, int /*i_LevelIndex*/, bool /*i_Airport*/,
                                                 int /*i_OldScore*/, int /*i_NewScore*/) const {
        return nullptr;
    }
    void LogAchievedLevelEvent(const std::string& /*i_LevelName*/) {}
    void LogCompletedTutorialEvent(const std::string& /*i_ContentId*/, bool /*i_Success*/) {}
    void LogSpentCreditsEvent(const std::string& /*i_ContentId*/, const std::string& /*i_ContentType*/, int /*i_Count*/,
                              float /*i_TotalValue*/) {}
};

}  // namespace voyage
