/*
 * Converts between numbers and text, and splits lists, with no regard to the locale. The parts
 * from `Split` are views into the given text, which must outlive them.
 */
#include "engine/base/number_text.h"

#include <charconv>

namespace voyage {
namespace {

std::string_view WithoutBlanks(std::string_view text) {
    const auto begin = text.find_first_not_of(" \t\r\n");
    if (begin == std::string_view::npos)
        return {};
    return text.substr(begin, text.find_last_not_of(" \t\r\n") - begin + 1);
}

}  // namespace

std::optional<float> ReadNumber(std::string_view text) {
    float number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // Anything left over fails, so "5x" is no number, and neither is " 5".
    if (error != std::errc() || end != text.data() + text.size())
        return std::nullopt;
    return number;
}

std::string WriteNumber(float number) {
    char text[32];
    return {text, std::to_chars(text, std::end(text), number).ptr};
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    text = WithoutBlanks(text);
    // An empty part in the middle stays, but a separator at the end adds none: "a, b,,c," gives
    // "a", "b", "" and "c".
    while (!text.empty()) {
        const auto end = std::min(text.find(separator), text.size());
        parts.push_back(WithoutBlanks(text.substr(0, end)));
        text = WithoutBlanks(text.substr(std::min(end + 1, text.size())));
    }
    return parts;
}

}  // namespace voyage
