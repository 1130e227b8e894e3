#include <cmath>

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/analytics/kochava_manager.h"
#include "game/audio/audio_manager.h"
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
constexpr float DELAY_BEFORE_LANDMARK_BUTTON_SHOW = 1.3f;
constexpr float DELAY_BEFORE_LANDMARK_UNLOCK_FX_DISABLE = 3;
constexpr double SALE_TEXT_TIME = 2;

template <class T>
T SaleValue(const std::string& name) {
    return Remote<T>("Store.Config.HUD Sale Tag " + name);
}

}  // namespace

void HUDWindow::UpdateSales() {
    m_SalesGO->SetActive(false);
    m_UpdateSaleTimer = false;
    if (!SaleValue<bool>("Enabled"))
        return;
    if (SaleValue<bool>("Show Timer")) {
        const DateTime start = SaleValue<bool>("Start Time Use Install Date")
                                   ? KochavaManager::Instance()->InstallDate()
                                   : ServerTime::ConvertToPST(SaleValue<DateTime>("Start"));
        m_SaleEndTime = start + TimeSpan::FromSeconds(RemoteSeconds("Store.Config.HUD Sale Tag Timer"));
        const DateTime now = ServerTime::UtcNow();
        if (now < start || now >= m_SaleEndTime)
            return;
        m_UpdateSaleTimer = true;
        m_SaleShownSince = Time::Now();
    }
    m_SalesGO->SetActive(true);
    UpdateSalesLabel();
}

void HUDWindow::UpdateSalesLabel() {
    const bool showsTime =
        m_UpdateSaleTimer && std::fmod(Time::Now() - m_SaleShownSince, 2 * SALE_TEXT_TIME) < SALE_TEXT_TIME;
    m_SalesLabel->SetText(showsTime ? Utility::GetTimeAsString(m_SaleEndTime - ServerTime::UtcNow())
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
    return true;
}

Routine HUDWindow::UnlockFirstLandmark(Callback<> callback) {
    const auto windows = WindowManager::Instance();
    for (float left = DELAY_BEFORE_LANDMARK_UNLOCK_FX; left > 0; left -= Time::Delta()) {
        windows->EnableEventSyst(false);
        co_await NextFrame();
        if (windows->GetWindow(WindowID::TransitionWindow))  // the back key leads away, and the next map begins anew
            co_return;
    }
    windows->EnableEventSyst(true);

    m_LandmarkLevelUnlockFx->SetActive(true);
    AudioManager::Instance()->Play(AudioID_Global::ui_quest_points_completed);
    const auto levels = LevelManager::Instance();
    const Callback<TutorialId> noteSeen(levels.Get(),
                                        [levels](TutorialId) { levels->SetJustUnlockedFirstAirport(false); });
    const bool isTaught =
        TutorialManager::Instance()->ShowTutorial(TutorialId::LANDMARK_INTRO, 0, noteSeen, true, false);

    co_await Seconds(DELAY_BEFORE_LANDMARK_BUTTON_SHOW);
    m_AirportChallengeButtonEnabled->SetActive(true);
    m_AirportChallengeButtonDisabled->SetActive(false);
    AudioManager::Instance()->Play(AudioID_Global::ui_itemcollection_unlocked);
    if (!isTaught)  // else it comes again for whoever quits before its end
        levels->SetJustUnlockedFirstAirport(false);
    callback();

    co_await Seconds(DELAY_BEFORE_LANDMARK_UNLOCK_FX_DISABLE);
    m_LandmarkLevelUnlockFx->SetActive(false);
}

}  // namespace voyage
