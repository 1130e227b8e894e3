/*
 * Checks that the mixer moves between snapshots evenly in decibels, using a small mixer
 * description written to disk before the engine starts.
 */
#include "engine/sound/mixer.h"

#include <gtest/gtest.h>

#include "engine/sound/sound_player.h"
#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

TEST(Mixer, GoesOverToASnapshot) {
    const ContentFiles files;
    files.Write("sounds/mixer.xml", R"(
        <Mixer>
          <Group name="All" level="-20"><Group name="Music"/></Group>
          <Snapshot name="Main"/>
          <Snapshot name="Speech"><Level group="Music" db="-40"/></Snapshot>
        </Mixer>)");
    Engine::Options options = files.EngineOptions();
    options.m_HasSound = false;
    const Engine engine(options);
    Mixer& mixer = SoundPlayer::Get().GetMixer();
    const auto gain = [&] { return mixer.Gain(mixer.Find("Music")); };

    // Levels add up along the groups: -20 + 0 dB is a gain of 0.1.
    EXPECT_FLOAT_EQ(gain(), 0.1f);
    mixer.SetSnapshot("Speech", 2);
    mixer.Step(1);
    // Halfway to -40 dB Music stands at -20, so -40 in total. Blending the gains instead would
    // give about 0.05.
    EXPECT_FLOAT_EQ(gain(), 0.01f);
    mixer.Step(3);
    // The step goes past the end of the change, and the level stops at its target, -60 dB in
    // total.
    EXPECT_FLOAT_EQ(gain(), 0.001f);
    mixer.SetSnapshot("Unknown", 0);
    EXPECT_FLOAT_EQ(gain(), 0.001f);
    mixer.SetSnapshot("Main", 0);
    EXPECT_FLOAT_EQ(gain(), 0.1f);
}

}  // namespace
}  // namespace voyage
