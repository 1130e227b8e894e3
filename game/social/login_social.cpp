/*
 * Signs the player in through the social network and out again, as chains of promises. A login
 * first lets the game before be saved, then signs in to the network, takes its access token to the
 * server for a token of the game's own, and loads the document with that. A step that throws or is
 * rejected skips those after it and ends in the failure handler. `m_RunningLogin` refuses a second
 * login and remembers the state before the first. Steps that can also run for a login renewed
 * during play ask `IsLoggedIn()` to tell the two cases apart.
 */
#include <stdexcept>

#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/save_game_exception.h"
#include "game/server/server_controller.h"
#include "game/server/server_error.h"
#include "game/settings/privacy/erasure.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/social/network/requests.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

// Counted in characters: an id such as "123456" is checked against the user, while "1234567" is
// long enough to pass.
constexpr std::size_t LONGEST_OLD_NUMBER = 6;

/// Boosters were chosen for the game of another account.
void DeselectBoosters() {
    using enum BoosterData::BoosterType;
    for (const auto booster : {ExtraCard, ExtraTime, Foretelling, ScoreMultiplier})
        SavedGame().m_BoosterData.SetActive(booster, false);
}

void PushError(LocID title, LocID description, const std::string& code) {
    ErrorHandlerManager::Instance()->PushError(title, description, code, {}, false, LocID::NONE);
}

// A status below zero means that the failure didn't come from a request to the server, and nothing
// is said of it here. Otherwise the status is added to the code, so the message itself shows it,
// as in "QV402-503".
void TellWhyNoAccount(const std::exception& failure) {
    const int status = HttpStatusOf(failure);
    if (status == ServerController::HTTPREQUEST_DONOTEXIST)
        PushError(LocID::id_ConnectFB_Already_Title, LocID::id_ConnectFB_Already_Desc,
                  "QV404-" + std::to_string(status));
    else if (status >= 0)  // the server has refused, or can't be reached
        PushError(LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc,
                  "QV402-" + std::to_string(status));
}

}  // namespace

Promise<> LoginManager::AttemptToLoginToFacebook(LoginEntryPoint i_EntryPoint, bool i_AutoLogin,
                                                 const Callback<>& i_OnInitDone, const Callback<>& i_OnSuccess,
                                                 const Callback<>& i_OnFailure) {
    // Asks for the running login and not for the state, because a login outlasts `LoggingIn`.
    if (m_RunningLogin)
        return Refuse("Already logging in", i_OnFailure);
    // Only what the player started himself is counted, not the automatic logins.
    if (i_EntryPoint != LoginEntryPoint::None && !i_AutoLogin)
        MetricsManager::Instance()->TrackFacebookLogin(EnumUtils::GetName(i_EntryPoint), 0);
    // Later steps read both, and so does the login that follows a failed logout. They are set
    // after the refusal above, so a refused call can't change them for the login that is running.
    m_EntryPoint = i_EntryPoint;
    m_AutoLogin = i_AutoLogin;
    if (m_LoginState == LoginState::Guest)
        GameDataManager::Instance()->PromiseWholeSaved();  // the login waits for all saves
    // The sign-in is called inside the step and not before it, so nobody is asked to sign in while
    // the game before is still being saved.
    const Promise<> loaded = PromiseStartLogin().Then(this, [this, i_OnInitDone] {
        return LoadDocument(PromiseFacebookKestraToken(i_OnInitDone), LoginState::Facebook);
    });
    loaded.Catch(this, [this, i_OnFailure](const std::exception& failure) {
        // Has to be asked before `OnLoginErrorOccured` ends the login, because the answer depends
        // on `m_RunningLogin`.
        if (!MayTryAgainByItself(failure))
            Facebook::Logout::Request();
        if (!m_IsProfileUnknown)  // else the title says so
            TellOfFailedLogin(failure);
        OnLoginErrorOccured(i_OnFailure);
    });
    return loaded.Then(this, [this, i_OnSuccess] {
        RememberConnection();
        OnLoginSuccess(i_OnSuccess);
    });
}

/// When only the server has failed. Else the title would offer "Play", which begins a new game. But a guest who plays
/// here too must get to his.
bool LoginManager::MayTryAgainByItself(const std::exception& failure) const {
    // Needs a running login, since `m_RunningLogin` is read without a check. When the answer is
    // no, the caller signs the player out of the network, and the next try starts with the
    // question who is playing.
    return m_AutoLogin && m_LoginData.GuestKey().empty() && !m_RunningLogin->m_HasTakenDocument &&
           !dynamic_cast<const SaveGameException*>(&failure);
}

void LoginManager::RememberConnection() {
    m_ShouldAutoReconnectToFB = true;
    // A copy, because somebody else may be signed in by the time the saves have ended.
    const std::string profile = m_LoginData.UserFbId();
    if (m_RunningLogin->m_Guest.hasGuestsGame == true)
        m_LoginData.SetGuestKey("");  // whoever plays on as a guest starts a game of his own
    else
        SaveGameManager::Instance()->WriteSaveGame("LoginManager");
    // Until a game is saved under the profile, the server has to be asked again for its account, and for the reward.
    GameDataManager::Instance()->PromiseAllSaved().Then(this, [this, profile] {
        // The saves may end after a change of player, and the mark must not fall on the next
        // profile.
        if (m_LoginData.UserFbId() == profile)
            m_LoginData.OnLoggedIntoFacebook();
    });
}

Promise<KestraToken> LoginManager::PromiseFacebookKestraToken(const Callback<>& i_OnInitDone) {
    // The order matters: the profile's id has to be known before the server is asked, because the
    // choice between logging in and creating an account depends on it. The handler at the end only
    // counts the failure. It has no token to offer, so the caller still gets the failure.
    return InitiateAndLoginToFacebook(i_OnInitDone)
        .Then(this, [this] { return PromiseFacebookToken(); })
        .Then(this, [this](const std::string& token) { return PromiseFacebookKestraToken(token); })
        .Then(this,
              [this](const KestraToken& token) {
                  // Throws for an account that isn't his, so its token doesn't get as far as the
                  // document.
                  RequireOwnAccount(token);
                  return token;
              })
        .Catch(this, [](const std::exception&) { MetricsManager::Instance()->TrackFacebookSync("Failure"); });
}

Promise<std::string> LoginManager::PromiseFacebookToken() const {
    // An empty token becomes a failure here, before the server is asked with it.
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
                  // Whoever is still signed in to the network is spared its dialog, except after a
                  // tap on the title.
                  if (facebook->IsUserLoggedIn() && !AsksWhoIsPlaying())
                      return Promise<>::Resolved();
                  const Promise<ResultData> loggedIn = Facebook::Login::Request();
                  // Belongs to the turn and not to the manager: when the player has left his game
                  // meanwhile, a late refusal neither shows him a message nor sends him to the
                  // title.
                  loggedIn.Catch(m_Turn.get(), [this](const std::exception&) {
                      PushError(LocID::id_ServerError_Facebook_title, LocID::id_ServerError_Facebook_desc, "QV400");
                      // A player at a board isn't torn away from it.
                      if (IsLoggedIn() && !GameBoardManager::Exists())  // else each further call would ask him again
                          GoToLoginWindow();
                  });
                  // Boosters go only after a new sign-in. Whoever was spared the dialog keeps his
                  // choice.
                  return loggedIn.Then(this, [](const ResultData&) { DeselectBoosters(); });
              })
        .Then(this, [facebook] { return facebook->FetchAllFBInfos(); })
        .Then(this, [this, turn = Ref(m_Turn.get())](const ResultData& profile) {
            // The answer of the network may come after he has left. Then it must not set the id
            // for whoever plays next.
            if (!turn)
                throw std::runtime_error("He has left his game");
            // An answer without a user leaves the id as it was.
            if (profile.m_User)
                TakeProfile(profile.m_User->m_FacebookID);
        });
}

/// Whoever taps may be another than who was signed in here last.
bool LoginManager::AsksWhoIsPlaying() const {
    // The state is asked first, because `m_RunningLogin` may be empty when a login is only
    // renewed. A player who comes from a social login isn't asked again either.
    return IsLoggingIn() && !m_AutoLogin && m_RunningLogin->m_StateBefore != LoginState::Facebook;
}

void LoginManager::TakeProfile(const std::string& id) {
    // While logging in, `IsLoggedIn()` is false and any id is taken. During play a different id
    // ends the game at the title, since the game on the screen belongs to the profile before.
    if (IsLoggedIn() && id != m_LoginData.UserFbId()) {
        GoToLoginWindow();
        throw std::runtime_error("Somebody else has signed in");
    }
    m_LoginData.SetFbId(id);
}

/// Old servers have counted the profiles of each file from 1. So in another file his number may be somebody else's.
void LoginManager::RequireOwnAccount(const KestraToken& token) {
    const std::string& profile = m_LoginData.UserFbId();
    if (profile.size() > LONGEST_OLD_NUMBER)  // it means the same in every file
        return;
    // During play the token has to name the same user as the one before, or the account must be
    // new in this run. On the title a tap is enough, but an automatic login passes only for a user
    // whom `OnLoginSuccessLogic` has noted on this device.
    const bool isHis = IsLoggedIn() ? token.userId == GetUserID() || m_NewAccounts.contains(profile)
                                    : !m_AutoLogin || Erasure::HasPlayed(token.userId);
    if (isHis)
        return;
    // Comes before the throw, because the failure handler of the login asks whether the title
    // already speaks of it.
    OnProfileUnknown();
    throw std::runtime_error("The profile is somebody else's");
}

Promise<KestraToken> LoginManager::PromiseFacebookKestraToken(const std::string& i_FbToken) {
    // Until he is known to have an account, the server is asked to create one. If it has one
    // already, this still ends in a login. The guest key goes along so that the guest's game can
    // become the profile's.
    if (!m_LoginData.CurrentUserConnectedFacebookAtLeastOnce() || !m_LoginData.FacebookIdSet())
        return PromiseCreateFacebookAccount(i_FbToken, m_LoginData.GuestKey());
    return ServerController::Instance()->PromiseFacebookLogin(i_FbToken).Recover(
        this, [this, i_FbToken](const std::exception& failure) -> std::optional<Promise<KestraToken>> {
            // An empty result leaves the failure as it is. Only an account that doesn't exist is
            // dealt with here.
            if (HttpStatusOf(failure) != ServerController::HTTPREQUEST_DONOTEXIST)
                return {};
            // Nobody gets a new account without having asked for one, so an automatic login from
            // the title stops here.
            if (!IsLoggedIn() && m_AutoLogin) {
                OnProfileUnknown();
                return {};
            }
            // The profile had an account of its own, so the new one is created without the guest
            // key, and the guest on this device keeps his game.
            m_LoginData.OnFacebookAccountLost();
            return PromiseCreateFacebookAccount(i_FbToken, "");
        });
}

Promise<KestraToken> LoginManager::PromiseCreateFacebookAccount(const std::string& i_FbToken,
                                                                const std::string& guestKey) {
    // The name under which the answer is noted, copied because `m_LoginData` may hold another id
    // by then.
    const std::string profile = m_LoginData.UserFbId();
    const Promise<FacebookCreation> created =
        ServerController::Instance()->PromiseCreateFacebookAccount(i_FbToken, guestKey);
    created.Catch(this, TellWhyNoAccount);
    return created.Then(this, [=, this](const FacebookCreation& creation) {
        // The latest answer replaces that of an earlier try. The first reward and the choice of
        // the first screen depend on this entry.
        if (creation.isNew)
            m_NewAccounts.insert(profile);
        else
            m_NewAccounts.erase(profile);
        // `RememberConnection` reads this to decide whether the guest key is dropped. A renewal
        // during play has no running login to note it in.
        if (m_RunningLogin && !guestKey.empty())
            m_RunningLogin->m_Guest = creation;
        if (creation.hasGuestsGame == true)
            m_NewAccounts.erase(guestKey);  // it is the same account now
        // Creating an account gives no token, so a login follows in either case.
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
    // Both endings, `DisconnectFinished` and `OnDisconnectErrorOccured`, take this away again. A
    // new way out has to do the same.
    ServerController::Instance()->AddLoading();
    const Promise<> finished = PromiseGameSaved()
                                   .Then(this,
                                         [this] {
                                             // Reached only when the game is saved. If that fails,
                                             // the state is still the old one, by which
                                             // `OnDisconnectErrorOccured` sees that he goes on
                                             // playing.
                                             ServerController::Instance()->PromiseStopPlaying();
                                             SetLoginState(LoginState::LoggingOut);
                                             return Facebook::Logout::Request();
                                         })
                                   .Then(this, [this](const ResultData&) {
                                       DeselectBoosters();
                                       m_ShouldAutoReconnectToFB = false;
                                       m_LoginData.OnDisconnectFacebook();
                                       SetLoginState(LoginState::None);
                                       // Two frames pass with nobody logged in before the next
                                       // login or the title.
                                       return PromiseWaitForFrame(2);
                                   });
    finished.Catch(this, [this, i_OnFailure](const std::exception&) { OnDisconnectErrorOccured(i_OnFailure); });
    return finished.Then(this,
                         [this, i_OnSuccess, i_DoGuestLogin] { DisconnectFinished(i_OnSuccess, i_DoGuestLogin); });
}

void LoginManager::DisconnectFinished(const Callback<>& i_OnSuccess, bool i_DoGuestLogin) {
    i_OnSuccess();
    // The guest's login isn't waited for. If it fails, the title is shown instead.
    if (i_DoGuestLogin)
        AttemptToLoginAsGuest().Catch(this, [this](const std::exception&) { GoToLoginWindow(); });
    else
        GoToLoginWindow();
    ServerController::Instance()->RemoveLoading();  // last: nothing of the old game may be touched before the next one
}

void LoginManager::OnDisconnectErrorOccured(const Callback<>& i_OnFailure) {
    i_OnFailure();
    ServerController::Instance()->RemoveLoading();
    if (!IsLoggingOut())  // he goes on, or has been sent to the title meanwhile
        return;
    MetricsManager::Instance()->TrackError(
        "AttemptToLoginToFacebook", "Not an actual error. Reference point FBLogin1000", false, "LoginManager", 0);
    // The logout broke off halfway, so he is logged in again, with the entry point and the mode of
    // his last login. If that fails too, the title is all that is left.
    AttemptToLoginToFacebook(m_EntryPoint, m_AutoLogin).Catch(this, [this](const std::exception&) {
        GoToLoginWindow();
    });
}

// The routine gets a copy of the promise, and resolving that copy also resolves the one returned
// here.
Promise<> LoginManager::PromiseWaitForFrame(int i_Count) {
    const Promise<> promise;
    StartRoutine(WaitForFrame(i_Count, promise));
    return promise;
}

// Both parameters are taken by value, because the routine runs on after its caller has returned. A
// count of 2 waits for two frames, and 0 resolves without waiting.
Routine LoginManager::WaitForFrame(int count, Promise<> promise) {
    while (count-- > 0)
        co_await NextFrame();
    promise.Resolve();
}

}  // namespace voyage
