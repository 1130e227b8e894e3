#pragma once

#include <cstddef>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/service.h"

namespace voyage {

/// What goes out. `https:` everywhere, `http:` on this machine only, `file:` for files.
struct HttpRequest {
    std::string m_Url;
    std::string m_Method = "GET";
    std::vector<std::pair<std::string, std::string>> m_Headers{};
    std::string m_Body{};
    bool m_MayBePlain = false;               ///< `http:` to other machines too, for a server that has no certificate
    std::size_t m_LargestAnswer = 32 << 20;  ///< a longer body fails, so that no server can fill the memory
};

/// What comes back, in step with the frames. Whoever holds it may ask at any time and let go at any time, which ends
/// the request. An answer with an HTTP error status is an answer; `Error` is for requests that got none.
class HttpCall {
public:
    HttpCall(const HttpCall&) = delete;
    ~HttpCall();

    bool IsDone() const { return m_IsDone; }
    float Progress() const { return m_Progress; }                   ///< 0 to 1, as far as the length is known
    int Status() const { return m_Status; }                         ///< 0 without a status line
    const std::string& StatusLine() const { return m_StatusLine; }  ///< "HTTP/1.1 404 Not Found"
    const std::string& Body() const { return m_Body; }
    const std::string& Error() const { return m_Error; }  ///< why the transport failed; empty when it did not

private:
    friend class HttpClient;
    struct Transfer;
    HttpCall();

    bool m_IsDone = false;
    float m_Progress = 0;
    int m_Status = 0;
    std::string m_StatusLine;
    std::string m_Body;
    std::string m_Error;
    std::unique_ptr<Transfer> m_Transfer;  ///< while it runs
};

/// Sends any number of requests at once, without threads: they move on when `Step` is called, once a frame.
///
/// In stepped time a frame takes no real time, so the engine calls `WaitForAnswers` before each, and the local server
/// leaves its delays to the client: the answer of a slow server is held back until the game's clock has passed them.
class HttpClient : public Service<HttpClient> {
public:
    explicit HttpClient(bool isStepped = false);
    ~HttpClient();

    std::shared_ptr<const HttpCall> Send(const HttpRequest& request);
    void Step(double now);  ///< in seconds
    bool IsBusy() const;    ///< whether any request is open
    /// Blocks until each open request has its answer or has failed, or the time is over.
    void WaitForAnswers(double mostSeconds = 3600);

    /// Whether there is a network that could lead there. This machine and its files need none.
    static bool HasNetworkTo(std::string_view url);

private:
    struct Handles;
    std::unique_ptr<Handles> m_Handles;
};

/// Escapes a text as a part of a query.
std::string EscapeUrl(std::string_view text);
std::string UnescapeUrl(std::string_view text);

}  // namespace voyage
