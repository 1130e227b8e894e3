/*
 * Joins ids into one text and splits it again into the same list. Quotes go only where a plain id
 * would be misread, and quotes inside such an id are doubled.
 */
#include "game/player/id_list.h"

#include <algorithm>

#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

std::string Quoted(const std::string& id) {
    return '"' + StringExtension::Replace(id, "\"", "\"\"") + '"';
}

/// Where the quotes end that the text begins with, or `npos`.
std::size_t FindClosingQuote(std::string_view text) {
    // Two quotes in a row belong to the id, so the search goes on behind them: in "a""b",c it
    // passes the pair at 2 and 3 and answers 5.
    std::size_t at = text.find('"', 1);
    while (at != text.npos && text.substr(at + 1).starts_with('"'))
        at = text.find('"', at + 2);
    return at;
}

}  // namespace

std::string IdList::Write(const std::vector<std::string>& ids, char separator) {
    std::vector<std::string> written;
    for (const std::string& id : ids)
        written.push_back(id.empty() || id.starts_with('"') || id.find(separator) != id.npos ? Quoted(id) : id);
    return StringExtension::Join(written, std::string(1, separator));
}

std::vector<std::string> IdList::Read(std::string_view text, char separator) {
    std::vector<std::string> ids;
    while (!text.empty()) {
        const std::size_t quote = text.starts_with('"') ? FindClosingQuote(text) : text.npos;
        // Searches from the closing quote on, so separators inside the quotes don't cut the id.
        // Without a closing quote the text is taken as it stands.
        const std::size_t end = std::min(text.find(separator, quote == text.npos ? 0 : quote), text.size());
        if (quote != text.npos)
            ids.push_back(StringExtension::Replace(text.substr(1, quote - 1), "\"\"", "\""));
        else if (end > 0)
            ids.emplace_back(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return ids;
}

}  // namespace voyage
