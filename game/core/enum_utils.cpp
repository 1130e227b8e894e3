#include "game/core/enum_utils.h"

#include <algorithm>
#include <charconv>

#include "engine/scene/members.h"

namespace voyage {
namespace {

template <class IsSame>
std::optional<std::int64_t> Find(const std::vector<EnumerationWord>& words, std::string_view text,
                                 const IsSame& isSame) {
    for (const auto& word : words)
        if (std::equal(text.begin(), text.end(), word.m_Word, word.m_Word + std::string_view(word.m_Word).size(),
                       isSame))
            return word.m_Value;
    std::int32_t number;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size())
        return {};
    return number;
}

char Small(char letter) {
    return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter - 'A' + 'a') : letter;
}

}  // namespace

std::string EnumUtils::GetName(const std::vector<EnumerationWord>& words, std::int64_t value) {
    for (const auto& word : words)
        if (word.m_Value == value)
            return word.m_Word;
    return std::to_string(value);
}

std::optional<std::int64_t> EnumUtils::Parse(const std::vector<EnumerationWord>& words, std::string_view text) {
    return Find(words, text, std::equal_to<char>());
}

std::optional<std::int64_t> EnumUtils::ParseLoosely(const std::vector<EnumerationWord>& words, std::string_view text) {
    std::string compact(text);
    std::erase(compact, ' ');
    return Find(words, compact, [](char a, char b) { return Small(a) == Small(b); });
}

}  // namespace voyage
