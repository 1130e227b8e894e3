#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/data/json.h"
#include "game/core/singleton.h"

namespace voyage {

class AccountApi;
class EventBusV2Api;
class HttpCall;
class LoginApi;
class NotificationsApi;
class SaveGameApi;
class UtilityApi;
struct ApiClient;

enum class SERVER_LIST { BACKEND_WORKSTATION, EDGE, DEV, QA, STAGING, PROD };
const std::vector<EnumerationWord>& WordsOf(const SERVER_LIST*);

enum class TOKEN_STATUS { valid, invalid, revoked };
const std::vector<EnumerationWord>& WordsOf(const TOKEN_STATUS*);

/// Knows which game server the game talks to and holds the API through which it does. Sets the game's clock by the
/// server's, and looks for the server again when the player comes back to the game. Lives as long as the game.
class ServerManager : public Singleton<ServerManager> {
public:
    ServerManager();
    ~ServerManager() override;

    /// Makes the API and asks the server for its information. Only the first call does anything.
    void Initialize();
    bool IsInitialized() const { return m_ApiClient != nullptr; }

    // From `Initialize` on.
    UtilityApi& UtilityAPI() { return *m_UtilityApi; }
    AccountApi& GetAccountApi() { return *m_AccountAPI; }
    LoginApi& LoginAPI() { return *m_LoginAPI; }
    SaveGameApi& SaveGameAPI() { return *m_SaveGameAPI; }
    EventBusV2Api& EventApiV2() { return *m_EventBusApiV2; }
    NotificationsApi& NotificationsAPI() { return *m_NotificationsAPI; }

    void ChangeActiveServer(SERVER_LIST aServer);
    void ChangeBackendWorkstationAddress(const std::string& address);
    std::string GetActiveNodePath() const;  ///< the server's address, without "/" at the end
    std::string GetCurrentServerName() const;
    std::string GetServerShortName() const;
    /// Where the pages of social achievements lie.
    std::string GetServerAddress() const;
    std::string GetServerPath(const std::string& i_Feed) const { return GetServerAddress() + "/" + i_Feed; }

    /// The version of the protocol that this game speaks.
    int GetServerVersion() const { return m_ServerVersion; }
    /// Tells the player that only a newer game can go on, and opens the store.
    void ForceUpdateGame();

    /// While a bot or the level editor works, calls succeed without a server.
    bool BypassServer() const;
    TOKEN_STATUS TokenStatus() const { return m_isTokenStatus; }
    void SetTokenStatus(TOKEN_STATUS status) { m_isTokenStatus = status; }

    /// Waits for the request's end and then calls back once, with whether it took too long.
    void SendRequest(std::shared_ptr<const HttpCall> request, std::function<void(bool isTimeout)> i_RequestCallback);

    void Describe(Members& members) override;

protected:
    void Created() override;
    void ApplicationPaused(bool isPaused) override;
    void ApplicationFocused(bool isFocused) override;

private:
    void InitializeAPI();
    void OnActiveServerChanged();
    void SetClock();
    void OnForceUpdateGame();
    void CheckServerSoon();
    void GetServerInfosDelayed();
    void ServerReachabilityEnded();
    Routine WaitForAnswer(std::shared_ptr<const HttpCall> request, std::function<void(bool isTimeout)> callback);

    SERVER_LIST m_ActiveServer = SERVER_LIST::PROD;
    std::string m_BackendWorkstationPath;
    int m_ServerVersion = 1;
    TOKEN_STATUS m_isTokenStatus = TOKEN_STATUS::invalid;
    bool m_GetServerInfosFromFocus = false;

    std::unique_ptr<ApiClient> m_ApiClient;
    std::unique_ptr<UtilityApi> m_UtilityApi;
    std::unique_ptr<AccountApi> m_AccountAPI;
    std::unique_ptr<LoginApi> m_LoginAPI;
    std::unique_ptr<SaveGameApi> m_SaveGameAPI;
    std::unique_ptr<EventBusV2Api> m_EventBusApiV2;
    std::unique_ptr<NotificationsApi> m_NotificationsAPI;
};

}  // namespace voyage
