/*
 * Carries HTTP and file requests over libcurl's multi interface, driven from the caller's thread.
 * `Send` checks the address and puts a Transfer, which owns one easy handle, into the shared multi
 * handle; it moves on when `Step` or `WaitForAnswers` runs Work. Work only marks what has
 * finished, and `Step` then hands the results to the `HttpCall` and drops the Transfer. The client
 * keeps weak pointers, so the caller's shared one decides how long a request lives. A Transfer
 * uses the multi handle until its end and has to go first.
 */
#include "engine/data/http_client.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <stdexcept>

#include <arpa/inet.h>
#include <curl/curl.h>
#include <ifaddrs.h>
#include <net/if.h>

namespace voyage {
namespace {

/// A client whose time is stepped says so, and the local server then answers at once, with the seconds that its answer
/// is to take.
constexpr const char* STEPPED_HEADER = "X-Stepped: 1";
constexpr std::string_view DELAY_HEADER = "X-Answer-After:";
constexpr long STEPPED_PATIENCE_SECONDS = 30;

// A URL that libcurl can't parse leaves both parts empty, and `WhyRefused` turns an empty scheme
// away.
struct Address {
    std::string m_Scheme;
    std::string m_Host;

    explicit Address(std::string_view url) {
        const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parts(curl_url(), curl_url_cleanup);
        if (curl_url_set(parts.get(), CURLUPART_URL, std::string(url).c_str(), CURLU_NON_SUPPORT_SCHEME) != CURLUE_OK)
            return;
        m_Scheme = Part(parts.get(), CURLUPART_SCHEME);
        m_Host = Part(parts.get(), CURLUPART_HOST);
    }
    bool IsFile() const { return m_Scheme == "file"; }
    bool IsThisMachine() const {
        in_addr number{};
        // Only the first of the four bytes counts: 0x7F000001 in host order, shifted right by 24
        // bits, is 127.
        const bool isLoopback = inet_pton(AF_INET, m_Host.c_str(), &number) == 1 && ntohl(number.s_addr) >> 24 == 127;
        return isLoopback || m_Host == "localhost" || m_Host == "[::1]" || IsFile();
    }

private:
    static std::string Part(CURLU* parts, CURLUPart which) {
        char* text = nullptr;
        if (curl_url_get(parts, which, &text, 0) != CURLUE_OK)
            return {};
        // The text belongs to libcurl's allocator, so it is copied and then released with
        // curl_free.
        const std::string result = text;
        curl_free(text);
        return result;
    }
};

// Empty when the request may go; otherwise `Send` makes the answer the call's error.
std::string WhyRefused(const Address& address, bool mayBePlain) {
    if (address.m_Scheme == "https" || address.IsFile())
        return {};
    if (address.m_Scheme != "http")
        return "the address is none, or of a kind that is not supported";
    return mayBePlain || address.IsThisMachine() ? "" : "http: is for this machine only, use https:";
}

curl_slist* MakeHeaders(const HttpRequest& request, bool isStepped) {
    curl_slist* list = curl_slist_append(nullptr, "Expect:");  // else a large body waits a second for a go-ahead
    // libcurl takes "Name:" as an order to leave that header out, while "Name;" sends it with an
    // empty value.
    for (const auto& [name, value] : request.m_Headers)
        list = curl_slist_append(list, (name + (value.empty() ? ";" : ": " + value)).c_str());
    return isStepped ? curl_slist_append(list, STEPPED_HEADER) : list;
}

}  // namespace

/// The running half of a call: what libcurl holds, and the answer until it is handed over.
struct HttpCall::Transfer {
    CURLM* m_Multi;
    CURL* m_Easy = curl_easy_init();
    curl_slist* m_Headers = nullptr;
    // libcurl doesn't copy the body that it is given, so it has to live here as long as the
    // transfer.
    std::string m_SentBody;
    std::size_t m_LargestAnswer = 0;
    std::string m_StatusLine;
    std::string m_Body;
    std::string m_Error;
    char m_Reason[CURL_ERROR_SIZE] = "";
    double m_Start = 0;
    double m_Delay = 0;
    bool m_HasAnswer = false;

    explicit Transfer(CURLM* multi) : m_Multi(multi) {}
    Transfer(const Transfer&) = delete;
    ~Transfer() {
        // The order matters: out of the multi handle first, then the easy handle, and last the
        // header list that it points to.
        curl_multi_remove_handle(m_Multi, m_Easy);
        curl_easy_cleanup(m_Easy);
        curl_slist_free_all(m_Headers);
    }

    void Start(const HttpRequest& request, const Address& address, bool isStepped) {
        m_SentBody = request.m_Body;
        m_LargestAnswer = request.m_LargestAnswer;
        m_Headers = MakeHeaders(request, isStepped && address.IsThisMachine());
        Set(CURLOPT_URL, request.m_Url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "https,http,file");
        // `WhyRefused` sees only the first address, so this is what holds the target of a redirect
        // to https.
        Set(CURLOPT_REDIR_PROTOCOLS_STR, "https");
        Set(CURLOPT_HTTP_VERSION, CURL_HTTP_VERSION_1_1);
        Set(CURLOPT_HTTPHEADER, m_Headers);
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_QUICK_EXIT, 1L);  // or whoever lets go would wait for a name service that is silent
        // Proxy settings from the environment would otherwise apply to local addresses too.
        if (address.IsThisMachine())
            Set(CURLOPT_NOPROXY, "*");
        if (isStepped)
            Set(CURLOPT_TIMEOUT, STEPPED_PATIENCE_SECONDS);
        if (request.m_Method == "GET")
            Set(CURLOPT_FOLLOWLOCATION, 1L);
        else {
            // This makes it a POST with a body, and the custom request then changes only the verb,
            // say to PUT. The size is passed because a body may hold zero bytes.
            Set(CURLOPT_POSTFIELDS, m_SentBody.data());
            Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(m_SentBody.size()));
            Set(CURLOPT_CUSTOMREQUEST, request.m_Method.c_str());
        }
        Set(CURLOPT_ERRORBUFFER, m_Reason);
        // Leads Work from an easy handle back to its Transfer, which therefore must stay at its
        // address.
        Set(CURLOPT_PRIVATE, this);
        Set(CURLOPT_HEADERDATA, this);
        Set(CURLOPT_HEADERFUNCTION, &Transfer::OnHeader);
        Set(CURLOPT_WRITEDATA, this);
        Set(CURLOPT_WRITEFUNCTION, &Transfer::OnBody);
        curl_multi_add_handle(m_Multi, m_Easy);
    }
    void End(CURLcode result) {
        m_HasAnswer = true;
        // libcurl may leave the buffer empty on a failure; then the general text for the code has
        // to do.
        if (result != CURLE_OK)
            m_Error = *m_Reason ? m_Reason : curl_easy_strerror(result);
    }
    int Status() const {
        long status = 0;
        curl_easy_getinfo(m_Easy, CURLINFO_RESPONSE_CODE, &status);
        return static_cast<int>(status);
    }
    float Progress() const {
        curl_off_t size = 0, count = 0;
        curl_easy_getinfo(m_Easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &size);
        curl_easy_getinfo(m_Easy, CURLINFO_SIZE_DOWNLOAD_T, &count);
        // An unknown size is -1 and gives 0; 512 of 2048 bytes give 0.25.
        return size > 0 ? static_cast<float>(count) / static_cast<float>(size) : 0;
    }

private:
    template <class Value>
    void Set(CURLoption option, Value value) {
        curl_easy_setopt(m_Easy, option, value);
    }
    // Gets one header line at a time, with no zero at its end. After a redirect the later status
    // line replaces the earlier one. "X-Answer-After: 2.5" gives a delay of 2.5, as atof skips the
    // blank.
    static std::size_t OnHeader(const char* text, std::size_t, std::size_t size, Transfer* transfer) {
        std::string_view line(text, size);
        line = line.substr(0, line.find_first_of("\r\n"));
        if (line.starts_with("HTTP/"))
            transfer->m_StatusLine = line;
        else if (line.starts_with(DELAY_HEADER))
            transfer->m_Delay = std::atof(std::string(line.substr(DELAY_HEADER.size())).c_str());
        return size;
    }
    static std::size_t OnBody(const char* bytes, std::size_t, std::size_t size, Transfer* transfer) {
        // With a limit of 100 and 60 bytes held, 40 more still fit and 41 don't.
        if (transfer->m_Body.size() + size > transfer->m_LargestAnswer)
            return 0;  // which ends the transfer
        transfer->m_Body.append(bytes, size);
        return size;
    }
};

// Defined here, where Transfer is complete, because the unique_ptr has to be able to delete it.
HttpCall::HttpCall() = default;
HttpCall::~HttpCall() = default;

struct HttpClient::Handles {
    bool m_IsStepped = false;
    double m_Now = 0;
    CURLM* m_Multi = curl_multi_init();
    std::vector<std::weak_ptr<HttpCall>> m_Open;

    /// Lets libcurl work; answers how many requests are still without an answer.
    int Work() {
        int running = 0, waiting = 0;
        curl_multi_perform(m_Multi, &running);
        // A message comes for a failed transfer as well as for a good one. End only notes the
        // outcome; the call that its holder sees changes in `Step`.
        while (const CURLMsg* message = curl_multi_info_read(m_Multi, &waiting)) {
            HttpCall::Transfer* transfer = nullptr;
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
            transfer->End(message->data.result);
        }
        return running;
    }
};

HttpClient::HttpClient(bool isStepped) : m_Handles(std::make_unique<Handles>()) {
    // Static, so that libcurl is set up once for all clients of the process.
    static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
    m_Handles->m_IsStepped = isStepped;
    if (started != CURLE_OK || !m_Handles->m_Multi)
        throw std::runtime_error("libcurl does not start");
    if (isStepped)  // one after the other, or the server's threads would choose their order
        curl_multi_setopt(m_Handles->m_Multi, CURLMOPT_MAX_TOTAL_CONNECTIONS, 1L);
}

HttpClient::~HttpClient() {
    // Callers may keep their calls longer than the client lives, so the transfers are taken out
    // before the multi handle is cleaned up.
    for (const auto& open : m_Handles->m_Open)
        if (const auto call = open.lock())
            call->m_Transfer.reset();
    curl_multi_cleanup(m_Handles->m_Multi);
}

std::shared_ptr<const HttpCall> HttpClient::Send(const HttpRequest& request) {
    // A line break would end the header early and turn the rest into another one.
    for (const auto& [name, value] : request.m_Headers)
        if ((name + value).find_first_of("\r\n") != std::string::npos)
            throw std::invalid_argument("the header " + name + " has a line break");
    const std::shared_ptr<HttpCall> call(new HttpCall);
    const Address address(request.m_Url);
    call->m_Error = WhyRefused(address, request.m_MayBePlain);
    call->m_IsDone = !call->m_Error.empty();
    // A refused call is done at once and doesn't enter m_Open, so `Step` can count on a Transfer
    // in the calls it finds there.
    if (call->m_IsDone)
        return call;
    call->m_Transfer = std::make_unique<HttpCall::Transfer>(m_Handles->m_Multi);
    // The time of the latest `Step`, from which a delay is counted.
    call->m_Transfer->m_Start = m_Handles->m_Now;
    call->m_Transfer->Start(request, address, m_Handles->m_IsStepped);
    m_Handles->m_Open.push_back(call);
    return call;
}

void HttpClient::Step(double now) {
    m_Handles->m_Now = now;
    m_Handles->Work();
    std::erase_if(m_Handles->m_Open, [now](const std::weak_ptr<HttpCall>& open) {
        const auto call = open.lock();
        // Its holder let go, which already ended the transfer; just the entry is left to remove.
        if (!call)
            return true;
        HttpCall::Transfer& transfer = *call->m_Transfer;
        call->m_Progress = transfer.Progress();
        // Sent at 10 with a delay of 2.5, an answer that has long arrived is held back until now
        // reaches 12.5.
        if (!transfer.m_HasAnswer || now < transfer.m_Start + transfer.m_Delay)
            return false;
        call->m_StatusLine = std::move(transfer.m_StatusLine);
        // Asks the easy handle, so it has to come before the reset below.
        call->m_Status = transfer.Status();
        call->m_Body = std::move(transfer.m_Body);
        call->m_Error = std::move(transfer.m_Error);
        call->m_Progress = 1;
        call->m_IsDone = true;
        call->m_Transfer.reset();
        return true;
    });
}

bool HttpClient::IsBusy() const {
    // A call that was let go still counts until the next `Step` removes its entry.
    return !m_Handles->m_Open.empty();
}

void HttpClient::WaitForAnswers(double mostSeconds) {
    constexpr int MOST_MILLISECONDS = 100;
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(mostSeconds);
    // Working first means no wait when nothing is running. A poll lasts at most 100 ms before the
    // real clock is looked at again. The answers are only collected here; the calls become done in
    // the next `Step`.
    while (m_Handles->Work() > 0 && std::chrono::steady_clock::now() < end)
        curl_multi_poll(m_Handles->m_Multi, nullptr, 0, MOST_MILLISECONDS, nullptr);
}

bool HttpClient::HasNetworkTo(std::string_view url) {
    if (Address(url).IsThisMachine())
        return true;
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0)
        return true;  // then the request itself will tell
    bool isFound = false;
    // An interface counts when it is running, isn't the loopback and has an IPv4 or IPv6 address.
    // ifa_addr can be null, so it is tested before its family is read.
    for (const ifaddrs* one = first; one; one = one->ifa_next)
        isFound = isFound || (one->ifa_addr && (one->ifa_flags & IFF_RUNNING) && !(one->ifa_flags & IFF_LOOPBACK) &&
                              (one->ifa_addr->sa_family == AF_INET || one->ifa_addr->sa_family == AF_INET6));
    freeifaddrs(first);
    return isFound;
}

std::string EscapeUrl(std::string_view text) {
    // Given a length of 0, libcurl would look for a closing zero, which a string_view need not
    // have. Otherwise "a b" becomes "a%20b".
    if (text.empty())
        return {};
    char* escaped = curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size()));
    const std::string result = escaped;
    curl_free(escaped);
    return result;
}

std::string UnescapeUrl(std::string_view text) {
    int size = 0;
    char* plain = curl_easy_unescape(nullptr, text.data(), static_cast<int>(text.size()), &size);
    // "%00" becomes a zero byte, so the length has to come from libcurl and not from the text.
    const std::string result(plain, static_cast<std::size_t>(size));
    curl_free(plain);
    return result;
}

}  // namespace voyage
