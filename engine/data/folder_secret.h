#pragma once

#include <cstddef>
#include <filesystem>
#include <functional>
#include <string>

namespace voyage {

inline constexpr std::size_t SECRET_SIZE = 48;

/// The random bytes that a data folder's files are encrypted with. They are made once and lie in the folder, twice, so
/// that it can be moved and survives the loss of one. Where the two differ, `opensFiles` tells the right one, which
/// takes the place of the other. Throws std::runtime_error when they cannot be stored.
std::string FolderSecret(const std::filesystem::path& folder,
                         const std::function<bool(const std::string& secret)>& opensFiles = {});
/// One that two machines share. It comes from the environment, because everybody sees a command line; empty when unset.
std::string EnvironmentSecret(const char* name);

}  // namespace voyage
