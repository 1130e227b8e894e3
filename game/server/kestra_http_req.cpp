/*
 * Puts a request together through chained setters and hands it to `HttpClient`. The query is kept
 * apart from the address, and `Url()` joins the two. Setting the address or the query replaces the
 * whole query, so both belong before `QsAdd`. `ToWWW` comes last, because it still changes the
 * query or the headers.
 */
#include "game/server/kestra_http_req.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "engine/data/http_client.h"
#include "engine/data/random.h"

namespace voyage {
namespace {

constexpr std::array<std::string_view, 5> STANDARD_METHODS{"GET", "POST", "PUT", "PATCH", "DELETE"};
constexpr const char* OVERRIDE = "X-HTTP-Method-Override";

std::string_view WithoutMarks(std::string_view query) {
    const auto first = query.find_first_not_of("?&");
    // "?a=1&" becomes "a=1"; a text of nothing but marks becomes empty.
    return first == query.npos ? std::string_view() : query.substr(first, query.find_last_not_of("?&") + 1 - first);
}

}  // namespace

KestraHttpReq& KestraHttpReq::Url(std::string_view url) {
    // Without a "?" the mark is the end of the address, so `Qs` gets an empty text and clears an
    // earlier query.
    const auto mark = std::min(url.find('?'), url.size());
    m_Url = url.substr(0, mark);
    return Qs(url.substr(mark));
}

KestraHttpReq& KestraHttpReq::Method(const std::string& method) {
    std::string upper = method;
    // `std::toupper` is undefined for negative values, hence the unsigned letter.
    std::ranges::transform(upper, upper.begin(), [](unsigned char letter) { return std::toupper(letter); });
    // A method outside the list keeps its spelling.
    m_Method = std::ranges::find(STANDARD_METHODS, upper) == STANDARD_METHODS.end() ? method : upper;
    return *this;
}

KestraHttpReq& KestraHttpReq::Qs(std::string_view query) {
    // "a=1" is stored as "?a=1", and `QsAdd("b", "2")` then makes it "?a=1&b=2".
    m_Query = query.empty() ? "" : "?" + std::string(WithoutMarks(query));
    return *this;
}

KestraHttpReq& KestraHttpReq::QsAdd(std::string_view query) {
    if (!query.empty())
        m_Query += (m_Query.empty() ? "?" : "&") + std::string(WithoutMarks(query));
    return *this;
}

KestraHttpReq& KestraHttpReq::QsAdd(std::string_view name, std::string_view value) {
    return QsAdd(std::string(name) + "=" + std::string(value));
}

KestraHttpReq& KestraHttpReq::Headers(HttpParameters headers) {
    m_Headers = std::move(headers);
    return *this;
}

KestraHttpReq& KestraHttpReq::HeadersAdd(const std::string& name, const std::string& value) {
    if (std::ranges::find(m_Headers, name, &HttpParameters::value_type::first) != m_Headers.end())
        throw std::invalid_argument("the request has a header " + name + " already");
    m_Headers.emplace_back(name, value);
    return *this;
}

KestraHttpReq& KestraHttpReq::Body(std::string text) {
    m_Body = text.empty() ? "{}" : std::move(text);
    return *this;
}

std::shared_ptr<const HttpCall> KestraHttpReq::ToWWW(bool mayBePlain) {
    const bool isGet = m_Method == "GET";
    if (isGet)
        QsAdd("cashbust", std::to_string(Random::Looks().Int(0, INT32_MAX)));
    else if (m_Method != "POST") {
        // An override that is there already has to go first, or `HeadersAdd` would throw.
        std::erase_if(m_Headers, [](const auto& header) { return header.first == OVERRIDE; });
        HeadersAdd(OVERRIDE, m_Method);
    }
    // A PUT goes out as a POST whose override header says "PUT"; a GET drops its body.
    return HttpClient::Get().Send({Url(), isGet ? "GET" : "POST", m_Headers, isGet ? "" : m_Body, mayBePlain});
}

}  // namespace voyage
