#pragma once

#include <filesystem>

namespace voyage {

/// The folder content/ that belongs to this program: that of the repository for one in a build folder, that below the
/// same prefix for an installed one. It stays as it is when another version is installed meanwhile.
std::filesystem::path FindContentFolder();

/// Ends a start with a `ContentError` if a file is missing by which saved games are read, or without which nobody comes
/// into the game. One that is there and damaged is noticed by whoever reads it.
void RequireContent(const std::filesystem::path& folder);

}  // namespace voyage
