#include "app/play_cards.h"

#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "game/board/card.h"
#include "game/board/card_pile.h"
#include "game/board/game_board_manager.h"
#include "game/board/time_manager.h"
#include "game/board/touch_manager.h"
#include "game/core/application_manager.h"
#include "game/core/transition_manager.h"
#include "game/core/transition_window.h"
#include "game/core/window_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

void PlayCards::StartLevel(int world, int level) {
    const auto levels = LevelManager::Instance();
    levels->SetIsAirportMode(false);
    levels->SetSelectedWorld(world);
    levels->SetSelectedLevel(level);
    ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
    WindowManager::Instance()->RemoveAllWindows();
    TransitionWindow::Request().m_ForceGameplay = true;
    TransitionManager::Instance()->ShowTransition(SceneID::Gameplay, WindowID::None, {});
}

std::optional<Vector2> PlayCards::FindNextMove() {
    if (!GameBoardManager::Exists() || !GameBoardManager::Instance()->IsPlaying() ||
        !GameBoardManager::Instance()->NoMoreCardMovement() || TouchManager::Instance()->Locked() ||
        TimeManager::Instance()->IsPaused())
        return std::nullopt;
    const auto board = GameBoardManager::Instance();
    Ref<Card> card = board->GetNextPossibleMatchOnBoard();
    if (!card && !board->m_CardPile->m_CardQueue.empty())
        card = board->m_CardPile->m_CardQueue.front();
    if (!card)
        return std::nullopt;
    return Camera::Main()->WorldToView(card->Object().WorldPosition());
}

}  // namespace voyage
