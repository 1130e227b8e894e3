/*
 * Holds one prize in a RewardView and works out how friends enlarge it. Each way of setting a
 * prize ends in SetSummaryReward, and GetReward reads it back from the view, so what is shown is
 * also what the wheel gives. The friend bonus is built from percentages in the summary values and
 * the number of active friends.
 */
#include "game/economy/daily/wheel/daily_reward_wheel_reward.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/animator.h"
#include "engine/ui/text.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/daily/wheel/wheel_values.h"
#include "game/economy/rewards/reward_view.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/clamped_sum.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

float JackpotBonus::Multiplier(int friends) const {
    float multiplier = 1, share = m_MostPerFriend;
    for (int counted = 0; counted < friends; ++counted) {
        // With shares of 0.10 at most and 0.02 at least, 0.03 less each time and 2 full friends,
        // five friends add 0.10, 0.10, 0.07, 0.04 and 0.02, which makes 1.33. No friends leave 1.
        if (counted >= m_FullFriends)
            share = std::max(share - m_LessPerFriend, m_LeastPerFriend);
        multiplier += share;
    }
    return multiplier;
}

void DailyRewardWheelReward::Describe(Members& members) {
    members.Field("m_View", m_View);
    // These two may be missing and are checked before use; m_View is used unchecked.
    members.Optional("m_DayLabel", m_DayLabel);
    members.Optional("m_RewardAnimator", m_RewardAnimator);
}

void DailyRewardWheelReward::SetReward(const Reward& i_Reward, const Reward& i_DefaultReward,
                                       bool i_UpgradeToFBJackpot) {
    Reward reward = UnlockableManager::IsOwned(i_Reward) ? i_DefaultReward : i_Reward;
    // The bonus also applies to a default that stepped in. It is rounded up, so 5 at 1.33 becomes
    // 7.
    if (i_UpgradeToFBJackpot)
        reward.m_Ammount = ClampedToInt(std::ceil(Product(reward.m_Ammount, GetFBJackpotFriendsBonusMultiplier())));
    SetSummaryReward(reward, {});
}

const Reward& DailyRewardWheelReward::GetReward() const {
    return m_View->GetReward();
}

void DailyRewardWheelReward::StartAnim() {
    // Without an animator nothing happens here, and the wheel still ends its rest by its own
    // timer.
    if (m_RewardAnimator)
        m_RewardAnimator->SetTrigger("Get");
}

void DailyRewardWheelReward::SetSummaryReward(const Reward& i_Reward, const std::string& i_Label) {
    m_View->SetReward(i_Reward);
    if (m_DayLabel)
        m_DayLabel->SetText(i_Label);
}

void DailyRewardWheelReward::SetReturnBonus(int i_Day, const Reward& i_Reward) {
    // From the maximum on, the label is the one for that day and later.
    const LocID label =
        i_Day < DailyRewardManager::MaxNumberConsecutiveDay ? LocID::id_DailyReward_Day : LocID::id_DailyReward_DayPlus;
    SetSummaryReward(i_Reward, TextOf(label, {std::to_string(i_Day)}));
}

int DailyRewardWheelReward::ActiveFriends() {
    const auto& token = LoginManager::Instance()->GetKestraToken();
    // Without a token there is no user to ask about, and the multiplier stays at 1.
    return token ? FacebookManager::Instance()->GetActiveFriendsCount(token->userId) : 0;
}

float DailyRewardWheelReward::GetFBJackpotFriendsBonusMultiplier() {
    const std::string jackpot = "Facebook Jackpot Bonus.";
    // The order must follow the members of JackpotBonus: most, least, less, count. The first three
    // are percentages, so 10 becomes 0.1, while the last is a plain number of friends.
    const JackpotBonus bonus{SummaryValue<float>(jackpot + "Max Per Friend Bonus Percent") / 100,
                             SummaryValue<float>(jackpot + "Min Per Friend Bonus Percent") / 100,
                             SummaryValue<float>(jackpot + "Diminishing Return Per Friend Percent") / 100,
                             SummaryValue<int>(jackpot + "Diminishing Return Friend Count Start")};
    return bonus.Multiplier(ActiveFriends());
}

}  // namespace voyage
