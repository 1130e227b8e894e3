#pragma once

#include <filesystem>

namespace voyage {

/// The folder content/ that belongs to this program: that of the repository for one in a build folder, that below the
/// same prefix for an installed one. It stays as it is when another version is installed meanwhile.
std::filesystem::path FindContentFolder();

}  // namespace voyage
