#include <stdexcept>

#include "game/analytics/metrics_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/player/game_data_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_error.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/social/network/requests.h"

namespace voyage {
namespace {

/// Boosters were chosen for the game of another account.
void DeselectBoosters() {
    using enum BoosterData::BoosterType;
    for (const auto booster : {ExtraCard, ExtraTime, Foretelling, ScoreMultiplier})
        SavedGame().m_BoosterData.SetActive(booster, false);
}

void PushError(LocID title, LocID description, const std::string& code) {
    ErrorHandlerManager::Instance()->PushError(title, description, code, {}, false, LocID::NONE);
}

void TellWhyNoAccount(const std::exception& failure) {
    const int status = HttpStatusOf(failure);
    if (status == ServerController::HTTPREQUEST_DONOTEXIST)
        PushError(LocID::id_ConnectFB_Already_Title, LocID::id_ConnectFB_Already_Desc,
                  "QV404-" + std::to_string(status));
    else if (status != ServerController::HTTPREQUEST_UNKNOWN)
        PushError(LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc,
                  "QV402-" + std::to_string(status));
}

}  // namespace

Promise<> LoginManager::AttemptToLoginToFacebook(LoginEntryPoint i_EntryPoint, bool i_AutoLogin,
                                                 const Callback<>& i_OnInitDone, const Callback<>& i_OnSuccess,
                                                 const Callback<>& i_OnFailure) {
    if (m_RunningLogin)
        return Refuse("Already logging in", i_OnFailure);
    if (i_EntryPoint != LoginEntryPoint::None && !i_AutoLogin)
        MetricsManager::Instance()->TrackFacebookLogin(EnumUtils::GetName(i_EntryPoint), 0);
    m_EntryPoint = i_EntryPoint;
    m_AutoLogin = i_AutoLogin;
    StartLogin();
    const Promise<> loaded = LoadDocument(PromiseFacebookKestraToken(i_OnInitDone), LoginState::Facebook);
    loaded.Catch(this, [this, i_OnFailure](const std::exception&) {
        Facebook::Logout::Request();
        OnLoginErrorOccured(i_OnFailure);
    });
    return loaded.Then(this, [this, i_OnSuccess] {
        m_ShouldAutoReconnectToFB = true;
        m_LoginData.OnLoggedIntoFacebook();
        if (m_LoginData.GuestKey() == m_ConnectedGuestKey)
            m_LoginData.SetGuestKey("");  // whoever plays on as a guest starts a game of his own
        UpdatePlayerPrefsForFacebookAuthentication(true);
        OnLoginSuccess(i_OnSuccess);
    });
}

Promise<KestraToken> LoginManager::PromiseFacebookKestraToken(const Callback<>& i_OnInitDone) {
    return InitiateAndLoginToFacebook(i_OnInitDone)
        .Then(this, [this] { return PromiseFacebookToken(); })
        .Then(this, [this](const std::string& token) { return PromiseFacebookKestraToken(token); })
        .Catch(this, [](const std::exception&) { MetricsManager::Instance()->TrackFacebookSync("Failure"); });
}

Promise<std::string> LoginManager::PromiseFacebookToken() const {
    const std::string token = FacebookManager::Instance()->GetAccessToken();
    return token.empty() ? Promise<std::string>::Rejected(std::runtime_error("Unable to get access tokens."))
                         : Promise<std::string>::Resolved(token);
}

Promise<> LoginManager::InitiateAndLoginToFacebook(const Callback<>& i_OnInitDone) {
    const auto facebook = FacebookManager::Instance();
    return facebook->InitFacebook()
        .Then(this,
              [this, facebook, i_OnInitDone] {
                  facebook->LogCompletedRegistrationEvent();
                  i_OnInitDone();
                  if (facebook->IsUserLoggedIn())
                      return Promise<>::Resolved();
                  const Promise<ResultData> loggedIn = Facebook::Login::Request();
                  loggedIn.Catch(this, [](const std::exception&) {
                      PushError(LocID::id_ServerError_Facebook_title, LocID::id_ServerError_Facebook_desc, "QV400");
                  });
                  return loggedIn.Then(this, [](const ResultData&) { DeselectBoosters(); });
              })
        .Then(this, [facebook] { return facebook->FetchAllFBInfos(); })
        .Then(this, [this](const ResultData& profile) {
            if (profile.m_User)
                m_LoginData.SetFbId(profile.m_User->m_FacebookID);
        });
}

Promise<KestraToken> LoginManager::PromiseFacebookKestraToken(const std::string& i_FbToken) {
    if (!m_LoginData.CurrentUserConnectedFacebookAtLeastOnce() || !m_LoginData.FacebookIdSet())
        return PromiseCreateFacebookAccount(i_FbToken);
    return ServerController::Instance()->PromiseFacebookLogin(i_FbToken).Recover(
        this, [this, i_FbToken](const std::exception& failure) -> std::optional<Promise<KestraToken>> {
            if (HttpStatusOf(failure) != ServerController::HTTPREQUEST_DONOTEXIST)
                return {};
            m_LoginData.OnFacebookAccountLost();
            return PromiseCreateFacebookAccount(i_FbToken);
        });
}

Promise<KestraToken> LoginManager::PromiseCreateFacebookAccount(const std::string& i_FbToken) {
    const std::string guestKey = m_LoginData.GuestKey();
    const Promise<bool> created = ServerController::Instance()->PromiseCreateFacebookAccount(i_FbToken, guestKey);
    created.Catch(this, TellWhyNoAccount);
    return created.Then(this, [this, i_FbToken, guestKey](bool isNew) {
        if (isNew) {
            m_NewAccounts.insert(m_LoginData.UserFbId());
            m_NewAccounts.erase(guestKey);  // it is the same account now
            m_ConnectedGuestKey = guestKey;
        }
        return ServerController::Instance()->PromiseFacebookLogin(i_FbToken);
    });
}

Promise<> LoginManager::DisconnectFB(const Callback<>& i_OnSuccess, const Callback<>& i_OnFailure,
                                     bool i_DoGuestLogin) {
    const auto facebook = FacebookManager::Instance();
    if (IsLoggingOut())
        return Refuse("Already logging out", i_OnFailure);
    if (!facebook->IsUserLoggedIn())
        i_OnFailure();
    MetricsManager::Instance()->Send("Facebook: Logout");
    SetLoginState(LoginState::LoggingOut);
    ServerController::Instance()->AddLoading();
    const Promise<> finished = Facebook::Logout::Request().Then(this, [this](const ResultData&) {
        DeselectBoosters();
        m_ShouldAutoReconnectToFB = false;
        m_LoginData.OnDisconnectFacebook();
        SetLoginState(LoginState::None);
        ServerController::Instance()->RemoveLoading();
        return PromiseWaitForFrame(2);
    });
    finished.Catch(this, [this, i_OnFailure](const std::exception&) { OnDisconnectErrorOccured(i_OnFailure); });
    return finished.Then(this,
                         [this, i_OnSuccess, i_DoGuestLogin] { DisconnectFinished(i_OnSuccess, i_DoGuestLogin); });
}

void LoginManager::DisconnectFinished(const Callback<>& i_OnSuccess, bool i_DoGuestLogin) {
    i_OnSuccess();
    if (i_DoGuestLogin)
        AttemptToLoginAsGuest().Catch(this, [this](const std::exception&) { GoToLoginWindow(); });
    else
        GoToLoginWindow();
}

void LoginManager::OnDisconnectErrorOccured(const Callback<>& i_OnFailure) {
    i_OnFailure();
    ServerController::Instance()->RemoveLoading();
    if (IsLoggedIn())
        return;
    MetricsManager::Instance()->TrackError(
        "AttemptToLoginToFacebook", "Not an actual error. Reference point FBLogin1000", false, "LoginManager", 0);
    AttemptToLoginToFacebook(m_EntryPoint, m_AutoLogin).Catch(this, [this](const std::exception&) {
        GoToLoginWindow();
    });
}

Promise<> LoginManager::PromiseWaitForFrame(int i_Count) {
    const Promise<> promise;
    StartRoutine(WaitForFrame(i_Count, promise));
    return promise;
}

Routine LoginManager::WaitForFrame(int count, Promise<> promise) {
    while (count-- > 0)
        co_await NextFrame();
    promise.Resolve();
}

}  // namespace voyage
