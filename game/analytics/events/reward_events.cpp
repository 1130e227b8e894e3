/*
 * Reports what the player wins: rewards in general, the daily reward, the prize wheel and the
 * travel bonus. The helpers in the unnamed namespace build the parameters that several events
 * share; the methods add what belongs to one event alone and pass it to Send or Track. The calls
 * aren't all free of effects on the game, since the completed spin clears a flag in the player's
 * data.
 */
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/core/values/enum_utils.h"
#include "game/economy/rewards/reward.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

// The quantity goes out as text here, while TrackReward sets it as a number: an amount of 50
// becomes "50".
Json DailyReward(const Reward& reward) {
    return Json::Object(
        {{"Reward", EnumUtils::GetName(reward.m_RewardType)}, {"Quantity", std::to_string(reward.m_Ammount)}});
}

// The UID is asked for at each call and not kept, so the view and the close of one visit each
// carry what is configured at that moment.
Json Wheel() {
    const auto uid = Remote<std::string>("Engagement.Prize Wheel.Hud Icon.Tracking UID");
    return Json::Object({{"Tracking_UID", uid}});
}

// Each event passes a counter name of its own, which keeps the daily counts of start, ready and
// collect apart.
Json CountToday(const char* counter) {
    return Json::Object({{"Daily_Count", Reporting::Count(counter)}});
}

}  // namespace

void MetricsManager::TrackReward(const std::string& i_Source, const std::string& i_MsgID, const std::string& i_UID,
                                 const Reward& i_Reward) {
    Json parameters = Json::Object({{"Source", i_Source}});
    Reporting::AddIfAny(parameters, "Msg_Tracking_UID", i_MsgID);
    Reporting::AddIfAny(parameters, "Tracking_UID", i_UID);
    parameters.Set("Reward", EnumUtils::GetName(i_Reward.m_RewardType));
    // An index reward names the item by its number. Whatever isn't a frame is reported as a deck,
    // so a further kind of index reward would need a case of its own here.
    if (i_Reward.IsIndexReward())
        parameters.Set(i_Reward.m_RewardType == Reward::REWARD_TYPE::frame ? "Frame" : "Deck", i_Reward.m_Index);
    // An amount of zero or less leaves the key out instead of reporting an empty quantity.
    if (i_Reward.m_Ammount > 0)
        parameters.Set("Quantity", i_Reward.m_Ammount);
    Track("Reward", parameters, true, true, true, 0);
}

void MetricsManager::TrackDailyRewardStart(const Reward& i_Reward, std::int64_t i_ReadyTime) {
    Json parameters = DailyReward(i_Reward);
    parameters.Set("Ready_Time", i_ReadyTime);
    Send("Daily Reward: Start", parameters);
}

void MetricsManager::TrackDailyRewardCollect(const Reward& i_Reward) {
    Send("Daily Reward: Collect", DailyReward(i_Reward));
    LogGameAnalyticsCoinEvent(true, i_Reward.m_Ammount, "DailyReward", "Reward");
}

void MetricsManager::TrackCollectDailyRewardCard(const std::string& i_Reward, const std::string& i_RewardSetting,
                                                 const std::string& i_RewardChances, bool i_IsExtra) {
    Send(
        i_IsExtra ? "Collect: Daily Reward: Extra Pick A Card" : "Collect: Daily Reward: Pick A Card",
        Json::Object({{"Reward", i_Reward}, {"Reward_Settings", i_RewardSetting}, {"Reward_Chance", i_RewardChances}}));
}

void MetricsManager::TrackPriceWheelOpened() {
    Send("Spin: View", Wheel());
}

void MetricsManager::TrackPriceWheelClosed() {
    Send("Spin: Close", Wheel());
}

void MetricsManager::TrackPriceWheelSpinComplete(const std::string& i_TrackingUID, const Reward& i_Reward,
                                                 int i_nthSpin) {
    PlayerData& player = Player();
    // The first spin, number 1, is "Spin: Complete"; number 2 and above are "Spin: Respin
    // Complete".
    Send(i_nthSpin < 2 ? "Spin: Complete" : "Spin: Respin Complete",
         Json::Object({{"Tracking_UID", i_TrackingUID},
                       {"Reward", EnumUtils::GetName(i_Reward.m_RewardType)},
                       {"NthSpin", i_nthSpin},
                       {"Free_Play_Used", player.m_IsUsedFreeSpin}}));
    // Cleared only after the event has been built, because Free_Play_Used reads it. The reference
    // makes the change reach the player's own data, so the next spin starts without the flag.
    player.m_IsUsedFreeSpin = false;
}

void MetricsManager::TrackTravelBonusStart() {
    Json parameters = CountToday("DailyCountTravelBonusStart");
    const DateTime ready = TravelBonusManager::Instance()->GetReadyTime();
    // The division comes before the cast, since a present-day time in milliseconds doesn't fit an
    // int: 1500000000999 becomes 1500000000.
    parameters.Set("Ready_Time", static_cast<int>(ready.UnixMilliseconds() / 1000));
    Send("Travel Bonus: Start", parameters);
}

void MetricsManager::TrackTravelBonusReady() {
    Send("Travel Bonus: Ready", CountToday("DailyCountTravelBonusReady"));
}

void MetricsManager::TrackTravelBonusCollect() {
    Send("Travel Bonus: Collect", CountToday("DailyCountTravelBonusCollect"));
}

}  // namespace voyage
