/*
 * Measures the seconds of play and tells listeners when the whole second changes. m_GameTimer is
 * the exact time and decides on the star, while m_LastTick is the second that the display goes by.
 * FrameStep lets time pass only between StartGame and GameEnd, and only while no pause, popup or
 * absence holds it. Init has to run before each level, and leaves a pause that the first StartGame
 * lifts.
 */
#include "game/board/scoring/time_manager.h"

#include <algorithm>

#include "engine/input/input.h"
#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/windows/board_pause.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float TOO_LATE = 1e9f;  // seconds; still fits into a whole number

}  // namespace

void TimeManager::Describe(Members& members) {
    members.State("m_GameTimer", m_GameTimer);
    members.State("m_TimeForStar", m_TimeForStar);
    members.State("m_GameStarted", m_GameStarted);
    members.State("m_GameEnded", m_GameEnded);
}

bool TimeManager::Init() {
    // An UnpauseLater still waiting from before could otherwise lift a pause of the new level.
    StopAllRoutines();
    m_Pauses.clear();
    m_GameStarted = m_GameEnded = m_IsAway = false;
    m_LastTick = 0;
    m_GameTimer = 0;
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    m_TimeForStar = level ? level->m_TimeForStar : 0;
    const auto board = GameBoardManager::Instance();
    if (const auto hud = board->Hud())
        hud->GetProgressionView()->RefreshTime();
    Pause(PauseLocation::Init);

    BoosterData& boosters = SavedGame().m_BoosterData;
    if (!boosters.IsActive(BoosterData::BoosterType::ExtraTime))
        return false;
    m_TimeForStar += BoosterData::ExtraTime_Time;
    boosters.ChangeBoosterNumber(BoosterData::BoosterType::ExtraTime, -1, "pre_level");
    MetricsManager::Instance()->TrackUseBooster("Extra Time", "booster_time", 1, "in_level", board->CardMove);
    return true;
}

void TimeManager::FrameStep() {
    if (Input::Get().WasPressed())
        m_IsAway = false;  // some desktops don't tell that he is back
    if (!m_GameStarted || m_GameEnded || IsHeld())
        return;
    m_GameTimer += Time::Delta();
    const int second = static_cast<int>(m_GameTimer);
    // A slow frame from 3.9 to 6.1 raises the event once, not for each second passed.
    if (second == m_LastTick)
        return;
    m_LastTick = second;
    m_TimeChanged.Raise();
}

void TimeManager::StartGame() {
    // Later actions stop here, so they don't set the tutorial's pause again.
    if (m_GameStarted)
        return;
    m_GameStarted = true;
    Unpause(PauseLocation::Init);
    if (TutorialManager::Instance()->m_IsInTuto)
        Pause(PauseLocation::Tutorial);
}

void TimeManager::Pause(PauseLocation i_Location) {
    // Each location is held at most once, so a single Unpause frees it however often it was
    // paused. The clock runs on only when all locations are gone.
    if (std::ranges::find(m_Pauses, i_Location) == m_Pauses.end())
        m_Pauses.push_back(i_Location);
}

void TimeManager::Unpause(PauseLocation i_Location) {
    std::erase(m_Pauses, i_Location);
}

bool TimeManager::IsHeld() const {
    return IsPaused() || m_IsAway || BoardPause::IsTableCovered();
}

void TimeManager::UnpauseDelayed(PauseLocation i_Location, float i_Delay) {
    StartRoutine(UnpauseLater(i_Location, i_Delay));
}

Routine TimeManager::UnpauseLater(PauseLocation location, float delay) {
    co_await Seconds(delay);
    Unpause(location);
}

std::string TimeManager::GetCurrentTime() const {
    const int seconds = GetCurrentTimeSpan();
    const std::string rest = std::to_string(seconds % 60);
    // 65 seconds become "1:05"; the zero is added when the rest has one digit.
    return std::to_string(seconds / 60) + (rest.size() < 2 ? ":0" : ":") + rest;
}

void TimeManager::ForceTimeOver() {
    // The star is lost at once, but the time shown follows only when FrameStep next runs unheld.
    m_GameTimer = TOO_LATE;
}

void TimeManager::SetCurrentTime(int i_Seconds) {
    // Takes seconds played, not seconds left: 30 of 100 shows "1:10". The real timer is untouched,
    // so the next running frame brings back the true time.
    m_LastTick = i_Seconds;
    m_TimeChanged.Raise();
}

}  // namespace voyage
