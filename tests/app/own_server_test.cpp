/*
 * Starts servers on separate data folders and compares their ports after a restart and in a
 * conflict.
 */
#include "app/own_server.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include "localserver/local_server.h"

namespace voyage {
namespace {

TEST(OwnServer, KeepsItsPortUnlessSomebodyElseHasIt) {
    const auto folder = std::filesystem::temp_directory_path() / ("voyage_own_server_" + std::to_string(getpid()));
    const auto start = [&](const char* player) {
        return std::make_unique<OwnServer>(folder / player, OwnServer::Administration::OFF);
    };
    auto first = start("first");
    const int port = first->Get().Port();
    // The old server must let go of its port first; the assignment alone would start the new one
    // before ending the old.
    first.reset();
    first = start("first");
    EXPECT_EQ(first->Get().Port(), port);

    std::filesystem::create_directories(folder / "second");
    // Makes the second server ask for the port that the first still holds.
    std::filesystem::copy_file(folder / "first/server.port", folder / "second/server.port");
    EXPECT_NE(start("second")->Get().Port(), port);
    std::filesystem::remove_all(folder);
}

}  // namespace
}  // namespace voyage
