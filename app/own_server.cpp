#include "app/own_server.h"

#include "engine/data/bytes.h"
#include "engine/data/machine_secret.h"
#include "localserver/local_server.h"

namespace voyage {
namespace {

/// One for each purpose, and always the same.
std::string MakeKey(const std::string& purpose) {
    return ToHex(Sha256(purpose + " " + MachineSecret())).substr(0, 20);
}

}  // namespace

OwnServer::OwnServer(const std::filesystem::path& data, Administration administration) {
    m_Settings.m_ClientSecret = MakeKey("game server");
    m_Settings.m_SocialAppToken = MakeKey("social app");
    m_Settings.m_IdentitySecret = MakeKey("identity service");
    m_Settings.m_AchievementPages = data / "achievements";

    ServerSettings settings;
    settings.m_AchievementPages = m_Settings.m_AchievementPages;
    settings.m_Database = data / "server.db";
    settings.m_ClientSecret = m_Settings.m_ClientSecret;
    settings.m_SocialAppToken = m_Settings.m_SocialAppToken;
    settings.m_IdentitySecret = m_Settings.m_IdentitySecret;
    settings.m_SocialKey = MakeKey("social network");
    settings.m_HasAdministration = administration == Administration::ON;
    m_Server = std::make_unique<LocalServer>(settings);
    m_Server->Start();
    m_Settings.m_ServerURL = m_Server->Address();
}

OwnServer::~OwnServer() = default;

}  // namespace voyage
