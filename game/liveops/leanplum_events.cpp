#include <algorithm>

#include "game/analytics/kochava_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/economy/rewards/reward.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/reward_data.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr int DAILY_REWARD_CHOICES = 4;

RewardData ToData(const Reward& reward, float chance) {
    return {EnumUtils::GetName(reward.m_RewardType), reward.m_Ammount, chance, {}};
}

}  // namespace

TimeSpan LeanplumManager::GetIconTimeLeft(const std::string& prefix, bool startsInPacificTime) {
    DateTime start = GetLeanplumCodeValue<DateTime>(prefix + "Start Time");
    if (GetLeanplumCodeValue<bool>(prefix + "Use Install Time"))
        start = KochavaManager::Instance()->InstallDate();
    else if (startsInPacificTime)
        start = ServerTime::ConvertToPST(start);
    const int seconds = RemoteSeconds(prefix + "Countdown Timer");
    return start - ServerTime::UtcNow() + TimeSpan::FromSeconds(seconds);
}

TimeSpan LeanplumManager::GetWheelTimeLeft() {
    return GetIconTimeLeft("Engagement.Prize Wheel.Hud Icon.", true);
}
TimeSpan LeanplumManager::GetHudIconTimeLeft() {
    return GetIconTimeLeft("Engagement.Event.Hud Icon.", false);
}
TimeSpan LeanplumManager::GetHudIcon2TimeLeft() {
    return GetIconTimeLeft("Engagement.Event.Hud Icon2.", false);
}
TimeSpan LeanplumManager::GetHudIcon3TimeLeft() {
    return GetIconTimeLeft("Engagement.Event.Hud Icon3.", false);
}

bool LeanplumManager::PrizeWheelAvailable() {
    return GetLeanplumCodeValue<bool>("Engagement.Prize Wheel.Enabled");
}

std::optional<std::vector<RewardData>> LeanplumManager::GetPromoReward(std::string_view i_Slot) {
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
        for (const Reward& reward : rewards)
            choices.push_back(ToData(reward, chance / static_cast<float>(rewards.size())));
        sum += chance;
    }
    for (RewardData& choice : choices)
        choice.m_Prob = sum > 0 ? choice.m_Prob / sum : 1.0f / static_cast<float>(choices.size());
    return choices;
}

bool LeanplumManager::HasSpecialEvent() {
    return std::ranges::any_of(m_EngagementLayout, [this](const std::string& slot) {
        const auto uid = GetPromoValue<std::string>(slot, ".Tracking UID");
        if (Player().IsPromoRewardReceived(uid))
            return false;
        if (!GetPromoValue<bool>(slot, ".Show End Time") || GetPromoValue<std::string>(slot, ".End Time").empty())
            return true;
        return GetPromoValue<DateTime>(slot, ".End Time") > ServerTime::ConvertToPSTRealOne(ServerTime::UtcNow());
    });
}

}  // namespace voyage
