/*
 * Makes one sorted table from the files of a text folder. The texts are collected in a map under
 * their keys, already in the form for the table, and written after the last file is read: first
 * the number, then the pairs. Sorting makes the order of entries independent of the files' order.
 */
#include "tools/language_tables.h"

#include <map>
#include <stdexcept>

#include "engine/content/content_folder.h"
#include "engine/content/text_file.h"
#include "engine/data/binary.h"

namespace voyage {
namespace {

/// A table has its own signs for line breaks and for what begins a tag.
std::string WriteForTable(std::string_view text) {
    std::string written;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // The two characters backslash and "n" become one "*", so "a\nb" gives "a*b". The extra
        // step keeps the "n" from being copied as well.
        if (text.substr(i, 2) == "\\n") {
            written += '*';
            ++i;
        } else if (text[i] == '<')
            written += "&lt;";
        else if (text[i] == '>')
            written += "&gt;";
        else if (text[i] == '&')
            written += "&amp;";
        else
            written += text[i];
    }
    return written;
}

}  // namespace

std::string MakeLanguageTable(const ContentFolder& content, std::string_view folder) {
    std::map<std::string, std::string> texts;
    for (const auto& name : content.List(folder)) {
        const std::string path = std::string(folder) + "/" + name;
        // emplace never overwrites: for a key already present it reports false, and the exception
        // names the file being read at that moment.
        for (const auto& [key, text] : ReadTextFile(content.Read(path).value_or("")))
            if (!texts.emplace(key, WriteForTable(text)).second)
                throw std::runtime_error(path + ": \"" + key + "\" stands in another file, too");
    }
    BinaryWriter table;
    // The map holds each key once, so its size is exactly the number of pairs that follow.
    table.Write(static_cast<std::int32_t>(texts.size()));
    for (const auto& [key, text] : texts) {
        table.WriteText(key);
        table.WriteText(text);
    }
    return table.Bytes();
}

}  // namespace voyage
