#pragma once

#include <string>

#include "engine/content/content_folder.h"

namespace voyage {

/// All texts of a language as one table, the form in which the game keeps them: how many there are, then key and text
/// of each. `language` is a folder in texts/. Throws when a key stands twice: the game could not read that table.
std::string MakeLanguageTable(const ContentFolder& content, const std::string& language);

}  // namespace voyage
