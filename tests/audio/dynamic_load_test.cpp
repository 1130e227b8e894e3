/*
 * Checks how sound banks are loaded and dropped again as the game moves between menu, cities and
 * airport. The fixture puts the audio object into the scene, and the loader adds banks that show
 * up as controllers below it. Each test loads the asset bundles first, then calls the loader, lets
 * frames pass and looks at what is heard and how many banks are there.
 */
#include "engine/content/content.h"
#include "engine/scene/scenes.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using enum AudioID_Global;

class DynamicLoadTest : public GameTest {
protected:
    DynamicLoadTest() {
        // The name matters, because CountBanks looks the object up by it.
        Instantiate(*Content::Template("Audio")).SetName("AUDIO");
        Frames(1);
    }
    static bool IsPlaying(AudioID_Global id) { return AudioManager::Instance()->IsPlaying(id); }
    static int CountBanks() { return static_cast<int>(Scenes::Find("AUDIO")->GetAllBelow<AudioController>().size()); }
    static DynamicLoadManager& Loader() { return *DynamicLoadManager::Instance(); }
};

TEST_F(DynamicLoadTest, BanksOfTheInterfaceComeOnce) {
    AssetBundleManager::Instance()->LoadAssetBundle("generic", {});
    Frames(10);
    Loader().LoadAllMenuSoundBank();
    Loader().LoadAllMenuSoundBank();
    Frames(1);
    AudioManager::Instance()->Play(ui_clic);
    EXPECT_TRUE(IsPlaying(ui_clic));
    EXPECT_EQ(CountBanks(), 3);  // with the music
}

TEST_F(DynamicLoadTest, MusicOfTheCity) {
    AssetBundleManager::Instance()->LoadAssetBundle("paris/generic", {});
    Loader().LoadCityMusic();
    EXPECT_EQ(CountBanks(), 2);
    // The music is still silent after 55 frames and is heard by the 65th, so its start is delayed.
    Frames(55);
    EXPECT_FALSE(IsPlaying(mus_city_1));
    Frames(10);
    EXPECT_TRUE(IsPlaying(mus_city_1));

    Loader().StopCityMusic();
    EXPECT_FALSE(IsPlaying(mus_city_1));
    Loader().LoadCityMusic();  // it is still there
    EXPECT_TRUE(IsPlaying(mus_city_1));
    EXPECT_EQ(CountBanks(), 2);

    // The airport comes first, so the second round also shows that its music ends on the way back
    // to the city.
    for (const bool isLandmark : {true, false}) {
        LevelManager::Instance()->SetIsAirportMode(isLandmark);
        Loader().LoadCityMusic();
        EXPECT_EQ(IsPlaying(mus_airplane), isLandmark);
    }
}

TEST_F(DynamicLoadTest, TheMusicOfTheLastCityFadesOut) {
    for (const char* city : {"paris", "rio"})
        AssetBundleManager::Instance()->LoadAssetBundle(std::string(city) + "/generic", {});
    LevelManager::Instance()->m_LevelData.m_WorldInfos.resize(2);
    Loader().LoadCityMusic();
    Frames(120);
    LevelManager::Instance()->SetSelectedWorld(2);
    Loader().LoadCityMusic();
    Frames(30);
    // Both cities' banks exist for a while: 3 after 30 frames, and 2 again after 60 more, when the
    // old one is gone.
    EXPECT_EQ(CountBanks(), 3);
    EXPECT_FALSE(IsPlaying(mus_city_1));
    Frames(60);
    EXPECT_EQ(CountBanks(), 2);
    EXPECT_TRUE(IsPlaying(mus_city_1));
}

}  // namespace
}  // namespace voyage
