/*
 * Puts the game back to the state of a new player and keeps the journal's notification counts.
 * Reset empties the player's own records first and then the managers that have sections in the
 * save. UpdateRewardsAvailable counts the open souvenirs afresh from the levels, which call it
 * whenever their progression is refreshed, and hands out the decks and frames that belong to them.
 * Listeners hear of new counts through m_NotificationCallback. AppVersionIsUpToDate lets the
 * levels decide which migrations an older document needs.
 */
#include "game/player/game_infos.h"

#include <algorithm>

#include "game/core/run/application_settings.h"
#include "game/core/values/string_extension.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/economy/store/annuity_manager.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_achievement_manager.h"

namespace voyage {
namespace {

// An absent version counts as this one, so it is older than whatever version is asked for, unless
// that is all zeros too.
constexpr const char* NO_VERSION = "0.0.0";

/// Unlocks the decks and frames among them. Who has them already gets nothing.
void GiveDecksAndFrames(const std::vector<Reward>& rewards, bool trackMetrics) {
    // Rewards of other kinds are skipped here, because the same lists come by again at each
    // recount.
    for (const Reward& reward : rewards)
        if (reward.IsIndexReward())
            Reward::GiveReward(reward, GameLocation::ID::Passport, {}, {}, true, trackMetrics);
}

}  // namespace

void GameInfos::Describe(Members& members) {
    members.State("m_PlayerData", m_PlayerData);
    members.State("m_BoosterData", m_BoosterData);
    members.State("m_PowerUpData", m_PowerUpData);
    members.State("m_UnlockedData", m_UnlockedData);
    members.State("m_UserAttributesData", m_UserAttributesData);
    members.State("m_DailyShown", m_DailyShown);
    members.State("m_VideoForBoosterAvailable", m_VideoForBoosterAvailable);
    members.State("m_NbNotifDeck", m_NbNotifDeck);
    members.State("m_NbNotifFrame", m_NbNotifFrame);
    members.State("m_RewardsAvailable", m_RewardsAvailable);
}

void GameInfos::Reset() {
    // With the running versions noted, a document that lacks them does not look like an update
    // when it is read afterwards.
    m_ServerVersion = ServerManager::Instance()->GetServerVersion();
    m_BuildVersion = ApplicationSettings::GetSVNVersion();
    m_PlayerData.Reset();
    m_PlayerData.IntializeAfterLoad();
    m_BoosterData.Reset();
    m_PowerUpData.Reset();
    m_UnlockedData.Reset();
    const auto levels = LevelManager::Instance();
    levels->m_LevelData.Reset();
    levels->m_LevelData.UpdateComingSoon();
    levels->SetLastLandmarkVoyagePlayed(-1);
    TutorialManager::Instance()->Reset();
    m_PrivateData = {};
    m_UserAttributesData.Reset();
    QuestManager::Instance()->ResetData();
    GiftManager::Instance()->ResetData();
    DailyRewardManager::Instance()->ResetData();
    InboxManager::Instance()->ResetData();
    FacebookAchievementManager::Instance()->ResetData();
    AnnuityManager::Instance()->ResetData();
    TravelBonusManager::Instance()->ResetData();
    // Stays behind the reset of the levels, which refreshes the progression and so recounts the
    // rewards; a number counted there does not survive.
    m_NbNotifDeck = m_NbNotifFrame = m_RewardsAvailable = 0;
    m_DailyShown = m_MigratedFromTicketToCoins = m_ConvertedTicketsToCoinsShown = false;
    m_VideoForBoosterAvailable = true;
    m_PreviousAppVersion = NO_VERSION;
}

// Compares number by number from the left, so 2.10.0 is later than 2.9.0, and 2.0.5 fails against
// 2.1.0 at the second part. Parts that one side lacks are not looked at: 2.1 is up to date for
// 2.1.0.
bool GameInfos::AppVersionIsUpToDate(const std::string& i_Version) const {
    const auto own = StringExtension::Split(m_PreviousAppVersion.empty() ? NO_VERSION : m_PreviousAppVersion, '.');
    const auto wanted = StringExtension::Split(i_Version, '.');
    for (std::size_t i = 0; i < own.size() && i < wanted.size(); ++i)
        if (const int a = Json(own[i]).AsInt(), b = Json(wanted[i]).AsInt(); a != b)
            return a > b;
    return true;
}

void GameInfos::UpdateRewardsAvailable(bool i_TrackMetrics) {
    const int before = m_RewardsAvailable;
    m_RewardsAvailable = 0;
    // A souvenir that is open but not collected counts; its decks and frames are given in both
    // cases. With three open and one of them collected the count is 2, and the rewards of three
    // are gone through.
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        if (world.m_IsComingSoon)
            continue;
        const auto& souvenirs = world.m_CollectionItem.m_ItemsInfo;
        for (std::size_t i = 0; i < souvenirs.size(); ++i) {
            if (!souvenirs[i].m_IsUnlocked)
                continue;
            if (!world.IsSouvenirStateCollected(static_cast<int>(i)))
                ++m_RewardsAvailable;
            // A world may list fewer rewards than souvenirs.
            if (i < world.m_Rewards.size())
                GiveDecksAndFrames(world.m_Rewards[i], i_TrackMetrics);
        }
    }
    // Raised only on a change, since refreshing the progression often ends with the same count.
    if (m_RewardsAvailable != before)
        m_NotificationCallback.Raise();
}

int GameInfos::GetTotalNotif() const {
    return ClampedSum(ClampedSum(m_NbNotifDeck, m_NbNotifFrame, 0), m_RewardsAvailable);
}

void GameInfos::SetNbNotifDeck(int i_Count) {
    m_NbNotifDeck = std::max(i_Count, 0);  // one that he had already brought no news
    m_NotificationCallback.Raise();
}

void GameInfos::SetNbNotifFrame(int i_Count) {
    m_NbNotifFrame = std::max(i_Count, 0);
    m_NotificationCallback.Raise();
}

}  // namespace voyage
