#pragma once

#include "game/server/api/api_client.h"
#include "game/server/api/api_models.h"

namespace voyage {

/// Calls that need no account.
class UtilityApi {
public:
    explicit UtilityApi(const ApiClient& client) : m_ApiClient(client) {}

    void CheckAvailability(ApiSuccess<std::string> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    /// `n` zero bits are asked for.
    void GenerateHashcashPuzzle(std::int64_t n, ApiSuccess<HashCashPuzzle> i_SuccessCallback,
                                ApiAnswer i_ErrorCallback) const;
    void GetServerInfo(ApiSuccess<ServerInfo> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;

private:
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
