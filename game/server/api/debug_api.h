/*
 * Declares the debugging requests and the small record that one of them sends. The methods are
 * const and keep nothing between calls, so they can be called in any order as far as this class is
 * concerned.
 */
#pragma once

#include <cstdint>

#include "game/server/api/api_client.h"

namespace voyage {

struct DebugSendPushNotifTokenInfo {
    // Both members are written to the request body under their own names, so the member names
    // match the keys on the wire.
    std::string token;
    std::string platform;
};

/// What only a developer's server answers.
class DebugApi {
public:
    // Keeps a reference only; a temporary client must not be passed, as it would be gone before
    // the first call.
    explicit DebugApi(const ApiClient& client) : m_ApiClient(client) {}

    void DebugClearNotification(const std::string& authorization, ApiSuccess<> i_SuccessCallback,
                                ApiAnswer i_ErrorCallback) const;
    void DebugDeleteAccount(const std::string& authorization, ApiSuccess<> i_SuccessCallback,
                            ApiAnswer i_ErrorCallback) const;

    // These need no account.
    /// Is answered with that status.
    void DebugHttpError(std::int64_t code, ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    /// Deletes all accounts.
    void DebugNukeDb(const std::string& token, ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void DebugSendNotification(const DebugSendPushNotifTokenInfo& tokenInfo, ApiSuccess<> i_SuccessCallback,
                               ApiAnswer i_ErrorCallback) const;
    void DebugValidateHashcash(const std::string& xHashcash, ApiSuccess<> i_SuccessCallback,
                               ApiAnswer i_ErrorCallback) const;
    void DebugValidateHmac(ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;

private:
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
