/*
 * Takes a named event with its JSON parameters, adds the player's balance and progress, and passes
 * it on to live operations and Flurry. Send calls Track, which drops everything in a designer's
 * world and fills in the standing parameters; Track then calls BaseTrack, which records the event
 * and does the sending. A direct call to BaseTrack skips those first two steps. The last event and
 * the history are updated there even when no service takes the event.
 */
#include "game/analytics/metrics_manager.h"

#include "engine/base/number_text.h"
#include "engine/data/random.h"
#include "game/analytics/flurry.h"
#include "game/analytics/reporting.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

constexpr std::size_t MOST_BRIDGE_PARAMETERS = 10;
constexpr int MOST_TRACKING_UIDS = 100;

Json StandingParameters() {
    const auto levels = LevelManager::Instance();
    return Json::Object({{"Balance_Coins", Player().Coins()},
                         {"Current_Level", levels->CurrentLevelIndex()},
                         {"Current_Progression", levels->CurrentProgressionCount()},
                         {"Max_Progression", levels->CurrentMaxProgressionCount()},
                         {"Landmark_Highest_Row", levels->AllCurrentLandmarkHighestRow()},
                         {"Landmark_Highest_Level_Completed", levels->AllCurrentLandmarkHighestCompletedLevel()}});
}

void RememberTrackingUID(const std::string& uid) {
    std::string& list = SavedGame().m_UserAttributesData.m_TrackingUIDList;
    list = Utility::AddToCommaList(uid, list, MOST_TRACKING_UIDS);
}

/// Empty for the kinds of values that the bridge doesn't take.
std::string BridgeText(const Json& value) {
    switch (value.GetType()) {
        case Json::Type::TEXT:
        case Json::Type::INT:
            return value.AsText();
        case Json::Type::FLOAT:
            return WriteNumber(value.AsFloat());
        default:
            return {};
    }
}

/// What doesn't fit into one call follows as "event-1", "event-2" and so on.
void SendToBridge(const std::string& event, const Json& parameters) {
    // Begins with one empty chunk, so that an event without usable parameters still goes out once.
    std::vector<Json> chunks{Json::Object()};
    for (const JsonMember& parameter : parameters.Members()) {
        const std::string text = BridgeText(parameter.m_Value);
        // Empty means a kind the bridge doesn't take or a text that was itself empty; neither uses
        // up a place in the chunk.
        if (text.empty())
            continue;
        // Tested before adding, so a new chunk opens only when another parameter is waiting: 10
        // parameters make one call, 23 make three with 10, 10 and 3.
        if (chunks.back().Count() == MOST_BRIDGE_PARAMETERS)
            chunks.emplace_back();
        chunks.back().Set(parameter.m_Name, text);
    }
    for (std::size_t i = 0; i < chunks.size(); ++i)
        Flurry::Instance()->LogEvent(i == 0 ? event : event + "-" + std::to_string(i), chunks[i]);
}

}  // namespace

void MetricsManager::Describe(Members& members) {
    members.State("m_LastEvent", m_LastEvent);
    members.State("m_EventHistoric", m_EventHistoric);
}

void MetricsManager::Started() {
    GenerateRandomNumber();
    PopulateDayAndMonthValues();
    m_LastEventTime = ServerTime::UtcNow();
}

void MetricsManager::GenerateRandomNumber() {
    m_RandomNumber = Random::Looks().Int(1, 101);
}

void MetricsManager::PopulateDayAndMonthValues() {
    // The calendar values follow Pacific time by the device's clock, whereas event times come from
    // ServerTime. One reading serves all three, so they can't fall on different sides of midnight.
    const DateTime today = ServerTime::ConvertToPSTRealOne(DeviceClock::UtcNow());
    m_DayOfWeek = today.Weekday();
    m_DayOfMonth = today.Day();
    m_CurrentMonth = today.Month();
}

void MetricsManager::Send(const std::string& event, Json parameters, double value) {
    Track(event, std::move(parameters), true, true, false, value);
}

void MetricsManager::Track(const std::string& i_Event, Json i_Params, bool i_Leanplum, bool i_Flurry, bool i_Track,
                           double i_Value) {
    if (Reporting::IsInDesignerWorld())
        return;
    // BaseTrack returns before sending when the parameters are none, so an event without any needs
    // an empty object to get through.
    if (i_Params.IsNone())
        i_Params = Json::Object();
    if (Reporting::IsLoggedIn()) {
        const Json standing = StandingParameters();
        for (const JsonMember& parameter : standing.Members())
            if (!i_Params.Has(parameter.m_Name))
                i_Params.Set(parameter.m_Name, parameter.m_Value);
    }
    BaseTrack(i_Event, i_Params, i_Leanplum, i_Flurry, i_Value);
    if (i_Track && i_Params.Has("Tracking_UID"))
        RememberTrackingUID(i_Params["Tracking_UID"].AsText());
}

void MetricsManager::BaseTrack(const std::string& i_Event, const Json& i_Params, bool i_Leanplum, bool i_Flurry,
                               double i_Value) {
    m_LastEvent = i_Event;
    m_LastEventTime = ServerTime::UtcNow();
    // Dropping the oldest before appending keeps the size at 25 when the next event arrives.
    if (m_EventHistoric.size() == EVENT_HISTORIC_MAX_COUNT)
        m_EventHistoric.erase(m_EventHistoric.begin());
    m_EventHistoric.push_back(i_Event);
    if (i_Params.IsNone())
        return;
    if (i_Leanplum && LeanplumManager::Exists() && LeanplumManager::Instance()->IsLeanPlumConnected())
        LiveOperations::Get().Track(i_Event, i_Value, i_Params);
    if (i_Flurry && Flurry::Exists())
        SendToBridge(i_Event, i_Params);
}

}  // namespace voyage
