/*
 * Reads the words of a script line as text, number, time or JSON, and compares a found value with
 * a wanted one. Text is the one place that checks the range, and the other readers go through it,
 * so a missing word always gives the same error.
 */
#include "app/script/command.h"

#include <sstream>

namespace voyage {
namespace {

float ReadNumber(const std::string& text) {
    std::istringstream in(text);
    float number = 0;
    // Reading must also have reached the end of the text: "12" passes, while "12x" and an empty
    // word throw.
    if (!(in >> number) || !in.eof())
        throw ScriptError("\"" + text + "\" is no number");
    return number;
}

}  // namespace

const std::string& Arguments::Text(std::size_t place) const {
    if (place >= m_Words.size())
        throw ScriptError("the line ends too early");
    return m_Words[place];
}

float Arguments::Number(std::size_t place) const {
    return ReadNumber(Text(place));
}

float Arguments::Seconds(std::size_t place) const {
    const std::string& text = Text(place);
    // One trailing "s" is cut off, so "0.5s" and "0.5" both give 0.5; a lone "s" leaves nothing
    // and throws.
    return ReadNumber(text.ends_with('s') ? text.substr(0, text.size() - 1) : text);
}

Json Arguments::Value(std::size_t place) const {
    // A word that does not parse as JSON is kept as a plain text, so simple words need no quotes.
    return Json::Parse(Text(place)).value_or(Text(place));
}

void Arguments::Compare(std::size_t place, const std::string& what, const std::string& found) const {
    const std::string& how = Text(place);
    const std::string& wanted = Text(place + 1);
    // "is" and "not" compare the text, so "3" is not "3.0". "above" and "below" compare numbers,
    // so "10" is above "9", and they throw if either side is no number.
    const bool holds = how == "is"      ? found == wanted
                       : how == "not"   ? found != wanted
                       : how == "above" ? ReadNumber(found) > ReadNumber(wanted)
                       : how == "below" ? ReadNumber(found) < ReadNumber(wanted)
                       : how == "has"   ? found.find(wanted) != found.npos
                                        : throw ScriptError("\"" + how + "\": write is, not, above, below or has");
    if (!holds)
        throw ScriptError(what + " is \"" + found + "\"");
}

}  // namespace voyage
