// For the device that plays into memory.
#define AL_ALEXT_PROTOTYPES
#include "engine/sound/sound_player.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <thread>
#include <utility>

#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>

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
constexpr std::chrono::milliseconds PATIENCE_AT_END(300);  // for a sound server that may be silent

/// ALSA reads only once what its default device is, also when that was none. OpenAL, which brings it along, doesn't ask
/// it to look again. It costs a millisecond.
void ForgetDevices() {
    if (void* forget = dlsym(RTLD_DEFAULT, "snd_config_update_free_global"))
        reinterpret_cast<int (*)()>(forget)();
}

void SayNothing(const char*, int, const char*, int, const char*, ...) {}

/// Every sound system that is tried in vain complains on standard error, ALSA alone in eight lines. Whoever asks for
/// OpenAL's log with ALSOFT_LOGLEVEL gets all of it.
void SilenceComplaints() {
    constexpr const char* LEVEL = "ALSOFT_LOGLEVEL";
    setenv(LEVEL, "0", 0);
    if (std::getenv(LEVEL) != std::string_view("0"))
        return;
    if (void* setHandler = dlsym(RTLD_DEFAULT, "snd_lib_error_set_handler"))
        reinterpret_cast<int (*)(decltype(&SayNothing))>(setHandler)(SayNothing);
}

}  // namespace

/// An open sound device. Any thread may open and close it.
struct SoundPlayer::Device {
    std::unique_ptr<ALCdevice, ALCboolean (*)(ALCdevice*)> m_Device;
    std::unique_ptr<ALCcontext, void (*)(ALCcontext*)> m_Context;
    std::vector<float> m_Heard;  ///< of a device that plays into memory
    double m_Unheard = 0;        ///< samples that time has passed for, but that are still to be taken

    Device(ALCdevice* device, std::vector<ALCint> attributes)
        : m_Device(device, alcCloseDevice), m_Context(nullptr, alcDestroyContext) {
        attributes.insert(attributes.end(), {ALC_FREQUENCY, RATE, ALC_HRTF_SOFT, ALC_FALSE, 0});
        if (device)
            m_Context.reset(alcCreateContext(device, attributes.data()));
    }

    /// Null when there is none that can be used.
    static std::unique_ptr<Device> Open() {
        ForgetDevices();
        auto device =
            std::make_unique<Device>(alcOpenDevice(nullptr), std::vector<ALCint>{ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE});
        return device->m_Context ? std::move(device) : nullptr;
    }
    static std::unique_ptr<Device> OpenMemory() {
        return std::make_unique<Device>(
            alcLoopbackOpenDeviceSOFT(nullptr),
            std::vector<ALCint>{ALC_OUTPUT_LIMITER_SOFT, ALC_FALSE, ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT,
                                ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT});
    }

    bool IsConnected() const {
        ALCint isConnected = ALC_TRUE;
        alcGetIntegerv(m_Device.get(), ALC_CONNECTED, 1, &isConnected);
        return isConnected;
    }

    void Listen(float seconds) {
        m_Unheard += static_cast<double>(seconds) * RATE;
        const int count = static_cast<int>(m_Unheard);
        m_Unheard -= count;
        m_Heard.resize(m_Heard.size() + 2 * static_cast<std::size_t>(count));
        alcRenderSamplesSOFT(m_Device.get(), &*m_Heard.end() - 2 * count, count);
    }
};

SoundPlayer::SoundPlayer() = default;

SoundPlayer::~SoundPlayer() {
    if (m_Device && m_Output == Output::DEVICE)
        ChangeDevice(false);
    Release();
    if (m_NextDevice.valid())
        m_NextDevice.wait_for(PATIENCE_AT_END);
}

void SoundPlayer::SetOutput(Output output) {
    Release();
    m_Output = output;
    if (output == Output::MEMORY)
        Use(Device::OpenMemory());
    if (output == Output::DEVICE)
        SilenceComplaints();
}

void SoundPlayer::LookAfterDevice() {
    if (m_NextDevice.valid()) {
        if (m_NextDevice.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
            return;
        if (auto device = m_NextDevice.get())
            Use(std::move(device));
    }
    const bool isWanted = !m_IsPaused;
    // One that was unplugged may have left another in its place.
    if (m_Device ? !isWanted || !m_Device->IsConnected() : isWanted && m_Wait <= 0)
        ChangeDevice(isWanted);
}

void SoundPlayer::ChangeDevice(bool isWanted) {
    std::packaged_task<std::unique_ptr<Device>()> change([old = Release(), isWanted]() mutable {
        old.reset();
        return isWanted ? Device::Open() : nullptr;
    });
    m_NextDevice = change.get_future();
    std::thread(std::move(change)).detach();
    m_Wait = isWanted ? SECONDS_BETWEEN_TRIES : 0;
    m_Tries = isWanted ? m_Tries + 1 : 0;
    if (m_Tries == 2)
        Log::Warning("there is no sound device, so nothing is heard until there is one (ALSOFT_LOGLEVEL=2 tells why)");
}

void SoundPlayer::Use(std::unique_ptr<Device> device) {
    m_Device = std::move(device);
    m_Tries = 0;
    alcMakeContextCurrent(m_Device->m_Context.get());
    for (int i = 0; i < VOICES; ++i)
        m_Voices.push_back(std::make_unique<Voice>());
    for (const SceneObject* root : Scenes::Roots())
        for (SoundSource* source : root->GetAllBelow<SoundSource>())
            if (source->IsPlaying())
                Add(*source);
}

std::unique_ptr<SoundPlayer::Device> SoundPlayer::Release() {
    m_Voices.clear();
    if (m_Device)
        alcMakeContextCurrent(nullptr);
    return std::move(m_Device);
}

void SoundPlayer::Add(SoundSource& source) {
    if (!m_Device)
        return;
    // The one that is missed least.
    Voice& voice = **std::ranges::min_element(m_Voices, {}, [](const auto& v) {
        return v->IsFree() ? -2 : v->Source() ? v->SamplesLeft() : -1;
    });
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
    if (m_Output == Output::DEVICE)
        LookAfterDevice();
    for (const auto& voice : m_Voices) {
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
    if (m_Output == Output::MEMORY)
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
