/*
 * Shows one step of the special quest: its picture, progress, reward and countdown. Setup ties the
 * view to an event and an index, Load fills it, and FrameStep then keeps the lock state and the
 * timer current. The step is looked up anew for each use, because the event can rebuild its list.
 */
#include "game/quests/special/special_quest_step_view.h"

#include <cstdio>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/run/server_time.h"
#include "game/core/widgets/progress_bar.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/special/special_quest.h"
#include "game/quests/special/step_reward_view.h"
#include "game/quests/views/quest_bar.h"

namespace voyage {
namespace {

/// Days, hours and minutes; on the last day hours, minutes and seconds.
std::string GetTimerText(TimeSpan left) {
    // Three neighbouring parts are printed, starting at the days or one further on. A day, 2
    // hours, 3 minutes and 4 seconds give "01:02:03"; without the day it is "02:03:04".
    const int parts[] = {left.Days(), left.Hours(), left.Minutes(), left.Seconds()};
    const int* first = left.Days() > 0 ? parts : parts + 1;
    char text[40];
    std::snprintf(text, sizeof text, "%02d:%02d:%02d", first[0], first[1], first[2]);
    return text;
}

}  // namespace

void SpecialQuestStepView::Describe(Members& members) {
    members.Field("m_LockedSprite", m_LockedSprite);
    members.Field("m_UnlockedSprite", m_UnlockedSprite);
    members.Field("m_CompletedSprite", m_CompletedSprite);
    members.Field("m_Background", m_Background);
    members.Field("m_Revealed", m_Revealed);
    members.Field("m_Image", m_Image);
    members.Field("m_Description", m_Description);
    members.Field("m_ProgressBar", m_ProgressBar);
    members.Field("m_Reward", m_Reward);
    members.Field("m_CollectedMark", m_CollectedMark);
    members.Field("m_TimerTag", m_TimerTag);
    members.Field("m_Timer", m_Timer);
}

// Null before Setup and when the event now has fewer steps than this index.
const SpecialQuestStep* SpecialQuestStepView::Step() const {
    return m_SpecialQuest && m_Index < std::ssize(m_SpecialQuest->m_Steps) ? &m_SpecialQuest->m_Steps[m_Index] : nullptr;
}

// The index must name an existing step, and the event must outlive the view, which keeps only a
// pointer.
void SpecialQuestStepView::Setup(SpecialQuest& i_SpecialQuest, int i_Index) {
    m_SpecialQuest = &i_SpecialQuest;
    m_Index = i_Index;
    ShowDeliveredPicture(*m_Image, Step()->m_LayoutImage);
}

void SpecialQuestStepView::Load() {
    if (!Step())
        return;
    m_Reward->Show(*Step());
    SetCollectedStatus(Step()->m_IsCollected);
    RefreshStep();
}

void SpecialQuestStepView::RefreshStep() {
    const BaseQuest& quest = *Step()->m_Quest;
    // Remembered so that FrameStep can notice when the step opens or closes.
    m_IsOpen = m_SpecialQuest->IsOpen(*Step());
    m_Background->SetSprite(quest.IsCompleted() ? m_CompletedSprite : m_IsOpen ? m_UnlockedSprite : m_LockedSprite);
    m_Description->SetText(quest.GetDescription());
    m_Revealed->SetActive(m_IsOpen || quest.IsCompleted());
    if (m_Revealed->IsActiveSelf())
        QuestBar::ShowProgress(*m_ProgressBar, quest, {});
}

void SpecialQuestStepView::SetCollectedStatus(bool i_IsCollected) {
    m_CollectedMark->SetActive(i_IsCollected);
}

void SpecialQuestStepView::FrameStep() {
    if (!Step())
        return;
    // Redraws only on that change; progress alone does not trigger it.
    if (m_SpecialQuest->IsOpen(*Step()) != m_IsOpen)
        RefreshStep();
    ShowTimer();
}

void SpecialQuestStepView::ShowTimer() {
    // Only the step after one that has started counts down to its opening. In a day event with
    // index 1 running, index 1 shows the time to its end, index 2 the time to its start, and index
    // 3 nothing.
    const bool isNext = m_SpecialQuest->HasDays() && m_Index > 0 && m_SpecialQuest->m_Steps[m_Index - 1].IsStarted();
    const bool isClosing = m_IsOpen && m_SpecialQuest->m_Kind == SpecialQuest::Kind::day;
    const TimeSpan left = (isClosing ? Step()->ClosesAt() : Step()->m_StartActiveAt) - ServerTime::UtcNow();
    // A rolling step that has already begun has no time left to show, so its tag is hidden.
    m_TimerTag->SetActive((isNext || isClosing) && left > TimeSpan());
    if (m_TimerTag->IsActiveSelf())
        m_Timer->SetText(GetTimerText(left));
}

}  // namespace voyage
