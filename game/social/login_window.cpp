/*
 * Runs the title: the player goes on as a guest or connects, and a known profile may be connected
 * without being asked. The first check of the net decides how it starts: a click made before its
 * end is kept and carried out then, otherwise an automatic login may follow after a short wait.
 * After that a loop goes on checking the net and switches the buttons with it, until a login
 * succeeds. Clicks, the wait and the loop can all begin a login, so each asks `HasLoginBegun()`
 * first.
 */
#include "game/social/login_window.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/smartlook_control.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/map/bar/hud_manager.h"
#include "game/player/game_data_manager.h"
#include "game/server/internet_reachability_manager.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"
#include "game/social/prompts/social_prompts.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr const char* TRIGGER_ON = "ON";
constexpr const char* TRIGGER_OFF = "OFF";
// This and the two below are in seconds.
constexpr float AUTO_LOGIN_DELAY = 1;
constexpr float TIME_BETWEEN_CHECKS = 3;
constexpr float GUEST_BUTTON_INTERVAL = 1.5f;

bool IsNetReachable() {
    return InternetReachabilityManager::Instance()->IsNetReachable();
}

/// The player counts as logged in before his login has ended, and the window stays for a moment after that.
bool HasLoginBegun() {
    return LoginManager::Instance()->IsLoggingIn() || LoginManager::Instance()->IsLoggedIn();
}

}  // namespace

void LoginWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_FBBtnAnimator", m_FBBtnAnimator);
    members.Field("m_PlayAsGuestBtn", m_PlayAsGuestBtn);
    members.Field("m_ConnectToFacebookBtn", m_ConnectToFacebookBtn);
    members.Field("m_FirstTimeConnectRewardGO", m_FirstTimeConnectRewardGO);
    members.Field("m_FirstTimeConnectRewardAmount", m_FirstTimeConnectRewardAmount);
    members.Field("m_PlayAsGuestBtnLabel", m_PlayAsGuestBtnLabel);
    members.Field("m_ConnectToFacebookBtnLabel", m_ConnectToFacebookBtnLabel);
    members.Field("m_Notice", m_Notice);
    members.Method("OnClickLoginAsGuest", &LoginWindow::OnClickLoginAsGuest);
    members.Method("OnClickLoginFacebook", &LoginWindow::OnClickLoginFacebook);
}

void LoginWindow::Started() {
    GameDataManager::Instance()->OnStartLoadSave();
    HUDManager::Instance()->SetGameState(HUDManager::TopMenuState::None);
    HUDManager::Instance()->ShowTopMenu(false, false);
    // Enabled before the net has been checked, because a click that comes too early is kept.
    // `EnableInternet` also takes this button's state for the last known state of the net.
    m_PlayAsGuestBtn->SetDisabled(false);
    m_PlayAsGuestBtnLabel->SetText(TextOf(LocID::id_LoginWindow_Online));
    m_ConnectToFacebookBtnLabel->SetText(TextOf(LocID::id_LoginWindow_Connect));
    RefreshFirstTimeConnectedReward();
    LoginManager::Instance()->TellOfUnreadableAccount();
    ServerManager::Instance()->Initialize();
    // Goes on whether the check succeeds or fails. `ServerReachabilityEnded` asks for the result
    // itself.
    InternetReachabilityManager::Instance()->IsServerReachable().Finally(this, [this] { ServerReachabilityEnded(); });
}

void LoginWindow::FrameStep() {
    Window::FrameStep();
    m_UpdateTimer += Time::Delta();
    // The button and the notice depend on the login, which can change while the window is open, so
    // they are renewed now and then. With frames of 0.5 seconds the sums 0.5, 1.0 and 1.5 return
    // here, and 2.0 goes on.
    if (m_UpdateTimer <= GUEST_BUTTON_INTERVAL)
        return;
    m_UpdateTimer = 0;
    const auto login = LoginManager::Instance();
    m_PlayAsGuestBtn->Object().SetActive(!login->ConnectsByItself());
    m_Notice->SetText(login->IsProfileUnknown() ? TextOf(LocID::id_Profile_Unknown_Desc) : "");
}

void LoginWindow::RefreshFirstTimeConnectedReward() {
    SocialPrompts::ShowFirstConnectReward(*m_FirstTimeConnectRewardGO, *m_FirstTimeConnectRewardAmount);
}

void LoginWindow::ServerReachabilityEnded() {
    // Set before the kept click is carried out, or `KeepUntilChecked` would keep it once more.
    m_HasChecked = true;
    const Click click = std::exchange(m_KeptClick, nullptr);
    const bool isReachable = IsNetReachable();
    EnableInternet(isReachable);
    m_FBBtnAnimator->SetTrigger(isReachable ? TRIGGER_ON : TRIGGER_OFF);
    // No automatic login is tried now, so `EnableInternet` may make up for it when the net comes
    // back.
    if (!isReachable)
        m_CanTryAutoLogin = true;
    else if (!HasLoginBegun()) {
        GameDataManager::Instance()->Initialize();
        // The click goes through its usual handler and all the checks there. It takes the place of
        // the automatic login.
        if (click)
            (this->*click)();
        else
            StartRoutine(AutoLogin(AUTO_LOGIN_DELAY));
    }
    StartRoutine(CheckNetReachability());
}

Routine LoginWindow::AutoLogin(float delay) {
    co_await Seconds(delay);
    // Everything is asked again after the wait, since the player may have tapped or the net may
    // have gone meanwhile.
    if (!HasLoginBegun() && IsNetReachable() && LoginManager::Instance()->ConnectsByItself())
        LoginAutomatically("Not an actual error. Reference point FBLogin3000");
}

void LoginWindow::LoginAutomatically(const char* reason) {
    MetricsManager::Instance()->TrackError("AttemptToLoginToFacebook", reason, false, "LoginWindow", 0);
    LoginManager::Instance()->AttemptToLoginToFacebook(
        LoginManager::LoginEntryPoint::Splash, true, {this, &LoginWindow::OnFBInitDone},
        {this, &LoginWindow::OnConnectSuccess}, {this, &LoginWindow::OnConnectFail});
    EnableButtons(false);
}

Routine LoginWindow::CheckNetReachability() {
    // `OnConnectSuccess` clears the flag, and the loop ends at its next round.
    while (m_CheckNetReachability) {
        const Promise<> check = InternetReachabilityManager::Instance()->IsServerReachable();
        check.Finally(this, [this] { EnableInternet(IsNetReachable()); });
        co_await Seconds(TIME_BETWEEN_CHECKS);
        // The next check begins when 3 seconds have passed and this one has ended, so two never
        // overlap. A check of 1 second is followed by the next after 3, one of 5 seconds after 5.
        // The function holds its own copy of the promise.
        const std::function<bool()> hasEnded = [check] { return !check.IsPending(); };
        if (!hasEnded())
            co_await Until(hasEnded);
    }
}

void LoginWindow::EnableInternet(bool i_IsReachable) {
    // Nothing to do if the buttons already fit the net: reachable and enabled, or unreachable and
    // disabled. Only a change goes on, so the trigger isn't set again at each check. Once a login
    // has begun, the buttons are left to it.
    if (HasLoginBegun() || i_IsReachable != m_PlayAsGuestBtn->IsDisabled())
        return;
    EnableButtons(i_IsReachable);
    m_FBBtnAnimator->SetTrigger(i_IsReachable ? TRIGGER_ON : TRIGGER_OFF);
    // Only after a first check without net, and only once: the flag is cleared before the login
    // starts, so a failure doesn't bring on another try at the next check.
    if (i_IsReachable && m_CanTryAutoLogin && LoginManager::Instance()->ConnectsByItself()) {
        m_CanTryAutoLogin = false;
        LoginAutomatically("Not an actual error. Reference point FBLogin2000");
    }
}

void LoginWindow::EnableButtons(bool areEnabled) {
    m_PlayAsGuestBtn->SetDisabled(!areEnabled);
    m_ConnectToFacebookBtn->SetDisabled(!areEnabled);
}

// Returns true when the click has been put aside, and the handler must then stop. The buttons are
// disabled meanwhile, so a second click doesn't replace the first.
bool LoginWindow::KeepUntilChecked(Click click) {
    if (m_HasChecked)
        return false;
    m_KeptClick = click;
    EnableButtons(false);
    return true;
}

void LoginWindow::OnClickLoginAsGuest() {
    // `KeepUntilChecked` has to come first: before the first check has ended, the net may seem out
    // of reach, and the click would be lost.
    if (KeepUntilChecked(&LoginWindow::OnClickLoginAsGuest) || !IsNetReachable() || HasLoginBegun())
        return;
    LoginManager::Instance()->AttemptToLoginAsGuest({this, &LoginWindow::OnConnectSuccess},
                                                    {this, &LoginWindow::OnConnectFail});
    EnableButtons(false);
}

void LoginWindow::OnClickLoginFacebook() {
    if (KeepUntilChecked(&LoginWindow::OnClickLoginFacebook) || !IsNetReachable() || HasLoginBegun())
        return;
    LoginManager::Instance()->AttemptToLoginToFacebook(
        LoginManager::LoginEntryPoint::Splash, false, {this, &LoginWindow::OnFBInitDone},
        {this, &LoginWindow::OnConnectSuccess}, {this, &LoginWindow::OnConnectFail});
}

void LoginWindow::OnConnectSuccess() {
    RefreshFirstTimeConnectedReward();
    m_CheckNetReachability = false;
    SmartlookControl::InitRecording();
}

void LoginWindow::OnConnectFail() {
    // Enabled without asking for the net. If it is gone, the next check disables them again.
    EnableButtons(true);
    RefreshFirstTimeConnectedReward();
}

bool LoginWindow::OnBackButton() {
    ConfirmationPopup::AskToQuit();
    return true;
}

}  // namespace voyage
