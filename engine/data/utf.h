#pragma once

#include <string>
#include <string_view>

namespace voyage {

/// Texts are UTF-8 everywhere; these are for places that count characters or talk to services that use UTF-16. Damaged
/// input turns into U+FFFD.
namespace Utf {
/// Takes the first character off the text, which must not be empty.
char32_t Next(std::string_view& text);
void Append(std::string& text, char32_t character);
std::size_t Count(std::string_view text);  ///< characters
/// With blanks in the place of signs that aren't read, but steer what shows the text: a terminal, or in which direction
/// it runs.
std::string WithoutControls(std::string_view text);
std::u32string ToLetters(std::string_view text);
std::string FromLetters(std::u32string_view letters);
std::u16string ToUtf16(std::string_view text);
std::string ToUtf16Bytes(std::string_view text);  ///< the low byte first
std::string FromUtf16(std::u16string_view text);
}  // namespace Utf

}  // namespace voyage
