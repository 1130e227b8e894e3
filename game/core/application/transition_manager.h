#pragma once

#include <vector>

#include "game/core/managers/singleton.h"
#include "game/core/windows/window_id.h"

namespace voyage {

enum class SceneID;

/// The only way from one scene to another: each change goes through the transition window. Lives as long as the game.
class TransitionManager : public Singleton<TransitionManager> {
public:
    /// Closes the listed windows while the screen is covered, and opens the next one when the scene is there.
    void ShowTransition(SceneID i_NextScene, WindowID i_NextWindow, const std::vector<WindowID>& i_WindowsToRemove);
    /// Before a transition to another player's game: closes all windows, the map only once the screen is covered.
    void RemoveWindowsOfPlayer();
    /// Back to the choice of the city, with all windows closed.
    void ReloadGame(bool i_RemovePendingServerCalls);
    /// Drops what waits for the server, and with the flag goes back to the login.
    void ReloadLogin(bool forceRestart);
    /// Renews the login, and reloads the game if that works.
    void HardReset();
};

}  // namespace voyage
