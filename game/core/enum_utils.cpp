/*
 * Turns enumeration values into words and back by searching a word list from its front. A value
 * that the list lacks is written as a plain number, and text that matches no word is read as one.
 */
#include "game/core/enum_utils.h"

#include <charconv>

#include "engine/scene/members.h"
#include "game/core/string_extension.h"

namespace voyage {
namespace {

std::optional<std::int64_t> ReadNumber(std::string_view text) {
    std::int32_t number;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The number must fill the whole text: 12 is read, while 12a, an empty text or a value beyond
    // 32 bits gives nothing.
    if (error != std::errc() || end != text.data() + text.size())
        return {};
    return number;
}

}  // namespace

std::string EnumUtils::GetName(const std::vector<EnumerationWord>& words, std::int64_t value) {
    for (const auto& word : words)
        if (word.m_Value == value)
            return word.m_Word;
    return std::to_string(value);
}

std::optional<std::int64_t> EnumUtils::Parse(const std::vector<EnumerationWord>& words, std::string_view text) {
    for (const auto& word : words)
        if (word.m_Word == text)
            return word.m_Value;
    return ReadNumber(text);
}

std::optional<std::int64_t> EnumUtils::ParseLoosely(const std::vector<EnumerationWord>& words, std::string_view text) {
    std::string wanted = StringExtension::ToLower(text);
    // Spaces go from the text but not from the words, so "end anim" finds EndAnim.
    std::erase(wanted, ' ');
    for (const auto& word : words)
        if (StringExtension::ToLower(word.m_Word) == wanted)
            return word.m_Value;
    return ReadNumber(wanted);
}

}  // namespace voyage
