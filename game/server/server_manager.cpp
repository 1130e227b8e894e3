#include "game/server/server_manager.h"

namespace voyage {

struct ApiClient {};
class UtilityApi {};
class AccountApi {};
class LoginApi {};
class SaveGameApi {};
class EventBusV2Api {};
class NotificationsApi {};

const std::vector<EnumerationWord>& WordsOf(const SERVER_LIST*) {
    static const std::vector<EnumerationWord> words{
        {"BACKEND_WORKSTATION", 0}, {"EDGE", 1}, {"DEV", 2}, {"QA", 3}, {"STAGING", 4}, {"PROD", 5}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const TOKEN_STATUS*) {
    static const std::vector<EnumerationWord> words{{"valid", 0}, {"invalid", 1}, {"revoked", 2}};
    return words;
}

ServerManager::ServerManager() = default;
ServerManager::~ServerManager() = default;

bool ServerManager::BypassServer() const {
    return false;
}

void ServerManager::Describe(Members& members) {
    members.Field("m_ServerVersion", m_ServerVersion);
    members.State("m_ActiveServer", m_ActiveServer);
    members.State("m_isTokenStatus", m_isTokenStatus);
}

void ServerManager::Created() {
    ms_Singleton->m_DontDestroyOnLoad = true;
    Singleton::Created();
}

void ServerManager::ApplicationPaused(bool) {}
void ServerManager::ApplicationFocused(bool) {}

}  // namespace voyage
