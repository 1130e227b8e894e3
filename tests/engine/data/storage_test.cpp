/*
 * Checks what reaches the disk and what comes back: files, the preferences kept in one, and the
 * UTF conversions for text. The rule behind most of the tests is that a missing file, an
 * unreadable one and a damaged one are three different things. A missing file gives nothing, an
 * unreadable one stops the program with a FatalError, and a damaged one is set aside under a new
 * name so that its bytes aren't lost.
 */
#include <filesystem>

#include <gtest/gtest.h>

#include "engine/base/fatal_error.h"
#include "engine/base/log.h"
#include "engine/data/bytes.h"
#include "engine/data/files.h"
#include "engine/data/preferences.h"
#include "engine/data/utf.h"

namespace voyage {
namespace {

class StorageTest : public testing::Test {
protected:
    ~StorageTest() override { std::filesystem::remove_all(m_Folder); }

    std::filesystem::path m_Folder = std::filesystem::temp_directory_path() / ("voyage-" + NewGuid());
};

TEST_F(StorageTest, FilesTakeTheirPlaceWhole) {
    const auto path = m_Folder / "deep" / "file";
    EXPECT_FALSE(Files::Read(path));
    EXPECT_FALSE(Files::Read(m_Folder));
    Files::Write(path, "old");
    Files::Write(path, std::string("n\0w", 3), Files::Readers::OWNER);
    EXPECT_EQ(Files::Read(path), std::string("n\0w", 3));
    EXPECT_EQ(std::filesystem::status(path).permissions(), std::filesystem::perms(0600));
    // A single entry in the folder means that no helper file was left behind by the two writes.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(path.parent_path()), {}), 1);
    std::filesystem::create_directory(m_Folder / "taken");
    EXPECT_THROW(Files::Write(m_Folder / "taken", ""), std::exception);
}

TEST_F(StorageTest, AFileThatCantBeReadIsNotMissing) {
    const auto path = m_Folder / "preferences.json";
    std::filesystem::create_directories(m_Folder);
    std::filesystem::create_symlink(path, path);  // the disk gives nothing, whoever asks
    EXPECT_THROW(Files::Read(path), FatalError);
    // Starting with empty preferences here would overwrite the real ones at the next write, so the
    // error must get through Guarded too.
    EXPECT_THROW(Guarded("a start", [&] { Preferences{path}; }), FatalError);
    EXPECT_FALSE(Files::TryRead(path));
    EXPECT_TRUE(std::filesystem::is_symlink(path));
}

TEST_F(StorageTest, PreferencesOutliveTheRun) {
    const auto path = m_Folder / "preferences.json";
    {
        // Nothing calls Flush here: leaving the scope has to be enough for the values to be on the
        // disk when the next block reads them.
        Preferences preferences(path);
        preferences.Set("id", "TVK1");
        preferences.Set("count", 3);
        preferences.Set("gone", 1);
        preferences.Remove("gone");
    }
    {
        const Preferences preferences(path);
        EXPECT_EQ(preferences.GetText("id"), "TVK1");
        EXPECT_EQ(preferences.GetInt("count"), 3);
        EXPECT_FALSE(preferences.Has("gone"));
    }
    // An unfinished object can be read but not parsed, so the preferences start empty and the old
    // bytes move to the aside file.
    Files::Write(path, "{");
    EXPECT_FALSE(Preferences(path).Has("id"));
    EXPECT_EQ(Files::Read(path.string() + ".aside-1"), "{");
}

TEST_F(StorageTest, OnlyWrongBytesMakeADamagedFile) {
    const auto path = m_Folder / "file";
    Files::Write(path, "whole");
    EXPECT_TRUE(Files::ReadSound(path, [](const std::string& bytes) { EXPECT_EQ(bytes, "whole"); }));
    // Running out of memory says nothing about the bytes, so the file must stay in its place; only
    // DamagedData sets it aside.
    EXPECT_THROW(Files::ReadSound(path, [](const std::string&) { throw std::bad_alloc(); }), FatalError);
    EXPECT_EQ(Files::Read(path), "whole");
    EXPECT_FALSE(Files::ReadSound(path, [](const std::string&) { throw DamagedData("wrong"); }));
    EXPECT_EQ(Files::Read(path.string() + ".aside-1"), "whole");
    // The file was moved away just before, so the check, an empty function, is never called.
    EXPECT_FALSE(Files::ReadSound(path, {}));
}

TEST_F(StorageTest, PreferencesAreTriedAgainWhenTheDiskRefuses) {
    const auto path = m_Folder / "preferences.json";
    const auto obstacle = m_Folder / "preferences.json.new";
    // A folder with something in it stands where the new file is first written, so each write
    // fails until it is removed.
    std::filesystem::create_directories(obstacle / "full");
    Preferences preferences(path);
    preferences.Set("id", "TVK1");
    EXPECT_THROW(preferences.Flush(), std::system_error);
    struct : Linked {
    } listener;
    int refusals = 0;
    // With a listener, the refusal is told to it and Flush no longer throws.
    preferences.m_Refused = {&listener, [&](std::error_code) { ++refusals; }};
    preferences.Flush();
    EXPECT_EQ(refusals, 1);
    std::filesystem::remove_all(obstacle);
    // Nothing was set since the refusal, so the value can only get to the disk if the failed
    // change was kept.
    preferences.Flush();
    EXPECT_EQ(refusals, 1);
    EXPECT_EQ(Preferences(path).GetText("id"), "TVK1");
}

TEST(Utf, ThereAndBack) {
    // One character each of one, two, three and four bytes; the last takes two units in UTF-16.
    const std::string text = "a\xC3\xA9\xE2\x82\xAC\xF0\x9F\x82\xA1";
    EXPECT_EQ(Utf::Count(text), 4u);
    EXPECT_EQ(Utf::ToUtf16(text), u"a\u00E9\u20AC\U0001F0A1");
    EXPECT_EQ(Utf::FromUtf16(Utf::ToUtf16(text)), text);
    // A byte that never occurs, a character cut short, a zero written too long, half of a
    // surrogate pair, and a number above U+10FFFF.
    for (const char* damaged : {"\xFF", "\xC3", "\xC0\x80", "\xED\xA0\x80", "\xF4\x90\x80\x80"})
        EXPECT_EQ(Utf::ToUtf16(damaged)[0], u'\uFFFD');
}

}  // namespace
}  // namespace voyage
