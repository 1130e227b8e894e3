/*
 * Streams a source's sound through one OpenAL source, from a fixed set of buffers that go round.
 * Start fills the first two; then each frame Continue takes back the buffers that were played and
 * fills one more, until the file is read out. A voice that is no longer wanted goes through Leave
 * frame by frame, and Clear makes it free again.
 */
#include "engine/sound/voice.h"

#include <algorithm>
#include <cmath>

#include <AL/al.h>

#include "engine/sound/sound_file.h"
#include "engine/sound/sound_source.h"

namespace voyage {
namespace {

constexpr int BUFFER_SAMPLES = 8192;
constexpr std::size_t BUFFERS_AHEAD = 16;  // 3 s
constexpr int RING_OUT_SAMPLES = 4410;     // 0.1 s
constexpr int FRAMES_TO_LEAVE = 10;
constexpr float MIDDLE_GAIN = 1.19f;  // a sound of one channel comes out of the middle 1.5 dB too quiet

int Ask(unsigned channel, ALenum what) {
    ALint value = 0;
    alGetSourcei(channel, what, &value);
    return value;
}

}  // namespace

Voice::Voice() : m_Buffers(BUFFERS_AHEAD) {
    alGenSources(1, &m_Channel);
    alGenBuffers(BUFFERS_AHEAD, m_Buffers.data());
    alSourcei(m_Channel, AL_SOURCE_RELATIVE, AL_TRUE);
    // Without rolloff the position serves only to pan. The gain limit is raised because OpenAL's
    // default of 1 would cut off louder volumes and MIDDLE_GAIN.
    alSourcef(m_Channel, AL_ROLLOFF_FACTOR, 0);
    alSourcef(m_Channel, AL_MAX_GAIN, 4);
}

Voice::~Voice() {
    // OpenAL doesn't delete buffers that are still queued on a source, so they are taken back
    // first.
    Clear();
    alDeleteSources(1, &m_Channel);
    alDeleteBuffers(BUFFERS_AHEAD, m_Buffers.data());
}

bool Voice::IsWanted() const {
    const SoundSource* source = Source();
    return source && source->IsPlaying() && source->m_Jumps == m_Jumps;
}

void Voice::Start(SoundSource& source) {
    Clear();
    m_Source = &source;
    m_Jumps = source.m_Jumps;
    m_File = source.m_Clip.GetFile();
    m_Loops = source.m_IsLooping;
    m_Place = std::llround(source.Progress());
    // A looping source's progress counts on through the rounds, but the file is read by its own
    // places. One below 0 is a delay and stays.
    if (m_Loops && m_Place > 0)
        m_Place %= m_File->SampleCount();
    // Two buffers outlast the long frames in which a scene begins.
    Queue();
    Queue();
    alSourcePlay(m_Channel);
}

bool Voice::SetLoudness(float gain, float pitch, float pan) {
    const std::array loudness{gain, pitch, pan};
    if (loudness == m_Loudness)
        return false;
    m_Loudness = loudness;
    if (m_File->Channels() == 1)
        gain *= MIDDLE_GAIN;
    alSourcef(m_Channel, AL_GAIN, gain);
    alSourcef(m_Channel, AL_PITCH, pitch);
    // The place lies on a half circle of radius 1 before the listener: a pan of 0.6 gives (0.6, 0,
    // -0.8). The pan has to be within -1 and 1 for the root to exist.
    alSource3f(m_Channel, AL_POSITION, pan, 0, -std::sqrt(1 - pan * pan));
    return true;
}

bool Voice::Continue() {
    Recycle();
    Queue();
    // Once all is read, a stopped channel is the natural end. Before that it has run dry, and the
    // player starts the voice anew at the source's present progress.
    return m_IsReadOut || Ask(m_Channel, AL_SOURCE_STATE) == AL_PLAYING;
}

void Voice::Leave() {
    // The first call gives up the source, so that IsWanted stays false and the player keeps
    // calling. The ten calls after it count down, and the last of them clears the voice.
    if (m_FramesToLeave == 0) {
        m_FramesToLeave = FRAMES_TO_LEAVE;
        m_Source = nullptr;
        if (SamplesLeft() > RING_OUT_SAMPLES)
            alSourcef(m_Channel, AL_GAIN, 0);
    } else if (--m_FramesToLeave == 0) {
        Clear();
    }
}

int Voice::SamplesLeft() const {
    // Both numbers include buffers that were played but not yet taken back, so the difference is
    // right even before Recycle.
    return Ask(m_Channel, AL_SOURCE_STATE) == AL_PLAYING ? m_SamplesQueued - Ask(m_Channel, AL_SAMPLE_OFFSET) : 0;
}

void Voice::Queue() {
    if (m_IsReadOut || m_Buffers.empty())
        return;
    const int channels = m_File->Channels();
    std::vector<std::int16_t> samples(static_cast<std::size_t>(BUFFER_SAMPLES) * channels);
    int count = 0;
    while (count < BUFFER_SAMPLES) {
        if (m_Loops && m_Place == m_File->SampleCount())
            m_Place = 0;
        const int rest = BUFFER_SAMPLES - count;
        // The silence of a delay is the zeros the vector begins with. From place -10000, the first
        // buffer is all silence and leaves -1808; the second holds 1808 samples of silence and the
        // first 6384 of the sound.
        const int part = m_Place < 0 ? static_cast<int>(std::min<std::int64_t>(rest, -m_Place))
                                     : m_File->Read(static_cast<int>(m_Place), &samples[count * channels], rest);
        if (part == 0)
            break;
        m_Place += part;
        count += part;
    }
    m_IsReadOut = count < BUFFER_SAMPLES;
    alBufferData(m_Buffers.back(), channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, samples.data(),
                 count * channels * static_cast<int>(sizeof(std::int16_t)), m_File->SampleRate());
    alSourceQueueBuffers(m_Channel, 1, &m_Buffers.back());
    m_Buffers.pop_back();
    m_SamplesQueued += count;
}

void Voice::Recycle() {
    for (int done = Ask(m_Channel, AL_BUFFERS_PROCESSED); done > 0; --done) {
        ALuint buffer;
        alSourceUnqueueBuffers(m_Channel, 1, &buffer);
        ALint bytes;
        alGetBufferi(buffer, AL_SIZE, &bytes);
        // Turns bytes back into samples of each channel, as Queue counted them: 32768 bytes in two
        // channels are 8192.
        m_SamplesQueued -= bytes / (m_File->Channels() * static_cast<int>(sizeof(std::int16_t)));
        m_Buffers.push_back(buffer);
    }
}

void Voice::Clear() {
    if (!m_File)
        return;
    // Stopping marks all queued buffers as processed, so Recycle gets every one back. It still
    // needs the file for the number of channels, which is why that is let go only afterwards.
    alSourceStop(m_Channel);
    Recycle();
    m_File->Close();
    m_File.reset();
    m_Loudness = {};
    m_IsReadOut = false;
    m_FramesToLeave = 0;
}

}  // namespace voyage
