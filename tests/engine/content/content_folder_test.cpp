/*
 * Checks how a content folder treats damaged files and which names it lists. Each test writes into
 * a fresh temporary folder and reads it back through ContentFolder.
 */
#include "engine/content/content_folder.h"

#include <gmock/gmock.h>

#include "engine/base/fatal_error.h"
#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

TEST(ContentFolderTest, RefusesWhatIsDamagedButPicturesAndSounds) {
    const struct {
        const char* m_File;
        const char* m_Sound;
        const char* m_Damaged;
        bool m_IsNeeded;
    } cases[] = {{"tuning/levels.json", "{}", "{", true},
                 {"windows/Shop.xml", "<Shop/>", "<Shop>", true},
                 {"texts/shop.txt", "id_Buy = Buy", "", true},
                 {"art/shop.svg", "<svg/>", "", false},
                 {"sounds/till.ogg", "Ogg", "", false}};
    const ContentFiles files;
    const ContentFolder content(files.Folder());
    for (const auto& [file, sound, damaged, isNeeded] : cases) {
        files.Write(file, sound);
        EXPECT_EQ(content.Read(file), sound);
        files.Write(file, damaged);
        // TryRead hands out the damaged text as it is. Read throws for the kinds marked as needed,
        // but lets an empty picture or sound through.
        EXPECT_EQ(content.TryRead(file), damaged);
        if (isNeeded)
            EXPECT_THROW(content.Read(file), ContentError) << file;
        else
            EXPECT_EQ(content.Read(file), damaged);
    }
    // The loop leaves all five files damaged. With "texts" passed, the report names only the JSON
    // and the XML file, not the empty text, picture or sound.
    EXPECT_THAT(content.FindDamage({"texts"}),
                testing::UnorderedElementsAre(testing::HasSubstr("tuning/levels.json: line 1"),
                                              testing::HasSubstr("windows/Shop.xml: line 1")));
}

TEST(ContentFolderTest, ListsNothingThatAnEditorKeepsBesideAFile) {
    const ContentFiles files;
    for (const char* name : {"Rio.json", "Rio.json~", "Rio.json.bak", ".Rio.json.swp", ".Rio.json"})
        files.Write("cities/" + std::string(name), "{}");
    // The link points to nothing, as an editor's lock file does. Its name ends in .json, so the
    // ending alone would not keep it out.
    std::filesystem::create_symlink("ann@home.7", files.Folder() / "cities/.#Rio.json");
    EXPECT_THAT(ContentFolder(files.Folder()).ListFiles("cities", ".json"), testing::ElementsAre("Rio.json"));
}

}  // namespace
}  // namespace voyage
