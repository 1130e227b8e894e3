#include "game/social/login_manager.h"

#include <stdexcept>

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const LoginManager::LoginState*) {
    static const std::vector<EnumerationWord> words{
        {"None", 0}, {"LoggingIn", 1}, {"LoggingOut", 2}, {"Guest", 3}, {"Facebook", 4}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const LoginManager::LoginEntryPoint*) {
    static const std::vector<EnumerationWord> words{
        {"Splash", 0},        {"Inbox", 1}, {"dailyreward", 2}, {"Level", 3},       {"Settings", 4},
        {"Announcements", 5}, {"IAM", 6},   {"buy_life", 7},    {"PlayerStats", 8}, {"None", 9}};
    return words;
}

void LoginManager::Describe(Members& members) {
    members.State("m_LoginState", m_LoginState);
}

void LoginManager::Created() {
    ms_Singleton->m_DontDestroyOnLoad = true;
    Singleton::Created();
}

std::string LoginManager::GetAuthorization() const {
    return m_KestraToken ? "Bearer " + m_KestraToken->token : "";
}

std::string LoginManager::GetUserID() const {
    return m_KestraToken ? m_KestraToken->userId : "";
}

bool LoginManager::CheckKestraTokenExpiration() const {
    return false;
}

std::string LoginManager::GetAccountType() const {
    return "None";
}

Promise<> LoginManager::PromiseRefreshLoginToken() {
    Promise<> answer;
    answer.Reject(std::runtime_error("Not logged in"));
    return answer;
}

void LoginManager::Logout(bool) {}

}  // namespace voyage
