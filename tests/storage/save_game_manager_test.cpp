/*
 * Plays starts, saves and damages against the save manager, with a purse that holds one number as
 * the registered client. A restart is played by replacing the purse and registering the new one,
 * which makes the manager load or reset it at once. The tests then compare the coins with what was
 * saved, or look at Purse.svg and its backup Purse.bkg in the savegame folder. Most of them start
 * with a restart, because saving needs a registered purse.
 */
#include "game/storage/save_game_manager.h"

#include <fstream>

#include "engine/base/fatal_error.h"
#include "engine/data/binary.h"
#include "engine/data/files.h"
#include "game/core/values/data_transform.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

/// A manager that remembers one number.
struct Purse : Linked {
    void Load(BinaryReader& reader) { m_Coins = reader.Read<int>(); }
    void Save(BinaryWriter& writer) { writer.Write(m_Coins); }
    void Reset() { m_Coins = 0; }
    void Register() {
        SaveGameManager::Instance()->Register("Purse", {this, &Purse::Load}, {this, &Purse::Save},
                                              {this, &Purse::Reset});
    }

    // Neither the default of 0 nor a number that a test saves, so a purse that was neither loaded
    // nor reset shows up.
    int m_Coins = -1;
};

class SaveGameManagerTest : public GameTest {
protected:
    /// What a purse holds that is made at the next start of the game.
    int CoinsAfterRestart() {
        // The assignment destroys the former purse before the new one registers under the same
        // name.
        m_Purse = std::make_unique<Purse>();
        m_Purse->Register();
        return m_Purse->m_Coins;
    }
    void SaveCoins(int coins) {
        m_Purse->m_Coins = coins;
        SaveGameManager::Instance()->WriteSaveGame("Purse");
    }
    std::filesystem::path Path(const std::string& name) { return m_Engine->GetOptions().m_Data / "savegame" / name; }
    void Damage(const std::string& name) {
        // The file has to exist, since the result is used unchecked.
        std::string bytes = *Files::Read(Path(name));
        // Flips the lowest bit of the middle byte: the length stays, the content doesn't.
        bytes[bytes.size() / 2] ^= 1;
        Files::Write(Path(name), bytes);
    }

    std::unique_ptr<Purse> m_Purse;
};

TEST_F(SaveGameManagerTest, WritesWhenThePlayerTurnsAway) {
    EXPECT_EQ(CoinsAfterRestart(), 0);
    EXPECT_FALSE(SaveGameManager::Instance()->HadSavegames());
    m_Purse->m_Coins = 7;
    // Losing the focus and pausing are tested one after the other with different numbers, so the 8
    // can't be left over from the first write.
    m_Engine->SetFocused(false);
    EXPECT_EQ(CoinsAfterRestart(), 7);
    m_Purse->m_Coins = 8;
    m_Engine->SetPaused(true);
    EXPECT_EQ(CoinsAfterRestart(), 8);
}

TEST_F(SaveGameManagerTest, ReadsFilesWithoutAHeader) {
    // The layout without a header: name, version, a device text, then what Purse::Load reads. So 3
    // comes back as the file version and 12 as the coins.
    BinaryWriter file;
    file.WriteText("Purse");
    file.Write<std::int32_t>(3);
    file.WriteText("a device");
    file.Write<std::int32_t>(12);
    Files::Write(Path("Purse.svg"), DataTransform::Encrypt(file.Bytes()));
    EXPECT_EQ(CoinsAfterRestart(), 12);
    EXPECT_EQ(SaveGameManager::Instance()->GetCurrentFileVersion(), 3);
}

TEST_F(SaveGameManagerTest, WritesWhenTheGameEnds) {
    CoinsAfterRestart();
    m_Purse->m_Coins = 9;
    // A copy, because the engine that holds the options is destroyed before the next one is built
    // from them.
    const Engine::Options options = m_Engine->GetOptions();
    // The purse still exists here, so the ending engine can ask it for its 9 coins.
    m_Engine.reset();
    m_Engine = std::make_unique<Engine>(options);
    RegisterGameComponents(m_Engine->Types());
    EXPECT_EQ(CoinsAfterRestart(), 9);
    EXPECT_TRUE(SaveGameManager::Instance()->HadSavegames());
}

TEST_F(SaveGameManagerTest, FallsBackToTheBackupThenToDefaults) {
    CoinsAfterRestart();
    SaveCoins(1);
    EXPECT_EQ(CoinsAfterRestart(), 1);  // now it is the backup
    // Changes Purse.svg alone; the backup still holds 1, which is what the restart finds once the
    // newer file is damaged.
    SaveCoins(2);
    Damage("Purse.svg");
    EXPECT_EQ(CoinsAfterRestart(), 1);
    Damage("Purse.bkg");
    // Read before the restart, to show that the damaged backup is put aside byte for byte while
    // the purse falls back to 0.
    const auto damaged = Files::Read(Path("Purse.bkg"));
    EXPECT_EQ(CoinsAfterRestart(), 0);
    EXPECT_EQ(Files::Read(Path("Purse.bkg.aside-1")), damaged);
    SaveCoins(3);
    EXPECT_EQ(CoinsAfterRestart(), 3);
    // Opening for writing cuts the file to zero bytes. The 3 then has to come from the backup that
    // the restart before made.
    std::ofstream(Path("Purse.svg"));  // as long as nothing
    EXPECT_EQ(CoinsAfterRestart(), 3);
}

TEST_F(SaveGameManagerTest, WritesOnlyWhatHasChangedOrIsMissing) {
    CoinsAfterRestart();
    SaveCoins(6);
    // Serves as a mark: a new write would replace it with the present time, so finding it again
    // proves that the file was left alone.
    const std::filesystem::file_time_type longAgo{};
    std::filesystem::last_write_time(Path("Purse.svg"), longAgo);
    SaveGameManager::Instance()->SaveAllData();
    EXPECT_EQ(std::filesystem::last_write_time(Path("Purse.svg")), longAgo);
    // The coins haven't changed, but the file has. No restart has come since 6 was saved, so
    // reading 6 shows that the file was written anew.
    Damage("Purse.svg");
    SaveGameManager::Instance()->SaveAllData();
    EXPECT_EQ(CoinsAfterRestart(), 6);
    SaveGameManager::Instance()->SaveAllData();
    EXPECT_TRUE(std::filesystem::exists(Path("Purse.svg")));
}

TEST_F(SaveGameManagerTest, NeverWritesOverAFileThatCantBeRead) {
    std::filesystem::create_directories(Path(""));
    // Opening a link to itself fails although something stands there, which differs from a missing
    // or damaged file: loading throws instead of falling back to defaults.
    std::filesystem::create_symlink("Purse.svg", Path("Purse.svg"));  // leads to itself
    EXPECT_THROW(CoinsAfterRestart(), FatalError);
    SaveGameManager::Instance()->SaveAllData();
    // Looks at the link itself without following it, so a file written in its place would be
    // noticed.
    EXPECT_TRUE(std::filesystem::is_symlink(Path("Purse.svg")));
}

TEST_F(SaveGameManagerTest, AMissingFolderResetsNobody) {
    CoinsAfterRestart();
    SaveCoins(4);
    std::filesystem::remove_all(Path(""));
    // Reads again with the same purse. A reset would turn the 4 into 0.
    SaveGameManager::Instance()->ReadAllSaveGame();
    EXPECT_EQ(m_Purse->m_Coins, 4);
}

TEST_F(SaveGameManagerTest, HidesItsFiles) {
    CoinsAfterRestart();
    using std::filesystem::perms;
    EXPECT_EQ(std::filesystem::status(Path("Purse.svg")).permissions(), perms::owner_read | perms::owner_write);
    // The name is part of what is saved, so finding it would mean that the content is readable as
    // it stands.
    EXPECT_EQ(Files::Read(Path("Purse.svg"))->find("Purse"), std::string::npos);
}

TEST_F(SaveGameManagerTest, LeavesTheFileOfAManagerThatIsGone) {
    CoinsAfterRestart();
    SaveCoins(5);
    // No new purse takes its place before saving, so nobody can supply coins; the 5 in the file
    // must survive.
    m_Purse.reset();
    SaveGameManager::Instance()->SaveAllData();
    EXPECT_EQ(CoinsAfterRestart(), 5);
}

}  // namespace
}  // namespace voyage
