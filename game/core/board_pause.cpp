/*
 * Stops and restarts the clock of the current board; without a board both calls do nothing, so
 * popups need not check first.
 */
#include "game/core/board_pause.h"

#include "game/board/game_board_manager.h"
#include "game/core/window_manager.h"

namespace voyage {

void BoardPause::Begin() {
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->Pause(true);
}

void BoardPause::End() {
    if (GameBoardManager::Exists() && !WindowManager::Instance()->GetWindow(WindowID::ShopPopup))
        GameBoardManager::Instance()->Pause(false);
}

}  // namespace voyage
