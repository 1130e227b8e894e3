/*
 * Books one use of the extra cards and then sets it going: metrics first, then the player's
 * counters, last the board and the clock. Use and spending are reported separately, both with the
 * card move at which they happened.
 */
#include "game/hud/table/extra_moves.h"

#include "game/analytics/metrics_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void FeedExtraCards() {
    const auto board = GameBoardManager::Instance();
    const auto metrics = MetricsManager::Instance();
    metrics->TrackUse("Extra Moves", "extra_moves", 1, "in_level", board->CardMove);
    metrics->TrackSpend("Extra Moves", "extra_moves", 1, "in_level", board->CardMove);
    const auto data = GameDataManager::Instance();
    data->m_GameInfos.m_UserAttributesData.IncrementValue("SpendExtraMovesTotal", 1);
    data->m_GameInfos.m_UserAttributesData.IncrementValue("UseExtraMovesTotal", 1);
    // Asked for after both counters are raised, so that the save has them.
    data->PromiseSaveGame();
    board->AddRezuCardsToFeed(BoosterData::ExtraCard_Amount);
    TimeManager::Instance()->Pause(TimeManager::PauseLocation::FeedCards);
}

}  // namespace voyage
