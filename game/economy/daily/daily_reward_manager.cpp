/*
 * Decides whether the daily reward is due, keeps its date and streak, and leads from one reward
 * window to the next. AttemptToShowDailyReward checks the conditions, ShowDailyReward counts the
 * day and opens the window, and DailyRewardDone either opens a paid pick or calls back. From the
 * opening until the window reports CountAsReceived, m_SavedWhileOwed holds the state from before
 * the day, and Serialize returns that instead of the current one.
 */
#include "game/economy/daily/daily_reward_manager.h"

#include <algorithm>
#include <utility>

#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/economy/daily/daily_reward_card_popup.h"
#include "game/economy/daily/daily_reward_collect_popup.h"
#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/saved_section.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

using Feeds = FacebookAchievementManager::Feeds;

// Keys in the saved game: with another spelling the date and streak of existing saves would not be
// found.
constexpr const char* TokenLastDailyRewardReceived = "LastDailyRewardReceived";
constexpr const char* TokenConsecutiveDailyReward = "ConsecutiveDailyReward";

// Longest first, because CountDay stops at the first entry that is reached: a streak of 22 unlocks
// the one for 21 days.
constexpr std::pair<int, Feeds> STREAK_ACHIEVEMENTS[] = {{30, Feeds::DailyStreak30Days},
                                                         {21, Feeds::DailyStreak21Days},
                                                         {14, Feeds::DailyStreak14Days},
                                                         {7, Feeds::DailyStreak7Days},
                                                         {3, Feeds::DailyStreak3Days}};

bool IsOffered() {
    return Remote<bool>("Engagement.Daily Reward.Enabled");
}

DateTime DayStamp(DateTime date) {
    return date.Midnight() + TimeSpan::FromSeconds(1);
}

// Whole days since 00:00:01 on the day of that date. After a reward on Monday at 18:00 it is still
// 0 at midnight, and 1 from one second past.
int DaysSince(DateTime date) {
    return (ServerTime::UtcNow() - DayStamp(date)).Days();
}

}  // namespace

// The pointer is not read; its type alone selects the overload.
const std::vector<EnumerationWord>& WordsOf(const DailyRewardManager::DailyRewardType*) {
    using enum DailyRewardManager::DailyRewardType;
    static const std::vector<EnumerationWord> words{{"Card", Card}, {"Wheel", Wheel}, {"Collect", Collect}};
    return words;
}

void DailyRewardManager::Describe(Members& members) {
    members.Field("m_DailyRewardType", m_DailyRewardType);
    members.State("m_ConsecutiveDailyReward", m_ConsecutiveDailyReward);
}

void DailyRewardManager::Started() {
    MessageManager::AddListener<>(ServerTime::SET_BACK_MESSAGE, {this, &DailyRewardManager::PullBackTime});
}

// A date in the future would make DaysSince negative and hold back the reward until the clock
// caught up.
void DailyRewardManager::PullBackTime() {
    m_LastDailyRewardReceived = ServerTime::NoLaterThanNow(m_LastDailyRewardReceived);
}

DateTime DailyRewardManager::NextDue(DateTime received) {
    return DayStamp(received) + TimeSpan::FromDays(1);
}

bool DailyRewardManager::AttemptToShowDailyReward(const Callback<bool>& i_Callback) {
    // Puts back the date and streak from before the uncredited day; with the date set at opening,
    // the reward would not count as due.
    if (const auto owed = std::exchange(m_SavedWhileOwed, std::nullopt))  // he was called away before he had it
        DeserializeV2(*owed);
    if (ServerManager::Instance()->BypassServer() || LoginManager::Instance()->IsNewcomer() || !IsOffered() ||
        DaysSince(m_LastDailyRewardReceived) < 1) {
        i_Callback(true);
        return false;
    }
    ShowDailyReward(i_Callback);
    return true;
}

void DailyRewardManager::ShowDailyReward(const Callback<bool>& i_DailyEndedCallback) {
    if (!IsOffered())
        return;
    m_ExtraDailyCap = Remote<int>("Engagement.Daily Reward.Extra Pick A Card.Pick Cap");
    // Taken before CountDay changes the streak, and before the date moves on.
    m_SavedWhileOwed = Serialize();
    CountDay();
    // Must be set before OpenWindow, which calls DailyRewardDone at once when no window opens.
    m_DailyEndedCallback = i_DailyEndedCallback;
    SavedGame().m_DailyShown = true;
    OpenWindow(false);  // which still asks for the date of the one before
    m_LastDailyRewardReceived = ServerTime::UtcNow();
}

void DailyRewardManager::CountDay() {
    // Compares calendar days, not hours: Monday 23:00 to Tuesday 01:00 is one day and goes on with
    // the row, Monday to Wednesday is two and starts again at 0.
    if ((ServerTime::UtcNow().Midnight() - m_LastDailyRewardReceived.Midnight()).Days() > 1) {
        m_ConsecutiveDailyReward = 0;
        return;
    }
    m_ConsecutiveDailyReward = ClampedSum(m_ConsecutiveDailyReward, 1);
    if (!LoginManager::Instance()->IsLoggedInWithFacebook())
        return;
    for (const auto& [days, achievement] : STREAK_ACHIEVEMENTS)
        if (m_ConsecutiveDailyReward >= days)
            return FacebookAchievementManager::Instance()->UnlockAchievement(achievement);
}

// Only the cards know of extra picks. A window that doesn't open counts as a forced end, so the
// caller is still called back.
void DailyRewardManager::OpenWindow(bool isExtra) {
    const Callback<bool> done(this, &DailyRewardManager::DailyRewardDone);
    const bool isOpen = m_DailyRewardType == DailyRewardType::Card    ? DailyRewardCardPopup::LoadPopup(done, isExtra)
                        : m_DailyRewardType == DailyRewardType::Wheel ? DailyRewardWheelPopup::LoadPopup(done)
                                                                      : DailyRewardCollectPopup::LoadPopup(done);
    if (!isOpen)
        DailyRewardDone(true);
}

void DailyRewardManager::DailyRewardDone(bool i_ForceClose) {
    if (i_ForceClose || !IsOffered() || m_ExtraDailyCap < 1)
        return std::exchange(m_DailyEndedCallback, {})(true);
    // With a cap of 2 the free pick can be followed by two paid ones; the third time the check
    // above ends it.
    --m_ExtraDailyCap;
    OpenWindow(true);
}

int DailyRewardManager::ConsecutiveDailyReward() const {
    // Kept within 0 to 2: a streak of 5 gives 2.
    return std::clamp(m_ConsecutiveDailyReward, 0, MaxNumberConsecutiveDay - 1);
}

void DailyRewardManager::ResetData() {
    m_SavedWhileOwed.reset();
    m_LastDailyRewardReceived = {};
    m_ConsecutiveDailyReward = 0;
}

Json DailyRewardManager::Serialize() const {
    if (m_SavedWhileOwed)
        return *m_SavedWhileOwed;
    return Json::Object({{TokenLastDailyRewardReceived, m_LastDailyRewardReceived.Pack()},
                         {TokenConsecutiveDailyReward, m_ConsecutiveDailyReward}});
}

void DailyRewardManager::DeserializeV1(const std::string& i_SerializedString) {
    DeserializeV2(i_SerializedString);
}

void DailyRewardManager::DeserializeV2(const Json& data) {
    // Dropped first, or Serialize would go on returning the old snapshot instead of what is loaded
    // here.
    m_SavedWhileOwed.reset();
    const SavedSection section(data);
    section.Read(TokenLastDailyRewardReceived, m_LastDailyRewardReceived);
    // A loaded date may lie ahead of the current time too.
    PullBackTime();
    section.Read(TokenConsecutiveDailyReward, m_ConsecutiveDailyReward);
}

}  // namespace voyage
