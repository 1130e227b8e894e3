#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/data/json.h"
#include "game/core/managers/singleton.h"
#include "game/social/achievements/facebook_achievement.h"

namespace voyage {

/// Knows the achievements that the social network shows, keeps in the save document which of them the player has, and
/// publishes each once, when it is unlocked. Lives as long as the game.
class FacebookAchievementManager : public Singleton<FacebookAchievementManager> {
public:
    /// Each is called like its achievement.
    enum class Feeds {
        Test,
        NewWorld,
        HighScore,
        NewDeck,
        NewFrame,
        PassAFriend,
        WinALevel,
        NewHighScore,
        BeatingFriendScore,
        RankFirstAmongFriends,
        SuperCombo,
        LeaderAmongFriends,
        WinAChallenge,
        DailyStreak3Days,
        DailyStreak7Days,
        DailyStreak14Days,
        DailyStreak21Days,
        DailyStreak30Days,
        SocialButterfly5,
        SocialButterfly10,
        SocialButterfly25,
        SocialButterfly50,
        SocialButterfly100,
        EarnedProfile,
        EarnedCardBack,
        UnlockSouvenir1,
        UnlockSouvenir2,
        UnlockSouvenir3,
        UnlockSouvenir4,
        UnlockSouvenir5,
        UnlockSouvenir6
    };

    /// A name without a record does nothing.
    void UnlockAchievement(Feeds i_Feed);
    void UnlockAchievement(const std::string& i_Name);
    bool IsAchievementUnlocked(const std::string& i_Name) const;
    /// Null when there is none.
    const FacebookAchievement* GetFacebookAchievement(const std::string& i_Name) const;

    void ResetData() { m_UnlockedAchievements.clear(); }
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json) { DeserializeV2(i_Json); }
    void DeserializeV2(const Json& i_Json);

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    struct Entry {
        const FacebookAchievement* m_Record;
        AssetBundleUtility::City m_City;
    };

    /// The own server has another address at every start, so its pages are written when they are needed.
    static void HandPageToOwnServer(const Entry& entry);

    std::vector<FacebookAchievement> m_AchievementsData;
    std::map<std::string, Entry> m_Achievements;
    std::vector<std::string> m_UnlockedAchievements;  ///< in the order in which they came
};

const std::vector<EnumerationWord>& WordsOf(const FacebookAchievementManager::Feeds*);

}  // namespace voyage
