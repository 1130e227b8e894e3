#include "platform/device/device.h"

#include <cstdlib>
#include <fstream>

#include <sys/stat.h>

#include "engine/data/files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using DeviceTest = EngineTest;

TEST_F(DeviceTest, OpensPagesOnlyAndNoShellReadsTheirAddress) {
    Device device("");
    for (const char* address : {"file:///etc/passwd", "--help", "javascript:x", ""})
        EXPECT_FALSE(device.OpenPage(address)) << address;

    // A browser that tells through a pipe what it was given.
    const std::filesystem::path folder = m_Engine->GetOptions().m_Data, pipe = folder / "opened";
    Files::Write(folder / "xdg-open", "#!/bin/sh\necho \"$# $1\" > " + pipe.string() + "\n");
    std::filesystem::permissions(folder / "xdg-open", std::filesystem::perms::owner_all);
    ASSERT_EQ(mkfifo(pipe.c_str(), 0600), 0);
    const std::string path = std::getenv("PATH"), address = "https://example.org/?a=$(echo b); c 'd'";
    setenv("PATH", (folder.string() + ":" + path).c_str(), 1);
    const bool isOpened = device.OpenPage(address);
    setenv("PATH", path.c_str(), 1);
    ASSERT_TRUE(isOpened);
    std::string opened;
    std::getline(std::ifstream(pipe), opened);
    EXPECT_EQ(opened, "1 " + address);
}

TEST_F(DeviceTest, APageThatNoProgramOpensIsAFailure) {
    Device device("");
    const std::filesystem::path folder = m_Engine->GetOptions().m_Data;
    const std::string path = std::getenv("PATH");
    setenv("PATH", folder.c_str(), 1);
    EXPECT_FALSE(device.OpenPage("https://example.org"));
    std::filesystem::create_symlink("/bin/false", folder / "xdg-open");
    EXPECT_FALSE(device.OpenPage("https://example.org"));
    setenv("PATH", path.c_str(), 1);
}

}  // namespace
}  // namespace voyage
