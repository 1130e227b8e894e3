/*
 * Decides when quests and the special quest are open to the player, keeps the current quests in
 * order, and swaps the special quest when the remote values bring a new one. Changes to the list
 * end in OnQuestChanged, which sorts, fills up, tells the listeners and asks for a save. The
 * special quest has its own path through CheckToUpdateSpecialQuest, which can replace the object,
 * so pointers and references into it must not be kept across that call. Several questions asked
 * here also go through QuestModeEnabled, which may stop or restart the quests' clocks.
 */
#include "game/quests/quest_manager.h"

#include <algorithm>

#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/devtools/bot_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/player/user_attributes_data.h"
#include "game/quests/kinds/base_quest.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

// With the player in world 4, a level in world 3 is reached and one in world 5 is not; only for
// world 4 itself is the level index compared. An unknown city counts as not reached.
bool HasReached(const AssetBundleUtility::SpecificLevelInfo& level) {
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    const WorldInfos* world = data.FindWorld(AssetBundleUtility::GetIndexFromCity(level.m_UnlockAtCity));
    if (!world || world->m_Index > data.m_WorldProgression)
        return false;
    return world->m_Index < data.m_WorldProgression ||
           world->HasReachedLevel(level.m_LevelIndex, level.m_IsAirportLevel && world->m_IsAirportActive);
}

}  // namespace

void QuestManager::Describe(Members& members) {
    members.State("m_IsUnlocked", m_IsUnlocked);
    members.State("m_QueueQuests", m_QueueQuests);
    members.State("m_QuestModeHasBeenSuspended", m_QuestModeHasBeenSuspended);
    members.State("m_ShowQuestModeTutorial", m_ShowQuestModeTutorial);
    members.State("m_ShowSpecialQuestModeTutorial", m_ShowSpecialQuestModeTutorial);
}

void QuestManager::Started() {
    MessageManager::AddListener(LeanplumManager::VARIABLES_CHANGED_MESSAGE,
                                Callback<>(this, &QuestManager::CheckToUpdateSpecialQuest));
    MessageManager::AddListener<>(ServerTime::SET_BACK_MESSAGE, {this, &QuestManager::PullBackTime});
    // Called for its effect, since it raises the expiry event if the date has passed; the answer
    // isn't needed.
    GetAllQuestsExpirationStatus();
    m_SpecialQuest->UpdateState();
}

bool QuestManager::QuestModeEnabled() {
    if (BotManager::IsRunning)
        return false;
    const bool isOn = Remote<bool>("Quest.Settings.Enabled");
    // The two are equal only when the switch has just changed: on while suspended, or off while
    // running. So each change suspends or resumes the quests once, however often this is asked.
    if (isOn == m_QuestModeHasBeenSuspended) {
        m_QuestModeHasBeenSuspended = !isOn;
        for (int i = 0; i < MAX_QUEST_AMOUNT && i < std::ssize(m_CurrentQuests); ++i)
            if (isOn)
                m_CurrentQuests[i]->Unsuspend();
            else
                m_CurrentQuests[i]->Suspend();
    }
    return isOn;
}

bool QuestManager::IsQuestEnabled() {
    return m_IsUnlocked && QuestModeEnabled() && TutorialManager::Instance()->IsTutorialDone(TutorialId::UNLOCK_QUEST);
}

// Unlocking goes one way: once it is done, later changes of the remote level don't matter. If the
// level's name can't be parsed, quests stay locked.
void QuestManager::EnableQuestIfPossible() {
    if (m_IsUnlocked || !QuestModeEnabled())
        return;
    const auto level =
        AssetBundleUtility::ParseData(Remote<std::string>("Quest.Settings.Quest Mode Enabled After Level"));
    if (level && HasReached(*level))
        m_IsUnlocked = m_ShowQuestModeTutorial = true;
}

bool QuestManager::IsCurrent(const BaseQuest* quest) const {
    return std::ranges::any_of(m_CurrentQuests, [&](const QuestPtr& each) { return each.get() == quest; });
}

bool QuestManager::HasActiveQuest() const {
    // False for an empty list too, as all of no quests count as expired.
    return !std::ranges::all_of(m_CurrentQuests, &BaseQuest::IsExpired);
}

bool QuestManager::HasQuestsToShow() {
    return m_IsUnlocked && QuestModeEnabled() && !AreAllQuestExpired() && HasActiveQuest();
}

int QuestManager::GetQuestNotifAmount() {
    if (!IsQuestEnabled())  // nobody could open them
        return 0;
    // A quest that is both unseen and completed counts once.
    return static_cast<int>(std::ranges::count_if(
        m_CurrentQuests, [](const QuestPtr& quest) { return !quest->m_QuestSeen || quest->IsCompleted(); }));
}

QuestPtr QuestManager::GetQuestReadyForNotification() const {
    const auto quest = std::ranges::find_if(m_CurrentQuests, &BaseQuest::CanSendAlmostExpiredNotification);
    return quest == m_CurrentQuests.end() ? nullptr : *quest;
}

void QuestManager::SortQuests() {
    // False sorts before true, so running quests come first and suspended ones last, each group by
    // its start. Equal starts keep their order, so the views don't jump.
    std::ranges::stable_sort(m_CurrentQuests, {}, [](const QuestPtr& quest) {
        return std::pair(quest->IsSuspended(), quest->m_StartingTime);
    });
}

// When a grant changes something, AssignNewQuest leads back here, and the innermost call alone
// tells the listeners, after the last change.
void QuestManager::OnQuestChanged() {
    if (m_QueueQuests == 0)
        m_SkipEnabled = false;
    SortQuests();
    if (IsShortOfQuests() && AssignNewQuest())
        return;  // it has come here again
    m_QuestsChangeCallback.Raise();
    GameDataManager::Instance()->PromiseSaveGame();
}

// The flag leaves out the unlocking and both lessons, but the remote switch, the quest's own
// setting and its end still count.
bool QuestManager::IsSpecialQuestEnabled(bool i_SkipTutorialUnlock) {
    if (!(i_SkipTutorialUnlock ? QuestModeEnabled() : IsQuestEnabled()) || !m_SpecialQuest->IsEnable ||
        m_SpecialQuest->HasEnded())
        return false;
    return i_SkipTutorialUnlock || TutorialManager::Instance()->IsTutorialDone(TutorialId::UNLOCK_SPECIAL_QUEST);
}

bool QuestManager::IsSpecialQuestActive(bool i_SkipTutorialUnlock) {
    return IsSpecialQuestEnabled(i_SkipTutorialUnlock) && m_SpecialQuest->IsActive();
}

bool QuestManager::DoesSpecialQuestHasNotif() {
    return IsSpecialQuestEnabled(false) && (m_SpecialQuest->IsRewardCanBeCollected() || m_SpecialQuest->IsBonusDue());
}

bool QuestManager::HasToldOfSpecialQuest() const {
    return !m_NewSpecialQuestCreated && TutorialManager::Instance()->IsTutorialDone(TutorialId::UNLOCK_SPECIAL_QUEST);
}

void QuestManager::ForgetSpecialQuestNews() {
    QuestSpecialCompleted = m_ShowSpecialQuestModeTutorial = false;
}

DateTime QuestManager::GetNextEventTime() const {
    return std::min(m_SpecialQuest->m_Period.NextChange(ServerTime::UtcNow()), m_DynamicMeter.NextChange());
}

void QuestManager::EnableSpecialQuestIfPossible() {
    CheckToUpdateSpecialQuest();
    if (m_SpecialQuest->HasEnded())
        ForgetSpecialQuestNews();
    // Taken only after the check above, which may have put another special quest in place of the
    // old one.
    const auto& steps = m_SpecialQuest->m_Steps;
    if (m_IsUnlocked && QuestModeEnabled() && m_SpecialQuest->IsActive() && m_NewSpecialQuestCreated &&
        !steps.empty() && steps.front().IsStarted())
        OnUnlockSpecialQuestMode();
}

void QuestManager::OnUnlockSpecialQuestMode() {
    m_NewSpecialQuestCreated = false;
    m_ShowSpecialQuestModeTutorial = true;
}

void QuestManager::CheckToUpdateSpecialQuest() {
    if (!LoginManager::Instance()->IsUserLoggedIn())
        return;
    m_SpecialQuest->UpdateState();
    if (IsSpecialQuestActive(true) && !m_SpecialQuest->IsAnnounced()) {
        ForgetSpecialQuestNews();
        // Rewards are collected before the old quest is written down, so that its record shows the
        // state after payment.
        std::ranges::copy(m_SpecialQuest->CollectAll(), std::back_inserter(m_LateRewards));
        // The records move on by one: with A kept and B leaving, B is now kept and the new quest
        // is created from A's record.
        const Json before = std::exchange(m_SpecialQuestBefore, m_SpecialQuest->Serialize());
        m_SpecialQuest = SpecialQuest::Create(before);
        // A quest that is already completed when it is created is no news for the player.
        m_NewSpecialQuestCreated = !m_SpecialQuest->IsCompleted();
        GameDataManager::Instance()->PromiseSaveGame();
    } else if (!m_SpecialQuest->HasEnded() || m_SpecialQuest->IsAnnounced()) {
        // Not reached by a quest that has ended and is no longer announced; its settings stay as
        // they were.
        m_SpecialQuest->UpdateSettings();
    }
    m_SpecialQuestChangeCallback.Raise();
}

std::vector<Reward> QuestManager::CollectEndedSpecialQuests() {
    // Emptied as it is read, so a second call doesn't report the same rewards again.
    std::vector<Reward> rewards = std::exchange(m_LateRewards, {});
    if (m_SpecialQuest->HasEnded())
        std::ranges::copy(m_SpecialQuest->CollectAll(), std::back_inserter(rewards));
    return rewards;
}

void QuestManager::CleanAllQuests() {
    m_CurrentQuests.clear();
    // The cool-down starts anew from here, and the empty queue lets OnQuestChanged drop the skip
    // flag.
    m_LastQuestReceived = ServerTime::UtcNow();
    m_QueueQuests = 0;
    OnQuestChanged();
}

void QuestManager::CompleteAllQuests() {
    for (const QuestPtr& quest : m_CurrentQuests)
        quest->m_CurrentCount = quest->m_Objectif;
}

void QuestManager::ExpireAllQuests() {
    for (const QuestPtr& quest : m_CurrentQuests) {
        quest->m_StartingTime = quest->m_EndingTime = DateTime();
        quest->UpdateIsExpired();
    }
}

void QuestManager::AddNewQuest() {
    // Moves the last grant back by one full cool-down: with 3600 seconds it seems to lie an hour
    // ago, so the next quest is due now.
    m_LastQuestReceived = ServerTime::UtcNow() - TimeSpan::FromSeconds(GetCooldownTime());
    OnQuestChanged();
}

}  // namespace voyage
