#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// What texts need here and there.
namespace StringExtension {
/// "NEW york" becomes "New York".
std::string Capitalize(std::string_view i_String);
std::string ToLower(std::string_view text);  ///< of the letters A to Z
std::string ToUpper(std::string_view text);
std::string Replace(std::string_view text, std::string_view part, std::string_view replacement);
/// Empty pieces are kept: "a,,b" has three.
std::vector<std::string> Split(std::string_view text, char separator);
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);
/// Digits, perhaps with a sign before and white space around them. Nothing for other texts, and beyond 32 bits.
std::optional<int> ToInt(std::string_view text);
/// Puts the first value in the place of {0}, the second in that of {1}, and so on.
std::string Format(std::string_view text, const std::vector<std::string>& values);
}  // namespace StringExtension

}  // namespace voyage
