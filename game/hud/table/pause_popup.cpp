/*
 * Stops the level while it is open: starting locks touches and pauses the board, and resuming
 * undoes both. Quitting and retrying undo neither, but open the confirmation popup and close this
 * one. The sound switches change the options, and the buttons follow through the options' toggle
 * event.
 */
#include "game/hud/table/pause_popup.h"

#include "game/analytics/metrics_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/widgets/switch_line.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/settings/options_manager.h"

namespace voyage {

void PausePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_SoundButton", m_SoundButton);
    members.Field("m_MusicButton", m_MusicButton);
    members.Method("OnClickResume", &PausePopup::OnClickResume);
    members.Method("OnClickQuit", &PausePopup::OnClickQuit);
    members.Method("OnClickRetry", &PausePopup::OnClickRetry);
    members.Method("OnClickHelp", &PausePopup::OnClickHelp);
    members.Method("OnClickToggleSound", &PausePopup::OnClickToggleSound);
    members.Method("OnClickToggleMusic", &PausePopup::OnClickToggleMusic);
}

void PausePopup::Started() {
    TouchManager::Instance()->Lock(TouchManager::LockLocation::Pause);
    // The report reads the clock and the board before Pause(true) touches them.
    ReportPause();
    GameBoardManager::Instance()->Pause(true);
    OptionsManager::Instance()->m_Toggled.Add({this, &PausePopup::RefreshAudioState});
    // Gives the buttons their first state; later changes arrive through the subscription above.
    RefreshAudioState();
}

void PausePopup::ReportPause() {
    const auto board = GameBoardManager::Instance();
    const BoosterData& boosters = SavedGame().m_BoosterData;
    // The time goes in modulo 60, so it stays below 60: 125 is sent as 5. The other values are
    // read from the managers at this moment.
    MetricsManager::Instance()->TrackPause(
        LevelManager::Instance()->IsChallengeLevel() ? "challenge" : "normal",
        TimeManager::Instance()->GetCurrentTimeSpan() % 60, board->CardMove,
        static_cast<int>(board->m_CardsOnBoard.size()), ScoreManager::Instance()->GetCurrentScore(),
        LevelManager::Instance()->Replayed(), board->PwrUpUsed, board->ExtraMoveUsed,
        boosters.IsActive(BoosterData::BoosterType::ExtraTime), LeanplumManager::Instance()->GetLevelVersion());
}

// Reads both states from the options instead of flipping the buttons, so it may run any number of
// times without the two drifting apart.
void PausePopup::RefreshAudioState() {
    const auto options = OptionsManager::Instance();
    m_SoundButton->Show(options->IsSfxActive());
    m_MusicButton->Show(options->IsMusicActive());
}

// Leaves the button alone; RefreshAudioState, subscribed to m_Toggled, redraws it.
void PausePopup::OnClickToggleSound() {
    OptionsManager::Instance()->ToggleSfx();
}

void PausePopup::OnClickToggleMusic() {
    OptionsManager::Instance()->ToggleMusic();
}

// The counterpart of Started. The unlock must name the same location as the lock there.
void PausePopup::OnClickResume() {
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::Pause);
    GameBoardManager::Instance()->Pause(false);
    Close();
}

// Doesn't unlock touches or release the board as resuming does, and opens the question before this
// popup closes.
void PausePopup::OnClickQuit() {
    GameQuitConfirmationPopup::Open(true);
    Close();
}

void PausePopup::OnClickRetry() {
    // The second argument is all that tells this request from quitting.
    GameQuitConfirmationPopup::Open(true, true);
    Close();
}

// This popup stays open beneath the help, so the lock and the pause hold on.
void PausePopup::OnClickHelp() {
    WindowManager::Instance()->AddWindow(WindowID::HelpPopup);
}

// Takes the way of the resume button, because closing alone would leave touches locked and the
// board paused.
bool PausePopup::OnBackButton() {
    OnClickResume();
    return true;
}

}  // namespace voyage
