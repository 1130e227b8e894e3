/*
 * Gathers the state of the running level from the board, score, time and level managers into one
 * JSON object. Three helpers each read one group of values, and the two public functions merge the
 * groups. Nothing is kept between calls, so each result is a snapshot of its moment. The managers
 * are used without a check and must exist by then.
 */
#include "game/analytics/events/table_parameters.h"

#include "game/analytics/reporting.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

Json Course() {
    const auto board = GameBoardManager::Instance();
    return Json::Object({{"Type", LevelManager::Instance()->IsChallengeLevel() ? "challenge" : "normal"},
                         {"Time", TimeManager::Instance()->GetCurrentTimeSpan() % 60},
                         {"Number_of_Moves", board->CardMove},
                         {"Number_of_Cards_Left", static_cast<int>(board->m_CardsOnBoard.size())}});
}

// The number of cards comes from NumCardsLeftOnBoard, while Course takes the size of
// m_CardsOnBoard. They are two separate keys, and neither stands in for the other.
Json Streaks() {
    const auto score = ScoreManager::Instance();
    return Json::Object({{"Number_Of_Board_Cards_Left", GameBoardManager::Instance()->NumCardsLeftOnBoard()},
                         {"Number_Of_Streaks", score->GetNumberOfStreak()},
                         {"Highest_Streak_Length", score->GetBiggestCombo()},
                         {"Average_Streak_Length", score->GetAverageStreakLength()},
                         {"Number_Of_Blue_Cards_Matched", score->GetNumberOfBlueCards()}});
}

// Used by both public functions, so a key added here appears in the events with streaks and in
// those without.
Json Result() {
    const auto board = GameBoardManager::Instance();
    return Json::Object({{"Score", ScoreManager::Instance()->GetCurrentScore()},
                         {"Replayed", LevelManager::Instance()->Replayed()},
                         {"Use_Power_Ups_Qty", board->PwrUpUsed},
                         {"Use_Boosters_Qty", board->BoosterUsed},
                         {"Spend_Extra_Moves_Qty", board->ExtraMoveUsed},
                         {"Setting_LevelVersion", LeanplumManager::Instance()->GetLevelVersion()}});
}

}  // namespace

Json TableParameters() {
    Json parameters = Course();
    Reporting::Add(parameters, Result());
    return parameters;
}

// The streaks go between the two groups that TableParameters also has. No key occurs in two
// groups, so the merging overwrites nothing; a new key has to keep that up.
Json TableParametersWithStreaks() {
    Json parameters = Course();
    Reporting::Add(parameters, Streaks());
    Reporting::Add(parameters, Result());
    return parameters;
}

}  // namespace voyage
