#pragma once

#include "engine/scene/component.h"
#include "engine/sound/sound_clip.h"

namespace voyage {

class ComponentTypes;
struct MixerGroup;

/// Plays one clip at a time. Its position follows the unscaled game time, with or without a sound device, so that
/// whatever waits for a sound's end goes on the same way everywhere. A source that is switched off falls silent.
class SoundSource : public Component {
public:
    void Describe(Members& members) override;

    const SoundClip& Clip() const { return m_Clip; }
    void SetClip(const SoundClip& clip);
    bool IsLooping() const { return m_IsLooping; }
    void SetLooping(bool loops);
    float Volume() const { return m_Volume; }
    void SetVolume(float volume) { m_Volume = volume; }
    bool IsMuted() const { return m_IsMuted; }
    void SetMuted(bool muted) { m_IsMuted = muted; }
    float Pitch() const { return m_Pitch; }
    void SetPitch(float pitch);
    float Pan() const { return m_Pan; }
    void SetPan(float pan) { m_Pan = pan; }  ///< -1 is left, 1 is right; music in two channels stays as it is
    const MixerGroup* Output() const { return m_Output; }
    void SetOutput(const MixerGroup* group) { m_Output = group; }

    /// From the beginning, at once or after seconds.
    void Play(float delay = 0);
    void Pause();
    void Resume();
    void Stop();
    bool IsPlaying() const;  ///< false while it is paused
    int Position() const;    ///< in samples of the clip
    void SetTime(float seconds);

protected:
    void Disabled() override;

private:
    friend class Voice;
    enum class State { STOPPED, PLAYING, PAUSED };

    /// In samples: below 0 before a delayed start, beyond the end of the clip when it loops.
    double Progress() const;
    void Continue(double progress);

    SoundClip m_Clip;
    bool m_IsLooping = false;
    bool m_IsMuted = false;
    float m_Volume = 1;
    float m_Pitch = 1;
    float m_Pan = 0;
    const MixerGroup* m_Output = nullptr;

    State m_State = State::STOPPED;
    double m_Progress = 0;      ///< as it was at that time
    double m_ProgressTime = 0;  ///< unscaled game time
    unsigned m_Jumps = 0;       ///< how often it went on at another place, so that the voice can follow
};

void RegisterSoundComponents(ComponentTypes& types);

}  // namespace voyage
