#pragma once

#include <memory>
#include <optional>
#include <set>
#include <string>

#include "engine/base/callback.h"
#include "engine/data/json.h"
#include "engine/data/promise.h"
#include "game/core/managers/singleton.h"
#include "game/server/api/api_models.h"
#include "game/server/api/save_game.h"
#include "game/social/login_data.h"
#include "game/social/player_turn.h"

namespace voyage {

class BinaryReader;
class BinaryWriter;
enum class LocID;

/// Logs the player in to the game server, as a guest or through the social network, and holds the token that proves it.
/// A login ends with the saved game read and the first screen on its way. Lives as long as the game.
class LoginManager : public Singleton<LoginManager, Lifetime::GAME> {
public:
    enum class LoginState { None, LoggingIn, LoggingOut, Guest, Facebook };
    /// Where a social login was started. Analytics gets the name.
    enum class LoginEntryPoint {
        Splash,
        Inbox,
        dailyreward,
        Level,
        Settings,
        Announcements,
        IAM,
        buy_life,
        PlayerStats,
        None
    };

    LoginState m_LoginState = LoginState::None;
    LoginData m_LoginData;
    Json m_GuestSaveGame = Json::Object();  ///< the last document of the guest's game
    bool m_IsFirstSession = false;          ///< this run began with a new account
    /// The player has not yet been told that coins took the place of tickets.
    bool m_IsFistTimeConnectAfterEconomyUpdate = true;
    bool m_ShouldAutoReconnectToFB = false;

    /// Without a profile, the game also forgets the friends. Whoever isn't in his game any more has ended his turn.
    void SetLoginState(LoginState i_State);
    PlayerTurn& Turn() const { return *m_Turn; }
    bool IsLoggingIn() const { return m_LoginState == LoginState::LoggingIn; }
    bool IsLoggingOut() const { return m_LoginState == LoginState::LoggingOut; }
    bool IsLoggedIn() const { return m_LoginState == LoginState::Guest || m_LoginState == LoginState::Facebook; }
    bool IsUserLoggedIn() const { return IsLoggedIn(); }
    bool IsLoggedInWithFacebook() const { return m_LoginState == LoginState::Facebook; }
    bool IsInLoadingState() const { return IsLoggingIn() || IsLoggingOut(); }

    const std::optional<KestraToken>& GetKestraToken() const { return m_KestraToken; }
    void ClearKestraToken() { m_KestraToken.reset(); }
    /// "Bearer " and the token; empty without one.
    std::string GetAuthorization() const;
    std::string GetUserID() const;
    /// Whether the token has run out, by the server's clock.
    bool CheckKestraTokenExpiration() const;
    /// As the coin ledger names the kind of login.
    std::string GetAccountType() const;
    /// Whether the player is spared daily coins and events: in his first session, and until he knows of coins. A game
    /// may stay open for weeks, so a night ends the session.
    bool IsNewcomer() const;
    /// Whether connecting through the social network still brings a reward.
    bool IsFirstTimeConnectRewardActive() const;

    Promise<> AttemptToLoginAsGuest(const Callback<>& i_OnSuccess = {}, const Callback<>& i_OnFailure = {});
    /// `i_OnInitDone` is called when the social network is ready to ask the player.
    Promise<> AttemptToLoginToFacebook(LoginEntryPoint i_EntryPoint, bool i_AutoLogin,
                                       const Callback<>& i_OnInitDone = {}, const Callback<>& i_OnSuccess = {},
                                       const Callback<>& i_OnFailure = {});
    /// A new token for the same login. Calls that come while one is on its way share it.
    Promise<> PromiseRefreshLoginToken();
    /// The same, but only when the token has run out. Calls that don't renew it themselves ask for this first.
    Promise<> PromiseValidLoginToken();
    /// Takes the server's document in the place of the game as it stands. When that fails, the player logs in anew.
    Promise<> ReloadDocument();
    Promise<> DisconnectFB(const Callback<>& i_OnSuccess, const Callback<>& i_OnFailure, bool i_DoGuestLogin);
    /// With the flag back to the login window; without it nothing.
    void Logout(bool forceRestart);
    /// The player goes on with his game on another device, and keeps it there until somebody asks for it here.
    void OnPlayedElsewhere();
    /// The server keeps nothing of him any more: he has had it erased elsewhere, or whoever runs it has.
    void OnErasedByServer();
    /// The server has an older copy of its file, or another one, where he is nobody or somebody else.
    void OnProfileUnknown();
    /// Whether the title has to say so.
    bool IsProfileUnknown() const { return m_IsProfileUnknown; }
    /// While the server may be erasing the player. A renewed login or a save would make him a new account there.
    void SuspendLogin();
    void ResumeLogin();
    /// The account is gone: from now on nothing of it is sent or saved, and no login is renewed.
    void EndErasedLogin();
    Promise<> RefreshFriendProgression();

    /// Once, if the login file was missing or damaged at this start.
    void TellOfUnreadableAccount();

    /// Whether the title signs a profile in without being asked: it was not signed out here, nor is it played
    /// elsewhere, and the files of game and network agree on it.
    bool ConnectsByItself() const;

    void Describe(Members& members) override;

protected:
    void Started() override { RegisterSaveGame(); }
    void ApplicationFocused(bool isFocused) override;

private:
    /// A login from its start to its ending, and what it goes back to when it fails. It outlasts `LoggingIn`: the
    /// first upload of a new player belongs to it.
    struct RunningLogin {
        LoginState m_StateBefore;
        std::optional<KestraToken> m_TokenBefore{};
        bool m_HasTakenDocument = false;  ///< the game before it is gone
        FacebookCreation m_Guest{};       ///< what became of the guest who connects
    };

    void SetKestraToken(const KestraToken& i_Token);
    /// The social id or the guest key.
    std::string AccountID() const;
    void GoToLoginWindow();
    void EndTurn();
    /// The server takes nothing more of him, so whatever he waits for ends at once.
    void TellBeforeLeaving(LocID title, LocID description, const char* code, const Callback<>& onRead = {});

    // The steps of a login
    /// The game before it is saved first. When that fails, the player has been told, and goes on with it.
    Promise<> PromiseStartLogin();
    Promise<> PromiseGameSaved();
    static Promise<> Refuse(const char* reason, const Callback<>& i_OnFailure);
    Promise<KestraToken> PromiseGuestKestraToken();
    void ForgetUnknownGuest(bool hasGoneAlong);
    Promise<std::string> PromiseCreateGuest();
    Promise<KestraToken> PromiseFacebookKestraToken(const Callback<>& i_OnInitDone);
    Promise<KestraToken> PromiseFacebookKestraToken(const std::string& i_FbToken);
    /// Unless there is one; then it logs in. The guest's game becomes the game of a new account.
    Promise<KestraToken> PromiseCreateFacebookAccount(const std::string& i_FbToken, const std::string& guestKey);
    Promise<std::string> PromiseFacebookToken() const;
    Promise<> InitiateAndLoginToFacebook(const Callback<>& i_OnInitDone);
    bool AsksWhoIsPlaying() const;
    /// A login that is renewed during play stays with its profile. For anybody else the game begins at the title.
    void TakeProfile(const std::string& id);
    /// Nobody goes on unasked with an account that isn't his.
    void RequireOwnAccount(const KestraToken& token);
    bool MayTryAgainByItself(const std::exception& failure) const;
    void RememberConnection();
    Promise<> LoadDocument(const Promise<KestraToken>& token, LoginState i_State);
    /// With it this device begins to play. Until then whoever plays this game elsewhere goes on.
    Promise<std::optional<SaveGame>> PromiseDocument();
    Promise<> PromisifiedOnSaveGameLoaded(const std::optional<SaveGame>& i_SaveGame, LoginState i_State);
    Promise<> ReadDocument(const Json& document, int version);
    void ForgetPlayerBefore();
    void ReportDocument(const std::exception& failure);
    Promise<> PromiseUpgradeV1InboxItems();
    static void TellOfFailedLogin(const std::exception& failure);
    void OnLoginSuccess(const Callback<>& i_Callback);
    void OnLoginErrorOccured(const Callback<>& i_Callback);

    void DisconnectFinished(const Callback<>& i_OnSuccess, bool i_DoGuestLogin);
    void OnDisconnectErrorOccured(const Callback<>& i_OnFailure);
    Promise<> PromiseWaitForFrame(int i_Count);
    Routine WaitForFrame(int count, Promise<> promise);

    // After a login
    void OnLoginSuccessLogic();
    void GiveFirstConnectReward();
    void StartFirstLevel();
    void ShowMap();
    void MigrateFromTicketsToCoins();
    void ConvertTicketToCoins();
    void ConvertProgression();
    void ConvertSouvenirs();

    // What this device remembers
    void RegisterSaveGame();
    void LoadData(BinaryReader& reader);
    void SaveData(BinaryWriter& writer);
    void ResetData();
    /// A player whose data has been erased; others play here too.
    void ForgetErased(bool isProfile);

    std::unique_ptr<PlayerTurn> m_Turn = std::make_unique<PlayerTurn>();
    std::optional<KestraToken> m_KestraToken;
    std::optional<Promise<>> m_Refresh;  ///< while it is on its way
    std::optional<RunningLogin> m_RunningLogin;
    LoginState m_SuspendedState = LoginState::None;
    /// Guest keys and social ids of accounts that nobody has played with yet.
    std::set<std::string> m_NewAccounts;
    std::string m_PlayerID;  ///< whose game this run has loaded last
    LoginEntryPoint m_EntryPoint = LoginEntryPoint::None;
    bool m_AutoLogin = false;
    bool m_IsProfileUnknown = false;
    bool m_WasFileUnreadable = false;
};

const std::vector<EnumerationWord>& WordsOf(const LoginManager::LoginState*);
const std::vector<EnumerationWord>& WordsOf(const LoginManager::LoginEntryPoint*);

}  // namespace voyage
