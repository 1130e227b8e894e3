#pragma once

#include <string>
#include <string_view>

namespace voyage {

class ContentFolder;

/// The table of one language as a packed game reads it (languages/EN_0), made from the files that people write
/// (texts/en). Throws when a text stands in two of them.
std::string MakeLanguageTable(const ContentFolder& content, std::string_view folder);

}  // namespace voyage
