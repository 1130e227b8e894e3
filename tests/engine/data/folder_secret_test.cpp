/*
 * Checks how a folder keeps a secret of its own: the first call makes it and later calls give the
 * same one, even after the folder was renamed. Two files hold it, secret and secret.copy. The
 * tests damage these by hand and ask again, to see which value wins and what is repaired. Each
 * test works below a fresh temporary root that its destructor removes.
 */
#include "engine/data/folder_secret.h"

#include <cstdlib>

#include <gtest/gtest.h>

#include "engine/data/bytes.h"
#include "engine/data/files.h"

namespace voyage {
namespace {

namespace fs = std::filesystem;

class FolderSecretTest : public testing::Test {
protected:
    ~FolderSecretTest() override { fs::remove_all(m_Root); }

    const fs::path m_Root = fs::temp_directory_path() / ("voyage-" + NewGuid());
    const fs::path m_Folder = m_Root / "data";
};

TEST_F(FolderSecretTest, MovesWithItsFolderAndSurvivesDamage) {
    const std::string secret = FolderSecret(m_Root / "before");
    fs::rename(m_Root / "before", m_Folder);
    EXPECT_EQ(FolderSecret(m_Folder), secret);
    EXPECT_EQ(fs::status(m_Folder / "secret").permissions(), fs::perms::owner_read | fs::perms::owner_write);

    Files::Write(m_Folder / "secret", "short");
    EXPECT_EQ(FolderSecret(m_Folder), secret);
    EXPECT_EQ(Files::Read(m_Folder / "secret.aside-1"), "short");

    // With both files of a wrong size there is nothing to restore from; a secret of full size must
    // still come back, and the same one again on the next call.
    for (const char* name : {"secret", "secret.copy"})
        Files::Write(m_Folder / name, "short");
    const std::string another = FolderSecret(m_Folder);
    EXPECT_EQ(another.size(), SECRET_SIZE);
    EXPECT_EQ(FolderSecret(m_Folder), another);
}

TEST_F(FolderSecretTest, BelievesTheOneThatOpensTheFiles) {
    const std::string secret = FolderSecret(m_Folder);
    const auto opensFiles = [&](const std::string& other) { return other == secret; };
    for (const char* name : {"secret", "secret.copy"}) {
        std::string damaged = secret;
        // One changed bit leaves the size right, so only opensFiles can tell which of the two
        // files is the true one.
        damaged[7] ^= 1;
        Files::Write(m_Folder / name, damaged);
        EXPECT_EQ(FolderSecret(m_Folder, opensFiles), secret) << name;
        EXPECT_EQ(Files::Read(m_Folder / name), secret);
    }
}

TEST_F(FolderSecretTest, AnOldFolderTakesOverTheOneItWasWrittenWith) {
    setenv("XDG_DATA_HOME", m_Root.c_str(), 1);
    const std::string shared = FolderSecret(m_Root / "voyage-solitaire");
    // The savegame folder is what makes m_Folder an old one; the folder new lacks it and gets a
    // secret of its own.
    fs::create_directories(m_Folder / "savegame");
    EXPECT_EQ(FolderSecret(m_Folder), shared);
    EXPECT_NE(FolderSecret(m_Root / "new"), shared);
    unsetenv("XDG_DATA_HOME");
    EXPECT_EQ(Files::Read(m_Folder / "secret"), shared);
}

}  // namespace
}  // namespace voyage
