#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace voyage {

struct TextLine {
    std::string m_Key;
    std::string m_Text;
};

/// Some editors begin a file with a mark that nobody sees.
std::string_view WithoutMark(std::string_view file);

/// Reads the lines `key = text` of a text file; "#" alone or before a blank begins a remark.
std::vector<TextLine> ReadTextFile(std::string_view file);

}  // namespace voyage
