/*
 * Works out what changes with time and progress: the sale tag, the landmark numbers and the show
 * for the first landmark. CheckForFirstAirportChallengeUnlock starts that show as a routine, which
 * holds input back, plays the effect, offers the tutorial, swaps the buttons and calls back. The
 * level manager's just-unlocked flag lets it start, and is cleared by the tutorial's callback or,
 * without a tutorial, by the routine.
 */
#include <cmath>

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// in seconds
constexpr float DELAY_BEFORE_LANDMARK_UNLOCK_FX = 3.5f;
// Runs from the start of the effect, and the next delay follows it, so the effect lasts 1.3 + 3 =
// 4.3 seconds.
constexpr float DELAY_BEFORE_LANDMARK_BUTTON_SHOW = 1.3f;
constexpr float DELAY_BEFORE_LANDMARK_UNLOCK_FX_DISABLE = 3;
constexpr double SALE_TEXT_TIME = 2;

}  // namespace

void HUDWindow::UpdateSales() {
    const std::string tag = "Store.Config.HUD Sale Tag ";
    const bool isEnabled = Remote<bool>(tag + "Enabled"), showsTimer = isEnabled && Remote<bool>(tag + "Show Timer");
    const Period sale =
        showsTimer ? RemotePeriod(tag + "Start", tag + "Start Time Use Install Date", tag + "Timer") : Period();
    const DateTime now = ServerTime::UtcNow();
    const bool isOn = isEnabled && sale.IsOn(now);
    m_SalesGO->SetActive(isOn);
    if (!isOn)
        return;
    // The two texts take turns of 2 seconds in a cycle of 4: at 5 seconds the remainder is 1 and
    // the timer shows, at 7 it is 3 and the sale text shows.
    const bool isTimersTurn = std::fmod(Time::Now(), 2 * SALE_TEXT_TIME) < SALE_TEXT_TIME;
    m_SalesLabel->SetText(showsTimer && isTimersTurn ? Utility::GetTimeAsString(sale.Left(now))
                                                     : TextOf(LocID::id_HUD_Sales));
}

void HUDWindow::UpdateLandmarkInfo() {
    const LevelData& levels = LevelManager::Instance()->m_LevelData;
    m_LandmarkLevelCurrentAmount->SetText(std::to_string(levels.GetCurrentAmountOfAirportLevel()));
    m_LandmarkLevelTotal->SetText(std::to_string(levels.GetTotalAmountOfUnlockedAirportLevel()));
    m_LandmarkLevelNumberToComplete->SetText(
        std::to_string(Remote<int>("Levels.Landmark Levels.Normal Levels Needed To Unlock")));
}

bool HUDWindow::CheckForFirstAirportChallengeUnlock(const Callback<>& i_Callback) {
    const auto levels = LevelManager::Instance();
    if (!levels->IsAnyAirportUnlocked() || !levels->JustUnlockedFirstAirport())
        return false;
    NotesForMap().CallOffPreview();
    m_LandmarkUnlock.Stop();  // the player may have left the map on which it began
    m_LandmarkUnlock = StartRoutine(UnlockFirstLandmark(i_Callback));
    // True means that the show has begun, not ended. The callback comes later, and not at all if
    // the routine is stopped or a transition cuts it short.
    return true;
}

// Takes the callback by value, because the routine outlives the call that started it and a
// reference could dangle.
Routine HUDWindow::UnlockFirstLandmark(Callback<> callback) {
    const auto windows = WindowManager::Instance();
    for (float left = DELAY_BEFORE_LANDMARK_UNLOCK_FX; left > 0; left -= Time::Delta()) {
        // Repeated each frame, so that input enabled elsewhere during the wait is switched off
        // again.
        windows->EnableEventSyst(false);
        co_await NextFrame();
        if (windows->GetWindow(WindowID::TransitionWindow))  // the back key leads away, and the next map begins anew
            co_return;
    }
    windows->EnableEventSyst(true);

    m_LandmarkLevelUnlockFx->SetActive(true);
    AudioManager::Instance()->Play(AudioID_Global::ui_quest_points_completed);
    const auto levels = LevelManager::Instance();
    // The lambda holds its own copy of levels and so does not depend on the routine still running.
    const Callback<TutorialId> noteSeen(levels.Get(),
                                        [levels](TutorialId) { levels->SetJustUnlockedFirstAirport(false); });
    const bool isTaught =
        TutorialManager::Instance()->ShowTutorial(TutorialId::LANDMARK_INTRO, 0, noteSeen, true, false);

    co_await Seconds(DELAY_BEFORE_LANDMARK_BUTTON_SHOW);
    // Swaps the pair by hand, since SetMenuState keeps the disabled one for as long as the flag is
    // set.
    m_AirportChallengeButtonEnabled->SetActive(true);
    m_AirportChallengeButtonDisabled->SetActive(false);
    AudioManager::Instance()->Play(AudioID_Global::ui_itemcollection_unlocked);
    if (!isTaught)  // else it comes again for whoever quits before its end
        levels->SetJustUnlockedFirstAirport(false);
    // The caller goes on here, while the effect still has 3 seconds to run.
    callback();

    co_await Seconds(DELAY_BEFORE_LANDMARK_UNLOCK_FX_DISABLE);
    m_LandmarkLevelUnlockFx->SetActive(false);
}

}  // namespace voyage
