#pragma once

#include "game/server/api/api_client.h"
#include "game/server/api/api_models.h"

namespace voyage {

/// Makes accounts. Each call brings the solution of a puzzle along.
class AccountApi {
public:
    explicit AccountApi(const ApiClient& client) : m_ApiClient(client) {}

    void CreateFacebookAccount(const FacebookCreationParams& i_CreationParams, const std::string& i_xHashcash,
                               ApiSuccess<FacebookCreation> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void CreateGuestAccount(const std::string& i_xHashcash, ApiSuccess<GuestCredentials> i_SuccessCallback,
                            ApiAnswer i_ErrorCallback) const;

private:
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
