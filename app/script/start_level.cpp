/*
 * Selects the level and the game mode, clears the windows and marks the request as gameplay before
 * it asks for the transition, so that all of this is settled when the change to the gameplay scene
 * begins.
 */
#include "app/script/start_level.h"

#include "game/core/application/application_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

void StartLevel(int world, int level, bool isLandmark) {
    LevelManager::Instance()->SelectToPlay({world, level, isLandmark});
    ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
    WindowManager::Instance()->RemoveAllWindows();
    TransitionWindow::Request().m_ForceGameplay = true;
    TransitionManager::Instance()->ShowTransition(SceneID::Gameplay, WindowID::None, {});
}

}  // namespace voyage
