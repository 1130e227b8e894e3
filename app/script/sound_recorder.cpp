/*
 * Takes the sound that the player puts into memory, remembers its loudest sample, and writes it to
 * a WAV file if one was named. Connect has to direct the output to memory before Take can fetch
 * it.
 */
#include "app/script/sound_recorder.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include <sndfile.h>

#include "app/script/command.h"
#include "engine/sound/sound_player.h"

namespace voyage {
namespace {

// The floor for the logarithm, which has no finite value at 0: complete silence gives 20 *
// log10(0.00001) = -100 decibels.
constexpr float SILENCE = 1e-5f;

// An empty path means no recording and gives null, which Take checks before writing.
SNDFILE* Open(const std::filesystem::path& file) {
    if (file.empty())
        return nullptr;
    SF_INFO info{};
    info.samplerate = SoundPlayer::RATE;
    info.channels = 2;
    info.format = SF_FORMAT_WAV | SF_FORMAT_FLOAT;
    if (SNDFILE* opened = sf_open(file.c_str(), SFM_WRITE, &info))
        return opened;
    throw ScriptError("cannot write " + file.string());
}

}  // namespace

SoundRecorder::SoundRecorder(const std::filesystem::path& file) : m_File(Open(file), sf_close) {}

void SoundRecorder::Connect() {
    SoundPlayer::Get().SetOutput(SoundPlayer::Output::MEMORY);
}

void SoundRecorder::Take() {
    const std::vector<float> heard = SoundPlayer::Get().TakeHeard();
    for (const float sample : heard)
        m_Peak = std::max(m_Peak, std::abs(sample));
    // sf_write_float counts single samples, not stereo frames, so the size is passed undivided.
    if (m_File)
        sf_write_float(m_File.get(), heard.data(), static_cast<sf_count_t>(heard.size()));
}

float SoundRecorder::TakePeak() {
    // Decibels below full scale: a peak of 1 gives 0, and 0.5 about -6.
    return 20 * std::log10(std::max(std::exchange(m_Peak, 0.0f), SILENCE));
}

}  // namespace voyage
