#include "engine/content/text_file.h"

#include <algorithm>

namespace voyage {

std::vector<TextLine> ReadTextFile(std::string_view file) {
    std::vector<TextLine> lines;
    while (!file.empty()) {
        const std::size_t end = std::min(file.find('\n'), file.size());
        const std::string_view line = file.substr(0, end);
        file.remove_prefix(std::min(end + 1, file.size()));
        const std::size_t equals = line.find(" =");
        if (line == "#" || line.starts_with("# ") || equals == line.npos)
            continue;
        const std::string_view text = line.substr(equals + 2);
        lines.push_back({std::string(line.substr(0, equals)), std::string(text.substr(text.starts_with(' ')))});
    }
    return lines;
}

}  // namespace voyage
