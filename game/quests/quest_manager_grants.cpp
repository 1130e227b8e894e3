/*
 * Grants quests as time passes and takes paid or expired ones away. FrameStep drives this with two
 * timers: the quick one retires quests and grants those whose cooldown has run out, the slow one
 * applies a remote reset date. A grant goes through AssignNewQuest, which draws a quest when there
 * is a place and otherwise only raises m_QueueQuests; ReplaceQuest draws on that count when a
 * place falls free. RefreshLeanplumVariables has to run before SetQuestTimer, as DrawQuest sees
 * to.
 */
#include <algorithm>
#include <cmath>

#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/quest_record.h"
#include "game/core/run/server_time.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/quests/quest_pool.h"
#include "game/quests/quest_support.h"
#include "game/quests/views/travel_journal_quests_panel.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

using namespace QuestSupport;

constexpr int DEFAULT_COOLDOWN = 12 * 3600;
constexpr float SECONDS_BETWEEN_RESET_CHECKS = 10;
constexpr const char* EXPIRATION_DATE = "Quest.Settings.Expiration Date";

/// Counts the frame; true once in that time.
bool Ticks(float& timer, float seconds) {
    timer += Time::Delta();
    if (timer < seconds)
        return false;
    timer = 0;
    return true;
}

}  // namespace

void QuestManager::FrameStep() {
    if (LoginManager::Exists() && LoginManager::Instance()->IsUserLoggedIn()) {
        if (Ticks(m_ResetQuestCheckTimer, SECONDS_BETWEEN_RESET_CHECKS))
            CheckIfAnyQuestExpired();
        if (Ticks(m_UpdateTimer, 1))
            TickEachSecond();
    }
    // Asked each frame only while the end lies ahead; the call that finds it reached sets
    // AllExpired, and the asking stops.
    if (m_QuestsExpirationStatus == QuestsExpirationStatus::ToBeExpired)
        GetAllQuestsExpirationStatus();
}

void QuestManager::TickEachSecond() {
    const bool areCardsShown = TravelJournalQuestsPanel::Shown();  // they see their quests off themselves
    // Walks a copy, since RemoveQuest and SkipQuest erase from m_CurrentQuests and may add to it.
    for (const QuestPtr& quest : std::vector(m_CurrentQuests)) {
        quest->UpdateIsExpired();
        if (areCardsShown)
            continue;
        // Paid comes before expired, so a quest that gave its reward is not tracked as skipped.
        if (quest->m_IsPaid)
            RemoveQuest(quest);
        else if (quest->IsExpired())
            SkipQuest(quest);
    }
    m_SpecialQuest->UpdateStepsMetric();
    CheckToReplaceExpiredQuests();
}

void QuestManager::CheckIfAnyQuestExpired() {
    const DateTime reset = RemoteMoment("Quest.Settings.Reset Date");
    if (reset == m_ResetExpiredQuestTimePrevious)
        return;
    bool hasAnyExpired = false;
    // Both lists are needed: DrawQuest replaces m_AllQuests, so current quests may come from an
    // earlier pool or a saved game.
    for (const auto* quests : {&m_AllQuests, &m_CurrentQuests})
        for (const QuestPtr& quest : *quests)
            if (quest->m_StartingTime <= reset && !quest->IsCompleted()) {
                quest->ForceExpire();
                hasAnyExpired = true;
            }
    if (!hasAnyExpired)
        return;
    // Set only after something expired, so a date that touched no quest is tested again at the
    // next check.
    m_ResetExpiredQuestTimePrevious = reset;
    m_OnAnyQuestExpiredByLeanplumCallback.Raise();
}

TimeSpan QuestManager::GetAllQuestsExpirationTimeRemaining() const {
    return RemoteMoment(EXPIRATION_DATE) - ServerTime::UtcNow();
}

bool QuestManager::AreAllQuestExpired() const {
    return Remote<bool>("Quest.Settings.Show Timer") && GetAllQuestsExpirationTimeRemaining() <= TimeSpan();
}

// More than a getter: it stores the new status and raises the callback on each call that finds the
// date passed.
QuestManager::QuestsExpirationStatus QuestManager::GetAllQuestsExpirationStatus() {
    using enum QuestsExpirationStatus;
    if (AreAllQuestExpired()) {
        m_QuestsExpirationStatus = AllExpired;
        m_OnExpireAllQuestsCallback.Raise();
    } else {
        m_QuestsExpirationStatus = Remote<bool>("Quest.Settings.Show Timer") ? ToBeExpired : WontBeExpired;
    }
    return m_QuestsExpirationStatus;
}

// A remote value of zero or less gives the default, which also keeps the division in
// CheckToReplaceExpiredQuests from a zero divisor.
int QuestManager::GetCooldownTime() const {
    const int seconds = RemoteSeconds("Quest.Settings.Cooldown Timer");
    return seconds > 0 ? seconds : DEFAULT_COOLDOWN;
}

// Counts whole cooldowns from the last grant; a negative count goes back in time, as ResetData
// uses it.
DateTime QuestManager::GetNextQuestTime(int i_Count) const {
    return m_LastQuestReceived + TimeSpan::FromSeconds(static_cast<double>(GetCooldownTime()) * i_Count);
}

void QuestManager::PullBackTime() {
    m_LastQuestReceived = ServerTime::NoLaterThanNow(m_LastQuestReceived);
}

bool QuestManager::NewQuestAvailable() {
    return IsQuestEnabled() && !AreAllQuestExpired() && GetNextQuestTime() <= ServerTime::UtcNow();
}

void QuestManager::CheckToReplaceExpiredQuests() {
    if (!NewQuestAvailable())
        return;
    // With a 12 hour cooldown and 30 hours gone, 30 / 12 is 2.5 and floor gives 2 grants; the time
    // then moves on by 24 hours, so 6 hours already count towards the next. NewQuestAvailable
    // ensures at least 1.
    const double missed = std::floor((ServerTime::UtcNow() - m_LastQuestReceived).TotalSeconds() / GetCooldownTime());
    // The wait for the next one has begun already, as the journal has told.
    m_LastQuestReceived = m_LastQuestReceived + TimeSpan::FromSeconds(missed * GetCooldownTime());
    // The cap holds after a long absence; the time has moved past all the missed cooldowns, so
    // grants above it are not made up later.
    for (int grant = 1; grant <= missed && grant <= MAX_QUEST_AMOUNT + MAX_QUEUED_QUEST_AMOUNT; ++grant)
        AssignNewQuest();
}

bool QuestManager::IsShortOfQuests() const {
    return std::ssize(m_CurrentQuests) < Remote<int>("Quest.Settings.Min Quests Open") && !AreAllQuestExpired();
}

void QuestManager::CheckForMinQuests() {
    if (IsShortOfQuests())
        AssignNewQuest();
}

void QuestManager::RefreshLeanplumVariables() {
    const std::string notice = "Quest.Notification.Expiration.";
    m_NotificationExpirationEnabled = Remote<bool>(notice + "Enabled");
    m_NotificationExpirationCompletionPercentRequirement =
        Remote<float>(notice + "Completion Percent Requirement") / 100;
    m_NotificationExpirationTimePercentRequirement = Remote<float>(notice + "Time Percent Requirement") / 100;
    m_NotificationExpirationNotifyOnce = Remote<bool>(notice + "Notify Once");
    m_NotificationExpirationTitleLocalization = Remote<std::string>(notice + "Title Localization");
    m_NotificationExpirationDescLocalization = Remote<std::string>(notice + "Desc Localization");
    m_ResetAllQuestsTime = RemoteMoment(EXPIRATION_DATE);
    m_NeverExpire = Remote<bool>("Quest.Settings.Never Expire");
    if (!m_NeverExpire)
        m_SecondsToComplete = RemoteSeconds("Quest.Settings.Days to Complete");
}

void QuestManager::SetQuestTimer(BaseQuest& quest) const {
    quest.m_NeverExpire = m_NeverExpire;
    // Set even for quests that never expire, because CheckIfAnyQuestExpired compares it with the
    // reset date.
    quest.m_StartingTime = ServerTime::UtcNow();
    if (m_NeverExpire)
        return;
    quest.m_SecondsToComplete = m_SecondsToComplete;
    quest.m_EndingTime = quest.m_StartingTime + TimeSpan::FromSeconds(m_SecondsToComplete);
}

bool QuestManager::DrawQuest() {
    RefreshLeanplumVariables();
    // A new pool for each draw, so it follows the remote values of the moment. The timers are set
    // on the whole pool before one quest is chosen.
    m_AllQuests = QuestPool::Load();
    for (const QuestPtr& quest : m_AllQuests)
        SetQuestTimer(*quest);
    const QuestPtr quest = QuestPool::GetNewQuest(m_AllQuests, m_CurrentQuests);
    if (!quest)
        return false;
    m_CurrentQuests.push_back(quest);
    MetricsManager::Instance()->TrackQuestStarted(quest->GetRecord(), "");
    return true;
}

bool QuestManager::AssignNewQuest() {
    if (CanAssignNewQuest()) {
        if (!DrawQuest())
            return false;
    } else {
        m_SkipEnabled |= Remote<bool>("Quest.Settings.Skip Available");
        if (m_QueueQuests >= MAX_QUEUED_QUEST_AMOUNT)
            return false;
        // Only a number is kept; which quest it becomes is settled when DrawWaitingQuests finds a
        // place.
        ++m_QueueQuests;
    }
    OnQuestChanged();
    return true;
}

bool QuestManager::DrawWaitingQuests() {
    const int waiting = m_QueueQuests;
    // DrawQuest stands last because it changes the list; when it finds nothing the count stays,
    // and the grant waits for a later try.
    while (m_QueueQuests > 0 && CanAssignNewQuest() && DrawQuest())
        --m_QueueQuests;
    return m_QueueQuests < waiting;
}

void QuestManager::ReplaceQuest(const QuestPtr& quest) {
    // Erased before the draw, so the same type may be drawn again. The argument must not refer
    // into m_CurrentQuests, as erasing shifts its elements; SkipQuest and RemoveQuest pass their
    // own copies.
    std::erase(m_CurrentQuests, quest);
    DrawWaitingQuests();
    OnQuestChanged();
}

void QuestManager::SkipQuest(QuestPtr i_Quest) {
    if (!IsQuestEnabled() || !IsCurrent(i_Quest.get()))
        return;
    MetricsManager::Instance()->TrackQuestSkipped(i_Quest->GetRecord());
    ReplaceQuest(i_Quest);
}

void QuestManager::RemoveQuest(QuestPtr i_Quest) {
    if (!IsCurrent(i_Quest.get()))
        return;
    if (std::ssize(m_CurrentQuests) <= MAX_QUEST_AMOUNT)
        return ReplaceQuest(i_Quest);
    // Older saved games hold a fourth one that waits, suspended, for a place.
    if (const auto waiting = std::ranges::find_if(m_CurrentQuests, &BaseQuest::IsSuspended);
        waiting != m_CurrentQuests.end())
        (*waiting)->Unsuspend();
    std::erase(m_CurrentQuests, i_Quest);
    OnQuestChanged();
}

void QuestManager::RemoveAllIncompletedQuest() {
    // Cleared first, or ReplaceQuest would fill each freed place with a waiting quest.
    m_QueueQuests = 0;
    for (const QuestPtr& quest : std::vector(m_CurrentQuests.rbegin(), m_CurrentQuests.rend()))
        if (!quest->IsCompleted())
            RemoveQuest(quest);
}

void QuestManager::LockCollectQuest(bool i_Lock) {
    if (TravelJournalQuestsPanel* panel = TravelJournalQuestsPanel::Shown())
        panel->LockCollectQuest(i_Lock);
}

void QuestManager::CollectQuest(const QuestPtr& i_Quest, const Callback<>& i_Callback) {
    if (!IsQuestEnabled())
        return;
    m_CollectCallback.Add(i_Callback);
    // Marks the quest paid before a reward is given; the old value sends a repeated call past the
    // rewards, though its callback has been added.
    if (std::exchange(i_Quest->m_IsPaid, true))
        return QuestCompletedPopupCallback();
    MetricsManager::Instance()->TrackQuestCollected(i_Quest->GetRecord(), "");
    for (const Reward& reward : i_Quest->m_Rewards)
        Reward::GiveReward(reward, GameLocation::ID::CollectQuest, {}, {}, false, true);
    GameDataManager::Instance()->PromiseSaveGame();
    RewardManager::Instance()->GiveRewards(i_Quest->m_Rewards, {this, &QuestManager::QuestCompletedPopupCallback});
}

void QuestManager::QuestCompletedPopupCallback() {
    LockCollectQuest(false);
    // Without the panel the callbacks stay in the list for a later collection. The exchange
    // empties the list before raising, so one added by a callback is kept for next time.
    if (TravelJournalQuestsPanel::Shown())
        std::exchange(m_CollectCallback, {}).Raise();
}

}  // namespace voyage
