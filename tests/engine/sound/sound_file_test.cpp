/*
 * Checks that a music file that is cut off or empty plays as silence, and that the same source is
 * heard again once the file is whole.
 */
#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/sound/sound_player.h"
#include "engine/sound/sound_source.h"
#include "tests/engine/content/content_files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

// ContentFiles is the first base so that it is constructed before EngineTest, whose argument comes
// from its EngineOptions.
class SoundFileTest : protected ContentFiles, public EngineTest {
protected:
    SoundFileTest() : EngineTest(EngineOptions()) { SoundPlayer::Get().SetOutput(SoundPlayer::Output::MEMORY); }

    // Takes the samples out of the player, so a second call sees just what came later. No samples
    // at all also count as silence.
    static bool IsSilent() {
        return std::ranges::all_of(SoundPlayer::Get().TakeHeard(), [](float sample) { return sample == 0; });
    }
};

TEST_F(SoundFileTest, OneThatCannotBeReadIsSilentUntilItCan) {
    const std::string tune = *Files::Read("content/music/mus_transition.ogg");
    const std::string cutOff = tune.substr(0, tune.size() / 2);
    Write("music/tune.ogg", cutOff);
    auto& source = SceneObject::Make("Tune").AddComponent<SoundSource>();
    source.SetClip(SoundClip::Named("tune"));
    for (const std::string& file : {cutOff, tune, std::string(), tune}) {
        Write("music/tune.ogg", file);
        source.Play();
        Frames(30);
        EXPECT_EQ(IsSilent(), file != tune);
        source.Stop();
        Frames(30);
        // Drops what sounded while the source was stopping, so it can't be mistaken for the next
        // file.
        SoundPlayer::Get().TakeHeard();
    }
}

}  // namespace
}  // namespace voyage
