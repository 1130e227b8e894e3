/*
 * Hands out the secret kept in the user's data folder, or makes one at first use. A new one is
 * written under a name of its own and only then linked to the shared path, so that nobody finds a
 * half-written file there.
 */
#include "engine/data/machine_secret.h"

#include <cstdlib>
#include <stdexcept>

#include "engine/data/bytes.h"
#include "engine/data/files.h"

namespace voyage {
namespace {

constexpr std::size_t SIZE = 48;

std::filesystem::path UserData() {
    if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder)
        return folder;
    if (const char* home = std::getenv("HOME"); home && *home)
        return std::filesystem::path(home) / ".local/share";
    throw std::runtime_error("neither XDG_DATA_HOME nor HOME is set");
}

}  // namespace

std::string MachineSecret() {
    const auto path = UserData() / "voyage-solitaire" / "secret";
    if (auto secret = Files::Read(path); secret && secret->size() == SIZE)
        return *secret;
    // Of several games that start for the first time at once, one wins.
    auto mine = path;
    mine += "." + NewGuid();
    const std::string secret = SecureBytes(SIZE);
    Files::Write(mine, secret, Files::Readers::OWNER);
    std::error_code isTaken;
    // Unlike a rename, a link fails when path exists, so the first secret stays. The loser reads
    // the winner's below.
    std::filesystem::create_hard_link(mine, path, isTaken);
    std::filesystem::remove(mine);
    return Files::Read(path).value_or(secret);
}

}  // namespace voyage
