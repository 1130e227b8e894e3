/*
 * Ties the running game to the engine, the windows and the device. `Created` sets the frame rate
 * and listens for refused preferences; `Started` sets the rule for the back button, opens the
 * splash window and listens for pages that did not open. From then on `FrameStep` asks the device
 * for news at intervals. Gaining focus or being started a second time leads to the check for
 * links, while losing focus and quitting are reported to analytics.
 */
#include "game/core/application/application_manager.h"

#include "engine/data/preferences.h"
#include "engine/draw/screen.h"
#include "engine/engine.h"
#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/quests/dormant/achievement_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_error.h"
#include "game/social/login_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "game/storage/loc_id.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr double SECONDS_BETWEEN_LOOKS = 0.5;

}  // namespace

void ApplicationManager::Describe(Members& members) {
    members.Field("m_UseNewPopupWhenUnlockingDeckOrFrame", m_UseNewPopupWhenUnlockingDeckOrFrame);
    members.State("m_IsBundleEnabled", m_IsBundleEnabled);
    members.State("m_IsBundleDownloaded", m_IsBundleDownloaded);
    members.State("m_CurrentSceneID", m_CurrentSceneID);
    members.State("m_CustomURL", m_CustomURL);
    members.State("m_ShareMessage", m_ShareMessage);
}

void ApplicationManager::Created() {
    // The override takes the place of the base's own step, so that has to be called by hand.
    Singleton::Created();
    Engine::Get().SetTargetFrameRate(ApplicationSettings::GetTargetFrameRate());
    Preferences::Get().m_Refused = {this, &ApplicationManager::OnPreferencesRefused};
}

void ApplicationManager::Started() {
    const auto windows = WindowManager::Instance();
    // Both managers must agree. They are looked up whenever the question is put, not when the rule
    // is set.
    windows->m_CanUseBackButton = [] {
        return ServerController::Instance()->CanUseBackButton() && AdRelayManager::Instance()->CanUseBackButton();
    };
    windows->AddWindow(WindowID::SplashWindow);
    if (Device::Exists())
        Device::Get().m_PageNotOpened.Add({this, &ApplicationManager::OnPageNotOpened});
}

void ApplicationManager::OnPageNotOpened() {
    MessagePopup::LoadPopup({this, [](MessagePopup* popup) {
                                 popup->SetInfoPopup(LocID::id_NoBrowser_Title, LocID::id_NoBrowser_Desc, {},
                                                     MessagePopup::ERROR_LAYER);
                             }});
}

void ApplicationManager::OnPreferencesRefused(std::error_code reason) {
    const auto [title, description] =
        ErrorTextsFor(reason, {LocID::id_ServerError_Save_title, LocID::id_ServerError_Save_Retry_desc});
    ErrorHandlerManager::Instance()->PushError(title, description, "QV327", {}, false,
                                               LocID::id_ServerError_TrySavingAgain_btn);
}

void ApplicationManager::SendToClipboard(const std::string& i_CopyThis) {
    Device::Get().CopyToClipboard(i_CopyThis);
}

// No scene is opened here: this clears the achievements of the level before and notes which scene
// is the current one.
void ApplicationManager::LoadLevel(SceneID i_NewLevel) {
    AchievementManager::Instance()->ResetLevelAchievements();
    m_CurrentSceneID = i_NewLevel;
}

std::string ApplicationManager::LoadLevelJson(const std::string& i_FileName) const {
    const Bundle* bundle = AssetBundleManager::Instance()->GetAssetBundle("generic");
    // A missing bundle and a file that cannot be read look the same to the caller, who has to test
    // for empty text.
    return bundle ? bundle->Read(i_FileName).value_or(std::string()) : std::string();
}

void ApplicationManager::FrameStep() {
    // Unscaled time keeps the looks going while the game is paused.
    if (!Device::Exists() || Time::UnscaledNow() < m_NextLook)
        return;
    // Counted from now and not from the time that was due, so a long frame is not followed by a
    // burst of looks: one at 10.2 puts the next at 10.7.
    m_NextLook = Time::UnscaledNow() + SECONDS_BETWEEN_LOOKS;
    // Has to stand before the return below, or failures would be heard only when there was a
    // second start.
    Device::Get().HearOfFailures();
    if (!Device::Get().TakeSecondStart())
        return;
    // The player who starts the game again expects to see it, and that start may have brought a
    // link.
    Screen::Get().ComeForward();
    CheckLinkWhenLoggedIn();
}

void ApplicationManager::ApplicationFocused(bool isFocused) {
    if (isFocused)
        return CheckLinkWhenLoggedIn();
    // The last event and its time are read before `Track` runs, so they tell what came before the
    // exit and not the exit itself.
    const auto metrics = MetricsManager::Instance();
    metrics->Track(
        "BF: App Exit",
        Json::Object({{"Event", metrics->LastEvent()}, {"Event_TimeStamp", metrics->LastEventTime().Text()}}), true,
        true, false, 0);
}

void ApplicationManager::ApplicationQuit() {
    MetricsManager::Instance()->TrackAppQuit();
}

}  // namespace voyage
