/*
 * Reads what the live variables say of rewards and events and turns it into RewardData.
 * Reward::ParseReward takes the text of a variable apart, and ToData gives each reward its chance:
 * 0 in bundles, a share of the whole in the daily reward.
 */
#include <algorithm>

#include "game/core/values/enum_utils.h"
#include "game/economy/rewards/reward.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/reward_data.h"
#include "game/settings/special_event.h"

namespace voyage {
namespace {

constexpr int DAILY_REWARD_CHOICES = 4;

RewardData ToData(const Reward& reward, float chance) {
    return {EnumUtils::GetName(reward.m_RewardType), reward.m_Ammount, chance, {}};
}

}  // namespace

bool LeanplumManager::PrizeWheelAvailable() {
    return GetLeanplumCodeValue<bool>("Engagement.Prize Wheel.Enabled");
}

std::optional<std::vector<RewardData>> LeanplumManager::GetPromoReward(std::string_view i_Slot) {
    // An empty key means that there is no such slot. A slot with an empty bundle still gives a
    // list, though one without entries.
    const std::string key = PromoKey(i_Slot, ".Reward Bundle");
    return key.empty() ? std::nullopt : std::optional(GetRewardBundle(key));
}

std::vector<RewardData> LeanplumManager::GetRewardBundle(std::string_view i_Key) {
    std::vector<RewardData> bundle;
    for (const Reward& reward : Reward::ParseReward(GetLeanplumCodeValue<std::string>(i_Key), true))
        bundle.push_back(ToData(reward, 0));
    return bundle;
}

std::vector<RewardData> LeanplumManager::GetDailyRewardData(bool i_Extra) {
    const std::string base = i_Extra ? "Engagement.Daily Reward.Extra Pick A Card" : "Engagement.Daily Reward";
    std::vector<RewardData> choices;
    float sum = 0;
    for (int n = 1; n <= DAILY_REWARD_CHOICES; ++n) {
        const std::string key = base + ".Reward " + std::to_string(n);
        const float chance = GetLeanplumCodeValue<float>(key + " Chance");
        const auto rewards = Reward::ParseReward(GetLeanplumCodeValue<std::string>(key), false);
        // Rewards that share a card split its chance evenly. With chances of 50, 30, 20 and 0 and
        // two rewards on the first card, each of the two gets 25, and 0.25 after the division by
        // the sum below.
        for (const Reward& reward : rewards)
            choices.push_back(ToData(reward, chance / static_cast<float>(rewards.size())));
        sum += chance;
    }
    for (RewardData& choice : choices)
        choice.m_Prob = sum > 0 ? choice.m_Prob / sum : 1.0f / static_cast<float>(choices.size());
    return choices;
}

bool LeanplumManager::HasSpecialEvent() {
    return std::ranges::any_of(m_EngagementLayout, &SpecialEvent::IsOpen);
}

}  // namespace voyage
