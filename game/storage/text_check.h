#pragma once

#include <string>
#include <vector>

namespace voyage {

/// One line for each text that the code can ask for and that has no words in the current language.
std::vector<std::string> CheckTexts();

}  // namespace voyage
