/*
 * Observes the banks in two ways: a handler on the audio events notes the name of each clip that
 * starts, and the mixer's output is kept in memory so that its loudness can be measured.
 * TakeStarted and Loudness begin afresh with each call, so every check covers only what was played
 * since or during it. Fades and gaps are found by measuring short stretches one after another, at
 * sixty frames a second.
 */
#include <cmath>
#include <numeric>
#include <set>

#include <gmock/gmock.h>

#include "engine/sound/sound_player.h"
#include "game/audio/audio_event.h"
#include "tests/audio/audio_fixture.h"

namespace voyage {
namespace {

using enum AudioID_Global;
using testing::ElementsAre;

/// What the game's banks let hear.
class BanksTest : public AudioFixture {
protected:
    BanksTest() {
        for (const char* bank : {"Anim_Sounds", "UI_Sounds", "Card_Sounds", "Obstacle_Sounds"})
            Load(bank);
        // This has to follow the loading, as the handler is added only to events that exist now.
        // Sounds of a bank loaded later would not be noted.
        for (const SceneObject* root : Scenes::Roots())
            for (AudioEvent* event : root->GetAllBelow<AudioEvent>(true))
                event->m_AudioPlay.Add({&Audio(), [this](AudioEventBase* started) {
                                            m_Started.push_back(started->Object().Get<SoundSource>()->Clip().Name());
                                        }});
        SoundPlayer::Get().SetOutput(SoundPlayer::Output::MEMORY);
    }
    std::vector<std::string> TakeStarted() { return std::exchange(m_Started, {}); }
    /// At the mixer's output, over the next frames.
    double Loudness(int frames) {
        // Throws away what was heard before the stretch to be measured.
        SoundPlayer::Get().TakeHeard();
        Frames(frames);
        const std::vector<float> heard = SoundPlayer::Get().TakeHeard();
        // The root of the mean square, so that the two halves of a wave do not cancel each other:
        // samples of 0.3 and -0.3 give 0.3. Without any samples it is 0 / 0, a NaN, which fails
        // both less-than and greater-than checks.
        return std::sqrt(std::inner_product(heard.begin(), heard.end(), heard.begin(), 0.0) / heard.size());
    }

    std::vector<std::string> m_Started;
};

TEST_F(BanksTest, DealingHasABeginningAMiddleWithoutGapsAndAnEnd) {
    Audio().Play(ca_shuffle_card_sequence);
    // Twelve stretches of 6 frames are 1.2 seconds, long enough for the loop to start twice. A
    // silent tenth of a second where the clips meet would fail.
    for (int tenth = 0; tenth < 12; ++tenth)
        EXPECT_GT(Loudness(6), 0.002) << tenth;
    Audio().Stop(ca_shuffle_card_sequence);
    // Stop does not cut the sound off at once; the closing clip has to be heard after it.
    EXPECT_GT(Loudness(30), 0.002);
    EXPECT_THAT(TakeStarted(), ElementsAre("ca_shuffle_in", "ca_shuffle_loop", "ca_shuffle_loop", "ca_shuffle_out"));
    EXPECT_FALSE(Audio().IsPlaying(ca_shuffle_card_sequence));
}

TEST_F(BanksTest, EveryChoiceIsHeard) {
    for (const auto& [id, takes] :
         {std::pair(ca_deal, 11u), {sfx_Seagull, 4}, {anim_positive_action, 4}, {mus_gameplay, 3}}) {
        // Forced, since a sound that is still playing would ignore another Play.
        for (int i = 0; i < 100; ++i)
            Audio().Play(id, nullptr, true);
        const std::vector<std::string> started = TakeStarted();
        EXPECT_EQ(started.size(), 100u);
        // The set keeps each name once, so its size is the number of different clips among the
        // hundred.
        EXPECT_EQ(std::set(started.begin(), started.end()).size(), takes) << started[0];
    }
}

TEST_F(BanksTest, StarsAndLocksRiseInStepsAndBeginAnew) {
    // Stars in a row take one clip after the other. The jingle ends the row, so the star after it
    // has the first clip again.
    for (const AudioID_Global id : {sfx_StarDown_1, sfx_StarDown_1, sfx_StarDown_1, ui_win_jingle, sfx_StarDown_1})
        Audio().Play(id);
    EXPECT_THAT(TakeStarted(),
                ElementsAre("sfx_stardown_1", "sfx_stardown_2", "sfx_stardown_3", "ui_win_jingle", "sfx_stardown_1"));
    // For the locks it is the completed suit that ends the row.
    for (const AudioID_Global id : {ob_suit_fill, ob_suit_fill, ob_suit_completed, ob_suit_fill})
        Audio().Play(id);
    EXPECT_THAT(TakeStarted(), ElementsAre("ob_suit_fill", "ob_suit_fill1", "ob_suit_completed", "ob_suit_fill"));
}

TEST_F(BanksTest, MusicFadesInAndOutHoweverOftenItIsStopped) {
    Audio().Play(mus_main_menu);
    // Measures the first tenth of a second, while the music is still rising.
    const double beginning = Loudness(6);
    Frames(200);
    const double full = Loudness(30);
    EXPECT_LT(beginning, full / 10);

    Audio().Stop(mus_main_menu);
    // The second Stop must neither begin the fade again nor cut it short.
    Audio().Stop(mus_main_menu);
    EXPECT_GT(Loudness(20), full / 3);
    Frames(30);
    // These are frames 50 to 56 after the stop, when the music must be faint but not yet silent.
    // In frames 76 to 82 it must be gone.
    EXPECT_THAT(Loudness(6), testing::AllOf(testing::Gt(0), testing::Lt(full / 4)));
    Frames(20);
    EXPECT_LT(Loudness(6), 1e-6);
}

TEST_F(BanksTest, MusicThatStillFadesCanBeStartedAndStoppedAgain) {
    for (const AudioID_Global music : {mus_gameplay, mus_challenge, mus_challenge_intro, mus_main_menu}) {
        Audio().Play(music);
        Frames(60);
        Audio().Stop(music);
        // Too short for the fade to end, so Play meets music that is still on its way out.
        Frames(10);
        Audio().Play(music);
        // Longer than the old fade lasts, so if that went on, the restarted music would be silent
        // by now.
        Frames(120);
        EXPECT_GT(Loudness(60), 0.003);
        Audio().Stop(music);
        Frames(80);
        EXPECT_LT(Loudness(6), 1e-6);
    }
}

TEST_F(BanksTest, CitiesHaveTheirOwnSoundsByDayAndByNight) {
    using testing::Each, testing::StartsWith;
    struct Case {
        const char* m_Place;
        int m_Level;
        const char* m_Sound;
    };
    // Only the names of clips are compared here, so the mixer's samples are not needed.
    SoundPlayer::Get().SetOutput(SoundPlayer::Output::NONE);
    Audio().Play(amb_city);
    for (const auto& [place, level, sound] : {Case{"Background_Paris", 1, "sfx_birdsparis"},
                                              {"Background_London", 1, "sfx_bigben"},
                                              {"Background_Tokyo", 1, "sfx_seagull"},
                                              {"Background_Tokyo", 12, "sfx_buoy"},
                                              {"DesertWind", 12, "sfx_sandblow"}}) {
        // Chosen before the background is loaded, as the level decides what is heard: Tokyo has
        // seagulls in level 1 and a buoy in level 12.
        m_Levels->SetSelectedLevel(level);
        // Drops names noted before this place was loaded, which would fail the check that each one
        // fits.
        TakeStarted();
        SceneObject& background = Load(place);
        // 1200 steps of 0.1 seconds are two minutes of game time, in which a sound that comes now
        // and then must start at least twice.
        for (int i = 0; i < 1200; ++i)
            m_Engine->Frame(0.1f);
        EXPECT_THAT(TakeStarted(), testing::AllOf(testing::SizeIs(testing::Ge(2)), Each(StartsWith(sound))));
        Destroy(background);
        // Gives the last sounds of this place time to end before the next place is loaded.
        Frames(400);
    }
}

TEST_F(BanksTest, ThePilotsAeroplaneIsHeardOnEachFlight) {
    SceneObject& trail = Load("fxAceFlyBy_Trail");
    // The second round shows that switching the trail off and on again starts the sound anew.
    for (int flight = 0; flight < 2; ++flight) {
        trail.SetActive(true);
        Frames(5);
        EXPECT_TRUE(Audio().IsPlaying(pu_flyby));
        // By now 95 frames have passed and the sound must have ended by itself, with the trail
        // still active.
        Frames(90);
        EXPECT_FALSE(Audio().IsPlaying(pu_flyby));
        trail.SetActive(false);
    }
}

}  // namespace
}  // namespace voyage
