/*
 * Shows what a step pays in one of two ways: the single reward itself, or a gift picture that
 * stands for several.
 */
#include "game/quests/special/step_reward_view.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "game/economy/rewards/reward_view.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/special/special_quest.h"
#include "game/quests/views/quest_bar.h"

namespace voyage {

void StepRewardView::Describe(Members& members) {
    members.Field("m_OnlyReward", m_OnlyReward);
    members.Field("m_Gift", m_Gift);
}

// With no rewards both stay hidden. The gift is made active before its picture is asked for, so
// until that arrives it shows the sprite it already has.
void StepRewardView::Show(const SpecialQuestStep& step) {
    const std::vector<Reward>& rewards = step.m_Quest->m_Rewards;
    m_OnlyReward->Object().SetActive(rewards.size() == 1);
    m_Gift->Object().SetActive(rewards.size() > 1);
    if (rewards.size() == 1)
        m_OnlyReward->SetReward(rewards.front());
    else if (rewards.size() > 1)
        ShowDeliveredPicture(*m_Gift, step.m_LayoutGift);
}

}  // namespace voyage
