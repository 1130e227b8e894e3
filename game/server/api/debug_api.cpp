/*
 * Sends debugging requests through the shared ApiClient. Each method puts its arguments into the
 * query, the body or a header, and joins its two callbacks with OnStatus into the single handler
 * that CallApi takes. The methods return nothing; the outcome comes only through the callbacks,
 * and success carries no value.
 */
#include "game/server/api/debug_api.h"

#include "engine/data/json.h"

namespace voyage {

void DebugApi::DebugClearNotification(const std::string& authorization, ApiSuccess<> i_SuccessCallback,
                                      ApiAnswer i_ErrorCallback) const {
    // The token is checked before the request is built, and the method's name goes along to tell
    // which call lacked it.
    Require(authorization, "authorization", "DebugClearNotification");
    m_ApiClient.CallApi("/debug.clear-notification", "POST", {}, "", {{"Authorization", authorization}},
                        OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void DebugApi::DebugDeleteAccount(const std::string& authorization, ApiSuccess<> i_SuccessCallback,
                                  ApiAnswer i_ErrorCallback) const {
    Require(authorization, "authorization", "DebugDeleteAccount");
    m_ApiClient.CallApi("/debug.delete-account", "POST", {}, "", {{"Authorization", authorization}},
                        OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void DebugApi::DebugHttpError(std::int64_t code, ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    // The code travels as decimal text: 503 becomes the query parameter code=503.
    m_ApiClient.CallApi("/debug.http-error", "GET", {{"code", std::to_string(code)}}, "", {},
                        OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void DebugApi::DebugNukeDb(const std::string& token, ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    // An empty token leaves the parameter out altogether instead of sending an empty one; "abc" is
    // sent as token=abc.
    m_ApiClient.CallApi("/debug.nuke-db", "GET", token.empty() ? HttpParameters() : HttpParameters{{"token", token}},
                        "", {}, OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void DebugApi::DebugSendNotification(const DebugSendPushNotifTokenInfo& tokenInfo, ApiSuccess<> i_SuccessCallback,
                                     ApiAnswer i_ErrorCallback) const {
    // Token and platform go into the JSON body as they are, without a Require, so an empty one is
    // sent as an empty text.
    const Json body = Json::Object({{"token", tokenInfo.token}, {"platform", tokenInfo.platform}});
    m_ApiClient.CallApi("/debug.send-notification", "POST", {}, body.Write(), {},
                        OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void DebugApi::DebugValidateHashcash(const std::string& xHashcash, ApiSuccess<> i_SuccessCallback,
                                     ApiAnswer i_ErrorCallback) const {
    Require(xHashcash, "xHashcash", "DebugValidateHashcash");
    m_ApiClient.CallApi("/debug.validate-hashcash", "GET", {}, "", {{"X-Hashcash", xHashcash}},
                        OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void DebugApi::DebugValidateHmac(ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    // Passes no query, body or header of its own to the client.
    m_ApiClient.CallApi("/debug.validate-hmac", "POST", {}, "", {}, OnStatus(i_SuccessCallback, i_ErrorCallback));
}

}  // namespace voyage
