#include "engine/data/folder_secret.h"

#include <cstdlib>
#include <vector>

#include "engine/data/bytes.h"
#include "engine/data/files.h"

namespace voyage {
namespace {

namespace fs = std::filesystem;

/// Folders of earlier versions have no secret of their own: they used the one of the user's usual folder.
fs::path SharedSecretFile() {
    return Files::UserFolder() / "voyage-solitaire/secret";
}

std::string FindOrMake(const std::vector<fs::path>& files) {
    for (const fs::path& file : files)
        if (const auto secret = Files::Read(file); secret && secret->size() == SECRET_SIZE)
            return *secret;
    return SecureBytes(SECRET_SIZE);
}

}  // namespace

std::string FolderSecret(const fs::path& folder) {
    const std::vector own{folder / "secret", folder / "secret.copy"};
    std::vector sources = own;
    if (fs::exists(folder / "savegame"))
        sources.push_back(SharedSecretFile());
    const std::string secret = FindOrMake(sources);
    for (const fs::path& file : own)
        if (Files::Read(file) != secret) {
            Files::SetAside(file);
            Files::Write(file, secret, Files::Readers::OWNER);
        }
    return secret;
}

std::string EnvironmentSecret(const char* name) {
    const char* value = std::getenv(name);
    return value ? value : "";
}

}  // namespace voyage
