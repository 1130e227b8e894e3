/*
 * Builds a card for each step of the current special quest, counts down to its end, and pays out
 * in two rounds. Opening the tab clears the news and starts the lesson routine; once that is over,
 * the completed steps are collected and handed to the reward manager. Its callback then marks the
 * paid cards and collects the bonus. The quest reference can become empty in between, so both
 * rounds test it first.
 */
#include "game/quests/special/travel_journal_special_quest_panel.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/run/server_time.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/quests/special/special_quest_step_view.h"

namespace voyage {

void TravelJournalSpecialQuestPanel::Describe(Members& members) {
    QuestTab::Describe(members);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_DescLabel", m_DescLabel);
    members.Field("m_TimerLabel", m_TimerLabel);
    members.Field("m_StepParent", m_StepParent);
    members.Field("m_StepPrefab", m_StepPrefab);
    members.Field("m_TutorialTimerFx", m_TutorialTimerFx);
}

bool TravelJournalSpecialQuestPanel::IsOffered() const {
    return QuestManager::Instance()->IsSpecialQuestEnabled(false);
}

bool TravelJournalSpecialQuestPanel::HasNews() const {
    return QuestManager::Instance()->DoesSpecialQuestHasNotif();
}

// Needs a current special quest, as its texts are read at once. Cards are added in step order, so
// m_Steps[i] shows the quest's step i; OnRewardCollected relies on that.
void TravelJournalSpecialQuestPanel::Setup(TravelJournalPopup& i_Window) {
    QuestTab::Setup(i_Window);
    m_SpecialQuest = QuestManager::Instance()->CurrentSpecialQuest();
    m_TitleLabel->SetText(m_SpecialQuest->m_Header);
    m_DescLabel->SetText(m_SpecialQuest->m_Description);
    for (int index = 0; index < std::ssize(m_SpecialQuest->m_Steps); ++index)
        m_Steps.emplace_back(&Instantiate(m_StepPrefab, m_StepParent.Get()))->Setup(*m_SpecialQuest, index);
}

void TravelJournalSpecialQuestPanel::Load() {
    QuestManager::Instance()->ForgetSpecialQuestNews();
    for (const Ref<SpecialQuestStepView>& step : m_Steps)
        step->Load();
    StartRoutine(ShowLessonIfDue(TutorialId::FIRST_SPECIAL_QUEST));
}

void TravelJournalSpecialQuestPanel::SetTutoFx(bool i_IsOn) {
    m_TutorialTimerFx->SetActive(i_IsOn);
}

// Without a quest the time left is zero, which GetCountdownText turns into the expired text.
void TravelJournalSpecialQuestPanel::FrameStep() {
    m_TimerLabel->SetText(
        GetCountdownText(m_SpecialQuest ? m_SpecialQuest->m_Period.m_End - ServerTime::UtcNow() : TimeSpan()));
}

void TravelJournalSpecialQuestPanel::CheckToCollectReward() {
    if (!m_SpecialQuest)
        return;
    const std::vector<Reward> rewards = m_SpecialQuest->CollectSteps();
    UpdateBadges();
    RewardManager::Instance()->GiveRewards(rewards, {this, &TravelJournalSpecialQuestPanel::OnRewardCollected});
}

void TravelJournalSpecialQuestPanel::OnRewardCollected() {
    if (!m_SpecialQuest)
        return;
    // Stopping at the shorter list keeps both indices valid: with 4 cards and 3 steps, cards 0 to
    // 2 are updated.
    for (std::size_t index = 0; index < m_Steps.size() && index < m_SpecialQuest->m_Steps.size(); ++index)
        m_Steps[index]->SetCollectedStatus(m_SpecialQuest->m_Steps[index].m_IsCollected);
    const std::vector<Reward> bonus = m_SpecialQuest->CollectBonus();
    UpdateBadges();
    RewardManager::Instance()->GiveRewards(bonus, {}, true, LocID::id_QuestMode_View_BonusRewardTitle);
}

}  // namespace voyage
