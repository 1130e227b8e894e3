#pragma once

#include <filesystem>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/base/ref.h"
#include "engine/base/service.h"
#include "engine/sound/mixer.h"
#include "engine/sound/sound_clip.h"

namespace voyage {

class SoundSource;

/// Makes heard what the sound sources play: it gives the playing ones a voice on the sound device, and keeps the sounds
/// of the content. Without a device the sources play on, unheard.
class SoundPlayer : public Service<SoundPlayer> {
public:
    enum class Output {
        NONE,
        DEVICE,
        MEMORY  ///< for tests that measure what is heard
    };

    explicit SoundPlayer(const std::filesystem::path& content);
    ~SoundPlayer();

    /// A device that cannot be opened is the same as none.
    void SetOutput(Output output);
    /// The application is in the background: everything stands still.
    void SetPaused(bool paused);
    Mixer& GetMixer() { return m_Mixer; }

    /// Engine only: once a frame, after all steps of the game.
    void Step(float seconds);
    /// What was heard since the last call: left and right in turn, 44100 of each a second. Only of the output MEMORY.
    std::vector<float> TakeHeard();

    std::shared_ptr<const SoundFile> Load(std::string_view name);

private:
    friend class SoundSource;
    void Add(SoundSource& source);

    struct Device;

    std::filesystem::path m_Content;
    Mixer m_Mixer;
    std::vector<Ref<SoundSource>> m_Sources;  ///< those that have something to play
    std::unique_ptr<Device> m_Device;
};

}  // namespace voyage
