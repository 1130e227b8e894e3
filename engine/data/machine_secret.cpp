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
    const std::string secret = SecureBytes(SIZE);
    Files::Write(path, secret, Files::Readers::OWNER);
    return secret;
}

}  // namespace voyage
