/*
 * Asks twice for the user's secret and checks its length, that both calls agree, and that only the
 * owner may read or write its file. XDG_DATA_HOME points to a temporary folder meanwhile, so the
 * user's own secret stays untouched.
 */
#include "engine/data/machine_secret.h"

#include <cstdlib>
#include <filesystem>

#include <gtest/gtest.h>
#include <unistd.h>

namespace voyage {
namespace {

TEST(MachineSecret, IsMadeOnceAndBelongsToItsUser) {
    const auto folder = std::filesystem::temp_directory_path() / ("voyage_secret_" + std::to_string(getpid()));
    setenv("XDG_DATA_HOME", folder.c_str(), 1);
    const std::string secret = MachineSecret();
    EXPECT_EQ(secret.size(), 48u);
    EXPECT_EQ(MachineSecret(), secret);
    const auto file = folder / "voyage-solitaire/secret";
    using std::filesystem::perms;
    EXPECT_EQ(std::filesystem::status(file).permissions(), perms::owner_read | perms::owner_write);
    unsetenv("XDG_DATA_HOME");
    std::filesystem::remove_all(folder);
}

}  // namespace
}  // namespace voyage
