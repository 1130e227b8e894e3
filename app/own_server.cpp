#include "app/own_server.h"

#include "engine/data/bytes.h"
#include "engine/data/folder_secret.h"
#include "localserver/local_server.h"

namespace voyage {

OwnServer::OwnServer(const std::filesystem::path& data, Administration administration) {
    // One for each purpose, and always the same.
    const auto makeKey = [secret = FolderSecret(data)](const std::string& purpose) {
        return ToHex(Sha256(purpose + " " + secret)).substr(0, 20);
    };
    m_Settings.m_ClientSecret = makeKey("game server");
    m_Settings.m_SocialAppToken = makeKey("social app");
    m_Settings.m_IdentitySecret = makeKey("identity service");
    m_Settings.m_AchievementPages = data / "achievements";

    ServerSettings settings;
    settings.m_AchievementPages = m_Settings.m_AchievementPages;
    settings.m_Database = data / "server.db";
    settings.m_DatabaseCopy = data / "server.copy.db";
    settings.m_ClientSecret = m_Settings.m_ClientSecret;
    settings.m_SocialAppToken = m_Settings.m_SocialAppToken;
    settings.m_IdentitySecret = m_Settings.m_IdentitySecret;
    settings.m_SocialKey = makeKey("social network");
    settings.m_HasAdministration = administration == Administration::ON;
    m_Server = std::make_unique<LocalServer>(settings);
    m_Server->Start();
    m_Settings.m_ServerURL = m_Server->Address();
    m_Settings.m_IsOwnServer = true;
}

OwnServer::~OwnServer() = default;

}  // namespace voyage
