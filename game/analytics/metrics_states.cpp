/*
 * Follows which part of the game the player is in and tells live operations of each change.
 * AdvanceState shifts the current and the previous state, collects the player's parameters when
 * logged in, and sends them with the state's name. Names and visit counters come from one table
 * indexed by the enumeration. Only one earlier state is kept, so going back reaches a single step.
 */
#include <utility>

#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

struct StateInfo {
    const char* m_Name;
    const char* m_DailyCounter = "";
    const char* m_SessionCounter = "";
};
/// In the order of the enumeration.
constexpr StateInfo STATES[] = {{"null"},
                                {"Load"},
                                {"Play"},
                                {"Map", "TokenMapDailyCount", "TokenMapSessionCount"},
                                {"Post-Level", "TokenPostLevelDailyCount", "TokenPostLevelSessionCount"},
                                {"Inbox"},
                                {"Pre-Level", "TokenPreLevelDailyCount", "TokenPreLevelSessionCount"},
                                {"Passport"},
                                {"Store"},
                                {"Video"}};

// There is no range check: a new enumerator needs its row at the same position, as State::Map,
// with value 3, picks the fourth row.
const StateInfo& InfoOf(MetricsManager::State state) {
    return STATES[static_cast<int>(state)];
}

Json PlayerParameters() {
    const auto levels = LevelManager::Instance();
    const PlayerData& player = Player();
    Json parameters =
        Json::Object({{"Balance_Coins", player.Coins()},
                      {"Difficulty_Level", static_cast<int>(player.ATWLevelTuningGroup())},
                      {"Current_Progression", levels->CurrentProgressionCount()},
                      {"Current_Level", levels->CurrentLevelIndex()},
                      {"Max_Progression", levels->CurrentMaxProgressionCount()},
                      {"Landmark_Highest_Row", levels->AllCurrentLandmarkHighestRow()},
                      {"Landmark_Highest_Level_Completed", levels->AllCurrentLandmarkHighestCompletedLevel()}});
    Reporting::Add(parameters, Reporting::LowBalance());
    return parameters;
}

}  // namespace

std::string MetricsManager::GetStateAsString() const {
    return InfoOf(m_CurrentState).m_Name;
}

std::string MetricsManager::GetDailyToken(State i_State) {
    return InfoOf(i_State).m_DailyCounter;
}

std::string MetricsManager::GetSessionToken(State i_State) {
    return InfoOf(i_State).m_SessionCounter;
}

void MetricsManager::AdvanceState(State i_State) {
    // PlayerParameters reads from these managers, so they must exist first. Returning here leaves
    // both states as they were.
    if (!LevelManager::Exists() || !LoginManager::Exists() || !GameDataManager::Exists() ||
        Reporting::IsInDesignerWorld())
        return;
    // After Map and then Store, Null makes Map current again and clears the previous state. A
    // further Null finds nothing to return to, takes the other branch and leaves the current state
    // at Null, which is not reported.
    if (i_State == State::Null && m_LastState != State::Null)
        m_CurrentState = std::exchange(m_LastState, State::Null);
    else
        m_LastState = std::exchange(m_CurrentState, i_State);
    if (m_CurrentState == State::Null)
        return;

    Json parameters = Json::Object();
    // Without a login the state is still reported, but with an empty object.
    if (Reporting::IsLoggedIn()) {
        parameters = PlayerParameters();
        // The daily name decides for both counters, so a row of the table must fill in both or
        // neither.
        if (const std::string daily = GetDailyToken(m_CurrentState); !daily.empty()) {
            parameters.Set("Daily_Count", Reporting::Count(daily));
            parameters.Set("Session_Count", Reporting::Count(GetSessionToken(m_CurrentState)));
        }
    }
    if (LiveOperations::Exists())
        LiveOperations::Get().AdvanceTo(GetStateAsString(), parameters);
}

void MetricsManager::PauseState(bool i_Pause) {
    if (LiveOperations::Exists())
        LiveOperations::Get().PauseState(i_Pause);
}

}  // namespace voyage
