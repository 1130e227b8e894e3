/*
 * Shows one waiting day of an annuity as a row, and pays it out on a click. The row holds its own
 * copy of the day, and the id in it decides whether the manager still has that day to give.
 */
#include "game/economy/store/annuity_message.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/store/annuity_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void AnnuityMessage::Describe(Members& members) {
    BaseMessage::Describe(members);
    members.Field("m_RewardIcon", m_RewardIcon);
    members.Field("m_RewardAmount", m_RewardAmount);
    members.Field("m_CoinsMaterial", m_CoinsMaterial);
}

void AnnuityMessage::SetAnnuity(const AnnuityData& i_Data) {
    m_Annuity = i_Data;
    m_Description->SetText(m_Annuity.GetInboxMessage());
    if (m_Annuity.m_DailyRewards.empty())
        return;
    const Reward& first = m_Annuity.m_DailyRewards.front();
    if (first.m_RewardType == Reward::REWARD_TYPE::coin) {
        m_RewardAmount->SetStyle(m_CoinsMaterial);
        // For coins the sprite is a tag within the text, so the separate icon isn't switched on.
        m_RewardAmount->SetText("   <sprite=9> + " + Utility::GetAmountAsString(first.m_Ammount));
        return;
    }
    m_RewardIcon->Object().SetActive(true);
    m_RewardIcon->SetSprite(Reward::GetRewardIco(first.m_RewardType, first.m_Index, false));
    m_RewardAmount->SetText("x " + std::to_string(first.IsIndexReward() ? 1 : first.m_Ammount));
}

// Taking the day comes first and acts as the lock: a second click finds it gone and pays nothing.
// The save is requested once all rewards are given, before `RewardManager` gets them together with
// the callback that finishes the message.
void AnnuityMessage::OnClickButton1() {
    if (!AnnuityManager::Instance()->OnAnnuityTaken(m_Annuity))
        return;
    for (const Reward& reward : m_Annuity.m_DailyRewards)
        Reward::GiveReward(reward, GameLocation::ID::None, {}, {}, true, true);
    GameDataManager::Instance()->PromiseSaveGame();
    RewardManager::Instance()->GiveRewards(m_Annuity.m_DailyRewards, {this, &AnnuityMessage::OnMessageDone});
}

}  // namespace voyage
