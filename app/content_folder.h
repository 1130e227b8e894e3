#pragma once

#include <filesystem>

namespace voyage {

/// The folder content/ that belongs to this program: that of the repository for one in a build folder, that below the
/// same prefix for an installed one. It stays as it is when another version is installed meanwhile.
std::filesystem::path FindContentFolder();

/// Ends a start whose own files are damaged or missing with a `FatalError`: it would save what the game then knows of the
/// player.
void RequireWholeContent(const std::filesystem::path& folder);

}  // namespace voyage
