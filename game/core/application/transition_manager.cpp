/*
 * Writes what is wanted into the one TransitionRequest and sees to it that a transition window is
 * there to carry it out. Nothing is loaded here: the window reads the request once it covers the
 * screen. Whatever belongs to the request, such as m_DestroyAllWindow, is therefore set before
 * ShowTransition.
 */
#include "game/core/application/transition_manager.h"

#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/server/server_controller.h"
#include "game/social/login_manager.h"

namespace voyage {

void TransitionManager::ShowTransition(SceneID i_NextScene, WindowID i_NextWindow,
                                       const std::vector<WindowID>& i_WindowsToRemove) {
    if (i_NextScene == SceneID::Gameplay)
        HUDManager::Instance()->SetGameState(HUDManager::TopMenuState::None);
    TransitionRequest& request = TransitionWindow::Request();
    request.m_NextScene = i_NextScene;
    request.m_NextWindow = i_NextWindow;
    // Added to the list, not put in its place: of two requests in a row the later scene and window
    // win, but the windows of both are removed.
    request.m_WindowsToRemove.insert(request.m_WindowsToRemove.end(), i_WindowsToRemove.begin(),
                                     i_WindowsToRemove.end());
    // An open window finds the new m_NextScene when its present scene has loaded. One that is
    // closing doesn't look any more, so another is needed.
    const Window* open = WindowManager::Instance()->GetWindow(WindowID::TransitionWindow);
    if (!open || open->IsClosing())  // else it does that too
        WindowManager::Instance()->AddWindow(WindowID::TransitionWindow);
}

void TransitionManager::RemoveWindowsOfPlayer() {
    const std::vector<WindowID> maps{WindowID::WorldSelectorWindow, WindowID::VoyageWindow, WindowID::AirportWindow};
    WindowManager::Instance()->RemoveAllWindowsExcept(maps);
    for (const WindowID map : maps)
        TransitionWindow::AddWindowToRemove(map);
}

void TransitionManager::ReloadGame(bool i_RemovePendingServerCalls) {
    // Decides only whether the calls are dropped now. StartLoad drops those still waiting in any
    // case when it finds m_DestroyAllWindow.
    if (i_RemovePendingServerCalls)
        ServerController::Instance()->RemoveAllServerCall();
    TransitionWindow::Request().m_DestroyAllWindow = true;
    ShowTransition(SceneID::VoyagesSelector, WindowID::WorldSelectorWindow, {});
}

void TransitionManager::ReloadLogin(bool forceRestart) {
    ServerController::Instance()->RemoveAllServerCall();
    LoginManager::Instance()->Logout(forceRestart);
}

void TransitionManager::HardReset() {
    LoginManager::Instance()->PromiseRefreshLoginToken().Then(this, [this] { ReloadGame(false); });
}

}  // namespace voyage
