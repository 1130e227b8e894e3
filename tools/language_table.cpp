/*
 * Turns the text files of one language into a single binary table. It first gathers the lines of
 * the .txt files in the language's folder, then writes their number, and after it key and escaped
 * text of each line in the order of reading. A key that stands twice ends the work with an
 * exception, so no table is returned.
 */
#include "tools/language_table.h"

#include <set>
#include <stdexcept>

#include "engine/content/text_file.h"
#include "engine/data/binary.h"

namespace voyage {
namespace {

/// Signs that mean something in a table are written as entities, a line break as "*".
std::string Escape(std::string_view text) {
    std::string escaped;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // At the last character substr gives just one, so a backslash at the end is copied as it
        // is.
        if (text.substr(i, 2) == "\\n") {
            escaped += '*';
            // Steps over the "n", as the pair makes one sign.
            ++i;
        } else if (text[i] == '<') {
            escaped += "&lt;";
        } else if (text[i] == '>') {
            escaped += "&gt;";
        } else if (text[i] == '&') {
            // One pass over the source means that the "&" of an entity written before isn't
            // escaped again: "<&" becomes "&lt;&amp;".
            escaped += "&amp;";
        } else {
            escaped += text[i];
        }
    }
    return escaped;
}

}  // namespace

std::string MakeLanguageTable(const ContentFolder& content, const std::string& language) {
    std::vector<TextLine> lines;
    for (const std::string& file : content.ListFiles("texts/" + language, ".txt"))
        for (TextLine& line : ReadTextFile(content.Read("texts/" + language + "/" + file).value_or("")))
            lines.push_back(std::move(line));
    BinaryWriter table;
    // May be written before the check for duplicates, because the loop either writes each counted
    // line or throws.
    table.Write(static_cast<std::int32_t>(lines.size()));
    std::set<std::string> keys;
    for (const TextLine& line : lines) {
        if (!keys.insert(line.m_Key).second)
            throw std::runtime_error("texts/" + language + ": " + line.m_Key + " stands twice");
        table.WriteText(line.m_Key);
        table.WriteText(Escape(line.m_Text));
    }
    return table.Bytes();
}

}  // namespace voyage
