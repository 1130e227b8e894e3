#pragma once

#include "game/server/api/api_client.h"
#include "game/server/api/api_models.h"

namespace voyage {

/// Trades what the player has for a login token. Each call brings the solution of a puzzle along.
class LoginApi {
public:
    explicit LoginApi(const ApiClient& client) : m_ApiClient(client) {}

    void FacebookLogin(FacebookCredentials i_Credentials, const std::string& i_xHashcash,
                       ApiSuccess<KestraToken> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void GuestLogin(GuestCredentials i_Credentials, const std::string& i_xHashcash,
                    ApiSuccess<KestraToken> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;

private:
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
