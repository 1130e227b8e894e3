/*
 * Passes the board's calls on to the views around it: card count, extra cards, challenge and end
 * of game each belong to a view that this window only refers to. Showing or hiding the end of the
 * game does more than switch a view, as it also ends a tutorial and reports the event, or gives
 * back the pause and the characters' lines. The pause and cheat buttons open popups, and the back
 * key goes to the challenge sheet or to the pause.
 */
#include "game/hud/table/in_game_hud_window.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/events/table_parameters.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/table/challenge_view.h"
#include "game/hud/table/combo_view.h"
#include "game/hud/table/hud_undo_view.h"
#include "game/hud/table/in_game_hud_end_game.h"
#include "game/hud/table/in_game_hud_extra_card.h"
#include "game/hud/table/in_game_hud_power_up_view.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

// The names are plain strings that the compiler doesn't compare with the members, so renaming a
// member leaves its string as it was.
void InGameHUDWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_EndGameView", m_EndGameView);
    members.Field("m_ExtraCardView", m_ExtraCardView);
    members.Field("m_HudUndoView", m_HudUndoView);
    members.Field("m_ChallengeView", m_ChallengeView);
    members.Field("m_PowerUpView", m_PowerUpView);
    members.Field("m_ProgressionView", m_ProgressionView);
    members.Field("m_ComboView", m_ComboView);
    members.Field("m_ButtonCheat", m_ButtonCheat);
    members.Field("m_BlurElements", m_BlurElements);
    members.Field("m_ScoreBoosterFX", m_ScoreBoosterFX);
    members.Field("m_TimeBoosterFX", m_TimeBoosterFX);
    members.Field("m_Plus2CardsFxAnim", m_Plus2CardsFxAnim);
    members.Field("m_Plus2CardsTextGUI", m_Plus2CardsTextGUI);
    members.Field("m_BankSlotPrice", m_BankSlotPrice);
    members.Method("OnClickPause", &InGameHUDWindow::OnClickPause);
    members.Method("OnClickCheatBtn", &InGameHUDWindow::OnClickCheatBtn);
}

void InGameHUDWindow::Created() {
    Window::Created();
    // The debug switch is read once, here. Turning it on later doesn't bring the button into a
    // window that already exists.
    m_ButtonCheat->SetActive(*HUDWindow::m_ShowDebug);
}

void InGameHUDWindow::Started() {
    m_ExtraCardView->ResetExtraPrice();
    m_ProgressionView->Reload();
    // More than hiding a view: this way also releases the lose view's pause and clears the ace's
    // lines, so the time and characters managers are needed by now.
    ShowEndOfGame(false);
    m_ProgressionView->RefreshCardCount();
}

void InGameHUDWindow::FrameStep() {
    Window::FrameStep();
    // In a window of another shape the slot lies elsewhere. And the table may have gone before this window.
    if (GameBoardManager::Exists() && BankSlotPriceIsVisible())
        PlaceBankSlotPrice();
}

void InGameHUDWindow::RefreshCardCount() {
    m_ProgressionView->RefreshCardCount();
}

void InGameHUDWindow::ShowExtraCards(bool i_Show) {
    m_ExtraCardView->Show(i_Show);
}

void InGameHUDWindow::ResetExtraCardPrice() {
    m_ExtraCardView->ResetExtraPrice();
}

void InGameHUDWindow::ShowEndOfGame(bool i_Show) {
    if (i_Show) {
        // The forced removal skips the tutorial's exit, so that it doesn't linger over the offer
        // shown below.
        if (TutorialManager::Instance()->m_IsInTuto)
            TutorialManager::Instance()->RemoveTutorial(true);
        ReportOutOfMoves();
    } else {
        // Started comes this way before anything was shown, so these three calls must put up with
        // having nothing to undo.
        TimeManager::Instance()->Unpause(TimeManager::PauseLocation::LoseView);
        CharactersManager::Instance()->RemoveAceNoMoreMoves();
        CharactersManager::Instance()->UnQueueAceNoMoreMoves();
    }
    m_EndGameView->Show(i_Show);
}

// Counts twice, as an event and in the saved user attributes. Each ShowEndOfGame(true) comes
// through here, so showing the view again for the same end counts again.
void InGameHUDWindow::ReportOutOfMoves() const {
    MetricsManager::Instance()->TrackLevel("Level: Out Of Moves", TableParametersWithStreaks(), true, true, 0);
    SavedGame().m_UserAttributesData.IncrementValue("LevelOutOfMovesTotal", 1);
}

// No animation runs here: the elements switch at once, and false turns all of them on, whoever had
// hidden them.
void InGameHUDWindow::StartBlurAnim(bool i_Blur) {
    for (const auto& element : m_BlurElements)
        element->SetActive(!i_Blur);
}

// Outside the airport mode the callback runs before this method returns, so the caller must have
// its own state in order before the call.
void InGameHUDWindow::ShowGameOver(bool i_Win, const Callback<>& i_Callback) {
    if (LevelManager::Instance()->IsAirportMode())
        m_ChallengeView->SetResult(i_Win, i_Callback);
    else
        i_Callback();
}

// Unlike ShowGameOver, this call and the two below don't ask for the airport mode; that decision
// is left to the caller.
void InGameHUDWindow::StartChallengeIntro() {
    m_ChallengeView->StartChallengeIntro();
}
void InGameHUDWindow::OnFirstChallengeCompleted() {
    m_ChallengeView->OnFirstChallengeCompleted();
}
void InGameHUDWindow::UpdateChallengeProgression(int i_Index) {
    m_ChallengeView->UpdateProgression(i_Index);
}

// While the board isn't in play a click does nothing, so the pause can't open over a level that is
// not being played.
void InGameHUDWindow::OnClickPause() {
    if (GameBoardManager::Instance()->IsPlaying())
        WindowManager::Instance()->AddWindow(WindowID::PausePopup);
}

void InGameHUDWindow::OnClickCheatBtn() {
    WindowManager::Instance()->AddWindow(WindowID::CheatPopup);
}

// An open sheet takes the key before the pause does. The answer is true even when OnClickPause did
// nothing because the board isn't in play.
bool InGameHUDWindow::OnBackButton() {
    if (m_ChallengeView->IsSheetOpen())
        m_ChallengeView->OnClickContinue();
    else
        OnClickPause();
    return true;
}

}  // namespace voyage
