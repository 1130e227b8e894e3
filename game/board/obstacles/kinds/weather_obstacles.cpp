/*
 * Plays the sounds of clouds, winds and storms, and tells the board when a spotlight changes.
 * Cloud and wind are heard only when they end, whereas a storm is heard as it shows and again at
 * whatever changes it.
 */
#include "game/board/obstacles/kinds/weather_obstacles.h"

#include "game/board/cards/card.h"
#include "game/board/table/game_board_manager.h"

namespace voyage {

constexpr float STRIKE_TIME = 0.5f;

void ObstacleCloud::OnChanged(Cause, const Outcome& outcome) {
    if (outcome.m_IsDone)
        Play(AudioID_Global::ob_cloudy_match);
}

void ObstacleWindy::OnChanged(Cause, const Outcome& outcome) {
    if (outcome.m_IsDone)
        Play(AudioID_Global::ob_wind_clear);
}

void ObstacleStorm::OnChanged(Cause cause, const Outcome&) {
    if (cause == Cause::SHOW)
        return Play(AudioID_Global::ob_storm_reveal);
    Play(AudioID_Global::ob_storm_strike);
    // The effect leaves at the strike itself, without waiting for the delay of removal.
    SendOut();
}

float ObstacleStorm::DelayOfRemoval(Cause cause) const {
    return cause == Cause::TAP ? STRIKE_TIME : 0;
}

void ObstacleSpotlight::OnChanged(Cause cause, const Outcome&) {
    if (cause != Cause::SHOW)
        return;
    Play(AudioID_Global::ob_spawn);
    GameBoardManager::Instance()->UpdateSpotlight(false);
}

void ObstacleSpotlight::HideObstacle(bool i_Hide) {
    Obstacle::HideObstacle(i_Hide);
    GameBoardManager::Instance()->UpdateSpotlight(false);
}

void ObstacleSpotlight::UnRegister() {
    // The base goes first, so the spotlight is already inactive when the board looks again. The
    // board itself may be gone by now.
    Obstacle::UnRegister();
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->UpdateSpotlight(false);
}

}  // namespace voyage
