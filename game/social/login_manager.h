#pragma once

#include <stdexcept>

#include "engine/data/promise.h"
#include "game/core/singleton.h"

namespace voyage {

/// The player's account. Nobody can log in yet.
class LoginManager : public Singleton<LoginManager> {
public:
    enum class LoginState { None, LoggingIn, LoggingOut, Guest, Facebook };
    LoginState m_LoginState = LoginState::None;

    bool IsLoggedIn() const { return m_LoginState == LoginState::Guest || m_LoginState == LoginState::Facebook; }
    bool IsLoggingIn() const { return m_LoginState == LoginState::LoggingIn; }
    bool CheckKestraTokenExpiration() const { return false; }
    Promise<> PromiseRefreshLoginToken() {
        Promise<> answer;
        answer.Reject(std::runtime_error("Not logged in"));
        return answer;
    }
    void Logout(bool /*forceRestart*/) {}
};

}  // namespace voyage
