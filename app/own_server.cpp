#include "app/own_server.h"

#include "engine/data/bytes.h"
#include "engine/data/files.h"
#include "engine/data/folder_secret.h"
#include "engine/data/json.h"
#include "localserver/local_server.h"

namespace voyage {
namespace {

/// That of the last start, so that links to the server's pages stay good. 0 at first, and when the file is damaged.
int ReadPort(const std::filesystem::path& file) {
    constexpr int FIRST_FOR_ALL = 1024, LAST = 65535;  // those below belong to the system
    const int port = Json(Files::TryRead(file).value_or("")).AsInt();
    return port >= FIRST_FOR_ALL && port <= LAST ? port : 0;
}

}  // namespace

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
    const auto portFile = data / "server.port";
    settings.m_Port = ReadPort(portFile);
    m_Server = std::make_unique<LocalServer>(settings);
    m_Server->StartAnywhere();
    if (m_Server->Port() != settings.m_Port)
        Files::Write(portFile, std::to_string(m_Server->Port()), Files::Readers::OWNER);
    m_Settings.m_ServerURL = m_Server->Address();
    m_Settings.m_IsOwnServer = true;
}

OwnServer::~OwnServer() = default;

}  // namespace voyage
