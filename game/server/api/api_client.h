#pragma once

#include <functional>
#include <stdexcept>
#include <string>

#include "engine/content/record_json.h"
#include "game/server/kestra_http_req.h"
#include "game/server/server_response.h"

namespace voyage {

using ApiAnswer = std::function<void(const ServerResponse&)>;
template <class... Result>
using ApiSuccess = std::function<void(const Result&...)>;

/// What all API objects send their calls with: signs, sends, and answers once for each call. Lives as long as the
/// `ServerManager`, which points it at another server when it has to.
class ApiClient {
public:
    explicit ApiClient(std::string secret) : m_Secret(std::move(secret)) {}

    /// `mayBePlain` is for a developer's own server, which has no certificate.
    void SetBasePath(std::string basePath, bool mayBePlain);

    /// Goes out with every call from now on. The server does an operation once, however often it is sent.
    void SetOperation(const std::string& name) { m_Operation = name; }
    void CallApi(const std::string& i_Path, const std::string& i_Method, const HttpParameters& i_QueryParams,
                 std::string i_PostBody, HttpParameters i_HeaderParams, ApiAnswer i_Callback) const;

    /// "?name=value&...", escaped; empty without parameters.
    static std::string UrlEncode(const HttpParameters& i_QueryParams);

private:
    std::string m_Secret;
    std::string m_BasePath;
    bool m_MayBePlain = false;
    std::string m_Operation;
};

/// A call without something that it needs: an error of its caller, and nothing is sent.
struct ApiException : std::invalid_argument {
    using std::invalid_argument::invalid_argument;
};
/// Raises one when the parameter is empty.
void Require(const std::string& parameter, const char* name, const char* method);

/// Leads a call's answer to one of its two callbacks. Only status 200 is a success.
ApiAnswer OnStatus(ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback);

/// The same for a call that brings something along. A reader that can't read it answers false or raises an error: then
/// the call has failed too, with `HTTPREQUEST_UNKNOWN`.
ApiAnswer OnJson(std::function<bool(const Json& answer)> reader, ApiAnswer i_ErrorCallback);

/// For `OnJson`: reads a model. `needed` tells it from any other JSON.
template <class Model>
std::function<bool(const Json& answer)> As(std::string Model::*needed, ApiSuccess<Model> i_SuccessCallback) {
    return [needed, i_SuccessCallback](const Json& answer) {
        Model model;
        ReadRecord(answer, model);
        if ((model.*needed).empty())
            return false;
        i_SuccessCallback(model);
        return true;
    };
}

}  // namespace voyage
