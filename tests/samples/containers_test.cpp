/*
 * Plays the audio containers of one sample and checks what is heard from them: volumes, places in
 * a clip, pitches and the order of clips. The sample moves on only when a test steps its frames,
 * 60 to the second, so waits are counted in frames and compared with seconds. One test plays
 * nothing and instead feeds broken timelines to the content check.
 */
#include <map>

#include "engine/content/content_check.h"
#include "engine/scene/time.h"
#include "engine/sound/sound_player.h"
#include "engine/sound/sound_source.h"
#include "game/audio/audio_event.h"
#include "game/audio/containers/audio_blend_container.h"
#include "game/audio/containers/audio_tracker.h"
#include "tests/engine/content/content_files.h"
#include "tests/samples/samples_fixture.h"

namespace voyage {
namespace {

// The sample is a member, so it is gone before the base destructor collects the errors; those
// logged while it closes count as well.
class ContainersTest : public SampleFixture {
protected:
    static AudioEventBase& Event(const char* name) { return The<AudioEventBase>(name); }
    /// 0 when it does not play.
    static float Volume(const char* name) { return Event(name).IsPlaying() ? The<SoundSource>(name).Volume() : 0; }
    // Seconds into the clip, or -1 without an event or a source, which no real place can be. The
    // cast comes before the division to keep fractions of a second.
    static float Place(const AudioEvent* event) {
        const auto* source = event ? event->Object().Get<SoundSource>() : nullptr;
        return source ? static_cast<float>(source->Position()) / source->Clip().SampleRate() : -1;
    }

    Sample m_Sample{"Containers"};
};

TEST_F(ContainersTest, LayersFollowThePower) {
    auto& blend = The<AudioBlendContainer>("Takeoff");
    blend.Play();
    // Volume also gives 0 for a layer that does not play, so the zeros here accept a silent layer
    // as well as a stopped one.
    for (const auto& [power, street, plane] : {std::array{0.f, 1.f, 0.f}, {45, .75f, .25f}, {150, 0, 1}}) {
        blend.SetPower(power);
        EXPECT_FLOAT_EQ(Volume("street"), street) << power;
        EXPECT_FLOAT_EQ(Volume("plane"), plane) << power;
    }
    blend.Pause();
    blend.Play();
    EXPECT_TRUE(The<SoundSource>("plane").IsPlaying());
    blend.Stop();
    EXPECT_FALSE(Event("plane").IsPlaying());
}

TEST_F(ContainersTest, AParameterOfTheMixerFollowsItsCurveAndStays) {
    const auto decibels = [] { return SoundPlayer::Get().GetMixer().Parameter("MusicVolume"); };
    Event("Swell").Play();
    m_Sample.Frames(30);
    Event("Swell").Pause();
    // These frames pass during the pause, and the parameter is read after them, so it shows where
    // the curve was halted.
    m_Sample.Frames(30);
    EXPECT_NEAR(decibels(), -40, 1.5);
    Event("Swell").Play();
    m_Sample.Frames(60);
    EXPECT_NEAR(decibels(), 0, 1.5);
}

TEST_F(ContainersTest, ATimelineRunsOnRealTimeWithAnEventForEachTrack) {
    auto& tracker = The<AudioTracker>("Medley");
    const auto place = [&](int track) { return Place(tracker.GetAudioEventfFromTrack(track)); };
    // With the scale at 0 game time stands still, so progress can come only from real time.
    Time::SetScale(0);
    tracker.Play();
    m_Sample.Frames(45);
    EXPECT_NEAR(place(0), 0.75, 0.02);
    EXPECT_NEAR(place(1), 0.25, 0.02);
    // 75 frames make 1.25 s, yet track 0 is at 10.25: between the two readings it has jumped ahead
    // in its clip.
    m_Sample.Frames(30);
    EXPECT_NEAR(place(0), 10.25, 0.02);

    tracker.Pause();
    m_Sample.Frames(60);
    EXPECT_EQ(place(0), -1);
    tracker.Play();
    m_Sample.Frames(30);
    // The pause did not count: 1.25 s and 30 frames give 1.75 s, which is 10.75 in the clip. Track
    // 1 has nothing left to play by then.
    EXPECT_NEAR(place(0), 10.75, 0.02);
    EXPECT_EQ(place(1), -1);

    tracker.m_IsPlayLoop = true;
    // 90 frames lead from 1.75 s to 3.25 s. Being at 0.25 again means that the timeline starts
    // over after 3 s; without the loop, the next 180 frames carry it past that end.
    m_Sample.Frames(90);
    EXPECT_NEAR(place(0), 0.25, 0.04);
    tracker.m_IsPlayLoop = false;
    m_Sample.Frames(180);
    EXPECT_FALSE(tracker.IsPlaying());
}

TEST_F(ContainersTest, TheCheckNamesWhatIsWrongWithATimeline) {
    const std::pair<const char*, const char*> CASES[] = {
        {"1 0 0", "m_BufferInt is too short"},
        {"-1 0 0 0 0 0 0 0 0 0 0 0 0", "a count of -1"},
        {"0 0 0 0 0 0 0 0 0 0 0 2 1", "You must correct 2 Resize-Error."},
        {"0 0 0 0 0 0 1 0 0 0 0 0 0", "m_BufferAudioEvent is too short"},
        {"1 0 0 0 0 0 0 0 0 0 0 0 0  2000000000 0 0  5 0 0 0", "there is no clip 5"}};
    for (const auto& [ints, fault] : CASES) {
        // A fresh folder for each case, so the one problem allowed below can't stem from the case
        // before.
        const ContentFiles files;
        files.Write("objects/Bad.xml",
                    std::string("<AudioTracker m_BufferFloat='0 1 0 0 0 0 0' m_BufferInt='") + ints + "'/>");
        const auto problems = CheckContent(ContentFolder(files.Folder()), m_Sample.GetEngine().Types()).m_Problems;
        ASSERT_EQ(problems.size(), 1u) << fault;
        EXPECT_NE(problems[0].find(fault), std::string::npos) << problems[0];
    }
}

TEST_F(ContainersTest, ARandomStartWaitsAnewAfterEachEnd) {
    // Counts the frames until the tick starts or ends. The limit of 200 doubles as the answer for
    // a change that never came, as after Stop below.
    const auto framesUntil = [this](bool plays) {
        int frames = 0;
        for (; frames < 200 && Event("tick").IsPlaying() != plays; ++frames)
            m_Sample.Frames(1);
        return frames;
    };
    Event("Clock").Play();
    EXPECT_NEAR(framesUntil(true), 120, 1);
    EXPECT_NEAR(The<SoundSource>("tick").Pitch(), 1.15, 0.05);
    framesUntil(false);
    EXPECT_NEAR(framesUntil(true), 120, 1);
    Event("Clock").Stop();
    EXPECT_EQ(framesUntil(true), 200);
}

TEST_F(ContainersTest, ASeriesRisesToItsLastStepAndSinksAtRest) {
    std::string steps;
    // Each play adds the last letter of every clip then playing, so six letters also show that one
    // clip plays at a time. Short rests climb 1, 2, 3 and stay at 3; after 125 frames, about 2 s,
    // it is down to 2, and after 245 to 1.
    for (const int rest : {30, 30, 30, 125, 245, 30}) {
        Event("Row").Play();
        for (const SoundSource* source : Named("Row").GetAllBelow<SoundSource>())
            if (source->IsPlaying())
                steps += source->Clip().Name().back();
        m_Sample.Frames(rest);
    }
    EXPECT_EQ(steps, "123321");
}

TEST_F(ContainersTest, AChoiceKeepsToItsWeightsAndListensOnce) {
    std::map<std::string, int> starts;
    int ends = 0;
    for (const char* side : {"heads", "tails", "edge"})
        Event(side).m_AudioPlay.Add({&Named("Coin"), [&](AudioEventBase* event) { ++starts[event->Object().Name()]; }});
    Event("Coin").m_AudioEnded.Add({&Named("Coin"), [&](AudioEventBase*) { ++ends; }});
    for (int i = 0; i < 200; ++i)
        Event("Coin").Play();
    m_Sample.Frames(30);
    // A fair choice strays from 100 by about 7 in 200 throws, so a margin of 25 is rarely left by
    // chance.
    EXPECT_NEAR(starts["heads"], 100, 25);
    EXPECT_EQ(starts["edge"], 0);
    // The 200 plays fall into one frame, and only two sides can come up, each ending once.
    // Listening anew at every play would push the count far above 2.
    EXPECT_EQ(ends, 2);
}

}  // namespace
}  // namespace voyage
