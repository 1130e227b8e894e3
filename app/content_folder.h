#pragma once

#include <filesystem>

namespace voyage {

/// The folder content/ that belongs to this program: that of the repository for one in a build folder, that below the
/// same prefix for an installed one.
std::filesystem::path FindContentFolder();

}  // namespace voyage
