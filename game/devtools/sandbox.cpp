/*
 * Switches the sandbox on and off around the player's saves. `Enter` lets waiting saves finish
 * before `m_IsOn` is set; `Leave` stops the level, waits again, then clears the flag and reloads
 * the document. Both run as a routine in `m_Change`, and neither starts while one is under way.
 * `ShowTable` leads to the card table and leaves `m_IsOn` as it is.
 */
#include "game/devtools/sandbox.h"

#include "engine/scene/time.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/run/run_settings.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

using GameMode = ApplicationManager::GAME_MODE;

/// The level may stay in sight for a while, but does nothing more.
void StopLevel() {
    if (GameBoardManager::Exists()) {
        GameBoardManager::Instance()->QuitGame();
        GameBoardManager::Instance()->SetEnabled(false);
    }
    CharactersManager::Instance()->ResetAllCharacters();
    WindowManager::Instance()->RemoveAllWindows();
    Time::SetScale(1);
}

}  // namespace

void Sandbox::Describe(Members& members) {
    members.State("m_IsOn", m_IsOn);
}

void Sandbox::FrameStep() {
    // Looked at in each frame, so `Leave` may be called repeatedly; its own checks let just one
    // through.
    const SceneID next = TransitionWindow::Request().m_NextScene;
    if (next != SceneID::None && next != SceneID::Gameplay)
        Leave();
}

void Sandbox::Enter(const Callback<>& entered) {
    // Otherwise the call is dropped and `entered` is not called.
    if (GetRunSettings().m_IsDeveloper && !m_Change.IsRunning())
        m_Change = StartRoutine(EnterWhenSaved(entered));
}

// Takes the callback by value, as the routine can outlive the reference given to `Enter`.
Routine Sandbox::EnterWhenSaved(Callback<> entered) {
    while (GameDataManager::Instance()->SaveWhatWaits())
        co_await NextFrame();
    m_IsOn = true;
    entered();
}

void Sandbox::ShowTable(bool isEditor) {
    StopLevel();
    ApplicationManager::Instance()->m_CurrentGameMode = isEditor ? GameMode::Editor : GameMode::Play;
    TransitionWindow::Request().m_ForceGameplay = true;
    TransitionManager::Instance()->ShowTransition(SceneID::Gameplay, WindowID::None, {});
}

void Sandbox::Leave() {
    if (m_IsOn && !m_Change.IsRunning())
        m_Change = StartRoutine(TakeServersGame());
}

Routine Sandbox::TakeServersGame() {
    StopLevel();
    // No further save begins, and the one under way must not reach the server.
    const auto data = GameDataManager::Instance();
    data->OnStartLoadSave();
    while (data->SaveWhatWaits())
        co_await NextFrame();
    // Cleared after the wait, so that the save under way still ends in the sandbox, and before the
    // reload, which needs the server.
    m_IsOn = false;
    FacebookManager::Instance()->CheckPassedFriends = false;
    ApplicationManager::Instance()->m_CurrentGameMode = GameMode::Play;
    // The scene changes only once the reload is done. `m_InDesignerMode` is still set by then
    // unless the designers' window was closed.
    LoginManager::Instance()->ReloadDocument().Then(this, [] {
        if (ApplicationManager::Instance()->m_InDesignerMode)
            TransitionWindow::AddWindowToAdd(WindowID::LevelDesignSelectorWindow);
        TransitionManager::Instance()->ShowTransition(SceneID::VoyagesSelector, WindowID::WorldSelectorWindow, {});
    });
}

}  // namespace voyage
