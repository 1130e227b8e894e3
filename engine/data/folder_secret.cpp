#include "engine/data/folder_secret.h"

#include <algorithm>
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

/// A damaged one may still have the right size, so the files that it locked decide first.
std::string FindOrMake(const std::vector<fs::path>& files, const std::function<bool(const std::string&)>& opensFiles) {
    std::vector<std::string> found;
    for (const fs::path& file : files)
        if (auto secret = Files::Read(file); secret && secret->size() == SECRET_SIZE)
            found.push_back(std::move(*secret));
    if (found.empty())
        return SecureBytes(SECRET_SIZE);
    const bool isDoubtful = opensFiles && std::ranges::count(found, found.front()) < std::ssize(found);
    const auto right = isDoubtful ? std::ranges::find_if(found, opensFiles) : found.begin();
    return right == found.end() ? found.front() : *right;
}

}  // namespace

std::string FolderSecret(const fs::path& folder, const std::function<bool(const std::string&)>& opensFiles) {
    const std::vector own{folder / "secret", folder / "secret.copy"};
    std::vector sources = own;
    if (fs::exists(folder / "savegame"))
        sources.push_back(SharedSecretFile());
    const std::string secret = FindOrMake(sources, opensFiles);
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
