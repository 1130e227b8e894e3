#pragma once

#include <filesystem>

namespace voyage {

/// The folder content/ beside the program or above it; a program in the build folder finds that of the repository.
std::filesystem::path FindContentFolder();

}  // namespace voyage
