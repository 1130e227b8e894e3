#pragma once

#include "game/audio/audio_event_base.h"

namespace voyage {

/// Starts an event after a wait of random length. One that loops waits anew whenever the event has ended.
class AudioRandomStart : public AudioEventBase {
public:
    void Describe(Members& members) override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override { return IsEnabled() || IsSounding() || m_Pause; }
    void Mute(bool i_Mute) override;
    void SetVolume(float i_Factor) override;

protected:
    void FrameStep() override;

private:
    bool IsSounding() const { return m_AudioEvent->IsPlaying(); }
    void BeginWait();
    void CallbackAudioEnded(AudioEventBase* event);

    bool m_Loop = false;
    Ref<AudioEventBase> m_AudioEvent;
    float m_StartTime = 0;   ///< seconds that it waits at least
    float m_RandomPart = 5;  ///< and at most that many more
    Ref<SceneObject> m_PlayPosition;
    float m_TimeToStart = 0;
    bool m_SoundStopped = false;
};

}  // namespace voyage
