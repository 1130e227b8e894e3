/*
 * Decides whether a requested tutorial may start and leads it to the point where its popup takes
 * over. ShowTutorial turns requests away or starts the routine Show, which waits for the delay,
 * then for the level's clock, and opens the popup. From its start m_IsInTuto keeps other requests
 * out, so each early exit has to clear it. The lesson about a failed level goes another way,
 * through a message popup that leads to the lose window.
 */
#include "game/hud/tutorials/tutorial_manager.h"

#include "engine/scene/time.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/bot_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_popup.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

/// Keeps the player's hands off all windows for as long as it exists.
class InputPause {
public:
    InputPause() { WindowManager::Instance()->EnableEventSyst(false); }
    InputPause(const InputPause&) = delete;
    // Runs even if the coroutine that holds it is destroyed in the middle of its wait. The window
    // manager may be gone by then.
    ~InputPause() {
        if (WindowManager::Exists())
            WindowManager::Instance()->EnableEventSyst(true);
    }
};

bool IsLeavingScene() {
    const TransitionRequest& transition = TransitionWindow::Request();
    return transition.m_NextScene != SceneID::None || transition.m_NextWindow != WindowID::None;
}

// Without a time manager there is no clock to wait for, so this answers false.
bool IsClockPaused() {
    return TimeManager::Exists() && TimeManager::Instance()->IsPaused();
}

}  // namespace

void TutorialManager::Describe(Members& members) {
    members.Field("m_IsEnable", m_IsEnable);
    members.Optional("m_Tutorials", m_Tutorials);
    members.State("m_IsInTuto", m_IsInTuto);
}

bool TutorialManager::ShowTutorial(TutorialId i_Id, float i_Delay, const TutorialCompletedCallback& i_Callback,
                                   bool i_BlockForAirport, bool i_ByPassPause) {
    TutorialInfo* tutorial = Find(i_Id);
    // All conditions are checked before anything changes, so a refused request leaves no trace.
    // The test for null must stay ahead of those that read the tutorial.
    if (!m_IsEnable || m_IsInTuto || !tutorial || tutorial->m_IsDone || !tutorial->IsEnabled() ||
        (i_BlockForAirport && LevelManager::Instance()->IsAirportMode()) || GameModeManager::IsEditing() ||
        BotManager::IsRunning)
        return false;
    m_IsFirstTutorialPage = true;
    // This one is marked as done at once and uses neither the delay, the callback nor m_IsInTuto.
    if (i_Id == TutorialId::LEVEL_FAILED) {
        tutorial->m_IsDone = true;
        ShowLevelFailed();
    } else {
        m_ShowRoutine = StartRoutine(Show({tutorial, i_Delay, i_Callback, i_ByPassPause}));
    }
    return true;
}

// Takes the request by value, because the coroutine runs on after the caller's arguments are gone.
Routine TutorialManager::Show(TutorialObject tutorial) {
    m_IsInTuto = true;
    {
        const InputPause pause;
        // In real time: a window that opened just before may hold game time, and nobody could close it.
        float left = tutorial.m_Delay;
        // Waits at least one frame, even with no delay. With 0.5 seconds and frames of 0.2, the
        // rest goes 0.3, 0.1, -0.1 and the wait ends after the third.
        do
            co_await NextFrame();
        while ((left -= Time::UnscaledDelta()) > 0 && !IsLeavingScene());
    }
    // Input is back on by now, as the block above has ended; the player may have to close the very
    // window that holds the clock.
    while (!tutorial.m_ByPassPause && IsClockPaused() && !IsLeavingScene())
        co_await NextFrame();
    if (IsLeavingScene()) {  // what it speaks of stays behind
        m_IsInTuto = false;
        co_return;
    }
    WindowManager::Instance()->AddWindow(WindowID::TutorialPopup);
    auto* popup = WindowManager::Instance()->GetWindow<TutorialPopup>();
    // Without a popup nobody would end the tutorial, and a flag left set would turn away all later
    // requests.
    if (!popup) {
        m_IsInTuto = false;
        co_return;
    }
    const TutorialId id = tutorial.m_Info->m_Id;
    if (id == TutorialId::UNLOCK_QUEST || id == TutorialId::UNLOCK_SPECIAL_QUEST)
        tutorial.m_Info->m_IsDone = true;  // its last step opens the journal there, which asks for it
    popup->Show(tutorial);
}

// Covers both phases: stopping the routine ends a tutorial that still waits, and closing the popup
// ends one on the screen. The completion callback isn't called from here.
void TutorialManager::RemoveTutorial(bool i_Force) {
    if (!m_IsInTuto)
        return;
    m_IsInTuto = false;
    m_ShowRoutine.Stop();
    if (auto* popup = WindowManager::Instance()->GetWindow<TutorialPopup>()) {
        CharactersManager::Instance()->ClearQueue();
        popup->Close(i_Force);
    }
}

void TutorialManager::ShowLevelFailed() {
    MessagePopup::LoadPopup({this, [this](MessagePopup* popup) {
                                 popup->SetInfoPopup(LocID::id_Tutorial_Fail_Title, LocID::id_Tutorial_Fail_Description,
                                                     {this, &TutorialManager::LoseTutoEnded}, -2);
                             }});
    // Logged right after the popup is requested, without waiting for the player to close it.
    FacebookManager::Instance()->LogCompletedTutorialEvent(EnumUtils::GetName(TutorialId::LEVEL_FAILED), true);
}

void TutorialManager::LoseTutoEnded() {
    // The board may have gone by the time the message is closed; then there is no lose window to
    // show.
    if (GameBoardManager::Exists())
        GameBoardManager::Instance()->ShowLoseWindow();
}

}  // namespace voyage
