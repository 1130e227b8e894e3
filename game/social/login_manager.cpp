/*
 * Governs who is playing: the login state, the server token and the turn that lasts as long as one
 * player's game. A guest login runs through PromiseStartLogin and LoadDocument and ends in
 * OnLoginSuccess or OnLoginErrorOccured, with m_RunningLogin holding what is needed to go back.
 * During play, PromiseRefreshLoginToken renews the token, and SetKestraToken copes with an account
 * that was replaced on the way. Whoever leaves goes through SetLoginState, which ends the turn and
 * so cuts off answers meant for the player before.
 */
#include "game/social/login_manager.h"

#include <stdexcept>
#include <utility>

#include "engine/base/log.h"
#include "game/core/application/transition_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/economy/store/purchase_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/save_game_exception.h"
#include "game/server/server_controller.h"
#include "game/server/server_error.h"
#include "game/server/server_manager.h"
#include "game/settings/data_values.h"
#include "game/settings/privacy/erasure.h"
#include "game/social/facebook_manager.h"
#include "game/social/network/requests.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {
constexpr int HOURS_OF_FIRST_SESSION = 8;
}

// The unnamed pointer serves only to choose the overload by its type. The list is built once and
// lives on, so the reference stays valid.
const std::vector<EnumerationWord>& WordsOf(const LoginManager::LoginState*) {
    using enum LoginManager::LoginState;
    static const std::vector<EnumerationWord> words{
        {"None", None}, {"LoggingIn", LoggingIn}, {"LoggingOut", LoggingOut}, {"Guest", Guest}, {"Facebook", Facebook}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const LoginManager::LoginEntryPoint*) {
    using enum LoginManager::LoginEntryPoint;
    static const std::vector<EnumerationWord> words{
        {"Splash", Splash}, {"Inbox", Inbox},       {"dailyreward", dailyreward},
        {"Level", Level},   {"Settings", Settings}, {"Announcements", Announcements},
        {"IAM", IAM},       {"buy_life", buy_life}, {"PlayerStats", PlayerStats},
        {"None", None}};
    return words;
}

void LoginManager::Describe(Members& members) {
    members.State("m_LoginState", m_LoginState);
    members.State("m_IsFirstSession", m_IsFirstSession);
    members.State("m_IsFistTimeConnectAfterEconomyUpdate", m_IsFistTimeConnectAfterEconomyUpdate);
}

void LoginManager::ApplicationFocused(bool) {
    if (IsLoggedInWithFacebook())
        Facebook::FetchDeferredAppLink::Request();
}

void LoginManager::SetLoginState(LoginState i_State) {
    // Friends belong to the social login, so every other state drops them, even the passing one
    // while logging in.
    if (i_State != LoginState::Facebook) {
        FacebookManager::Instance()->ClearFriendsList();
        FacebookManager::Instance()->ClearInvitableFriendsList();
    }
    m_LoginState = i_State;
    // The new state is in place before the turn ends, so those who are told of the end already see
    // it.
    if (!IsLoggedIn())
        EndTurn();
}

void LoginManager::EndTurn() {
    // Forgets a refresh that may still be pending, so the next player starts his own instead of
    // waiting for this one.
    m_Refresh.reset();
    GameDataManager::Instance()->OnTurnEnds();
    // Copied out because the next line destroys the turn that owns it.
    const Event<> ended = m_Turn->m_Ended;
    m_Turn = std::make_unique<PlayerTurn>();  // first: what ends with the old one calls nobody back
    ended.Raise();
}

void LoginManager::SetKestraToken(const KestraToken& i_Token) {
    // Must be read before the token is overwritten, since GetUserID answers from the token.
    const std::string before = GetUserID();
    const bool isReplaced = IsLoggedIn() && before != i_Token.userId;
    m_KestraToken = i_Token;
    DataBag::PlayerState::PersistentID().SetText(i_Token.userId);
    // Whoever is playing is new no more.
    const bool wasNew = IsLoggedIn() && !m_RunningLogin && m_NewAccounts.erase(AccountID()) > 0;
    if (isReplaced) {  // during play: the new account goes on with this game
        // Noted here so that ForgetPlayerBefore does not take the new id for another player at the
        // next login and forget this game's data. Purchases and preferences move to the new id for
        // the same reason, and the game is saved again.
        m_PlayerID = i_Token.userId;
        PurchaseManager::Instance()->ReplaceBuyer(before, m_PlayerID);
        Erasure::RenamePlayer(before, m_PlayerID);
        GameDataManager::Instance()->PromiseSaveGame();
        // During a login wasNew is false and the account stays in m_NewAccounts. The first token
        // set during play takes it out, so a profile gets this message only if its account was
        // created since the last one.
        if (wasNew && IsLoggedInWithFacebook())
            ErrorHandlerManager::Instance()->PushError(
                LocID::id_Profile_Unknown_Title, LocID::id_Profile_AddedAgain_Desc, "QV326", {}, false, LocID::NONE);
    }
}

std::string LoginManager::AccountID() const {
    // Any state but the social login yields the guest key, so callers must set the state first if
    // they mean a profile.
    return IsLoggedInWithFacebook() ? m_LoginData.UserFbId() : m_LoginData.GuestKey();
}

std::string LoginManager::GetAuthorization() const {
    return m_KestraToken ? "Bearer " + m_KestraToken->token : "";
}

std::string LoginManager::GetUserID() const {
    return m_KestraToken ? m_KestraToken->userId : "";
}

bool LoginManager::CheckKestraTokenExpiration() const {
    if (!m_KestraToken || ServerManager::Instance()->BypassServer())
        return false;
    // The expiry is in seconds and the clock in milliseconds, hence the division. A token counts
    // as expired from the very second of exp on, so at 1000000 ms one with exp 1000 is out. Having
    // no token is not an expiry.
    return ServerTime::UtcNow().UnixMilliseconds() / 1000 >= m_KestraToken->exp;
}

std::string LoginManager::GetAccountType() const {
    return m_IsFistTimeConnectAfterEconomyUpdate ? "FACEBOOK: FIRST TIME" : EnumUtils::GetName(m_LoginState);
}

bool LoginManager::IsNewcomer() const {
    const TimeSpan played = ServerTime::UtcNow() - Player().m_SessionStartTime;
    // The first flag suffices whatever the time played. Otherwise the first session counts for
    // less than eight hours: 7:59 is still a newcomer, 8:00 is not.
    return m_IsFistTimeConnectAfterEconomyUpdate ||
           (m_IsFirstSession && played < TimeSpan::FromHours(HOURS_OF_FIRST_SESSION));
}

bool LoginManager::IsFirstTimeConnectRewardActive() const {
    return !m_LoginData.CurrentUserConnectedFacebookAtLeastOnce();
}

bool LoginManager::ConnectsByItself() const {
    const SocialNetwork& network = FacebookManager::Instance()->Network();
    // The ids must agree, so somebody else who is signed in to the network on this device is not
    // connected as the remembered user.
    return m_ShouldAutoReconnectToFB && network.IsLoggedIn() && network.UserId() == m_LoginData.UserFbId();
}

Promise<> LoginManager::AttemptToLoginAsGuest(const Callback<>& i_OnSuccess, const Callback<>& i_OnFailure) {
    // A second login would overwrite m_RunningLogin, and with it the state to which the first one
    // may have to return.
    if (m_RunningLogin)
        return Refuse("Already logging in", i_OnFailure);
    m_AutoLogin = false;
    if (FacebookManager::Instance()->IsUserLoggedIn())  // his sign-in was cut off, or he plays on elsewhere
        Facebook::Logout::Request();
    const Promise<> loaded =
        PromiseStartLogin().Then(this, [this] { return LoadDocument(PromiseGuestKestraToken(), LoginState::Guest); });
    // Hangs on the loading alone. If something throws in OnLoginSuccess, this handler must not
    // run, for m_RunningLogin is already gone then and OnLoginErrorOccured needs it.
    loaded.Catch(this, [this, i_OnFailure](const std::exception& failure) {
        TellOfFailedLogin(failure);
        OnLoginErrorOccured(i_OnFailure);
    });
    return loaded.Then(this, [this, i_OnSuccess] { OnLoginSuccess(i_OnSuccess); });
}

Promise<> LoginManager::Refuse(const char* reason, const Callback<>& i_OnFailure) {
    // The callback runs before the promise is returned, so a refused caller hears of it within his
    // own call.
    i_OnFailure();
    return Promise<>::Rejected(std::runtime_error(reason));
}

Promise<> LoginManager::PromiseStartLogin() {
    // Keeps the state from before the login, as the state itself changes below.
    m_RunningLogin = RunningLogin{m_LoginState};
    m_IsProfileUnknown = false;
    // Balanced by one RemoveLoading in OnLoginSuccess or OnLoginErrorOccured.
    ServerController::Instance()->AddLoading();
    // The game is saved while the state and token are still those of its player. Only then is the
    // token remembered and the state changed. If saving fails, neither has been touched.
    return PromiseGameSaved().Then(this, [this] {
        m_RunningLogin->m_TokenBefore = m_KestraToken;
        SetLoginState(LoginState::LoggingIn);
        GameDataManager::Instance()->OnStartLoadSave();
    });
}

Promise<> LoginManager::PromiseGameSaved() {
    // Without a game in play or without a token there is nothing to save, and the login goes on at
    // once.
    const bool isPlaying = IsLoggedIn() && m_KestraToken;
    return isPlaying ? GameDataManager::Instance()->PromiseAllSaved() : Promise<>::Resolved();
}

Promise<KestraToken> LoginManager::PromiseGuestKestraToken() {
    return ServerController::Instance()
        ->PromiseLoginGuest(m_LoginData.GuestKey())
        .Recover(this, [this](const std::exception& failure) -> std::optional<Promise<KestraToken>> {
            // Only this status leads to a new guest. Any other failure, such as a lost connection,
            // is passed on and leaves the kept key alone.
            if (HttpStatusOf(failure) != ServerController::HTTPREQUEST_SEMENTICERROR)
                return {};
            // A profile was signed in here, and the device could note only part of it.
            const bool hasNotSignedOut = m_LoginData.GuestKey().empty() && m_ShouldAutoReconnectToFB;
            ForgetUnknownGuest(hasNotSignedOut || HasGoneAlong(failure.what()));
            return PromiseCreateGuest().Then(
                this, [](const std::string& key) { return ServerController::Instance()->PromiseLoginGuest(key); });
        });
}

Promise<std::string> LoginManager::PromiseCreateGuest() {
    return ServerController::Instance()->PromiseCreateGuest().Then(this, [this](const GuestCredentials& credentials) {
        // Uses the key as SetGuestKey keeps it, not as it arrived, so that it matches what
        // AccountID answers later.
        const std::string key = m_LoginData.SetGuestKey(credentials.loginKey);
        m_NewAccounts.insert(key);
        return key;
    });
}

/// Unless a step of the login has told already.
void LoginManager::TellOfFailedLogin(const std::exception& failure) {
    // A save from a newer version leads to the request to update instead of an error message.
    const auto* save = dynamic_cast<const SaveGameException*>(&failure);
    if (save && save->m_ID == SaveGameError::NewerVersion)
        return ServerManager::Instance()->AskForUpdate();
    const int status = HttpStatusOf(failure);
    const auto [title, description] =
        ErrorTextsFor(status, {LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc});
    // A killed request stays silent. The code shows the status if there is one: 500 gives
    // "QV305-500", no status gives "QV305".
    if (status != ServerController::HTTPREQUEST_KILLED)
        ErrorHandlerManager::Instance()->PushError(
            title, description, status > 0 ? "QV305-" + std::to_string(status) : "QV305", {}, false, LocID::NONE);
}

void LoginManager::OnLoginSuccess(const Callback<>& i_Callback) {
    // Cleared before the callback, so that it may begin another login without being refused.
    m_RunningLogin.reset();
    ServerController::Instance()->RemoveLoading();
    OnLoginSuccessLogic();
    i_Callback();
}

void LoginManager::OnLoginErrorOccured(const Callback<>& i_Callback) {
    ServerController::Instance()->RemoveLoading();
    // Must run exactly once for a running login: value() throws if there is none. It is taken out
    // first, so the callback may start a new attempt.
    const RunningLogin login = std::exchange(m_RunningLogin, {}).value();
    if (m_LoginState == LoginState::None)  // he has been sent to the title meanwhile
        return i_Callback();
    const bool wasPlaying = login.m_StateBefore == LoginState::Guest || login.m_StateBefore == LoginState::Facebook;
    // The game before is still in memory as long as no document was taken, so he can simply play
    // on.
    if (wasPlaying && !login.m_HasTakenDocument) {
        // The token goes back before the state. The other way round, a differing id would look
        // like an account replaced during play. There is no old token if the login failed while
        // the game was still being saved.
        if (login.m_TokenBefore)
            SetKestraToken(*login.m_TokenBefore);
        SetLoginState(login.m_StateBefore);
        GameDataManager::Instance()->OnDeserializationCompleted();
    } else {
        GameDataManager::Instance()->OnStartLoadSave();  // nobody plays what has been read or begun
        // His old game has been overwritten, so he has to log in anew. Where no game was in play,
        // it is enough to fall back to None.
        if (wasPlaying)
            GoToLoginWindow();
        else
            SetLoginState(LoginState::None);
    }
    i_Callback();
}

Promise<> LoginManager::PromiseRefreshLoginToken() {
    if (!IsLoggedIn())
        return Promise<>::Rejected(std::runtime_error("Not logged in"));
    // Callers who come while a refresh is under way share it, so two requests that find the token
    // expired cause one renewal.
    if (m_Refresh && m_Refresh->IsPending())
        return *m_Refresh;
    const auto token = IsLoggedInWithFacebook() ? PromiseFacebookKestraToken(Callback<>()) : PromiseGuestKestraToken();
    // The reference to the turn goes empty when EndTurn replaces it. A token that arrives after
    // that is refused, even if somebody else is playing by then.
    m_Refresh = token.Then(this, [this, turn = Ref(m_Turn.get())](const KestraToken& newToken) {
        if (!turn || !IsLoggedIn())
            return Promise<>::Rejected(std::runtime_error("He has left his game"));
        SetKestraToken(newToken);
        return Promise<>::Resolved();
    });
    return *m_Refresh;
}

Promise<> LoginManager::PromiseValidLoginToken() {
    return CheckKestraTokenExpiration() ? PromiseRefreshLoginToken() : Promise<>::Resolved();
}

void LoginManager::Logout(bool forceRestart) {
    if (forceRestart)
        GoToLoginWindow();
}

void LoginManager::OnPlayedElsewhere() {
    // From now on ConnectsByItself answers false, and the choice is stored before the message is
    // shown.
    m_ShouldAutoReconnectToFB = false;
    SaveGameManager::Instance()->WriteSaveGame("LoginManager");
    TellBeforeLeaving(LocID::id_ServerError_AlreadyConnected_title, LocID::id_ServerError_AlreadyConnected_desc,
                      "QV301-401");
}

void LoginManager::OnErasedByServer() {
    // Somebody else may play when he has read it, or the same guest with a new account.
    const auto forget = [this, isProfile = IsLoggedInWithFacebook(), account = AccountID(), player = GetUserID()] {
        SocialNetwork& network = FacebookManager::Instance()->Network();
        // The network is signed out only if it still has the erased user, and the next test
        // likewise spares an account that has taken his place since.
        if (isProfile && account == network.UserId())
            network.LogOut();
        if (account == (isProfile ? m_LoginData.UserFbId() : m_LoginData.GuestKey()))
            ForgetErased(isProfile);
        Erasure::ErasePreferencesOf(player);
    };
    TellBeforeLeaving(LocID::id_Account_Erased_Title, LocID::id_Account_Erased_Desc, "QV324", {this, forget});
}

void LoginManager::TellBeforeLeaving(LocID title, LocID description, const char* code, const Callback<>& onRead) {
    // The player is noted now and compared when the message has been read. If another one plays by
    // then, onRead still runs but nobody is sent to the login window.
    const auto leave = [this, onRead, player = GetUserID()] {
        onRead();
        if (IsLoggedIn() && GetUserID() == player)
            GoToLoginWindow();
    };
    // The turn ends as soon as the message is accepted, although the login state stays until it is
    // read. Answers still on their way for this turn are thus dropped while he reads.
    if (ErrorHandlerManager::Instance()->PushError(title, description, code, {this, leave}, false, LocID::NONE))
        EndTurn();
}

void LoginManager::OnProfileUnknown() {
    FacebookManager::Instance()->Network().LogOut();
    m_ShouldAutoReconnectToFB = false;
    m_IsProfileUnknown = true;
    // During a login only the mark is left, which PromiseStartLogin clears for the next attempt.
    // Somebody already playing with the profile is told and sent to the login window.
    if (!IsLoggedInWithFacebook())
        return;
    ErrorHandlerManager::Instance()->PushError(LocID::id_Profile_Unknown_Title, LocID::id_Profile_Unknown_Desc, "QV325",
                                               {}, false, LocID::NONE);
    GoToLoginWindow();
}

void LoginManager::SuspendLogin() {
    // The state is changed directly, because SetLoginState would end the turn and clear the
    // friends, and ResumeLogin could not bring them back.
    m_SuspendedState = std::exchange(m_LoginState, LoginState::None);
    GameDataManager::Instance()->OnStartLoadSave();
}

void LoginManager::ResumeLogin() {
    // None means that nothing is suspended, so a resume without a suspension, or a second one,
    // does nothing.
    if (m_SuspendedState == LoginState::None)
        return;
    m_LoginState = std::exchange(m_SuspendedState, LoginState::None);
    GameDataManager::Instance()->OnDeserializationCompleted();
}

void LoginManager::EndErasedLogin() {
    ServerController::Instance()->RemoveAllServerCall();  // first: the end of a turn sends what waits
    SetLoginState(LoginState::None);
    FacebookManager::Instance()->Network().LogOut();
    ClearKestraToken();
    GameDataManager::Instance()->OnStartLoadSave();
    // The extent decides what is forgotten: for ALL the save files themselves go, otherwise only
    // the profile or only the guest, and the other account on the device stays.
    const auto extent = Erasure::GetExtent();
    if (extent == Erasure::Extent::ALL)
        Guarded("erasing the save files", [] { SaveGameManager::Instance()->EraseAllSaveGames(); });
    else
        ForgetErased(extent == Erasure::Extent::PROFILE);
}

void LoginManager::GoToLoginWindow() {
    // Ends the turn before the windows go, so nothing that belongs to it calls back into a window
    // being removed.
    SetLoginState(LoginState::None);
    TransitionManager::Instance()->RemoveWindowsOfPlayer();
    TransitionManager::Instance()->ShowTransition(SceneID::Menu, WindowID::LoginWindow, {});
}

}  // namespace voyage
