#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace voyage {

class HttpCall;

/// Names and values in the order in which they go out.
using HttpParameters = std::vector<std::pair<std::string, std::string>>;

/// One request to the game server while it is put together, signed and sent. Used once.
class KestraHttpReq {
public:
    KestraHttpReq() = default;
    KestraHttpReq(std::string_view url, const std::string& method) { Url(url).Method(method); }

    /// What stands behind a "?" becomes the query.
    KestraHttpReq& Url(std::string_view url);
    /// "get" is "GET".
    KestraHttpReq& Method(const std::string& method);
    KestraHttpReq& Qs(std::string_view query);
    // Texts that are escaped already.
    KestraHttpReq& QsAdd(std::string_view query);
    KestraHttpReq& QsAdd(std::string_view name, std::string_view value);
    KestraHttpReq& Headers(HttpParameters headers);
    /// Throws std::invalid_argument when there is one of that name.
    KestraHttpReq& HeadersAdd(const std::string& name, const std::string& value);
    /// None is "{}", because without a body a request could only be a GET.
    KestraHttpReq& Body(std::string text);

    std::string Url() const { return m_Url + m_Query; }
    const std::string& Method() const { return m_Method; }
    const HttpParameters& Headers() const { return m_Headers; }
    const std::string& Body() const { return m_Body; }

    /// Sends it, as a GET or a POST, for the networks that let nothing else pass. A GET is made unlike all earlier
    /// ones, so that nobody on the way answers from memory. `mayBePlain` allows `http:` to other machines.
    std::shared_ptr<const HttpCall> ToWWW(bool mayBePlain = false);

private:
    std::string m_Url;
    std::string m_Query;  ///< with its "?"
    std::string m_Method = "GET";
    HttpParameters m_Headers;
    std::string m_Body;
};

}  // namespace voyage
