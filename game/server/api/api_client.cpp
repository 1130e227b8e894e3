#include "game/server/api/api_client.h"

#include "engine/data/http_client.h"
#include "engine/data/json.h"
#include "game/core/run/server_time.h"
#include "game/server/kestra_hmac.h"
#include "game/server/server_controller.h"
#include "game/server/server_manager.h"

namespace voyage {
namespace {
constexpr const char* HMAC_CLIENT_NAME = "cardtrek.clients.corvane";
}

void ApiClient::SetBasePath(std::string basePath, bool mayBePlain) {
    m_BasePath = std::move(basePath);
    m_MayBePlain = mayBePlain;
}

void ApiClient::CallApi(const std::string& i_Path, const std::string& i_Method, const HttpParameters& i_QueryParams,
                        std::string i_PostBody, HttpParameters i_HeaderParams, ApiAnswer i_Callback) const {
    KestraHttpReq request(m_BasePath + i_Path + UrlEncode(i_QueryParams), i_Method);
    request.Headers(std::move(i_HeaderParams)).HeadersAdd("content-type", "application/json");
    if (!m_Operation.empty())
        request.HeadersAdd("X-Operation", m_Operation);
    request.Body(std::move(i_PostBody));
    KestraHttpReqHmac::Hmac(request, HMAC_CLIENT_NAME, m_Secret, ServerTime::UtcNow());
    ServerManager::Instance()->SendRequest(request.ToWWW(m_MayBePlain), std::move(i_Callback));
}

std::string ApiClient::UrlEncode(const HttpParameters& i_QueryParams) {
    std::string query;
    for (const auto& [name, value] : i_QueryParams)
        query += (query.empty() ? "?" : "&") + EscapeUrl(name) + "=" + EscapeUrl(value);
    return query;
}

void Require(const std::string& parameter, const char* name, const char* method) {
    if (parameter.empty())
        throw ApiException(std::string("Missing required parameter '") + name + "' when calling " + method);
}

ApiAnswer OnStatus(ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) {
    return [i_SuccessCallback, i_ErrorCallback](const ServerResponse& response) {
        if (response.m_StatusCode == ServerController::HTTPREQUEST_OK)
            i_SuccessCallback();
        else
            i_ErrorCallback(response);
    };
}

ApiAnswer OnJson(std::function<bool(const Json& answer)> reader, ApiAnswer i_ErrorCallback) {
    return [reader, i_ErrorCallback](const ServerResponse& response) {
        if (response.m_StatusCode != ServerController::HTTPREQUEST_OK)
            return i_ErrorCallback(response);
        const auto answer = Json::Parse(response.m_TextContent);
        bool isRead = false;
        try {
            isRead = answer && reader(*answer);
        } catch (const std::exception&) {  // values of the wrong kind, or beyond all bounds
        }
        // The text stays here: it may hold a key or a token.
        if (!isRead)
            i_ErrorCallback({ServerController::HTTPREQUEST_UNKNOWN, "", "the answer can't be read"});
    };
}

}  // namespace voyage
