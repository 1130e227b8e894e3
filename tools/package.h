#pragma once

#include <filesystem>

namespace voyage {

/// Writes a package from the content folder: what the game reads, the texts of each language as one table, and the
/// bundles with their manifest. How things were made stays out. The package's folder has to be new or empty.
void WritePackage(const std::filesystem::path& content, const std::filesystem::path& package);

}  // namespace voyage
