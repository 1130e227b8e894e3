/*
 * Translates between enumeration values and their words by walking the list from the front, so the
 * first match wins when two entries share a value. Parse wants the exact word, ParseLoosely
 * forgives case and blanks; both fall back on reading a number.
 */
#include "game/core/values/enum_utils.h"

#include "engine/scene/members.h"
#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

std::optional<std::int64_t> FindLoosely(const std::vector<EnumerationWord>& words, const std::string& lowerCase) {
    for (const auto& word : words)
        if (StringExtension::ToLower(word.m_Word) == lowerCase)
            return word.m_Value;
    return {};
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
    return StringExtension::ToInt(text);
}

std::optional<std::int64_t> EnumUtils::ParseLoosely(const std::vector<EnumerationWord>& words, std::string_view text) {
    std::string wanted = StringExtension::ToLower(text);
    std::erase(wanted, ' ');
    std::int64_t combined = 0;
    for (const std::string& name : StringExtension::Split(wanted, ',')) {
        const auto value = FindLoosely(words, name);
        // One unknown word discards what was combined so far, and the whole text is tried as a
        // number instead.
        if (!value)
            return StringExtension::ToInt(wanted);
        // Words with the values 1 and 4 give 5. This makes sense for flags; for plain
        // enumerations, pass a single word.
        combined |= *value;
    }
    return combined;
}

}  // namespace voyage
