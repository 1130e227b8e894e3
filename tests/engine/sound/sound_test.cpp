/*
 * Checks what really comes out of the sound player: loops, loudness, mixer groups, stopping, long
 * frames and changes of device. The player writes into memory instead of a device, Frames moves
 * the game on, and Hear returns the samples of that stretch. Before a new measurement, tests stop
 * the source and hear a little more, so that its end doesn't leak into the next one. The last
 * suite checks a source's position with and without an output.
 */
#include <algorithm>
#include <cmath>
#include <span>

#include "engine/scene/scene_object.h"
#include "engine/sound/sound_player.h"
#include "engine/sound/sound_source.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

constexpr int RATE = 44100;
using Output = SoundPlayer::Output;

Engine::Options WithContent() {
    Engine::Options options;
    options.m_Content = "content";
    return options;
}

/// What is heard is taken from the memory of the device.
class SoundTest : public EngineTest {
protected:
    // m_Player is bound after the base has built the engine and before this body uses it.
    SoundTest() : EngineTest(WithContent()) { m_Player.SetOutput(Output::MEMORY); }

    SoundSource& Source(const char* clip, const char* group = "Sfx") {
        auto& source = SceneObject::Make(clip).AddComponent<SoundSource>();
        source.SetClip(SoundClip::Named(clip));
        source.SetOutput(FindMixerGroup(group));
        EXPECT_TRUE(source.Clip()) << clip;
        return source;
    }

    /// Left and right in turn.
    std::vector<float> Hear(float seconds) {
        // Throws away what was heard earlier, so the result covers just the given time. At 60
        // frames a second, 0.25 s is 15 frames.
        m_Player.TakeHeard();
        Frames(static_cast<int>(std::lround(seconds * 60)));
        return m_Player.TakeHeard();
    }
    static float Peak(std::span<const float> heard) {
        float peak = 0;
        for (const float sample : heard)
            peak = std::max(peak, std::abs(sample));
        return peak;
    }
    SoundPlayer& m_Player = SoundPlayer::Get();
};

TEST_F(SoundTest, LoopsHaveNoSeam) {
    // The first is kept decoded, the second is read while it plays.
    for (const char* clip : {"sfx_wheelspinloop", "mus_splash"}) {
        SoundSource& source = Source(clip);
        source.SetLooping(true);
        source.Play();
        // SampleCount is per channel, while the heard samples alternate between left and right,
        // hence the 2.
        const std::size_t turn = 2 * static_cast<std::size_t>(source.Clip().SampleCount());
        // The extra 0.1 s makes sure that two full turns are there even after rounding to whole
        // frames; the comparison below would otherwise read past the end.
        const auto heard = Hear(source.Clip().Length() * 2 + 0.1f);
        EXPECT_TRUE(std::equal(heard.begin(), heard.begin() + turn, heard.begin() + turn)) << clip;
        // Two silent turns would also be equal, so the loop has to be audible.
        EXPECT_GT(Peak(heard), 0.02f) << clip;
        source.Stop();
        Hear(0.5f);
    }
}

TEST_F(SoundTest, ABusyMomentLeavesThreeDecibels) {
    Source("mus_gameplay1", "Music").Play();
    Source("amb_city", "Ambiance").Play();
    Hear(20);
    std::vector<SoundSource*> sources;
    for (const char* clip : {"ui_win_jingle", "ca_tap_yes", "ui_point_appear1", "ui_combo_incre5", "ui_star_in",
                             "ob_suit_completed", "sfx_coinsup", "anim_positive_action"})
        sources.push_back(&Source(clip));
    float peak = 0;
    for (int i = 0; i < 20; ++i) {
        // Clips that have ended are started again, which keeps all eight sounding over the music
        // for the whole 20 * 0.25 = 5 s.
        for (SoundSource* source : sources)
            if (!source->IsPlaying())
                source->Play();
        peak = std::max(peak, Peak(Hear(0.25f)));
    }
    // Three decibels below full scale is 10^(-3/20), about 0.708. The lower bound shows that the
    // moment was loud at all.
    EXPECT_LT(peak, 0.708f);
    EXPECT_GT(peak, 0.3f);
}

TEST_F(SoundTest, MixerGroups) {
    SoundSource& source = Source("mus_gameplay1", "Music");
    const auto hear = [&](const char* parameter, float decibels) {
        m_Player.GetMixer().SetParameter(parameter, decibels);
        source.Play();
        // Each call listens to the same half second of the music, so the peaks can be compared,
        // even for equality.
        source.SetTime(5);
        const float peak = Peak(Hear(0.5f));
        m_Player.GetMixer().SetParameter(parameter, 0);
        source.Stop();
        Hear(0.2f);
        return peak;
    };
    const float full = hear("MusicVolume", 0);
    // Expected to be exactly zero: -80 dB taken as a plain gain would be 0.0001 and leave a trace.
    EXPECT_EQ(hear("MusicVolume", -80), 0);
    EXPECT_EQ(hear("volume", -80), 0);  // of the group around it
    EXPECT_EQ(hear("SFXVolume", -80), full);
    // A drop of 20 dB is a tenth of the amplitude.
    EXPECT_NEAR(hear("MusicVolume", -20), full / 10, 1e-3f);
}

TEST_F(SoundTest, StoppingDoesNotClick) {
    SoundSource& source = Source("mus_gameplay1", "Music");
    // A click is a sudden bend.
    const auto bend = [](const std::vector<float>& heard) {
        float most = 0;
        for (std::size_t i = 4; i < heard.size(); ++i)
            most = std::max(most, std::abs(heard[i] - 2 * heard[i - 2] + heard[i - 4]));
        return most;
    };
    for (const float time : {10.0f, 13.1f, 16.2f, 19.3f}) {
        source.Play();
        source.SetTime(time);
        const float usual = bend(Hear(0.5f));
        source.Stop();
        const auto heard = Hear(0.2f);
        // The music's own bend just before the stop is the measure; the fade must stay below it.
        EXPECT_LT(bend(heard), usual) << time;
        // The last 4410 values are 0.05 s of both channels, so the fade has to be over within 0.15
        // s.
        EXPECT_EQ(Peak(std::span(heard).last(RATE / 10)), 0) << time;
    }
}

TEST_F(SoundTest, ALongFrameIsNotHeard) {
    SoundSource& source = Source("mus_gameplay1", "Music");
    source.Play();
    const auto smooth = Hear(4);
    source.Stop();
    Hear(0.5f);

    source.Play();
    auto heard = Hear(1);
    // One second in short frames, then frames of 2 s and 1 s, must give the same samples, in
    // number and value, as 4 s of short frames.
    for (const float seconds : {2.0f, 1.0f}) {
        m_Engine->Frame(seconds);
        const auto more = m_Player.TakeHeard();
        heard.insert(heard.end(), more.begin(), more.end());
    }
    EXPECT_EQ(heard, smooth);
}

TEST_F(SoundTest, MusicGoesOnWithAnotherDevice) {
    m_Player.SetOutput(Output::NONE);
    SoundSource& source = Source("mus_gameplay1", "Music");
    source.Play();
    Frames(300);
    // The second round replaces a device that is already playing, not just a missing one.
    for (int device = 0; device < 2; ++device) {
        m_Player.SetOutput(Output::MEMORY);
        EXPECT_GT(Peak(Hear(1)), 0.05f);
    }
}

/// A source's position does not depend on anybody hearing it.
class SoundPositionTest : public SoundTest, public testing::WithParamInterface<Output> {
protected:
    // Runs after the SoundTest constructor and replaces the memory output chosen there.
    SoundPositionTest() { m_Player.SetOutput(GetParam()); }
};

TEST_P(SoundPositionTest, FollowsTheGamesTime) {
    SoundSource& source = Source("mus_transition");  // 3.4 s
    const auto seconds = [&] { return static_cast<float>(source.Position()) / RATE; };
    constexpr float NEAR = 0.001f;

    source.Play(0.5f);
    Frames(30);
    // The half second of delay has just passed, so the clip stands at its start.
    EXPECT_NEAR(seconds(), 0, NEAR);
    Frames(60);
    EXPECT_NEAR(seconds(), 1, NEAR);
    source.Pause();
    Frames(60);
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_NEAR(seconds(), 1, NEAR);
    source.Resume();
    source.SetPitch(2);
    Frames(30);
    // Half a second at double pitch moves the position on by 1 s.
    EXPECT_NEAR(seconds(), 2, NEAR);
    source.SetTime(3);
    EXPECT_TRUE(source.IsPlaying());
    // From 3 s, 0.4 s of the clip remain; at double pitch that takes 0.2 s, or 12 frames, and one
    // more lets it end.
    Frames(13);
    EXPECT_FALSE(source.IsPlaying());

    source.SetLooping(true);
    source.SetPitch(1);
    source.Play();
    Frames(4 * 60);
    EXPECT_TRUE(source.IsPlaying());
    // Four seconds into a clip of 3.4 s: it went round once and stands at 0.6 s.
    EXPECT_NEAR(seconds(), 0.6f, NEAR);
    source.SetEnabled(false);
    EXPECT_FALSE(source.IsPlaying());
}

INSTANTIATE_TEST_SUITE_P(Outputs, SoundPositionTest, testing::Values(Output::NONE, Output::MEMORY));

}  // namespace
}  // namespace voyage
