/*
 * Runs one quest place of the journal, from the timer of an empty place through the card to the
 * collected reward. SetupQuestView binds a quest and starts ShowQuest, which draws the card, waits
 * for the journal to open and plays what fits: new, completed or expired. A completed quest goes
 * on to OnClick_BtnCollect by itself, and RemoveCollectedQuest takes it out after the clip.
 * Meanwhile FrameStep follows the quest's state and the time left. Bind is the common reset: it
 * stops the routines before the quest changes, since they read m_Quest after their waits.
 */
#include "game/quests/views/quest_view.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/widgets/progress_bar.h"
#include "game/economy/rewards/reward_row.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/kinds/table_quests.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/quest_bar.h"
#include "game/quests/views/travel_journal_quests_panel.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float DELAY_BEFORE_SHOWING_UNSEEN_QUEST = 2;
constexpr float DELAY_BEFORE_SHOWING_NEW_QUEST = 0.8f;
constexpr float DELAY_FOR_COMPLETED_ANIM = 0.25f;
constexpr float DELAY_FOR_INCOMPLETED_ANIM = 1;
constexpr float DELAY_FOR_AUTO_COMPLETE = 2;
constexpr float DELAY_FOR_AUTO_EXPIRE = 1;
constexpr float DELAY_BEFORE_REMOVING_QUEST_AFTER_COLLECT = 1.33f;
// Clip speed for a completion that the last level didn't bring, ten times the usual 1.
constexpr float SPEED_OF_OLD_NEWS = 10;

void Play(AudioID_Global sound) {
    AudioManager::Instance()->Play(sound);
}

}  // namespace

void QuestView::Describe(Members& members) {
    members.Field("m_BGActiveSprite", m_BGActiveSprite);
    members.Field("m_BGCompletedSprite", m_BGCompletedSprite);
    members.Field("m_BGExpiredSprite", m_BGExpiredSprite);
    members.Field("m_KindIcons", m_KindIcons);
    members.Field("m_Animator", m_Animator);
    members.Field("m_InactiveTimerGO", m_InactiveTimerGO);
    members.Field("m_InactiveTimerLabel", m_InactiveTimerLabel);
    members.Field("m_ExpiredQuestsLabel", m_ExpiredQuestsLabel);
    members.Field("m_ActiveGO", m_ActiveGO);
    members.Field("m_BG", m_BG);
    members.Field("m_ImgVoyage", m_ImgVoyage);
    members.Field("m_Token", m_Token);
    members.Field("m_Title", m_Title);
    members.Field("m_Description", m_Description);
    members.Field("m_ProgressBar", m_ProgressBar);
    members.Field("m_Rewards", m_Rewards);
    members.Field("m_TimeTag", m_TimeTag);
    members.Field("m_TimeRemaining", m_TimeRemaining);
    members.Field("m_TimerIcon", m_TimerIcon);
    members.Field("m_NewStamp", m_NewStamp);
    members.Field("m_DoneStamp", m_DoneStamp);
    members.Field("m_BtnGo", m_BtnGo);
    members.Field("m_BtnSkip", m_BtnSkip);
    members.Field("m_BtnCollect", m_BtnCollect);
    members.Method("OnClick_BtnGo", &QuestView::OnClick_BtnGo);
    members.Method("OnClick_BtnCollect", &QuestView::OnClick_BtnCollect);
    members.Method("OnClick_BtnSkip", &QuestView::OnClick_BtnSkip);
    members.ClipMethod("CompletedAnimFlipButton", &QuestView::CompletedAnimFlipButton);
    members.ClipMethod("OnCompletedAnimAtPercentage", &QuestView::OnCompletedAnimAtPercentage);
    members.ClipMethod("OnCompletedAnimExitState", &QuestView::OnCompletedAnimExitState);
    members.ClipMethod("OnSkipQuest", &QuestView::OnSkipQuest);
}

bool QuestView::IsInCurrentQuests() const {
    return QuestManager::Instance()->IsCurrent(m_Quest.get());
}

bool QuestView::IsExpired() const {
    return m_Quest && m_Quest->IsExpired();
}

bool QuestView::IsCompleted() const {
    return m_Quest && m_Quest->IsCompleted();
}

bool QuestView::CanClick() const {
    return m_Quest && m_Panel && !m_Panel->IsBusy();
}

// The speed is set on each call, so that a fast completion clip doesn't speed up the next one.
void QuestView::PlayAnim(const char* i_Trigger, float i_Speed) {
    m_Animator->SetSpeed(i_Speed);
    m_Animator->SetTrigger(i_Trigger);
}

// Clearing m_Collecting makes OnCollectQuestCompleted ignore a late answer for the former quest.
// Passing m_Quest itself keeps the quest and just stops what is under way.
void QuestView::Bind(const QuestPtr& quest) {
    StopAllRoutines();
    m_Quest = quest;
    m_Collecting = m_Skipping = false;
}

void QuestView::SetupQuestView(TravelJournalQuestsPanel& i_Panel, DateTime i_NextQuestTime) {
    // Must come before ShowState, which shows the timer only if there is no quest.
    Bind(nullptr);
    m_Panel = &i_Panel;
    m_NextQuestTime = i_NextQuestTime;
    ShowState(QuestViewDisplayState::Inactive);
    ShowTimeUntilNextQuest();
}

void QuestView::SetupQuestView(TravelJournalQuestsPanel& i_Panel, const QuestPtr& i_Quest, bool i_ForceNoDelay) {
    if (i_Quest == m_Quest)
        return;
    // Read before Bind replaces m_Quest: the wait of 2 seconds is for a place that was empty until
    // now.
    const bool waits = !i_ForceNoDelay && !m_Quest && !i_Quest->m_QuestSeen;
    Bind(i_Quest);
    m_Panel = &i_Panel;
    // Inactive with a quest bound hides card and timer alike, so the place stays blank until
    // UpdateView.
    ShowState(QuestViewDisplayState::Inactive);
    StartRoutine(ShowQuest(waits ? DELAY_BEFORE_SHOWING_UNSEEN_QUEST : 0));
}

void QuestView::DisableExpiredQuest() {
    if (IsCompleted())
        return;
    Bind(m_Quest);
    ShowState(QuestViewDisplayState::Disabled);
}

Routine QuestView::ShowQuest(float delay) {
    if (delay > 0)
        co_await Seconds(delay);
    // Judged after the delay, since the quest may have been completed or have expired by then.
    const bool isNew = !m_Quest->m_QuestSeen && !m_Quest->IsCompleted() && !m_Quest->IsExpired();
    if (!isNew) {
        UpdateView();
        PlayAnim("ForceInProgress");
    }
    // A new quest is drawn after this wait, so its clip doesn't start while the journal is still
    // opening. The others are already on their cards by now.
    while (m_Panel->IsOpening())
        co_await NextFrame();
    if (isNew) {
        UpdateView();
        PlayAnim("NewQuest");
        co_await Seconds(DELAY_BEFORE_SHOWING_NEW_QUEST);
        Play(AudioID_Global::ui_pamphlet_Sparkle);
    } else if (m_Quest->IsCompleted()) {
        co_await Finished(StartRoutine(ShowCompletion()));
    } else if (m_Quest->IsExpired()) {
        ShowState(QuestViewDisplayState::Expired);
        co_await Seconds(DELAY_FOR_AUTO_EXPIRE);
        SkipQuest(true);
    }
    // Reached when the routine runs to its end; a quest whose card is rebound or disabled before
    // that isn't marked.
    MarkAsSeen();
}

Routine QuestView::ShowCompletion() {
    // Equal counts mean that the last level added nothing, so the completion is old news: a wait
    // of 0.25 seconds, then the fast clip. Otherwise it waits 1 second and adds a sound.
    // Collecting follows 2 seconds later, so after 2.25 or 3 seconds in all.
    if (m_Quest->m_CountStartLevel == m_Quest->m_CurrentCount) {
        co_await Seconds(DELAY_FOR_COMPLETED_ANIM);
        PlayAnim("Completed", SPEED_OF_OLD_NEWS);
    } else {
        co_await Seconds(DELAY_FOR_INCOMPLETED_ANIM);
        Play(AudioID_Global::ui_quest_points_and_complete);
        PlayAnim("Completed");
    }
    co_await Seconds(DELAY_FOR_AUTO_COMPLETE);
    // Does nothing if the player has already clicked, as m_Collecting is then set.
    OnClick_BtnCollect();
}

void QuestView::MarkAsSeen() {
    m_Quest->m_QuestSeen = true;
    m_Panel->UpdateBadges();
}

void QuestView::UpdateView() {
    ShowState(QuestViewDisplayState::Active);
    m_Title->SetText(m_Quest->GetTitle(true));
    m_Description->SetText(m_Quest->GetDescription());
    m_Rewards->SetRewards(m_Quest->m_Rewards);
    QuestBar::ShowProgress(*m_ProgressBar, *m_Quest, {});
    // The exchange stands first so that the flag is cleared for a completed quest too.
    m_NewStamp->SetActive(std::exchange(m_Quest->m_IsFirstView, false) && !m_Quest->IsCompleted());
    m_DoneStamp->SetActive(false);
    m_BtnCollect->Object().SetActive(false);

    // The kind's icon stands in until the picture of the thing to collect arrives, and remains if
    // there is none.
    m_Token->SetSprite(m_KindIcons.At(m_Quest->m_QuestType));
    if (const auto* collect = dynamic_cast<const CollectQuest*>(m_Quest.get()))
        ShowDeliveredPicture(*m_Token, collect->ObjectImage());
    m_ImgVoyage->Object().SetActive(false);
    if (const WorldInfos* world =
            LevelManager::Instance()->GetWorld(AssetBundleUtility::GetIndexFromCity(m_Quest->m_Voyage)))
        world->m_CollectionItem.Load(CollectionItem::LOADED_SPRITE::CityPicture, {this, &QuestView::CityPictureLoaded});
}

void QuestView::CityPictureLoaded(Sprite i_Object, int) {
    m_ImgVoyage->SetSprite(i_Object);
    m_ImgVoyage->Object().SetActive(true);
}

void QuestView::ShowState(QuestViewDisplayState state) {
    using enum QuestViewDisplayState;
    m_QuestViewDisplayState = state;
    const bool isEmpty = state == Inactive || state == Disabled;
    m_ActiveGO->SetActive(!isEmpty);
    m_InactiveTimerGO->SetActive(state == Inactive && !m_Quest);
    m_ExpiredQuestsLabel->SetActive(state == Disabled);
    if (isEmpty)
        return PlayAnim("ForceEmpty");

    // Suspended uses the expired background too; the text below tells them apart.
    m_BG->SetSprite(state == Active ? m_BGActiveSprite : m_BGExpiredSprite);
    m_BtnGo->SetActive(state == Active);
    // Off for Active just at first: ShowTimeLeft turns it on when the quest has a time limit.
    m_TimeTag->SetActive(state != Active);
    if (state != Active) {
        m_NewStamp->SetActive(false);
        m_TimeRemaining->SetText(
            TextOf(state == Expired ? LocID::id_QuestMode_Popup_Expired : LocID::id_QuestMode_Popup_Suspended));
    }
    UpdateSkipButton();
}

void QuestView::FrameStep() {
    using enum QuestViewDisplayState;
    if (m_QuestViewDisplayState == Inactive && !m_Quest) {
        ShowTimeUntilNextQuest();
        // Asks again on each frame until the place gets a quest or a later time.
        if (m_NextQuestTime <= ServerTime::UtcNow())
            QuestManager::Instance()->CheckToReplaceExpiredQuests();
    }
    // A completed quest keeps its card even when its time runs out. A hidden card is left alone,
    // both during the first delay and when disabled.
    if (!m_Quest || !m_ActiveGO->IsActiveSelf() || m_Quest->IsCompleted())
        return;
    const auto state = m_Quest->IsExpired() ? Expired : m_Quest->IsSuspended() ? Suspended : Active;
    // Acting on a change alone means that an expired quest isn't skipped anew on each frame.
    if (state != m_QuestViewDisplayState) {
        ShowState(state);
        if (state == Expired)
            SkipQuest(true);
    }
    if (state == Active)
        ShowTimeLeft();
}

void QuestView::ShowTimeLeft() {
    TimeSpan left = m_Quest->RemainingTime();
    m_TimeTag->SetActive(left != TimeSpan::Largest());
    // Tested before the cap below, so a quest without a limit gets no timer from the common end.
    if (left == TimeSpan::Largest())
        return;
    // With 5 hours left for the quest and 3 for all quests, the card shows 3.
    if (Remote<bool>("Quest.Settings.Show Timer"))
        left = std::min(left, QuestManager::Instance()->GetAllQuestsExpirationTimeRemaining());
    m_TimeRemaining->SetText(Utility::GetTimeAsString(left));
}

void QuestView::ShowTimeUntilNextQuest() {
    const std::string text = Utility::GetTimeAsString(m_NextQuestTime - ServerTime::UtcNow());
    // An empty text leaves the last one on the label.
    if (!text.empty())
        m_InactiveTimerLabel->SetText(text);
}

void QuestView::OnClick_BtnGo() {
    if (!CanClick())
        return;
    NotesForMap().OnMapSettled();
    if (LevelSelectorCity* map = LevelSelector::City())
        map->RefreshNodes();
    // The journal stays open when GoToVoyage returns false.
    if (m_Quest->GoToVoyage())
        m_Panel->Close();
}

void QuestView::OnCompletedAnimAtPercentage() {
    Play(AudioID_Global::ui_quest_points_completed);
    // FrameStep passes over completed quests, so it doesn't replace this background.
    m_BG->SetSprite(m_BGCompletedSprite);
    m_DoneStamp->SetActive(true);
}

void QuestView::CompletedAnimFlipButton() {
    Play(AudioID_Global::ui_quest_GoCollect_Button_Flip);
    m_BtnGo->SetActive(false);
    m_BtnCollect->Object().SetActive(true);
}

void QuestView::OnCompletedAnimExitState() {
    m_Animator->SetSpeed(1);
}

void QuestView::LockCollectBtn(bool i_Lock) {
    m_BtnCollect->SetDisabled(i_Lock);
}

void QuestView::OnClick_BtnCollect() {
    const auto quests = QuestManager::Instance();
    // The exchange comes last, so the mark is set only when the other tests have passed; a second
    // click then stops here.
    if (!IsCompleted() || !quests->IsQuestEnabled() || std::exchange(m_Collecting, true))
        return;
    Play(AudioID_Global::ui_quest_collect_button);
    Play(AudioID_Global::ui_quest_collected);
    quests->LockCollectQuest(true);
    quests->CollectQuest(m_Quest, {this, &QuestView::OnCollectQuestCompleted});
    LeanplumManager::Instance()->AttemptToUpdateVar(false);
}

void QuestView::OnCollectQuestCompleted() {
    if (m_Collecting)
        StartRoutine(RemoveCollectedQuest());
}

Routine QuestView::RemoveCollectedQuest() {
    Play(AudioID_Global::ui_pamphlet_Sparkle);
    PlayAnim("Collect");
    // The card keeps its quest for the 1.33 seconds given to the clip, and only then is the quest
    // removed.
    co_await Seconds(DELAY_BEFORE_REMOVING_QUEST_AFTER_COLLECT);
    QuestManager::Instance()->RemoveQuest(m_Quest);
}

}  // namespace voyage
