#include "app/own_server.h"

#include "engine/data/bytes.h"
#include "engine/data/machine_secret.h"
#include "localserver/local_server.h"

namespace voyage {
namespace {

ServerSettings MakeSettings(const std::filesystem::path& data, const std::string& secret) {
    ServerSettings settings;
    settings.m_Database = data / "server.db";
    settings.m_ClientSecret = secret;
    return settings;
}

}  // namespace

OwnServer::OwnServer(const std::filesystem::path& data)
    : m_Secret(ToHex(Sha256("game server " + MachineSecret())).substr(0, 20)),
      m_Server(std::make_unique<LocalServer>(MakeSettings(data, m_Secret))) {
    m_Server->Start();
}

OwnServer::~OwnServer() = default;

RunSettings OwnServer::Settings() const {
    return {.m_ServerURL = m_Server->Address(), .m_ClientSecret = m_Secret};
}

}  // namespace voyage
