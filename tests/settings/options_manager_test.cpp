/*
 * Switches music and effects off and on, and reads the mixer to see that the choice survives a
 * restart of the engine on the same data folder. It then compares the switches of a saved game
 * with those of the title.
 */
#include "game/settings/options_manager.h"

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/sound/sound_player.h"
#include "game/components.h"
#include "game/player/game_data_manager.h"
#include "game/social/login_manager.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

TEST(OptionsManager, SwitchesHoldOverARestart) {
    Engine::Options options;
    options.m_Content = "content";
    // The process id keeps test runs at the same time out of each other's folder.
    options.m_Data = std::filesystem::temp_directory_path() / ("voyage_options_" + std::to_string(getpid()));
    options.m_IsStepped = true;
    // The component types must be registered before the template is instantiated from them.
    const auto start = [&] {
        auto engine = std::make_unique<Engine>(options);
        RegisterGameComponents(engine->Types());
        Instantiate(*Content::Template("Audio"));
        OptionsManager::Instance();
        engine->Frame();
        return engine;
    };
    // The switches are applied anew before reading. 0 leaves the volume as it is, -80 decibels is
    // silence.
    const auto volumes = [] {
        OptionsManager::Instance()->InitMusicSfx();
        const Mixer& mixer = SoundPlayer::Get().GetMixer();
        return std::pair(mixer.Parameter("SFXVolume"), mixer.Parameter("MusicVolume"));
    };

    auto engine = start();
    EXPECT_EQ(volumes(), std::pair(0.0f, 0.0f));
    OptionsManager::Instance()->SetMusicActive(false);
    EXPECT_EQ(volumes(), std::pair(0.0f, -80.0f));

    // Assigning alone would build the second engine while the first still lives.
    engine.reset();
    engine = start();
    EXPECT_EQ(volumes(), std::pair(0.0f, -80.0f));
    OptionsManager::Instance()->SetSfxActive(false);
    OptionsManager::Instance()->SetMusicActive(true);
    EXPECT_EQ(volumes(), std::pair(-80.0f, 0.0f));

    // The switches of the saved game, and the title after it
    LoginManager::Instance()->m_LoginState = LoginManager::LoginState::Guest;
    // A reset game has both switched on, although the effects were off just before.
    GameDataManager::Instance()->ResetGame();
    EXPECT_EQ(volumes(), std::pair(0.0f, 0.0f));
    LoginManager::Instance()->m_LoginState = LoginManager::LoginState::None;
    EXPECT_EQ(volumes(), std::pair(0.0f, 0.0f));

    // The engine goes before its folder, and errors from shutting down are still counted below.
    engine.reset();
    std::filesystem::remove_all(options.m_Data);
    EXPECT_EQ(Errors::Take(), std::vector<std::string>());
}

}  // namespace
}  // namespace voyage
