/*
 * Copies the content folders and checks that a single missing level table is noticed.
 */
#include "app/content_folder.h"

#include <gtest/gtest.h>

#include "engine/base/fatal_error.h"
#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

TEST(RequireContentTest, StopsWithoutATable) {
    const ContentFiles copy;
    std::filesystem::create_directories(copy.Folder());
    // The path is relative, so the test must run in the folder that holds content.
    for (const char* folder : {"scenes", "templates", "tuning", "windows"})
        std::filesystem::copy(std::filesystem::path("content") / folder, copy.Folder() / folder,
                              std::filesystem::copy_options::recursive);
    // The complete copy has to pass first, or the exception below could have another cause.
    EXPECT_NO_THROW(RequireContent(copy.Folder()));
    std::filesystem::remove(copy.Folder() / "tuning/leveldata/18_SanFrancisco.json");
    EXPECT_THROW(RequireContent(copy.Folder()), ContentError);
}

}  // namespace
}  // namespace voyage
