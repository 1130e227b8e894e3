/*
 * Converts between UTF-8, UTF-16 and single characters. Next is the one decoder of UTF-8 and
 * Append the one encoder, and the other functions loop over them. Each call of Next takes at least
 * one byte, so these loops end on damaged input too.
 */
#include "engine/data/utf.h"

#include <algorithm>
#include <utility>

namespace voyage {
namespace {

constexpr char32_t DAMAGED = 0xFFFD;

bool IsHighHalf(char32_t unit) {
    return unit >= 0xD800 && unit < 0xDC00;
}
bool IsLowHalf(char32_t unit) {
    return unit >= 0xDC00 && unit < 0xE000;
}

}  // namespace

char32_t Utf::Next(std::string_view& text) {
    const auto first = static_cast<unsigned char>(text.front());
    text.remove_prefix(1);
    if (first < 0x80)
        return first;
    // How many bytes follow the first one. A byte that can't start a character gives 0 and counts
    // as damaged by itself.
    const int more = first >= 0xF0 && first < 0xF8   ? 3
                     : first >= 0xE0 && first < 0xF0 ? 2
                     : first >= 0xC0 && first < 0xE0 ? 1
                                                     : 0;
    if (more == 0)
        return DAMAGED;
    // Keeps the bits of the first byte that belong to the character: 0x1F, 0x0F or 0x07 for one,
    // two or three more bytes.
    char32_t character = first & (0x3F >> more);
    for (int i = 0; i < more; ++i) {
        // The byte that doesn't fit stays in the text and starts the next character: E2 41 gives
        // U+FFFD and then "A".
        if (text.empty() || (text.front() & 0xC0) != 0x80)
            return DAMAGED;
        character = character << 6 | (text.front() & 0x3F);
        text.remove_prefix(1);
    }
    // The least character that needs so many bytes. C0 AF would decode to 0x2F, which is below
    // 0x80, and is refused as too long a form.
    constexpr char32_t SMALLEST[] = {0, 0x80, 0x800, 0x10000};
    const bool isValid =
        character >= SMALLEST[more] && character <= 0x10FFFF && !IsHighHalf(character) && !IsLowHalf(character);
    return isValid ? character : DAMAGED;
}

// Takes the character as it is, without a check. U+00E9 becomes C3 A9: the upper bits go into the
// first byte, six into each later one.
void Utf::Append(std::string& text, char32_t character) {
    const auto add = [&](char32_t byte) { text += static_cast<char>(byte); };
    if (character < 0x80)
        return add(character);
    if (character < 0x800)
        add(0xC0 | character >> 6);
    else {
        if (character < 0x10000)
            add(0xE0 | character >> 12);
        else {
            add(0xF0 | character >> 18);
            add(0x80 | (character >> 12 & 0x3F));
        }
        add(0x80 | (character >> 6 & 0x3F));
    }
    add(0x80 | (character & 0x3F));
}

std::size_t Utf::Count(std::string_view text) {
    std::size_t count = 0;
    for (; !text.empty(); ++count)
        Next(text);
    return count;
}

std::string Utf::WithoutControls(std::string_view text) {
    // Line feeds and tabs fall into the first range, so the result is a single line. The last two
    // hold line separators and marks of direction.
    constexpr std::pair<char32_t, char32_t> CONTROLS[] = {{0, 0x1F}, {0x7F, 0x9F}, {0x2028, 0x202E}, {0x2066, 0x2069}};
    std::string result;
    while (!text.empty()) {
        const char32_t letter = Next(text);
        const bool isControl = std::ranges::any_of(
            CONTROLS, [letter](const auto& range) { return letter >= range.first && letter <= range.second; });
        Append(result, isControl ? U' ' : letter);
    }
    return result;
}

std::u32string Utf::ToLetters(std::string_view text) {
    std::u32string letters;
    while (!text.empty())
        letters += Next(text);
    return letters;
}

std::string Utf::FromLetters(std::u32string_view letters) {
    std::string text;
    for (const char32_t letter : letters)
        Append(text, letter);
    return text;
}

std::u16string Utf::ToUtf16(std::string_view text) {
    std::u16string result;
    // Enough for any input: a unit comes from at least one byte, and a pair from four.
    result.reserve(text.size());
    while (!text.empty()) {
        const char32_t character = Next(text);
        if (character >= 0x10000) {
            // U+1F600 less 0x10000 is 0xF600; its upper ten bits give D83D, its lower ten DE00.
            result += static_cast<char16_t>(0xD800 + ((character - 0x10000) >> 10));
            result += static_cast<char16_t>(0xDC00 + ((character - 0x10000) & 0x3FF));
        } else
            result += static_cast<char16_t>(character);
    }
    return result;
}

std::string Utf::ToUtf16Bytes(std::string_view text) {
    std::string bytes;
    for (const char16_t unit : ToUtf16(text))
        bytes += {static_cast<char>(unit & 0xFF), static_cast<char>(unit >> 8)};
    return bytes;
}

std::string Utf::FromUtf16(std::u16string_view text) {
    std::string result;
    result.reserve(text.size());
    for (std::size_t i = 0; i < text.size(); ++i) {
        const char32_t unit = text[i];
        // The index moves on inside the call, so the low half isn't read again. A half without its
        // partner becomes U+FFFD below.
        if (IsHighHalf(unit) && i + 1 < text.size() && IsLowHalf(text[i + 1]))
            Append(result, 0x10000 + ((unit - 0xD800) << 10) + (text[++i] - 0xDC00));
        else
            Append(result, IsHighHalf(unit) || IsLowHalf(unit) ? DAMAGED : unit);
    }
    return result;
}

}  // namespace voyage
