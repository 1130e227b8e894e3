#include "game/player/new_game.h"

#include <optional>

#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {

void StartNewGame() {
    LiveOperations::Get().CountWeeksFrom(std::nullopt);  // first, because the new quests depend on the week
    GameDataManager::Instance()->ResetGame();
    SavedGame().m_MigratedFromTicketToCoins = true;
    TutorialManager::Instance()->SetTutorialDone(TutorialId::CONVERT_COINS, true);
}

}  // namespace voyage
