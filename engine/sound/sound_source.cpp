/*
 * Works out where a sound is from the clock and never asks the device. The progress at one moment
 * is stored with its time, and what has passed since then is added by unscaled time, sample rate
 * and pitch. Play, Resume, SetTime and SetLooping end in Continue, which stores a new starting
 * point, counts a jump so that a voice still reading at the old place is given up, and asks the
 * player for a voice if the source is playing.
 */
#include "engine/sound/sound_source.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/component_types.h"
#include "engine/scene/time.h"
#include "engine/sound/mixer.h"
#include "engine/sound/sound_player.h"

namespace voyage {

void SoundSource::Describe(Members& members) {
    members.Field("sound", m_Clip);
    members.Field("loop", m_IsLooping);
    members.Field("mute", m_IsMuted);
    members.Field("volume", m_Volume);
    members.Field("pitch", m_Pitch);
    members.Field("pan", m_Pan);
    members.Field("group", m_Output);
}

void SoundSource::SetClip(const SoundClip& clip) {
    Stop();
    m_Clip = clip;
}

void SoundSource::SetLooping(bool loops) {
    // Taken while the old setting holds, so that the rounds of a loop are folded away: in a clip
    // of 1000 samples, a progress of 2500 becomes 500. Left at 2500, a sound that stops looping
    // would count as ended.
    const double place = Position();
    m_IsLooping = loops;
    Continue(place);
}

void SoundSource::SetPitch(float pitch) {
    // What was played so far is settled at the old pitch, as Progress applies the present one to
    // all the time since m_ProgressTime.
    m_Progress = Progress();
    m_ProgressTime = Time::UnscaledNow();
    m_Pitch = pitch;
}

void SoundSource::Play(float delay) {
    if (m_Clip.SampleCount() == 0 || !IsRunning())
        return;
    m_State = State::PLAYING;
    // A delay is a start before sample 0. Two seconds at a rate of 44100 and pitch 1 begin at
    // -88200, and the clock reaches 0 when they are over. The pitch belongs in it because progress
    // runs at that speed.
    Continue(-static_cast<double>(delay) * m_Clip.SampleRate() * m_Pitch);
}

void SoundSource::Pause() {
    if (!IsPlaying())
        return;
    m_Progress = Progress();
    m_State = State::PAUSED;
}

void SoundSource::Resume() {
    if (m_State != State::PAUSED)
        return;
    m_State = State::PLAYING;
    Continue(m_Progress);
}

void SoundSource::Stop() {
    m_State = State::STOPPED;
    m_Progress = 0;
}

void SoundSource::SetTime(float seconds) {
    Continue(static_cast<double>(seconds) * m_Clip.SampleRate());
}

bool SoundSource::IsPlaying() const {
    return m_State == State::PLAYING && (m_IsLooping || Progress() < m_Clip.SampleCount());
}

int SoundSource::Position() const {
    const double progress = std::max(0.0, Progress());
    if (m_IsLooping && m_Clip)
        return static_cast<int>(std::fmod(progress, m_Clip.SampleCount()));
    return progress < m_Clip.SampleCount() ? static_cast<int>(progress) : 0;
}

double SoundSource::Progress() const {
    if (m_State != State::PLAYING)
        return m_Progress;
    return m_Progress + (Time::UnscaledNow() - m_ProgressTime) * m_Clip.SampleRate() * m_Pitch;
}

void SoundSource::Continue(double progress) {
    m_Progress = progress;
    m_ProgressTime = Time::UnscaledNow();
    ++m_Jumps;
    if (m_State == State::PLAYING && SoundPlayer::Exists())
        SoundPlayer::Get().Add(*this);
}

void SoundSource::Disabled() {
    Stop();
}

void RegisterSoundComponents(ComponentTypes& types) {
    types.Add<SoundSource>();
}

}  // namespace voyage
