/*
 * Loads bundles from a small package on disk and from the store of a local server, and checks what
 * becomes of dependencies, variants, damaged files, failures and releases. MakePackage writes both
 * places along with a manifest that deliberately disagrees with the store in some entries. The
 * fixture starts the engine on that package and points the game at the server, and Load turns the
 * callback into a string that can be compared. Further tests reach the bundles through sounds and
 * resources, and the last one parses the names of levels without an engine.
 */
#include "engine/content/bundle.h"
#include "engine/content/content.h"
#include "engine/data/bytes.h"
#include "engine/data/files.h"
#include "engine/data/json.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/core/run/run_settings.h"
#include "game/storage/asset_bundle_manager.h"
#include "game/storage/resources_manager.h"
#include "game/storage/save_game_manager.h"
#include "localserver/local_server.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

namespace fs = std::filesystem;

// The process ID keeps runs at the same time apart. The tests of one process share the folder, so
// it is written anew for each and removed after it.
const fs::path FOLDER = fs::temp_directory_path() / ("voyage_bundles_" + std::to_string(getpid()));

/// A package with one bundle of its own; "rio/gameplay" and what it needs lie in the store of a server.
Engine::Options MakePackage() {
    const ContentFolder content("content");
    const std::string level = PackBundle(content, {"levels/World_1_Level_1.json"});
    const std::string more = PackBundle(content, {"levels/World_1_Level_2.json"});
    const ContentFolder source(FOLDER / "source");
    Files::Write(source.Path() / "objects/Pool_Lantern.xml", "<Node/>");
    const std::string lantern = PackBundle(source, {"objects/Pool_Lantern.xml"});
    Files::Write(source.Path() / "objects/Bank.xml", R"(
        <AudioController m_BankName="UI_Sounds">
          <AudioEvent with="SoundSource" m_EventName="ui_clic" sound="ui_clic"/>
        </AudioController>)");
    Files::Write(source.Path() / "sounds/ui_clic.ogg", *content.Read("sounds/ui_clic.ogg"));
    const std::string sounds = PackBundle(source, {"objects/Bank.xml", "sounds/ui_clic.ogg"});
    // The facts are worked out from the bytes passed in, whether or not those bytes are ever
    // stored. That is how the manifest can promise something that the store doesn't have.
    const auto facts = [](const std::string& bundle, Json needs) {
        return Json::Object({{"hash", ToHex(Md5(bundle))}, {"size", std::ssize(bundle)}, {"needs", needs}});
    };
    // Three entries don't match the store on purpose: "rio/lost" and "rio/sky.large" are not
    // stored at all, and "rio/wrong" has the facts of one bundle and the bytes of another.
    const Json manifest = Json::Object({{"generic", facts(level, {})},
                                        {"rio/gameplay", facts(more, Json::List({"rio/shared", "rio/lost"}))},
                                        {"rio/shared", facts(level, {})},
                                        {"rio/lost", facts("nobody has it", {})},
                                        {"rio/lantern", facts(lantern, {})},
                                        {"rio/sounds", facts(sounds, {})},
                                        {"rio/sky.large", facts(level, {})},
                                        {"rio/sky.small", facts(more, {})},
                                        {"rio/wrong", facts(more, {})}});
    Files::Write(FOLDER / "package/settings/application.json", *content.Read("settings/application.json"));
    Files::Write(FOLDER / "package/android/android", manifest.Write());
    Files::Write(FOLDER / "package/android/generic", level);
    // Small stands before large, and the manifest has no tiny one. Asking for "rio/sky.large"
    // therefore gives "rio/sky.small", which is the reason that the missing large file does no
    // harm.
    Files::Write(FOLDER / "package/objects/Managers.xml",
                 R"(<AssetBundleManager m_BundleVariants="tiny small large"/>)");
    Files::Write(FOLDER / "package/objects/Sounds.xml",
                 R"(<AudioHandler m_AudioType="Bundle" m_BundleName="rio/sounds"/>)");
    const fs::path store = FOLDER / "store/26000/android/rio";
    Files::Write(store / "gameplay", more);
    Files::Write(store / "shared", level);
    Files::Write(store / "lantern", lantern);
    Files::Write(store / "sounds", sounds);
    Files::Write(store / "sky.small", more);
    Files::Write(store / "wrong", level);  // not what the manifest promises

    Engine::Options options;
    options.m_Content = FOLDER / "package";
    return options;
}

class AssetBundleTest : public EngineTest {
protected:
    // MakePackage is the argument of the base, so the files are there before the engine opens its
    // content and before the server is given the store.
    AssetBundleTest() : EngineTest(MakePackage()), m_Server(MakeSettings()) {
        RegisterGameComponents(m_Engine->Types());
        m_Server.Start();
        // Set before the managers are made from their template, so that they can't begin with
        // another store.
        GetRunSettings().m_BundleStoreURL = m_Server.Address() + "/bundles";
        Instantiate(*Content::Template("Managers"));
    }
    ~AssetBundleTest() override { fs::remove_all(FOLDER); }

    static ServerSettings MakeSettings() {
        ServerSettings settings;
        settings.m_Database = FOLDER / "server.db";
        settings.m_Bundles = FOLDER / "store";
        settings.m_ClientSecret = "01234567890123456789";
        return settings;
    }

    /// "loaded", or what went wrong.
    std::string Load(const std::string& name) {
        // Stays as it is if no callback comes within 60 frames, so a bundle that hangs fails the
        // comparison instead of blocking the test. An answer that comes at once costs no frame.
        std::string answer = "no answer";
        AssetBundleManager::Instance()->LoadAssetBundle(
            name,
            {AssetBundleManager::Instance().Get(), [&](std::string, const Bundle*, bool isLoaded, std::string error) {
                 answer = isLoaded ? "loaded" : error;
             }});
        for (int i = 0; i < 60 && answer == "no answer"; ++i)
            Frames(1);
        return answer;
    }

    LocalServer m_Server;
};

TEST_F(AssetBundleTest, ComeFromThePackageOrTheStore) {
    const auto bundles = AssetBundleManager::Instance();
    EXPECT_EQ(Load("generic"), "loaded");
    EXPECT_TRUE(bundles->GetAssetBundle("generic")->Read("World_1_Level_1"));

    // One of the two that it needs is missing in the store, which must not keep it from loading.
    EXPECT_EQ(Load("rio/gameplay"), "loaded");
    EXPECT_TRUE(bundles->IsAssetBundleLoaded("rio/shared"));
    EXPECT_FALSE(bundles->IsAssetBundleLoaded("rio/lost"));
    EXPECT_EQ(Load("rio/sky.large"), "loaded");
    EXPECT_TRUE(bundles->GetAssetBundle("rio/sky.large")->Read("World_1_Level_2"));  // of the small one

    // Counted for each that asked; what was fetched stays on the device.
    EXPECT_EQ(Load("rio/gameplay"), "loaded");
    // Two loads have been counted by now, this one and the one further up. The first release
    // leaves 2 - 1 = 1 and the bundle stays; the second brings it to 0 and it goes.
    bundles->UnLoadAssetBundle("rio/gameplay");
    EXPECT_TRUE(bundles->IsAssetBundleLoaded("rio/gameplay"));
    bundles->UnLoadAssetBundle("rio/gameplay");
    EXPECT_FALSE(bundles->IsAssetBundleLoaded("rio/gameplay"));
    // With the server gone, the bytes can only come from what the device has kept. Releasing a
    // bundle must not delete them.
    m_Server.Stop();
    EXPECT_EQ(Load("rio/gameplay"), "loaded");
}

TEST_F(AssetBundleTest, AFailureIsToldAndCanBeTriedAgain) {
    // The download itself succeeds; it is the comparison of the bytes with the manifest that
    // fails.
    EXPECT_NE(Load("rio/wrong").find("manifest"), std::string::npos);
    EXPECT_EQ(Load("nowhere"), "nowhere not exist");
    m_Server.Stop();
    // The manifest knows this bundle, but nobody answers. The failure must not be remembered, or
    // the load after the restart of the server would fail too.
    EXPECT_NE(Load("rio/shared"), "loaded");
    m_Server.Start();
    EXPECT_EQ(Load("rio/shared"), "loaded");
}

TEST_F(AssetBundleTest, OneThatIsDamagedOnTheDeviceIsFetched) {
    // Lies where the package would have the bundle, but can't be read as one. The store has to be
    // asked instead of giving up.
    Files::Write(FOLDER / "package/android/rio/shared", "no bundle");
    EXPECT_EQ(Load("rio/shared"), "loaded");
}

TEST_F(AssetBundleTest, AReleaseLeavesADownloadToWhoeverElseWaits) {
    const auto bundles = AssetBundleManager::Instance();
    bool isLoaded = false;
    // Two requests share one download. Releasing one while it runs leaves 2 - 1 = 1, so it must go
    // on and still call back the second.
    bundles->LoadAssetBundle("rio/shared", {});
    bundles->LoadAssetBundle("rio/shared",
                             {bundles.Get(), [&](std::string, const Bundle*, bool is, std::string) { isLoaded = is; }});
    bundles->UnLoadAssetBundle("rio/shared");
    Frames(10);
    EXPECT_TRUE(isLoaded);
}

TEST_F(AssetBundleTest, ABankOfSoundsMayHaveABundleOfItsOwn) {
    Instantiate(*Content::Template("Sounds"));
    Frames(10);
    // Making the handler doesn't load its bundle, even after some frames. The first sound that is
    // played does.
    EXPECT_FALSE(AssetBundleManager::Instance()->IsAssetBundleLoaded("rio/sounds"));
    AudioManager::Instance()->Play(AudioID_Global::ui_clic);
    // Checked without a frame in between: the sound counts as playing from the call on.
    EXPECT_TRUE(AudioManager::Instance()->IsPlaying(AudioID_Global::ui_clic));
}

TEST_F(AssetBundleTest, ResourcesMayHaveABundleOfTheirOwn) {
    const auto resources = ResourcesManager::Instance();
    Frames(1);
    EXPECT_TRUE(resources->Add("Pool_Lantern", "rio/lantern", 2));
    // The name is already taken, so the second bundle is refused and the first stays in force. Had
    // it won, the lantern could not be found below.
    EXPECT_FALSE(resources->Add("Pool_Lantern", "rio/wrong", 2));
    EXPECT_TRUE(resources->Add("Pool_Lamp", "https://nowhere.example/lamp", 1));
    // Writing and reading back puts the list through its stored form, so the rest of the test
    // works with what was read.
    SaveGameManager::Instance()->WriteSaveGame("ResourcesManager");
    SaveGameManager::Instance()->ReadSaveGame("ResourcesManager");

    std::map<std::string, SceneObject*> found;
    for (const char* name : {"Lantern", "Lamp"})
        resources->GetResource("Pool", name,
                               {resources.Get(), [&](std::string id, SceneObject* resource) { found[id] = resource; }},
                               name);
    Frames(60);
    // Both names must have an entry. The lamp can't be fetched and is answered with null, which
    // differs from never being answered.
    EXPECT_EQ(found,
              (std::map<std::string, SceneObject*>{{"Lantern", Content::Template("Pool_Lantern")}, {"Lamp", nullptr}}));
    EXPECT_TRUE(AssetBundleManager::Instance()->IsAssetBundleLoaded("rio/lantern"));
    // Long enough for the unused bundle to be let go by itself; nobody here releases it.
    Frames(600);
    EXPECT_FALSE(AssetBundleManager::Instance()->IsAssetBundleLoaded("rio/lantern"));

    // With true as the last argument the bundle is not loaded by the next line, whereas
    // PreLoadBundle has loaded it without a frame going by.
    resources->GetResource("Pool", "Lantern", {}, "", true);
    EXPECT_FALSE(AssetBundleManager::Instance()->IsAssetBundleLoaded("rio/lantern"));
    resources->PreLoadBundle("rio/lantern", {});
    EXPECT_TRUE(AssetBundleManager::Instance()->IsAssetBundleLoaded("rio/lantern"));
}

TEST(AssetBundleUtility, ReadsTheNameOfALevel) {
    using enum AssetBundleUtility::City;
    // The city ends at the first dash, and the flag is set by "Airport" but not by another
    // addition. Empty parts and spaces are skipped, so ",, 3," gives 3. Upper and lower case
    // matter: "tokyo" is no city, and its level then stays 0 although a 7 is there. A level that
    // is no number gives 0 too.
    const std::tuple<const char*, AssetBundleUtility::City, bool, int> cases[] = {
        {"London,12", London, false, 12},
        {"Tokyo-Airport,7", Tokyo, true, 7},
        {"Paris--landmark,, 3,", Paris, true, 3},
        {"tokyo-airport,7", None, false, 0},
        {"Rio,many", Rio, false, 0}};
    for (const auto& [text, city, isAirport, level] : cases) {
        const auto info = AssetBundleUtility::ParseData(text);
        ASSERT_TRUE(info) << text;
        EXPECT_EQ(std::tuple(info->m_UnlockAtCity, info->m_IsAirportLevel, info->m_LevelIndex),
                  std::tuple(city, isAirport, level))
            << text;
    }
    // Without a second part there is nothing to read, which is no result at all rather than level
    // 0.
    EXPECT_FALSE(AssetBundleUtility::ParseData("London,"));
}

}  // namespace
}  // namespace voyage
