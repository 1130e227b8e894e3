/*
 * Turns a press on the button into the quit question: while touches are locked the press is
 * dropped, otherwise RemoveAceNoMoreMoves is called first and then the popup opens.
 */
#include "game/hud/table/in_game_hud_end_game.h"

#include "game/board/characters/characters_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"

namespace voyage {

void InGameHUDEndGame::Describe(Members& members) {
    InGameHUDOffer::Describe(members);
    members.Method("OnClickEndGame", &InGameHUDEndGame::OnClickEndGame);
}

void InGameHUDEndGame::OnClickEndGame() {
    if (TouchManager::Instance()->Locked())
        return;
    CharactersManager::Instance()->RemoveAceNoMoreMoves();
    GameQuitConfirmationPopup::Open(false);
}

}  // namespace voyage
