#include "game/player/new_game.h"

#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void StartNewGame() {
    GameDataManager::Instance()->ResetGame();
    SavedGame().m_MigratedFromTicketToCoins = true;
    TutorialManager::Instance()->SetTutorialDone(TutorialId::CONVERT_COINS, true);
}

}  // namespace voyage
