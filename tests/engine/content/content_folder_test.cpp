#include "engine/content/content_folder.h"

#include <gtest/gtest.h>

#include "engine/base/fatal_error.h"
#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

TEST(ContentFolderTest, NeedsAllButPicturesAndSounds) {
    const struct {
        const char* m_File;
        const char* m_Sound;
        bool m_IsNeeded;
    } cases[] = {{"tuning/levels.json", "{}", true},
                 {"windows/Shop.xml", "<Shop/>", true},
                 {"texts/shop.txt", "id_Buy = Buy", true},
                 {"art/shop.svg", "<svg/>", false},
                 {"sounds/till.ogg", "Ogg", false},
                 {"tuning/drafts/levels.json", "{}", false}};
    const ContentFiles files;
    const ContentFolder content(files.Folder());
    files.Write("tuning/levels.json", "{}");
    std::filesystem::create_symlink("ann@home.7", files.Folder() / "tuning/.#levels.json");  // an editor has it open
    for (const auto& [file, sound, isNeeded] : cases) {
        files.Write(file, sound);
        EXPECT_NO_THROW(content.RequireWhole({"drafts"})) << file;
        files.Write(file, "");
        if (isNeeded)
            EXPECT_THROW(content.RequireWhole({"drafts"}), ContentError) << file;
        else
            EXPECT_NO_THROW(content.RequireWhole({"drafts"})) << file;
        files.Write(file, sound);
    }
}

}  // namespace
}  // namespace voyage
