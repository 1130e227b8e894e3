/*
 * Holds back what lies behind the windows and lets it go on again. Where a game board exists, it
 * is the board that gets paused; elsewhere only the characters' camera depth changes. Begin acts
 * without asking, while End first looks whether another window still demands the pause. The two
 * AtTable variants do nothing when there is no board.
 */
#include "game/core/application/board_pause.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/canvas_group.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/windows/service_sheet.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"

namespace voyage {
namespace {

// A closing window no longer counts, so one that calls End while it closes doesn't keep the level
// paused itself. One ID can have several windows, and a single open one is enough.
bool IsPausedByAWindow() {
    const auto windows = WindowManager::Instance();
    for (const WindowID id :
         {WindowID::ShopPopup, WindowID::IAMItemSalePopup, WindowID::BoosterPurchasePopup, WindowID::PausePopup,
          WindowID::MessagePopup, WindowID::ComingSoonPopup, WindowID::OptionPopup, WindowID::TravelJournalPopup})
        for (const Window* window : windows->GetWindows(id))
            if (!window->IsClosing())
                return true;
    if (const auto* sheet = windows->GetWindow<ServiceSheet>(); sheet && !sheet->IsClosing())
        return true;
    const auto* question = windows->GetWindow<GameQuitConfirmationPopup>();
    // The quit question counts only when it was opened as a pause.
    return question && question->IsPause() && !question->IsClosing();
}

/// A level's pause moves them, too.
void MovePeople(int depth) {
    if (CharactersManager::Exists())
        CharactersManager::Instance()->ChangeCameraDepth(depth);
}

}  // namespace

bool BoardPause::IsTableCovered() {
    const auto windows = WindowManager::Instance();
    return std::ranges::any_of(windows->GetActiveWindowIDs(), [&](WindowID id) {
        const auto* group = windows->GetWindow(id)->Object().Get<CanvasGroup>();
        return group && group->IsModal();
    });
}

void BoardPause::Begin() {
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->Pause(true);
    else
        MovePeople(CharactersManager::CAMERA_BACK_DEPTH);
}

void BoardPause::BeginAtTable() {
    if (GameBoardManager::Exists())
        Begin();
}

void BoardPause::EndAtTable() {
    if (GameBoardManager::Exists())
        End();
}

void BoardPause::End() {
    const bool isPaused = IsPausedByAWindow();
    // The board is told either way, so it stays paused while another window holds it. Without a
    // board nothing happens until the last such window is gone.
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->Pause(isPaused);
    else if (!isPaused)
        MovePeople(CharactersManager::CAMERA_FRONT_DEPTH);
}

}  // namespace voyage
