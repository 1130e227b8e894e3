/*
 * Builds a small content folder, packs it, and checks that the package gives the game the same as
 * the folder does. The fixture writes the package before each test. The tests then compare bundles
 * from both places, read the language table, look for files that should have stayed out, and feed
 * in content that has to be refused.
 */
#include "tools/package.h"

#include <gmock/gmock.h>

#include "engine/base/fatal_error.h"
#include "engine/content/bundle.h"
#include "engine/data/binary.h"
#include "engine/data/bytes.h"
#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

using testing::ElementsAre;

class PackageTest : public testing::Test {
protected:
    PackageTest() {
        // "{city}" stands for the name in small letters and "{City}" for the name as listed, as in
        // hongkong/scene and Level_HongKong. The third bundle matches no file on purpose.
        m_Files.Write("content/bundles.json", R"({"cities": ["HongKong"], "bundles": {
            "{city}/scene": {"files": ["scenes/Level_{City}*"], "needs": ["{city}/data"]},
            "{city}/data": {"files": ["art/{city}/*"]},
            "{city}/empty": {"files": ["nothing/*"]}}})");
        m_Files.Write("content/scenes/Level_HongKong.xml", "<Scene/>");
        m_Files.Write("content/art/hongkong/road.svg", std::string(5000, 'x'));
        // Stands in a folder named "source", which packing leaves out.
        m_Files.Write("content/art/source/draw.py", "print()");
        m_Files.Write("content/texts/en/level.txt", "# Title\nid_Title = <b1>Up</b1> & away\\n!\n");
        m_Package = m_Files.Folder() / "package";
        WritePackage(m_Files.Folder() / "content", m_Package);
    }

    ContentFiles m_Files;
    std::filesystem::path m_Package;
};

TEST_F(PackageTest, BundlesReadTheSameAsTheContentFolder) {
    // The same checks run on the loose content and on the package, so both ways of reading must
    // agree.
    for (const ContentFolder& content : {ContentFolder(m_Files.Folder() / "content"), ContentFolder(m_Package)}) {
        const BundleManifest manifest = BundleManifest::Of(content);
        // Three are described, but the one without files is dropped; Find gives null for it below.
        EXPECT_EQ(manifest.All().size(), 2u);
        ASSERT_TRUE(manifest.Find("hongkong/scene"));
        EXPECT_THAT(manifest.Find("hongkong/scene")->m_Needs, ElementsAre("hongkong/data"));
        const auto scenes = Bundle::Installed(content, *manifest.Find("hongkong/scene"));
        const auto data = Bundle::Installed(content, *manifest.Find("hongkong/data"));
        // Has to hold before the two are used, hence an assertion that ends the test.
        ASSERT_TRUE(scenes && data);
        EXPECT_THAT(scenes->Scenes(), ElementsAre("Level_HongKong"));
        // Asked for by the file's name without folder and ending.
        EXPECT_EQ(data->Read("road"), std::string(5000, 'x'));
        EXPECT_EQ(data->Read("river"), std::nullopt);
        EXPECT_EQ(manifest.Find("hongkong/empty"), nullptr);
    }
    const std::string file = *ContentFolder(m_Package).Read("android/hongkong/data");
    // The manifest's size is that of the packed file, not of the 5000 bytes inside it.
    EXPECT_EQ(BundleManifest::Of(ContentFolder(m_Package)).Find("hongkong/data")->m_Size, std::ssize(file));
    EXPECT_THROW(Bundle::FromFile("no bundle"), DamagedData);
}

TEST_F(PackageTest, TextsBecomeOneTable) {
    const ContentFolder package(m_Package);
    const std::string table = package.Read("languages/EN_0").value_or("");
    BinaryReader reader(table);
    EXPECT_EQ(reader.Read<std::int32_t>(), 1);
    EXPECT_EQ(reader.ReadText(), "id_Title");
    // The table's form of the line in the fixture: tags and "&" as entities, the written "\n" as
    // "*".
    EXPECT_EQ(reader.ReadText(), "&lt;b1&gt;Up&lt;/b1&gt; &amp; away*!");
    // The table replaces the loose text, while the picture below stays in the package as a file of
    // its own.
    EXPECT_FALSE(package.Has("texts/en/level.txt"));
    EXPECT_FALSE(package.Has("art/source/draw.py"));
    EXPECT_TRUE(package.Has("art/hongkong/road.svg"));
}

TEST_F(PackageTest, RefusesWhatTheGameCouldNotRead) {
    const auto content = m_Files.Folder() / "content";
    m_Files.Write("content/bundles.json", "{");
    // Each attempt gets its own folder: WritePackage refuses one that isn't empty, and a failed
    // run can leave files behind.
    EXPECT_THROW(WritePackage(content, m_Files.Folder() / "second"), ContentError);
    // Valid again, so that the key standing in two files is what fails next.
    m_Files.Write("content/bundles.json", "{}");
    m_Files.Write("content/texts/en/map.txt", "id_Title = Again\n");
    EXPECT_THROW(WritePackage(content, m_Files.Folder() / "third"), std::runtime_error);
}

}  // namespace
}  // namespace voyage
