/*
 * Shows the goals of the current meter event along a bar, plays the progress that the player has
 * not seen, and gives the rewards of the goals it passes. Started fills the window, creates a view
 * for each goal and sets the bar to where it was last seen. ShowProgress then moves the bar step
 * by step, with PassViewedStep booking each one, and hands the collected rewards to the reward
 * manager. A press or a click on close cuts the waits short. Closing clears an expired event and
 * refreshes the map's button, and the waiting callback runs when the window has gone.
 */
#include "game/quests/meter/dynamic_meter_popup.h"

#include <algorithm>
#include <cmath>

#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/widgets/progress_bar.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/rewards/reward_row.h"
#include "game/map/bar/hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/meter/button_dynamic_meter.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/quest_bar.h"
#include "game/server/server_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// These are seconds, and the longest that Watch waits: a press ends them early.
constexpr float PROGRESS_BAR_BEFORE_DELAY = 1;
constexpr float PROGRESS_BAR_UPDATE_DELAY = 1;
constexpr float PROGRESS_BAR_REACH_GOAL_DELAY = 2;

/// Null unless there is a valid one.
DynamicMeterQuest* CurrentMeterQuest() {
    auto& event = QuestManager::Instance()->DynamicMeter().m_CurrentDynamicMeterQuest;
    return event && event->IsValid() ? &*event : nullptr;
}

/// The first goal lies half a step from the start, so that it looks near; the last one at the end.
float PlaceOfGoal(int goal, int count) {
    if (goal < 0)
        return 0;
    // The last goal is caught here, and with it a single goal, for which the division below would
    // be by zero.
    if (goal >= count - 1)
        return 1;
    // With four goals the first lies at 0.125, the next two at about 0.417 and 0.708, and the last
    // at 1.
    const float first = 0.5f / static_cast<float>(count);
    return first + (1 - first) * static_cast<float>(goal) / static_cast<float>(count - 1);
}

std::string GetTimeLeftText(const DynamicMeterQuest& event) {
    return event.IsExpired() ? TextOf(LocID::id_DynamicMeter_Expired)
                             : TextOf(LocID::id_DynamicMeter_EndIn) + " " + event.GetTimeLeft();
}

// Without the map's bar on screen there is no badge to update.
void UpdateBadge() {
    if (auto* hud = WindowManager::Instance()->GetWindow<HUDWindow>())
        hud->UpdateDynamicMeterNotif();
}

}  // namespace

void DynamicMeterGoalView::Describe(Members& members) {
    members.Field("m_Checkmark", m_Checkmark);
    members.Field("m_Count", m_Count);
    members.Field("m_Rewards", m_Rewards);
}

void DynamicMeterGoalView::SetPosition(float i_Fraction) {
    LayoutRect layout = Object().Layout();
    // Equal anchors on both sides pin the view to one point of its parent's width, from 0 at the
    // left to 1 at the right.
    layout.m_AnchorMin.x = layout.m_AnchorMax.x = i_Fraction;
    Object().SetLayout(layout);
}

// The numbers run on over the steps. With 10 before it, a step of 20 that has counted 5 shows
// 15/30 while active and 30 otherwise.
void DynamicMeterGoalView::SetGoal(const BaseQuest& i_Step, int i_Before, bool i_IsActive) {
    const std::string goal = std::to_string(i_Before + i_Step.m_Objectif);
    m_Count->SetText(i_IsActive ? std::to_string(i_Before + i_Step.m_CurrentCount) + "/" + goal : goal);
    m_Rewards->SetRewards(i_Step.m_Rewards);
}

void DynamicMeterGoalView::SetCheckmarkActive(bool i_IsOn) {
    m_Checkmark->SetActive(i_IsOn);
}

void DynamicMeterPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_DescriptionLabel", m_DescriptionLabel);
    members.Field("m_TimeLeftLabel", m_TimeLeftLabel);
    members.Field("m_EventImage", m_EventImage);
    members.Field("m_ProgressBar", m_ProgressBar);
    members.Field("m_GoalTemplate", m_GoalTemplate);
    members.Field("m_GoalsParent", m_GoalsParent);
}

// If it returns early the callback does not run, so a caller that waits must rule these cases out
// itself.
void DynamicMeterPopup::LoadPopup(const Callback<bool>& i_EndedCallback) {
    if (ServerManager::Instance()->BypassServer() || WindowManager::IsDestroyed())
        return;
    WindowManager::Instance()->AddWindow<DynamicMeterPopup>(WindowID::DynamicMeterPopup, [=](auto& popup) {
        if (i_EndedCallback)  // a tap on the map's button must not take the place of somebody who waits
            popup.m_EndedCallback = i_EndedCallback;
    });
}

void DynamicMeterPopup::Started() {
    const DynamicMeterQuest* event = CurrentMeterQuest();
    QuestBar::Setup(*m_ProgressBar, 100, true);
    // Without steps left to view the bar stays as set here: full once the rewards are given, empty
    // if not.
    m_ProgressBar->SetUpdateProgressInstant(event && event->IsCompletedAndAllRewardsGiven() ? 1 : 0);
    if (!event)
        return;
    m_TitleLabel->SetText(event->GetTitle());
    m_DescriptionLabel->SetText(event->GetDescription());
    ShowDeliveredPicture(*m_EventImage, event->m_EventImage);
    // Must come before the bar is placed, since GetProgressBarPercent takes the number of goals
    // from the views made here.
    CreateGoals();
    if (const QuestPtr viewed = event->GetCurrentViewedQuestStep()) {
        m_ProgressBar->SetUpdateProgressInstant(
            GetProgressBarPercent(event->m_CurrentViewedQuestStep, viewed->GetProgressionStartLevel()));
        if (!event->IsViewedStepUpToDate(true))
            StartRoutine(ShowProgress());
    }
    UpdateBadge();
}

// Relies on a current event, which Started has checked before the call.
void DynamicMeterPopup::CreateGoals() {
    const DynamicMeterQuest& event = *CurrentMeterQuest();
    int before = 0;
    for (int slot = 0; slot < event.QuestStepCount(); ++slot) {
        const BaseQuest& step = *event.m_Quests[slot];
        DynamicMeterGoalView& goal = Instantiate(m_GoalTemplate, m_GoalsParent.Get());
        goal.Object().SetName("Goal_" + std::to_string(slot + 1));
        goal.SetPosition(PlaceOfGoal(slot, event.QuestStepCount()));
        // The exchange passes on the sum of the earlier goals and then adds this one. Goals of 10,
        // 20 and 30 get 0, 10 and 30 before them and so show 10, 30 and 60.
        goal.SetGoal(step, std::exchange(before, before + step.m_Objectif), slot == event.GetActiveQuestStepIndex());
        goal.SetCheckmarkActive(slot < event.m_CurrentViewedQuestStep);
        m_GoalViews.emplace_back(&goal);
    }
}

// Gives a fraction from 0 to 1 between the goal before and this one. With four goals, slot 1 at
// half progress lies between 0.125 and 0.417, at about 0.271. Slot 0 starts from 0, and the clamp
// keeps a step from running past its goal.
float DynamicMeterPopup::GetProgressBarPercent(int slot, float progress) const {
    const int count = static_cast<int>(m_GoalViews.size());
    return std::lerp(PlaceOfGoal(slot - 1, count), PlaceOfGoal(slot, count), std::clamp(progress, 0.0f, 1.0f));
}

// Once m_HasSeenEnough is set, this wait and the following ones end at once, so one press skips
// the rest of the show.
Wait DynamicMeterPopup::Watch(float seconds) {
    return Until([this, end = Time::Now() + seconds] { return m_HasSeenEnough || Time::Now() >= end; });
}

Routine DynamicMeterPopup::ShowProgress() {
    m_IsUpdatingProgressBar = true;
    co_await Watch(PROGRESS_BAR_BEFORE_DELAY);
    std::vector<Reward> granted;
    // The event is fetched anew after each wait, because it can be cleared or replaced while the
    // routine sleeps; a pointer kept from before could dangle.
    while (CurrentMeterQuest() && !CurrentMeterQuest()->IsViewedStepUpToDate(true)) {
        const int slot = CurrentMeterQuest()->m_CurrentViewedQuestStep;
        // A shared pointer keeps the step alive through the waits, even if its event goes.
        const QuestPtr step = CurrentMeterQuest()->m_Quests.at(slot);
        m_ProgressBar->SetUpdateProgressFromTo(GetProgressBarPercent(slot, step->GetProgressionStartLevel()),
                                               GetProgressBarPercent(slot, step->GetProgression()));
        co_await Watch(PROGRESS_BAR_UPDATE_DELAY);
        PassViewedStep(granted);
        if (step->IsCompleted())
            co_await Watch(PROGRESS_BAR_REACH_GOAL_DELAY);
    }
    GameDataManager::Instance()->PromiseSaveGame();
    UpdateBadge();
    m_IsUpdatingProgressBar = false;
    // Stays set until RewardGivenPopupCallback clears it. It is set before the call, so that a
    // callback that comes at once is not overwritten.
    m_IsGivingRewardPopup = true;
    RewardManager::Instance()->GiveRewards(granted, {this, &DynamicMeterPopup::RewardGivenPopupCallback});
}

void DynamicMeterPopup::PassViewedStep(std::vector<Reward>& granted) {
    DynamicMeterQuest* event = CurrentMeterQuest();
    if (!event)
        return;
    const int slot = event->m_CurrentViewedQuestStep;
    BaseQuest& step = *event->m_Quests.at(slot);
    step.LevelStart();
    // Moves on by one but not beyond the active step: from 1 with step 3 active it goes to 2, and
    // with step 1 active it stays.
    event->m_CurrentViewedQuestStep = std::min(slot + 1, event->GetActiveQuestStepIndex());
    if (!step.IsCompleted())
        return;
    // The viewed step has already moved on and no wait lies between that and the rewards, so a
    // save cannot fall between the two and pay a goal twice.
    for (const Reward& reward : step.m_Rewards) {
        Reward::GiveReward(reward, GameLocation::ID::DynamicMeter, {}, {}, false, true);
        granted.push_back(reward);
    }
    GameDataManager::Instance()->PromiseSaveGame();
    m_GoalViews.at(slot)->SetCheckmarkActive(true);
}

void DynamicMeterPopup::RewardGivenPopupCallback() {
    m_IsGivingRewardPopup = false;
}

void DynamicMeterPopup::FrameStep() {
    Window::FrameStep();
    // Presses count only while the bar is moving; an earlier one, such as the tap that opened the
    // window, does not skip the show.
    m_HasSeenEnough |= m_IsUpdatingProgressBar && Input::Get().WasPressed();
    if (const DynamicMeterQuest* event = CurrentMeterQuest(); event && !IsClosing())  // then it may be another
        m_TimeLeftLabel->SetText(GetTimeLeftText(*event));
}

void DynamicMeterPopup::OnClickClose() {
    // A click during the show ends its waits, whether or not the window can close yet.
    m_HasSeenEnough |= m_IsUpdatingProgressBar;
    if (IsBusy() || IsClosing())
        return;
    DynamicMeter& meter = QuestManager::Instance()->DynamicMeter();
    if (meter.IsCurrentQuestExpired()) {
        meter.ClearCurrentQuest();
        GameDataManager::Instance()->PromiseSaveGame();
    }
    // Comes after the clearing, which may have removed the event or brought back the one before,
    // so that the button shows the new state.
    if (auto* hud = WindowManager::Instance()->GetWindow<HUDWindow>()) {
        hud->SetButtonActiveState(HUDWindow::Buttons::DynamicMeter, meter.IsCurrentQuestInProgress());
        hud->Object().GetBelow<ButtonDynamicMeter>(true)->UpdateIcon();
    }
    Close();
}

void DynamicMeterPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // The callback is taken out of the field before it runs, so it cannot be run a second time
    // from there.
    std::exchange(m_EndedCallback, {})(true);
}

}  // namespace voyage
