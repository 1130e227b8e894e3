/*
 * Plays sounds by their identifiers through the AudioManager and looks at the sound sources in the
 * banks to see what came of it. Sixty frames make a second, so times are checked by counting
 * frames. A sound can be heard only while its bank is loaded, so the tests load the banks they
 * need before they play anything from them.
 */
#include <cmath>
#include <set>

#include "game/audio/audio_controller.h"
#include "game/audio/audio_event_base.h"
#include "game/audio/audio_handler.h"
#include "game/core/pools/pool_manager.h"
#include "tests/audio/audio_fixture.h"

namespace voyage {
namespace {

using enum AudioID_Global;

// Identifiers that need no sound; the first test fails for any other that is not heard.
const std::set<std::string> SILENT{"NONE", "snapshot_pause", "snapshot_play", "SomeEvent", "SomeOtherEvent"};

class AudioTest : public AudioFixture {
protected:
    static AudioEventBase& Find(const SceneObject& bank, AudioID_Global id) {
        // at() throws when the bank lacks the event, so asking the wrong bank ends the test.
        return *bank.Get<AudioController>()->AudioEvents().at(id);
    }
    /// How many sources play this, copies included.
    static int CountSources(const SceneObject& bank, AudioID_Global id) {
        int count = 0;
        // Copies lie below the event's own object, so this search finds them too.
        for (const SoundSource* source : Find(bank, id).Object().GetAllBelow<SoundSource>())
            count += source->IsPlaying();
        return count;
    }
};

TEST_F(AudioTest, EverySoundThatTheGameNamesIsHeard) {
    std::vector<SceneObject*> banks{Audio().Object().Find("Music_Menu")};
    for (const char* bank : {"Anim_Sounds", "UI_Sounds", "Card_Sounds", "Obstacle_Sounds", "PowerUp_Sounds"})
        banks.push_back(&Load(bank));
    auto& city = *Instantiate(*Content::Template("Music_Paris")).Get<AudioController>();
    Audio().Object().Find("m_AudioHandler")->Get<AudioHandler>()->DynamicLoad(city);
    banks.push_back(&city.Object());

    std::set<std::string> heard;
    for (const SceneObject* bank : banks)
        for (const auto& [id, event] : bank->Get<AudioController>()->AudioEvents()) {
            Audio().Play(id);
            Frames(1);
            EXPECT_EQ(CountSources(*bank, id), 1) << event->EventName();
            EXPECT_TRUE(heard.insert(event->EventName()).second) << event->EventName() << " is in two banks";
            Audio().Stop(id);
            // A little over a second, so that a sound that fades after Stop is gone before the
            // next one is played.
            Frames(70);
        }
    // The check in the other direction: a new identifier must either have a sound in a bank or be
    // listed in SILENT.
    for (const auto& word : WordsOf(static_cast<const AudioID_Global*>(nullptr)))
        EXPECT_TRUE(heard.contains(word.m_Word) || SILENT.contains(word.m_Word)) << word.m_Word;
}

TEST_F(AudioTest, PlaysASoundOnceUnlessForced) {
    AudioManager& audio = Audio();
    audio.Play(ui_clic);  // its bank is not there
    SceneObject& bank = Load("UI_Sounds");
    EXPECT_FALSE(audio.IsPlaying(ui_clic));

    const SoundSource& source = *Find(bank, ui_bigger_reward).Object().Get<SoundSource>();
    // The position in frames from the beginning of the clip, whatever its sample rate: half a
    // second is 30.
    const auto place = [&] { return std::lround(60.0 * source.Position() / source.Clip().SampleRate()); };
    audio.PlayAtTime(ui_bigger_reward, nullptr, 0.5f);
    Frames(10);
    audio.Play(ui_bigger_reward);
    // The sound began at half a second, which is 30, and 10 frames have passed. The second Play
    // did not move it.
    EXPECT_EQ(place(), 40);
    audio.Play("ui_bigger_reward", nullptr, true);
    EXPECT_EQ(place(), 0);

    audio.Pause(ui_bigger_reward);
    Frames(10);
    EXPECT_TRUE(audio.IsPlaying(ui_bigger_reward));
    audio.Play(ui_bigger_reward, nullptr, true);  // goes on
    Frames(10);
    // Ten and not twenty, as the frames spent in the pause do not count.
    EXPECT_EQ(place(), 10);

    audio.Stop(ui_bigger_reward);
    audio.Play(ui_bigger_reward, nullptr, false, 0.5f);
    // The delay of half a second is 30 frames, so it is checked one frame before its end and one
    // after.
    Frames(29);
    EXPECT_FALSE(audio.IsPlaying(ui_bigger_reward));
    Frames(2);
    EXPECT_TRUE(audio.IsPlaying(ui_bigger_reward));

    // After this, bank, source and place refer to objects that are gone and must not be used.
    Destroy(bank);
    Frames(1);
    EXPECT_FALSE(audio.IsPlaying(ui_bigger_reward));
    Load("UI_Sounds");  // the next one takes its place
    audio.Play(ui_bigger_reward);
    EXPECT_TRUE(audio.IsPlaying(ui_bigger_reward));
}

/// Notes when sounds end.
struct Listener : Linked {
    void Hear(AudioEventBase* event) { m_Heard += event->EventName() + " "; }
    std::string m_Heard;
};

TEST_F(AudioTest, ReportsItsEndAThirtiethOfASecondEarly) {
    SceneObject& bank = Load("UI_Sounds");
    AudioEventBase& event = Find(bank, ui_star_in);
    Listener listener;
    event.m_AudioEnded.Add({&listener, &Listener::Hear});
    event.Play();
    const int frames = static_cast<int>(event.Object().Get<SoundSource>()->Clip().Length() * 60);
    // The end is due two frames before that of the clip. A clip of 1.01 seconds, for example, has
    // 60 whole frames: after 58 of them (0.967 s) the due time of 0.977 s is not reached, after 59
    // (0.983 s) it is.
    Frames(frames - 2);
    EXPECT_EQ(listener.m_Heard, "");
    Frames(1);
    EXPECT_EQ(listener.m_Heard, "ui_star_in ");
    EXPECT_FALSE(event.IsPlaying());
}

TEST_F(AudioTest, SeveralAtOncePlayOnCopies) {
    SceneObject& bank = Load("UI_Sounds");  // ui_timedmarkers_appear has three copies
    const auto inUse = [] { return PoolManager::Instance()->GetUsePoolObjectsCount("ui_timedmarkers_appear"); };
    // There are three copies, so the fourth and fifth Play add no further source.
    for (const int expected : {1, 2, 3, 3, 3}) {
        Audio().Play(ui_timedmarkers_appear);
        EXPECT_EQ(CountSources(bank, ui_timedmarkers_appear), expected);
    }
    EXPECT_EQ(inUse(), 3);
    Find(bank, ui_timedmarkers_appear).Mute(true);
    for (const SoundSource* source : Find(bank, ui_timedmarkers_appear).Object().GetAllBelow<SoundSource>())
        EXPECT_TRUE(source->IsMuted());
    // Muted copies still run to their end and then go back to the pool.
    Frames(25);
    EXPECT_EQ(inUse(), 0);
}

TEST_F(AudioTest, TheStreetIsStillHeardWhenTheMusicOfALevelHasEnded) {
    Audio().Play(mus_gameplay);
    Audio().Play(amb_city);
    // Must end the music alone, as the street sound plays beside it.
    Audio().Stop(mus_gameplay);
    EXPECT_TRUE(Audio().IsPlaying(amb_city));
}

}  // namespace
}  // namespace voyage
