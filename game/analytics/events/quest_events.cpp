/*
 * Reports each step in the life of a quest: started, completed, collected, failed or skipped. The
 * public methods put together what is special to their step, such as a running total or a reason,
 * and pass it to TrackQuest, which adds the data common to quests and the fields for the quest's
 * type before sending. Special quests get a second event when completed and when collected.
 * Collecting also books the coin reward for GameAnalytics.
 */
#include <algorithm>

#include "game/analytics/metrics_manager.h"
#include "game/analytics/quest_record.h"
#include "game/analytics/reporting.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/long_date.h"
#include "game/liveops/leanplum_manager.h"

namespace voyage {
namespace {

using Reporting::Count;

// An empty override means that the quest's own type is reported.
std::string TypeOf(const QuestRecord& quest, const std::string& overrideType) {
    return overrideType.empty() ? quest.m_QuestType : overrideType;
}

// Whole seconds since the Unix epoch; the division drops the rest, so 1,999 ms becomes 1.
std::int64_t ExpiryOf(const QuestRecord& quest) {
    return quest.m_EndingTime.UnixMilliseconds() / 1000;
}

template <class Enumeration>
Json Named(Enumeration value) {
    return Reporting::Named(EnumUtils::GetName(value));
}

// Chooses fields by the quest's own type, not by the override, so an event may show an overridden
// Type next to the fields of the real one. An unknown type adds no fields. Not every type has the
// common members: "Unlock" reports just its range, and "Cards" leaves out Require_Level_Success. A
// new quest type needs a branch here to have its details reported.
Json ParametersOfKind(const QuestRecord& quest) {
    const JsonMember voyage{"Voyage", Named(quest.m_Voyage)};
    const JsonMember achieved{"Achieved", quest.m_CurrentCount};
    const JsonMember goal{"Goal", quest.m_Objectif};
    const JsonMember mustWin{"Require_Level_Success", quest.m_RequestLevelSuccess};
    const std::string& type = quest.m_QuestType;
    if (type == "Cards")
        return Json::Object({voyage, {"Min_Cards_Left", quest.m_MinCardsLeft}, achieved, goal});
    // Card_Type is the bare enum name here, whereas "GlobalMatch" wraps it with Named, so the same
    // key does not go through the same conversion in both types.
    if (type == "Clear")
        return Json::Object({achieved, goal, {"Card_Type", EnumUtils::GetName(quest.m_Cards)}, voyage, mustWin});
    if (type == "Collect")
        return Json::Object({{"Chance", quest.m_Chance},
                             {"New_Level_Chance", quest.m_NewLevelChance},
                             voyage,
                             achieved,
                             goal,
                             mustWin});
    if (type == "Combo")
        return Json::Object({{"Combo_Multiplier", quest.m_ComboMultiplier}, voyage, achieved, goal, mustWin});
    if (type == "GlobalMatch")
        return Json::Object({achieved,
                             goal,
                             {"Card_Type", Named(quest.m_CardType)},
                             {"Card_Symbol", Named(quest.m_CardSymbol)},
                             {"Card_Gold_Card", quest.m_GoldCard},
                             voyage,
                             mustWin});
    if (type == "ScoreMatch")
        return Json::Object({voyage, achieved, goal, mustWin});
    if (type == "Unlock")
        return Json::Object({{"Range", quest.m_Range}});
    return {};
}

}  // namespace

// Takes the parameters by value, so callers can use the same object again for a second event.
void MetricsManager::TrackQuest(const QuestRecord& i_Quest, const std::string& i_TrackType, Json i_TrackParams,
                                const std::string& i_OverrideQuestType) {
    i_TrackParams.Set("Special_Quest", i_Quest.m_IsSpecialQuest);
    i_TrackParams.Set("Difficulty_Group", i_Quest.m_QuestDifficulty);
    // Only TrackQuestStarted brings an End_Date, the planned one. For the other steps it becomes
    // the present UTC time, the moment the step took place.
    if (!i_TrackParams.Has("End_Date"))
        i_TrackParams.Set("End_Date", LongDateText(ServerTime::UtcNow()));
    Reporting::Add(i_TrackParams, Json::Object({{"Start_Date", LongDateText(i_Quest.m_StartingTime)},
                                                {"Reward", Reward::SerializeRewards(i_Quest.m_Rewards)},
                                                {"Type", TypeOf(i_Quest, i_OverrideQuestType)},
                                                {"Tracking_UID", i_Quest.m_TrackingUID},
                                                {"Levels_Started", i_Quest.m_LevelsStarted},
                                                {"Levels_Completed", i_Quest.m_LevelsCompleted}}));
    Reporting::Add(i_TrackParams, ParametersOfKind(i_Quest));
    Send(i_TrackType, std::move(i_TrackParams));
}

// The quest's ending time goes out twice, as date text in End_Date and as Unix seconds in
// Expired_Time.
void MetricsManager::TrackQuestStarted(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType) {
    const Json parameters = Json::Object({{"End_Date", LongDateText(i_Quest.m_EndingTime)},
                                          {"Expired_Time", ExpiryOf(i_Quest)},
                                          {"Total_Count", Count("QuestStartedTotal")}});
    TrackQuest(i_Quest, "Quest Started", parameters, i_OverrideQuestType);
}

// Sends the remote threshold in force at this moment, and keeps a total separate from that of
// TrackQuestStarted.
void MetricsManager::TrackQuestStartedWithProgress(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType) {
    const int threshold = Remote<int>("Quest.Settings.PN Threshold");
    const Json parameters = Json::Object({{"Threshold", threshold},
                                          {"Expired_Time", ExpiryOf(i_Quest)},
                                          {"Total_Count", Count("QuestStartedWithProgressTotal")}});
    TrackQuest(i_Quest, "Quest Started With Progress", parameters, i_OverrideQuestType);
}

// Count is called once, so both events of a special quest show the same total. The second one
// passes no override and so reports the quest's own type.
void MetricsManager::TrackQuestCompleted(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType) {
    const Json parameters = Json::Object({{"Total_Count", Count("QuestCompletedTotal")}});
    TrackQuest(i_Quest, "Quest Completed", parameters, i_OverrideQuestType);
    if (i_Quest.m_IsSpecialQuest)
        TrackQuest(i_Quest, "Special Quest Completed", parameters, "");
}

void MetricsManager::TrackQuestCollected(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType) {
    TrackQuest(i_Quest, "Quest Complete Collected", {}, i_OverrideQuestType);
    if (i_Quest.m_IsSpecialQuest)
        TrackQuest(i_Quest, "Special Quest Complete Collected", {}, "");
    // Finds the first reward of type coin by comparing m_RewardType. The test against end() must
    // come before the amount is read, since a quest may have no coin reward. With rewards of 50
    // and 20 coins, 50 is booked.
    const auto coins = std::ranges::find(i_Quest.m_Rewards, Reward::REWARD_TYPE::coin, &Reward::m_RewardType);
    if (coins != i_Quest.m_Rewards.end() && coins->m_Ammount > 0)
        LogGameAnalyticsCoinEvent(true, coins->m_Ammount, "Quests", TypeOf(i_Quest, i_OverrideQuestType));
}

// Expiry is the one reason reported for a failure, so call this for quests that ran out of time.
void MetricsManager::TrackQuestFailed(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType) {
    const Json parameters = Json::Object({{"Total_Count", Count("QuestFailedTotal")}, {"Reason", "Expired"}});
    TrackQuest(i_Quest, "Quest Failed", parameters, i_OverrideQuestType);
}

// The reason is fixed to "Video", and there is no override, so the quest's own type is sent.
void MetricsManager::TrackQuestSkipped(const QuestRecord& i_Quest) {
    TrackQuest(i_Quest, "Quest Skipped",
               Json::Object({{"Reason", "Video"}, {"Total_Count", Count("QuestSkippedTotal")}}), "");
}

// Goes directly to Track with all three flags on. No quest record is at hand here, so the common
// quest fields are absent.
void MetricsManager::TrackSpecialQuestReward(const std::string& i_Source, const std::string& i_Reward) {
    Track("Special Quest Reward", Json::Object({{"Source", i_Source}, {"Reward", i_Reward}}), true, true, true, 0);
}

}  // namespace voyage
