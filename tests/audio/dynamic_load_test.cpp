#include "engine/content/content.h"
#include "engine/scene/scenes.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using enum AudioID_Global;

class DynamicLoadTest : public GameTest {
protected:
    DynamicLoadTest() {
        Instantiate(*Content::Template("Audio")).SetName("AUDIO");
        Frames(1);
    }
    void LoadBundle(const char* name) {
        AssetBundleManager::Instance()->LoadAssetBundle(name, {});
        for (int i = 0; i < 60 && !AssetBundleManager::Instance()->IsAssetBundleLoaded(name); ++i)
            Frames(1);
    }
    static bool IsPlaying(AudioID_Global id) { return AudioManager::Instance()->IsPlaying(id); }
    static int CountBanks() { return static_cast<int>(Scenes::Find("AUDIO")->GetAllBelow<AudioController>().size()); }
    static DynamicLoadManager& Loader() { return *DynamicLoadManager::Instance(); }
};

TEST_F(DynamicLoadTest, BanksOfTheInterfaceComeOnce) {
    LoadBundle("generic");
    Loader().LoadAllMenuSoundBank();
    Loader().LoadAllMenuSoundBank();
    Frames(1);
    AudioManager::Instance()->Play(ui_clic);
    EXPECT_TRUE(IsPlaying(ui_clic));
    EXPECT_EQ(CountBanks(), 3);  // with the music
}

TEST_F(DynamicLoadTest, MusicOfTheCity) {
    LoadBundle("paris/generic");
    Loader().LoadCityMusic();
    Loader().LoadCityMusic();  // before the first has its answer
    Frames(58);
    EXPECT_FALSE(IsPlaying(mus_city_1));
    Frames(4);
    EXPECT_TRUE(IsPlaying(mus_city_1));
    EXPECT_EQ(CountBanks(), 2);

    Loader().StopCityMusic();
    Loader().LoadCityMusic();  // it is still there
    EXPECT_TRUE(IsPlaying(mus_city_1));
}

}  // namespace
}  // namespace voyage
