#pragma once

#include <string>
#include <vector>

namespace voyage {

class ContentFolder;

/// What is wrong with the layouts of all levels that players can reach: files that are missing, names that nothing has,
/// boards that nobody clears. The tables of the balance must be loaded.
std::vector<std::string> CheckLevels(const ContentFolder& content);

}  // namespace voyage
