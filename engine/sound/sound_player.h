#pragma once

#include <future>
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
    /// While the application is in the background it needs no device.
    void SetPaused(bool paused) { m_IsPaused = paused; }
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

    struct Device;
    void LookAfterDevice();
    /// Gives the device up, and opens one again if it is wanted. A sound server that doesn't answer holds up only the
    /// thread that does this.
    void ChangeDevice(bool isWanted);
    void Use(std::unique_ptr<Device> device);
    /// Ends its use; it closes with what this answers.
    std::unique_ptr<Device> Release();

    Mixer m_Mixer;
    std::map<std::string, std::shared_ptr<SoundFile>, std::less<>> m_Files;
    Output m_Output = Output::NONE;
    std::unique_ptr<Device> m_Device;
    std::future<std::unique_ptr<Device>> m_NextDevice;  ///< while it changes
    std::vector<std::unique_ptr<Voice>> m_Voices;       ///< none without a device
    float m_Wait = 0;                                   ///< seconds until a missing device is asked for again
    int m_Tries = 0;                                    ///< to open one, without success
    bool m_IsPaused = false;
    bool m_IsChanging = false;
};

}  // namespace voyage
