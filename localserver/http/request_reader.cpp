/*
 * Builds a request from pieces of whatever size they come in. Bytes collect in the head until a
 * blank line ends it; then the head is parsed, the judge says how long a body may be, and from
 * there on bytes are counted down and appended. The piece that ends the head may already carry the
 * start of the body, so both steps can happen in one call.
 */
#include "localserver/http/request_reader.h"

#include <algorithm>
#include <charconv>

#include "engine/data/http_client.h"
#include "localserver/bounds.h"

namespace voyage {
namespace {

constexpr std::string_view END_OF_LINE = "\r\n";
constexpr std::string_view END_OF_HEAD = "\r\n\r\n";

/// What stands before the separator, which goes too; all that is left without one.
std::string_view TakeUntil(std::string_view separator, std::string_view& text) {
    const std::string_view part = text.substr(0, text.find(separator));
    text.remove_prefix(std::min(part.size() + separator.size(), text.size()));
    return part;
}

std::string InLowerCase(std::string_view text) {
    std::string lower(text);
    std::ranges::transform(lower, lower.begin(), [](unsigned char c) { return std::tolower(c); });
    return lower;
}

// Blanks go first: an escaped plus, %2B, has to come out as a plus, and would turn into a blank in
// the other order.
std::string UnescapeParameter(std::string_view text) {
    std::string blanks(text);
    std::ranges::replace(blanks, '+', ' ');
    return UnescapeUrl(blanks);
}

std::size_t ReadLength(const std::string& text) {
    std::size_t length = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), length);
    // "12x" stops at the x, and a number too large for size_t sets the error, so both are refused
    // instead of read in part.
    if (error != std::errc() || end != text.data() + text.size())
        throw Refusal(400, "the length of the body is no number");
    return length;
}

}  // namespace

void RequestReader::Take(std::string_view bytes) {
    if (!m_HasHead) {
        // The blank line may be split between two pieces, so the search steps back three bytes:
        // with 10 bytes held it starts at 7, and the rest is not searched again.
        const std::size_t searched = m_Head.size() - std::min(m_Head.size(), END_OF_HEAD.size() - 1);
        m_Head += bytes;
        const std::size_t end = m_Head.find(END_OF_HEAD, searched);
        if (std::min(end, m_Head.size()) > Bounds::HEAD)
            throw Refusal(431, "the head is too long");
        if (end == m_Head.npos)
            return;
        ReadHead(std::string_view(m_Head).substr(0, end));
        bytes = std::string_view(m_Head).substr(end + END_OF_HEAD.size());
    }
    // What goes beyond the stated length is dropped. A body that is cut still counts down, so the
    // request becomes whole and can be answered.
    bytes = bytes.substr(0, m_Missing);
    m_Missing -= bytes.size();
    if (!m_Request.m_IsCut)
        m_Request.m_Body += bytes;
}

void RequestReader::ReadHead(std::string_view head) {
    std::string_view first = TakeUntil(END_OF_LINE, head);
    m_Request.m_Method = TakeUntil(" ", first);
    m_Request.m_Target = TakeUntil(" ", first);
    if (!m_Request.m_Target.starts_with('/') || !first.starts_with("HTTP/1."))
        throw Refusal(400, "this is no HTTP request");
    std::string_view query = m_Request.m_Target;
    m_Request.m_Path = UnescapeUrl(TakeUntil("?", query));
    while (!query.empty()) {
        std::string_view value = TakeUntil("&", query);
        const std::string name = UnescapeParameter(TakeUntil("=", value));
        m_Request.m_Query.emplace(name, UnescapeParameter(value));
    }
    while (!head.empty()) {
        std::string_view value = TakeUntil(END_OF_LINE, head);
        const std::string name = InLowerCase(TakeUntil(":", value));
        // A value of blanks finds nothing: the whole text goes, and npos + 1 below is 0, so the
        // header is kept as empty. Of repeated headers the first stays.
        value.remove_prefix(std::min(value.find_first_not_of(" \t"), value.size()));
        m_Request.m_Headers.emplace(name, value.substr(0, value.find_last_not_of(" \t") + 1));
    }
    if (m_Request.m_Method != "GET" && m_Request.m_Method != "POST")
        throw Refusal(405, "only GET and POST are served");
    if (!m_Request.Header("transfer-encoding").empty())
        throw Refusal(411, "the length of the body is missing");
    if (!m_Request.Header("content-encoding").empty())
        throw Refusal(415, "the body is packed");
    if (const std::string length = m_Request.Header("content-length"); !length.empty())
        m_Missing = ReadLength(length);
    m_HasHead = true;
    m_Admission = m_Judge(m_Request);
    m_Request.m_IsCut = m_Missing > m_Admission.m_LongestBody;
}

}  // namespace voyage
