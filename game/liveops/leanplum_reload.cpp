/*
 * Loads the open map anew after a long absence, once no blocking window or running game stands in
 * the way. ApplicationFocused measures the absence, AttemptToReloadScene starts a routine that
 * polls CanReloadScene, and ReloadScene marks windows for removal and starts the transition.
 * ForceRestart takes another path, through the login, and does not ask whether a reload is
 * possible. DownloadImage uses the same kind of routine to hand a sprite to a callback.
 */
#include <algorithm>
#include <array>

#include "engine/draw/sprite.h"
#include "engine/scene/scenes.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/service_sheet.h"
#include "game/core/windows/window_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

/// While one of these is open, nothing is loaded anew.
constexpr std::array RELOAD_BLOCKING_WINDOWS{WindowID::SplashWindow,
                                             WindowID::LoadingWindow,
                                             WindowID::LevelEditorWindow,
                                             WindowID::LoginWindow,
                                             WindowID::LevelDesignSelectorWindow,
                                             WindowID::DesignerLevelSelector,
                                             WindowID::ConfirmationPopup,
                                             WindowID::MessagePopup,
                                             WindowID::TutorialPopup,
                                             WindowID::TransitionWindow,
                                             WindowID::LeanplumMessagePopup,
                                             WindowID::Sticker,
                                             WindowID::Souvenir,
                                             WindowID::BoosterPack,
                                             WindowID::ConsumablePack,
                                             WindowID::InGameHUDWindow,
                                             WindowID::GameWinPopup,
                                             WindowID::GameLosePopup,
                                             WindowID::GameQuitConfirmationPopup,
                                             WindowID::NewDeckEarnedPopup,
                                             WindowID::NewFrameEarnedPopup,
                                             WindowID::VideoRewardPopup,
                                             WindowID::StarsRewardPopup,
                                             WindowID::RewardReceivedPopup,
                                             WindowID::DailyRewardCardPopup,
                                             WindowID::DailyRewardWheelPopup,
                                             WindowID::DailyRewardCollectPopup,
                                             WindowID::TravelBonusCollectPopup};

/// These stay open.
constexpr std::array RELOAD_OFF_LIMIT_WINDOWS{WindowID::WorldSelectorWindow, WindowID::HUDWindow,
                                              WindowID::AirportWindow,       WindowID::VoyageWindow,
                                              WindowID::GameBonusCalculator, WindowID::AirportChallengePanel};

/// Messages among those that go.
constexpr std::array MESSAGES{WindowID::OfferPackPopup, WindowID::IAMItemSalePopup, WindowID::RateThisAppThanksPopup};

// Takes the fixed arrays above as well as the list of open windows.
bool IsAmong(const auto& windows, WindowID id) {
    return std::ranges::find(windows, id) != windows.end();
}

/// A service's sheet waits for an answer, or holds a letter that is half written.
bool IsBlocking(WindowID id) {
    // A window that is not found gives a null pointer, for which the cast yields null, so it does
    // not block.
    return IsAmong(RELOAD_BLOCKING_WINDOWS, id) ||
           dynamic_cast<const ServiceSheet*>(WindowManager::Instance()->GetWindow(id));
}

constexpr float SECONDS_BETWEEN_TRIES = 1;

}  // namespace

void LeanplumManager::ApplicationFocused(bool isFocused) {
    // Set before the time is checked, because CanReloadScene refuses while the flag is false.
    m_IsFocused = isFocused;
    if (!isFocused) {
        m_FocusLossTimeStamp = DeviceClock::UtcNow();
        return;
    }
    const auto mostAway = TimeSpan::FromSeconds(RemoteSeconds("Engagement.Session Timeout Delay"));
    // Both ends of the absence come from the device clock, so they can be compared. With a delay
    // of 1800 seconds, 1799 away changes nothing and 1800 asks for a reload.
    if (DeviceClock::UtcNow() - m_FocusLossTimeStamp >= mostAway)
        AttemptToReloadScene();
}

void LeanplumManager::AttemptToReloadScene() {
    m_ForceContentUpdate = true;
    // An earlier attempt that is still waiting is stopped first, so that two routines do not both
    // load the scene.
    m_ReloadRoutine.Stop();
    m_ReloadRoutine = StartRoutine(ReloadSceneWhenPossible());
}

Routine LeanplumManager::ReloadSceneWhenPossible() {
    // The first test comes before the first wait, and all conditions are tested again after each
    // wait, since the player may have opened something meanwhile.
    while (!CanReloadScene())
        co_await Seconds(SECONDS_BETWEEN_TRIES);
    ReloadScene();
}

bool LeanplumManager::CanReloadScene() const {
    // A board that exists but is not being played does not block here; the windows below may still
    // do so.
    if (!m_IsFocused || Player().HasUnseenCoins() ||
        (GameBoardManager::Exists() && GameBoardManager::Instance()->IsPlaying()))
        return false;
    return std::ranges::none_of(WindowManager::Instance()->GetActiveWindowIDs(), &IsBlocking);
}

void LeanplumManager::ReloadScene() {
    // Ends an attempt that is still waiting, so it cannot load the scene a second time.
    m_ReloadRoutine.Stop();
    // A copy taken before windows are marked for removal, so the loop and the search for the map
    // below see the same set.
    const auto open = WindowManager::Instance()->GetActiveWindowIDs();
    for (const WindowID id : open) {
        if (!IsAmong(RELOAD_OFF_LIMIT_WINDOWS, id))
            TransitionWindow::AddWindowToRemove(id);
        // The message goes away with the reload without the player having dealt with it, so the
        // campaigns are told to keep it unread.
        if (IsAmong(MESSAGES, id))
            m_Service->GetCampaigns().KeepUnread();
    }

    const auto scene = EnumUtils::GetValueOrDefault(Scenes::ActiveName(), SceneID::None);
    // The order decides when several maps are open: VoyageWindow wins over WorldSelectorWindow.
    // The chosen map returns after the transition, and with none of the three open no transition
    // starts.
    for (const WindowID map : {WindowID::VoyageWindow, WindowID::AirportWindow, WindowID::WorldSelectorWindow})
        if (IsAmong(open, map))
            return TransitionManager::Instance()->ShowTransition(scene, map, {map});
}

void LeanplumManager::ForceRestart() {
    StartRoutine(RestartAtEndOfFrame());
}

Routine LeanplumManager::RestartAtEndOfFrame() {
    // Waits so that the code which asked for the restart, and the rest of its frame, can finish
    // first.
    co_await EndOfFrame();
    AttemptToUpdateVar(true);
    TransitionManager::Instance()->ReloadLogin(true);
}

void LeanplumManager::DownloadImage(const std::string& i_Link, const Callback<Sprite>& i_Callback) {
    StartRoutine(LoadImage(i_Link, i_Callback));
}

// Link and callback are taken by value because the routine goes on after DownloadImage has
// returned, when references to its arguments could be dangling.
Routine LeanplumManager::LoadImage(std::string link, Callback<Sprite> callback) {
    co_await NextFrame();
    // A file that cannot be read counts as empty bytes, so the callback still runs and must cope
    // with whatever sprite comes of that.
    callback(Sprite::FromBytes(m_Service->ReadFile(link).value_or("")));
}

}  // namespace voyage
