#pragma once

#include "engine/content/content.h"
#include "engine/scene/scenes.h"
#include "engine/sound/sound_source.h"
#include "game/audio/audio_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {

/// The sounds of the content, with the banks that a test asks for.
class AudioFixture : public LevelTest {
protected:
    AudioFixture() { Load("Audio"); }
    SceneObject& Load(const std::string& name) {
        SceneObject& object = Instantiate(*Content::Template(name));
        Frames(1);
        return object;
    }
    AudioManager& Audio() { return *AudioManager::Instance(); }
};

}  // namespace voyage
