/*
 * Takes their meaning from the signs that markup is made of, in a way that suits the target:
 * numbers for HTML, a QUOTE before each "<" for the game's own texts, and plain removal for names.
 */
#include "engine/data/markup.h"

#include "engine/data/utf.h"

namespace voyage {

std::string Markup::EscapeHtml(std::string_view text) {
    std::string result;
    for (const char letter : text)
        if (std::string_view("&<>\"'").find(letter) == text.npos)
            result += letter;
        else
            result += "&#" + std::to_string(letter) + ";";
    return result;
}

std::string Markup::Quote(std::string_view text) {
    std::string result;
    for (const char letter : text) {
        if (letter == '<')
            result += QUOTE;
        // A QUOTE already in the text is dropped, so the result holds just those put in here.
        if (letter != QUOTE)
            result += letter;
    }
    return result;
}

std::string Markup::Unquote(std::string_view text) {
    std::string result(text);
    std::erase(result, QUOTE);
    return result;
}

std::string Markup::Strip(std::string_view text) {
    constexpr int LONGEST = 300;
    std::string result;
    // Counts before the brackets go, so the result can end up shorter than LONGEST.
    for (int length = 0; length < LONGEST && !text.empty(); ++length)
        Utf::Append(result, Utf::Next(text));
    std::erase_if(result, [](char letter) { return std::string_view("<>{}\\").find(letter) != std::string::npos; });
    return Utf::WithoutControls(result);
}

}  // namespace voyage
