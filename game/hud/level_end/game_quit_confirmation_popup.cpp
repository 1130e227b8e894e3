/*
 * Asks for confirmation before a level is ended, left or dealt again, and carries out the answer.
 * Open and AskBefore hand the window manager a set-up function that fills in the flags, and the
 * optional way on, before Setup picks the texts. A yes goes through OnClickQuit: outside the pause
 * it only forces the loss, otherwise StopLevel winds the level down and one of several branches
 * leads on. A no closes the popup and ends the board's pause.
 */
#include "game/hud/level_end/game_quit_confirmation_popup.h"

#include "engine/input/input.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_lose_popup.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// Keeps no state of the confirmation popup, because it runs as the callback of the game-over
// display. SetAsGameQuit tells the new popup that the level was left, not lost.
void ShowLosePopup() {
    WindowManager::Instance()->AddWindow<GameLosePopup>(WindowID::GameLosePopup,
                                                        [](auto& popup) { popup.SetAsGameQuit(); });
}

}  // namespace

void GameQuitConfirmationPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Title", m_Title);
    members.Field("m_Description", m_Description);
    members.Field("m_PlayOnLBtnLabel", m_PlayOnLBtnLabel);
    members.Field("m_QuitBtnLabel", m_QuitBtnLabel);
    members.Method("OnClickPlayOnButton", &GameQuitConfirmationPopup::OnClickPlayOnButton);
    members.Method("OnClickQuit", &GameQuitConfirmationPopup::OnClickQuit);
}

void GameQuitConfirmationPopup::Open(bool i_IsPause, bool i_IsRetry) {
    const auto setUp = [i_IsPause, i_IsRetry](auto& question) {
        // Has to come before Setup, which reads m_IsRetry while it picks the texts. In the other
        // order a new deal would be asked for in the words for quitting.
        if (i_IsRetry)
            question.SetRetry();
        question.Setup(i_IsPause);
    };
    WindowManager::Instance()->AddWindow<GameQuitConfirmationPopup>(WindowID::GameQuitConfirmationPopup, setUp);
}

void GameQuitConfirmationPopup::AskBefore(const Callback<>& i_Go) {
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->EndAtOnce();
    // Judged after EndAtOnce, so it sees the board as that call leaves it. With no board, or none
    // under way, i_Go runs at once and no popup is made.
    if (!GameBoardManager::Exists() || !GameBoardManager::Instance()->IsUnderWay())
        return i_Go();
    // Holds its own copy of i_Go, so the set-up doesn't depend on the caller's callback staying
    // alive. Setup gets true because OnClickQuit looks at m_Go only on the path of the pause.
    const auto setUp = [i_Go](auto& question) {
        question.m_Go = i_Go;
        question.Setup(true);
    };
    WindowManager::Instance()->AddWindow<GameQuitConfirmationPopup>(WindowID::GameQuitConfirmationPopup, setUp);
}

void GameQuitConfirmationPopup::Setup(bool i_IsPause) {
    m_IsPause = i_IsPause;
    const auto write = [](Text& label, LocID text) { label.SetText(TextOf(text)); };
    write(*m_Description, m_IsRetry ? LocID::id_Pause_Confirm_Retry : LocID::id_Pause_Confirm_Quit);
    write(*m_PlayOnLBtnLabel,
          m_IsPause && !m_IsRetry ? LocID::id_Pause_Confirm_PlayBtn : LocID::id_Pause_Confirm_NoBtn);
    if (!m_IsPause) {
        write(*m_Title, LocID::id_Pause_Confirm_Title_EndGame);
        write(*m_QuitBtnLabel, LocID::id_HUD_EndGame);
    } else if (m_IsRetry) {
        write(*m_Title, LocID::id_Pause_Confirm_Title_Redeal);
        write(*m_QuitBtnLabel, LocID::id_Pause_Confirm_RedealBtn);
    } else {
        write(*m_Title, LocID::id_Pause_Confirm_Title_Quit);
        write(*m_QuitBtnLabel, LocID::id_Pause_Confirm_QuitBtn);
    }
}

void GameQuitConfirmationPopup::OnClickPlayOnButton() {
    Close();
    BoardPause::End();  // unless it was asked from a window that still lies over the table
}

void GameQuitConfirmationPopup::OnClickQuit() {
    // The board deals with a forced loss itself, so neither StopLevel nor any branch below runs.
    if (!m_IsPause) {
        GameBoardManager::Instance()->LoseGame(GameBoardManager::LoseGameType::force);
        return Close();
    }
    StopLevel();
    // Designer mode goes before the other cases, even before a retry or a waiting m_Go.
    if (ApplicationManager::Instance()->m_InDesignerMode)
        LevelManager::Instance()->ShowCities();
    else if (m_IsRetry && GameModeManager::IsEditing()) {
        // In the editor GameModeManager deals anew, and both popups are taken away here. Elsewhere
        // a new deal goes through LevelManager::GoOn.
        WindowManager::Instance()->RemoveWindow(WindowID::PausePopup);
        GameModeManager::Instance()->DealAgain();
        Close();
    } else if (m_IsRetry)
        DealAgain();
    else if (m_Go) {
        // Reads the deal's total from GameplayEventManager, so it must run before m_Go can lead
        // away from the table.
        NoteCoins();
        m_Go();
        Close();
    } else {
        CharactersManager::Instance()->RemoveAceNoMoreMoves();
        const auto windows = WindowManager::Instance();  // this popup may be gone when the result has been seen
        windows->GetWindow<InGameHUDWindow>()->ShowGameOver(false, {windows.Get(), ShowLosePopup});
        Close();
    }
}

void GameQuitConfirmationPopup::StopLevel() {
    MetricsManager::Instance()->TrackLevelQuit();
    if (LevelManager::Instance()->IsChallengeLevel())
        AudioManager::Instance()->Stop(AudioID_Global::mus_challenge);
    Time::SetScale(1);
    CharactersManager::Instance()->ChangeCameraDepth(CharactersManager::CAMERA_FRONT_DEPTH);
    TutorialManager::Instance()->RemoveTutorial(false);
    // Comes before the quest check, which thus sees the level as already quit.
    GameBoardManager::Instance()->QuitGame();
    QuestManager::Instance()->CheckForQuestCompleted();
    UndoManager::Instance()->ClearAllUndos();
}

void GameQuitConfirmationPopup::DealAgain() {
    NoteCoins();
    const auto levels = LevelManager::Instance();
    levels->GoOn(levels->SelectedLevel(), true);
}

void GameQuitConfirmationPopup::NoteCoins() {
    const int coins = GameplayEventManager::Instance()->GetTotalCoinsEarned();
    Player().AddCoinsChangeInfo("GAME LOSE", coins);
}

// Releases the touch lock held under Pause together with the window.
void GameQuitConfirmationPopup::Close(bool) {
    Window::Close();
    if (TouchManager::Exists())  // not once it has led away from the table
        TouchManager::Instance()->Unlock(TouchManager::LockLocation::Pause);
}

// The key gives no answer until the popup is idle, yet the result is true in every case.
bool GameQuitConfirmationPopup::OnBackButton() {
    if (CurrentState() != WindowState::Idle)
        return true;
    if (Input::Get().WasKeyPressed("Escape"))
        OnClickPlayOnButton();
    else
        OnClickQuit();
    return true;
}

}  // namespace voyage
