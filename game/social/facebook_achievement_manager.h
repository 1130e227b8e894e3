#pragma once

#include <string>

#include "engine/data/json.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Achievements that the social network shows. It isn't connected yet.
class FacebookAchievementManager : public Singleton<FacebookAchievementManager> {
public:
    enum class Feeds {
        PassAFriend = 5,
        NewHighScore = 7,
        BeatingFriendScore = 8,
        RankFirstAmongFriends = 9,
        LeaderAmongFriends = 11,
        SocialButterfly5 = 18,
        SocialButterfly10,
        SocialButterfly25,
        SocialButterfly50,
        SocialButterfly100,
        EarnedProfile,
        EarnedCardBack,
        UnlockSouvenir1  ///< and five more
    };

    void UnlockAchievement(Feeds) {}
    void UnlockAchievement(const std::string& /*i_Name*/) {}

    // nothing to keep in the save document yet
    void ResetData() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
};

}  // namespace voyage
