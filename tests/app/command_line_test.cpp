/*
 * Checks that the slash at the end of a server's address is dropped when the command line is read.
 */
#include "app/command_line.h"

#include <algorithm>

#include <gtest/gtest.h>

namespace voyage {
namespace {

TEST(CommandLine, TakesAServersAddressAsBrowsersShowIt) {
    std::string words[] = {"voyage", "--data", "folder", "--server", "http://127.0.0.1:8080/"};
    // They point into words, which must outlive them.
    char* arguments[5];
    std::ranges::transform(words, arguments, [](std::string& word) { return word.data(); });
    int status = 0;
    EXPECT_EQ(ReadCommandLine(5, arguments, status).value().m_ServerURL, "http://127.0.0.1:8080");
}

}  // namespace
}  // namespace voyage
