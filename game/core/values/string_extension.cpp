/*
 * Small text helpers that build a new string and leave their input alone. Replace, Split and
 * Format consume a view from the front, so what they have already written is never searched again.
 * Letter case is changed byte by byte for A to Z only, which leaves the bytes of UTF-8 letters
 * beyond ASCII as they are.
 */
#include "game/core/values/string_extension.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/data/json.h"

namespace voyage {
namespace {

char Small(char letter) {
    return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter + ('a' - 'A')) : letter;
}
char Capital(char letter) {
    return letter >= 'a' && letter <= 'z' ? static_cast<char>(letter - ('a' - 'A')) : letter;
}

}  // namespace

std::string StringExtension::ToLower(std::string_view text) {
    std::string result(text);
    std::transform(result.begin(), result.end(), result.begin(), Small);
    return result;
}

std::string StringExtension::ToUpper(std::string_view text) {
    std::string result(text);
    std::transform(result.begin(), result.end(), result.begin(), Capital);
    return result;
}

// Everything is lowered first, then the first letter and those behind a blank are raised. Other
// separators don't start a word: "new-york" becomes "New-york".
std::string StringExtension::Capitalize(std::string_view i_String) {
    std::string result = ToLower(i_String);
    for (std::size_t i = 0; i < result.size(); ++i)
        if (i == 0 || result[i - 1] == ' ')
            result[i] = Capital(result[i]);
    return result;
}

// The part must hold at least one character, as the loop moves on by its length. Matches don't
// overlap: replacing "aa" by "b" in "aaa" gives "ba".
std::string StringExtension::Replace(std::string_view text, std::string_view part, std::string_view replacement) {
    std::string result;
    for (std::size_t found; (found = text.find(part)) != text.npos; text.remove_prefix(found + part.size()))
        result.append(text.substr(0, found)).append(replacement);
    return result.append(text);
}

std::vector<std::string> StringExtension::Split(std::string_view text, char separator) {
    std::vector<std::string> pieces;
    for (std::size_t found; (found = text.find(separator)) != text.npos; text.remove_prefix(found + 1))
        pieces.emplace_back(text.substr(0, found));
    // The rest behind the last separator, even when empty, so there is always at least one piece.
    pieces.emplace_back(text);
    return pieces;
}

std::string StringExtension::Join(const std::vector<std::string>& pieces, std::string_view separator) {
    std::string text;
    for (const std::string& piece : pieces) {
        // Compares addresses, not texts, so a later piece equal to the first still gets its
        // separator.
        if (&piece != &pieces.front())
            text += separator;
        text += piece;
    }
    return text;
}

std::optional<int> StringExtension::ToInt(std::string_view text) {
    // An unreadable text gives the largest 64-bit number, which the range check below then turns
    // into nothing.
    const std::int64_t number = Json(std::string(text)).AsLong(std::numeric_limits<std::int64_t>::max());
    return std::in_range<int>(number) ? std::optional(static_cast<int>(number)) : std::nullopt;
}

// A place without a value stays as written: "{0} of {1}" with only "3" gives "3 of {1}". Places
// have a single digit, so "{10}" is copied as it stands.
std::string StringExtension::Format(std::string_view text, const std::vector<std::string>& values) {
    std::string result;
    while (!text.empty()) {
        const bool isPlace = text.size() >= 3 && text[0] == '{' && text[1] >= '0' && text[1] <= '9' && text[2] == '}';
        // The size of the list stands for no place, as it fails the test below.
        const std::size_t index = isPlace ? static_cast<std::size_t>(text[1] - '0') : values.size();
        if (index < values.size())
            result += values[index];
        else
            result += text.substr(0, isPlace ? 3 : 1);
        text.remove_prefix(isPlace ? 3 : 1);
    }
    return result;
}

}  // namespace voyage
