/*
 * Lists current quests as lines with progress bars, and hides the strip while a lesson runs. When
 * the strip starts and there are quests to show, it activates the animated half and has the panel
 * create the lines. Each line then runs its bar, whose callback picks the look for an open or a
 * completed quest.
 */
#include "game/quests/views/quest_panel.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/widgets/progress_bar.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/quest_bar.h"

namespace voyage {

void LevelQuestView::Describe(Members& members) {
    members.Field("m_Backgrounds", m_Backgrounds);
    members.Field("m_Background", m_Background);
    members.Field("m_Icons", m_Icons);
    members.Field("m_Icon", m_Icon);
    members.Field("m_DescriptionLabel", m_DescriptionLabel);
    members.Field("m_ProgressBar", m_ProgressBar);
}

void LevelQuestView::SetQuest(const BaseQuest& i_Quest) {
    m_DescriptionLabel->SetText(i_Quest.GetShortDescription());
    QuestBar::ShowProgress(*m_ProgressBar, i_Quest, {this, &LevelQuestView::UpdateProgressBarEnded});
}

void LevelQuestView::UpdateProgressBarEnded(float i_Percent) {
    // Both sprite lists need two entries, 0 for in progress and 1 for completed; at() throws on a
    // shorter list. A value of 0.99 still gives 0.
    const std::size_t look = i_Percent >= 1 ? 1 : 0;
    m_Background->SetSprite(m_Backgrounds.at(look));
    m_Icon->SetSprite(m_Icons.at(look));
}

void QuestPanel::Describe(Members& members) {
    members.Field("m_QuestViewPrefab", m_QuestViewPrefab);
}

void QuestPanel::Init() {
    // New lines become children of this object, so ChildCount grows with each one and no more are
    // added at the maximum. Expired quests take no place.
    for (const QuestPtr& quest : QuestManager::Instance()->CurrentQuests())
        if (!quest->IsExpired() && Object().ChildCount() < QuestManager::MAX_QUEST_AMOUNT)
            Instantiate(m_QuestViewPrefab, &Object()).SetQuest(*quest);
}

void FacebookAndQuestsPanel::Describe(Members& members) {
    members.Field("m_Animator", m_Animator);
    members.Field("m_QuestPanel", m_QuestPanel);
}

void FacebookAndQuestsPanel::Started() {
    if (!QuestManager::Instance()->HasQuestsToShow())
        return;
    m_Animator->Object().SetActive(true);
    m_Animator->SetTrigger("IN");
    m_QuestPanel->Init();
}

void FacebookAndQuestsPanel::FrameStep() {
    Object().SetOpacity(TutorialManager::Instance()->m_IsInTuto ? 0 : 1);
}

}  // namespace voyage
