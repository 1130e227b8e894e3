#pragma once

#include <string>
#include <vector>

namespace voyage {

/// One line for each text of the list that has no words in the current language, and for each that is not in the list.
std::vector<std::string> CheckTexts();

}  // namespace voyage
