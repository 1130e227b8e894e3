/*
 * Sends three GET requests through the shared client and splits each answer between a success
 * callback and an error callback. The two JSON answers go through `OnJson`, the availability
 * answer stays plain text.
 */
#include "game/server/api/utility_api.h"

namespace voyage {

void UtilityApi::CheckAvailability(ApiSuccess<std::string> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    // The outer lambda copies both callbacks, since the answer may come after this method has
    // returned. The inner one can hold references, as it is made and called within one statement.
    m_ApiClient.CallApi("/check-availability", "GET", {}, "", {}, [=](const ServerResponse& response) {
        OnStatus([&] { i_SuccessCallback(response.m_TextContent); }, i_ErrorCallback)(response);
    });
}

void UtilityApi::GenerateHashcashPuzzle(std::int64_t n, ApiSuccess<HashCashPuzzle> i_SuccessCallback,
                                        ApiAnswer i_ErrorCallback) const {
    m_ApiClient.CallApi("/generate-hashcash-puzzle", "GET", {{"n", std::to_string(n)}}, "", {},
                        OnJson(As(&HashCashPuzzle::puzzle, i_SuccessCallback), i_ErrorCallback));
}

void UtilityApi::GetServerInfo(ApiSuccess<ServerInfo> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    m_ApiClient.CallApi("/get-server-info", "GET", {}, "", {},
                        OnJson(As(&ServerInfo::semver, i_SuccessCallback), i_ErrorCallback));
}

}  // namespace voyage
