/*
 * Cuts a text held in memory into pairs of key and text, from front to back, and passes over lines
 * without a separator.
 */
#include "engine/content/text_file.h"

#include <algorithm>

namespace voyage {

std::string_view WithoutMark(std::string_view file) {
    constexpr std::string_view MARK = "\xEF\xBB\xBF";
    return file.substr(file.starts_with(MARK) ? MARK.size() : 0);
}

std::vector<TextLine> ReadTextFile(std::string_view file) {
    std::vector<TextLine> lines;
    file = WithoutMark(file);
    while (!file.empty()) {
        const std::size_t end = std::min(file.find('\n'), file.size());
        std::string_view line = file.substr(0, end);
        // A last line without a line break ends at the file's size, so this leaves nothing and the
        // loop stops.
        file.remove_prefix(std::min(end + 1, file.size()));
        if (line.ends_with('\r'))
            line.remove_suffix(1);
        // The blank belongs to the separator: "a=b = c" has the key "a=b".
        const std::size_t equals = line.find(" =");
        if (line == "#" || line.starts_with("# ") || equals == line.npos)
            continue;
        const std::string_view text = line.substr(equals + 2);
        lines.push_back({std::string(line.substr(0, equals)), std::string(text.substr(text.starts_with(' ')))});
    }
    return lines;
}

}  // namespace voyage
