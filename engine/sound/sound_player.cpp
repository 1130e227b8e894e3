// For the device that plays into memory.
#define AL_ALEXT_PROTOTYPES
#include "engine/sound/sound_player.h"

#include <algorithm>
#include <cstdlib>

#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>
#include <fcntl.h>
#include <unistd.h>

#include "engine/base/log.h"
#include "engine/content/content.h"
#include "engine/scene/scenes.h"
#include "engine/sound/sound_file.h"
#include "engine/sound/sound_source.h"
#include "engine/sound/voice.h"

namespace voyage {
namespace {

constexpr int VOICES = 32;
constexpr float SECONDS_BETWEEN_TRIES = 3;

/// ALSA reads only once what its default device is, also when that was none. OpenAL, which brings it along, doesn't ask
/// it to look again. It costs a millisecond.
void ForgetDevices() {
    if (void* forget = dlsym(RTLD_DEFAULT, "snd_config_update_free_global"))
        reinterpret_cast<int (*)()>(forget)();
}

/// Every sound system that is tried in vain complains on standard error, ALSA alone in eight lines, and OpenAL has no
/// switch for that. Whoever asks for its log with ALSOFT_LOGLEVEL gets all of it.
ALCdevice* OpenDeviceQuietly() {
    if (std::getenv("ALSOFT_LOGLEVEL"))
        return alcOpenDevice(nullptr);
    const int log = dup(STDERR_FILENO);
    const int nowhere = open("/dev/null", O_WRONLY);
    dup2(nowhere, STDERR_FILENO);
    ALCdevice* device = alcOpenDevice(nullptr);
    dup2(log, STDERR_FILENO);
    close(nowhere);
    close(log);
    return device;
}

}  // namespace

/// An open sound device with its voices.
struct SoundPlayer::Device {
    std::unique_ptr<ALCdevice, ALCboolean (*)(ALCdevice*)> m_Device;
    std::unique_ptr<ALCcontext, void (*)(ALCcontext*)> m_Context;
    std::vector<std::unique_ptr<Voice>> m_Voices;
    bool m_IsMemory = false;
    std::vector<float> m_Heard;
    double m_Unheard = 0;  ///< samples that time has passed for, but that are still to be taken

    /// Null when it cannot be used.
    static std::unique_ptr<Device> Open(ALCdevice* device, const std::vector<ALCint>& attributes) {
        auto opened = std::make_unique<Device>(device, attributes);
        return opened->m_Context ? std::move(opened) : nullptr;
    }

    Device(ALCdevice* device, const std::vector<ALCint>& attributes)
        : m_Device(device, alcCloseDevice),
          m_Context(device ? alcCreateContext(device, attributes.data()) : nullptr, alcDestroyContext) {
        if (!m_Context)
            return;
        alcMakeContextCurrent(m_Context.get());
        for (int i = 0; i < VOICES; ++i)
            m_Voices.push_back(std::make_unique<Voice>());
    }
    ~Device() {
        m_Voices.clear();
        alcMakeContextCurrent(nullptr);
    }

    bool IsConnected() const {
        ALCint isConnected = ALC_TRUE;
        alcGetIntegerv(m_Device.get(), ALC_CONNECTED, 1, &isConnected);
        return isConnected;
    }

    /// The one that is missed least.
    Voice& FindVoice() {
        return **std::ranges::min_element(m_Voices, {}, [](const auto& v) {
            return v->IsFree() ? -2 : v->Source() ? v->SamplesLeft() : -1;
        });
    }

    void Listen(float seconds) {
        if (!m_IsMemory)
            return;
        m_Unheard += static_cast<double>(seconds) * RATE;
        const int count = static_cast<int>(m_Unheard);
        m_Unheard -= count;
        m_Heard.resize(m_Heard.size() + 2 * static_cast<std::size_t>(count));
        alcRenderSamplesSOFT(m_Device.get(), &*m_Heard.end() - 2 * count, count);
    }
};

SoundPlayer::SoundPlayer() = default;
SoundPlayer::~SoundPlayer() = default;

void SoundPlayer::SetOutput(Output output) {
    m_Output = output;
    OpenDevice();
    if (output == Output::DEVICE && !m_Device)
        Log::Warning("there is no sound device, so nothing is heard until there is one (ALSOFT_LOGLEVEL=2 tells why)");
}

void SoundPlayer::OpenDevice() {
    m_Device.reset();
    m_Wait = SECONDS_BETWEEN_TRIES;
    std::vector<ALCint> attributes{ALC_FREQUENCY, RATE, ALC_HRTF_SOFT, ALC_FALSE};
    if (m_Output == Output::DEVICE) {
        attributes.insert(attributes.end(), {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0});
        ForgetDevices();
        m_Device = Device::Open(OpenDeviceQuietly(), attributes);
    } else if (m_Output == Output::MEMORY) {
        attributes.insert(attributes.end(), {ALC_OUTPUT_LIMITER_SOFT, ALC_FALSE, ALC_FORMAT_CHANNELS_SOFT,
                                             ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, 0});
        m_Device = Device::Open(alcLoopbackOpenDeviceSOFT(nullptr), attributes);
        m_Device->m_IsMemory = true;
    }
    if (!m_Device)
        return;
    SetPaused(m_IsPaused);
    for (const SceneObject* root : Scenes::Roots())
        for (SoundSource* source : root->GetAllBelow<SoundSource>())
            if (source->IsPlaying())
                Add(*source);
}

void SoundPlayer::SetPaused(bool paused) {
    m_IsPaused = paused;
    if (m_Device)
        (paused ? alcDevicePauseSOFT : alcDeviceResumeSOFT)(m_Device->m_Device.get());
}

void SoundPlayer::Add(SoundSource& source) {
    if (!m_Device)
        return;
    Voice& voice = m_Device->FindVoice();
    voice.Start(source);
    SetLoudness(voice);
}

void SoundPlayer::SetLoudness(Voice& voice) {
    const SoundSource& source = *voice.Source();
    m_IsChanging |= voice.SetLoudness(source.IsMuted() ? 0 : source.Volume() * m_Mixer.Gain(source.Output()),
                                      source.Pitch(), source.Pan());
}

void SoundPlayer::Step(float seconds) {
    m_Mixer.Step(seconds);
    m_IsChanging = false;
    m_Wait -= seconds;
    // One that was unplugged may have left another in its place.
    if (m_Device ? !m_Device->IsConnected() : m_Output != Output::NONE && m_Wait <= 0)
        OpenDevice();
    if (!m_Device)
        return;
    for (const auto& voice : m_Device->m_Voices) {
        if (voice->IsFree())
            continue;
        if (!voice->IsWanted()) {
            voice->Leave();
            continue;
        }
        if (!voice->Continue())
            voice->Start(*voice->Source());
        SetLoudness(*voice);
    }
    m_Device->Listen(seconds);
}

std::vector<float> SoundPlayer::TakeHeard() {
    return std::exchange(m_Device->m_Heard, {});
}

std::shared_ptr<SoundFile> SoundPlayer::Load(std::string_view name) {
    if (const auto found = m_Files.find(name); found != m_Files.end())
        return found->second;
    for (const char* folder : {"sounds/", "music/"})
        if (const std::string path = folder + std::string(name) + ".ogg"; Content::Has(path))
            return m_Files[std::string(name)] = std::make_shared<SoundFile>(std::string(name), path);
    return nullptr;
}

}  // namespace voyage
