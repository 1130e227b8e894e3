#include "game/core/application/board_pause.h"

#include "game/board/characters/characters_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/windows/service_sheet.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"

namespace voyage {
namespace {

bool IsPausedByAWindow() {
    const auto windows = WindowManager::Instance();
    for (const WindowID id : {WindowID::ShopPopup, WindowID::IAMItemSalePopup, WindowID::BoosterPurchasePopup,
                              WindowID::PausePopup, WindowID::MessagePopup, WindowID::ComingSoonPopup})
        for (const Window* window : windows->GetWindows(id))
            if (!window->IsClosing())
                return true;
    if (const auto* sheet = windows->GetWindow<ServiceSheet>(); sheet && !sheet->IsClosing())
        return true;
    const auto* question = windows->GetWindow<GameQuitConfirmationPopup>();
    return question && question->IsPause() && !question->IsClosing();
}

/// A level's pause moves them, too.
void MovePeople(int depth) {
    if (CharactersManager::Exists())
        CharactersManager::Instance()->ChangeCameraDepth(depth);
}

}  // namespace

void BoardPause::Begin() {
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->Pause(true);
    else
        MovePeople(CharactersManager::CAMERA_BACK_DEPTH);
}

void BoardPause::End() {
    if (IsPausedByAWindow())
        return;
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->Pause(false);
    else
        MovePeople(CharactersManager::CAMERA_FRONT_DEPTH);
}

}  // namespace voyage
