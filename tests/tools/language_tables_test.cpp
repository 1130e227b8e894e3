/*
 * Writes small text files into a temporary folder, makes a language table from them and reads it
 * back entry by entry, or expects a refusal.
 */
#include "tools/language_tables.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/content/content_folder.h"
#include "engine/data/binary.h"
#include "engine/data/files.h"

namespace voyage {
namespace {

class LanguageTablesTest : public testing::Test {
protected:
    // Runs after a failed test, too, so no folder stays behind.
    ~LanguageTablesTest() override { std::filesystem::remove_all(m_Folder); }
    void Write(const std::string& name, const std::string& text) { Files::Write(m_Folder / "texts/en" / name, text); }
    std::string Make() { return MakeLanguageTable(ContentFolder(m_Folder), "texts/en"); }

private:
    // The process id keeps test processes that run at the same time out of each other's folders.
    std::filesystem::path m_Folder =
        std::filesystem::temp_directory_path() / ("voyage_tables_" + std::to_string(getpid()));
};

TEST_F(LanguageTablesTest, PutsAllTextsIntoOneTable) {
    // "\\n" puts a backslash and an n into the file, which become "*"; the plain "\n" ends the
    // line.
    Write("map.txt", "# A remark\nid_Map = One\\n<b1>two</b1>\n");
    Write("board.txt", "id_Board = Cards\n");
    const std::string table = Make();
    BinaryReader reader(table);
    EXPECT_EQ(reader.Read<std::int32_t>(), 2);
    // Entries come sorted by key, although map.txt was written first.
    EXPECT_EQ(reader.ReadText(), "id_Board");
    EXPECT_EQ(reader.ReadText(), "Cards");
    EXPECT_EQ(reader.ReadText(), "id_Map");
    EXPECT_EQ(reader.ReadText(), "One*&lt;b1&gt;two&lt;/b1&gt;");
    EXPECT_TRUE(reader.Rest().empty());
}

TEST_F(LanguageTablesTest, RefusesATextThatStandsInTwoFiles) {
    Write("map.txt", "id_Map = One\n");
    Write("board.txt", "id_Map = Two\n");
    EXPECT_THROW(Make(), std::runtime_error);
}

}  // namespace
}  // namespace voyage
