#pragma once

#include <string>
#include <vector>

namespace voyage {

class ContentFolder;

/// What is wrong with the layouts: names that nothing has, obstacles and gold cards against the plan, boards that
/// nobody clears or that stand twice, and missing files of levels that players can reach. The tables of the balance
/// must be loaded.
std::vector<std::string> CheckLevels(const ContentFolder& content);

}  // namespace voyage
