#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/service.h"
#include "engine/sound/mixer.h"

namespace voyage {

class SoundFile;
class SoundSource;
class Voice;

/// Makes heard what the sound sources play: it gives each a voice on the sound device, and keeps the sounds of the
/// content. Without a device the sources play on, unheard.
class SoundPlayer : public Service<SoundPlayer> {
public:
    enum class Output {
        NONE,
        DEVICE,
        MEMORY  ///< for tests that measure what is heard
    };

    static constexpr int RATE = 44100;  ///< samples a second

    SoundPlayer();
    ~SoundPlayer();

    /// NONE until this is called. A device that is away is asked for again every few seconds. What plays goes on, and
    /// is heard as soon as it can be.
    void SetOutput(Output output);
    /// Nothing is heard while the application is in the background.
    void SetPaused(bool paused);
    Mixer& GetMixer() { return m_Mixer; }
    /// Whether something becomes louder or quieter, which is smooth only in many frames.
    bool IsChanging() const { return m_IsChanging; }

    /// Engine only: once a frame, after all steps of the game, with the unscaled time that has passed.
    void Step(float seconds);
    /// What was heard since the last call: left and right in turn, `RATE` of each a second. Only with the output
    /// MEMORY.
    std::vector<float> TakeHeard();

private:
    friend class SoundClip;
    friend class SoundSource;
    std::shared_ptr<SoundFile> Load(std::string_view name);
    /// Called when a source begins to play, or goes on at another place.
    void Add(SoundSource& source);
    void SetLoudness(Voice& voice);
    void OpenDevice();

    struct Device;

    Mixer m_Mixer;
    std::map<std::string, std::shared_ptr<SoundFile>, std::less<>> m_Files;
    Output m_Output = Output::NONE;
    std::unique_ptr<Device> m_Device;
    float m_Wait = 0;  ///< seconds until a missing device is asked for again
    bool m_IsPaused = false;
    bool m_IsChanging = false;
};

}  // namespace voyage
