#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "game/core/managers/singleton.h"
#include "game/server/game_servers.h"

namespace voyage {

class HttpCall;
class MessagePopup;
struct ServerApi;
struct ServerResponse;

enum class SERVER_LIST { BACKEND_WORKSTATION, EDGE, DEV, QA, STAGING, PROD };
const std::vector<EnumerationWord>& WordsOf(const SERVER_LIST*);

/// Knows which game server the game talks to, and looks for it again when the player comes back to the game. Lives as
/// long as the game.
class ServerManager : public Singleton<ServerManager, Lifetime::GAME> {
public:
    ServerManager();
    ~ServerManager() override;

    /// Asks the server for its information, which sets the game's clock. Only the first call does anything.
    void Initialize();
    bool IsInitialized() const { return m_Api != nullptr; }
    /// All calls. Initializes when nobody has.
    const ServerApi& Api();
    /// To which the calls that are sent from now on belong; empty for none.
    void SetOperation(const std::string& name);

    void ChangeActiveServer(SERVER_LIST aServer);
    void ChangeBackendWorkstationAddress(const std::string& address);
    std::string GetActiveNodePath() const;  ///< the server's address, without "/" at the end
    std::string GetCurrentServerName() const;
    std::string GetServerShortName() const { return GetCurrentServerName().substr(0, 1); }
    /// Where the pages of social achievements lie.
    std::string GetServerAddress() const;
    std::string GetServerPath(const std::string& i_Feed) const { return GetServerAddress() + "/" + i_Feed; }

    /// The version of the protocol that this game speaks.
    int GetServerVersion() const { return m_ServerVersion; }
    /// Holds the game at a message that leads to the game's page: the server is too new for this version.
    void ForceUpdateGame();
    /// The same words for one saved game that is too new. Whoever else plays here still can.
    void AskForUpdate();
    bool IsUpdateForced() const { return m_IsUpdateForced; }

    /// While a bot or the level editor works, calls succeed without a server.
    bool BypassServer() const;

    /// Calls back with the answer, or after it has taken too long. A callback that throws is called again, with a failure.
    void SendRequest(std::shared_ptr<const HttpCall> request,
                     std::function<void(const ServerResponse&)> i_RequestCallback);
    /// Hands over what has come. Every frame, and also while the game ends.
    void DeliverAnswers();

    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override { DeliverAnswers(); }
    void ApplicationPaused(bool isPaused) override;
    void ApplicationFocused(bool isFocused) override;

private:
    struct OpenRequest {
        std::shared_ptr<const HttpCall> m_Call;
        std::function<void(const ServerResponse&)> m_Callback;
        double m_Started;
    };

    void OnActiveServerChanged();
    void FillUpdateMessage(MessagePopup* popup);
    void OnUpdateMessageClosed();
    void CheckServerSoon();
    void GetServerInfosDelayed();
    void ServerReachabilityEnded();

    GameServers m_Servers;
    SERVER_LIST m_ActiveServer = SERVER_LIST::PROD;
    int m_ServerVersion = 1;
    bool m_IsUpdateForced = false;
    std::unique_ptr<ServerApi> m_Api;
    std::vector<OpenRequest> m_OpenRequests;
};

}  // namespace voyage
