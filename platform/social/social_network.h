#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/data/json.h"
#include "platform/social/social_sheets.h"

namespace voyage {

class HttpCall;
struct HttpRequest;

/// How a call to the social network has ended.
struct SocialResult {
    Json m_Answer{};  ///< a none when there is no answer
    std::string m_Error{};
    bool m_IsCancelled = false;
    bool m_IsUnknown = false;  ///< the network doesn't know, or doesn't trust, whoever is signed in
};

/// The client of the social network that the game server on this machine keeps. It remembers who is signed in, but not
/// his token, which `Initialize` fetches anew. Every call is answered once, at the latest after a time limit; one that
/// was made for somebody who has signed out since has failed.
/// `FacebookManager` owns it.
class SocialNetwork {
public:
    using Reply = std::function<void(const SocialResult&)>;
    using Permissions = std::vector<std::string>;
    struct Settings {
        std::function<std::string()> m_Address;  ///< of the server, which a developer may change at any time
        std::string m_AppToken;
        std::string m_AppScheme;  ///< of links into the game
    };

    SocialNetwork(Settings settings, std::unique_ptr<SocialSheets> sheets);
    void SetSheets(std::unique_ptr<SocialSheets> sheets) { m_Sheets = std::move(sheets); }
    /// Hands over the answers that have come. Every frame.
    void Step();

    void Initialize(const Reply& reply);
    bool IsInitialized() const { return m_IsInitialized; }

    bool IsLoggedIn() const { return !m_UserId.empty(); }
    const std::string& UserId() const { return m_UserId; }
    /// Proves to the game server who the player is; empty while nobody is logged in. Never logged.
    const std::string& AccessToken() const { return m_AccessToken; }
    bool HasPermission(const std::string& permission) const;
    /// Asks who it is; whoever is still logged in comes first.
    void LogInWithReadPermissions(const Permissions& permissions, const Reply& reply);
    void LogInWithPublishPermissions(const Permissions& permissions, const Reply& reply);
    void LogOut();
    /// Gets a new token for whoever is signed in. On a server that doesn't know him, because it has an older copy of its
    /// file or another one, his profile is added first.
    void SignInAgain(const Reply& reply);

    /// Reads or changes what the network keeps: "me/friends?limit=5".
    void Graph(const std::string& path, const std::string& method, const Reply& reply, const Json& fields = {});
    /// Both let the player choose among those who don't play yet. The answer to a request lists them in "data".
    void AppRequest(const std::string& title, const std::string& message, const Reply& reply);
    void AppInvite(const std::string& appLink, const std::string& previewImageLink, const Reply& reply);
    /// The link of a request that waits for the player, in "url".
    void GetAppLink(const Reply& reply);
    /// The link of an invite, in "target_url"; handed out once.
    void FetchDeferredAppLink(const Reply& reply);
    /// Answers the bytes, or none.
    void Download(const std::string& link, const std::function<void(const std::string& bytes)>& reply);

private:
    using Received = std::function<void(const std::string& body, const std::string& error, int status)>;
    struct OpenCall {
        std::shared_ptr<const HttpCall> m_Call;
        double m_Started;
        Received m_Received;
    };

    void Send(const HttpRequest& request, Received received);
    void SignIn(const SocialSheets::SignInChoice& choice, const Permissions& permissions, const Reply& reply);
    void Add(const Json& profile, const Permissions& permissions, const Reply& reply);
    void FetchToken(const std::string& id, const Permissions& permissions, const Reply& reply);
    void Invite(const std::string& path, const Json& fields, const Reply& reply);

    Settings m_Settings;
    std::unique_ptr<SocialSheets> m_Sheets;
    std::vector<OpenCall> m_OpenCalls;
    bool m_IsInitialized = false;
    std::string m_UserId;
    std::string m_AccessToken;
    Json m_Permissions;
    Json m_Profile;  ///< as the server had it at the last login
};

}  // namespace voyage
