#pragma once

#include <vector>

#include "game/audio/audio_event_base.h"

namespace voyage {

/// Starts events at fixed seconds of game time after its own start. At the end of such a pass it stops them, or begins
/// the next.
class AudioOffset : public AudioEventBase {
public:
    void Describe(Members& members) override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override { return IsEnabled() || m_Pause; }
    void Mute(bool i_Mute) override;
    void SetVolume(float i_Factor) override;

    float Timer() const { return m_Timer; }

protected:
    void FrameStep() override;

private:
    struct AudioEventCollection : Record {
        Ref<AudioEventBase> m_AudioEvent;
        float m_TimeOffset = 0;

        void Describe(Members& members) override;
    };

    /// Each once, however often it is listed.
    std::vector<AudioEventBase*> PlayingEvents() const;
    void BeginPass();

    float m_TimeMax = 10;
    std::vector<AudioEventCollection> m_AudioEventList;  ///< the earliest first
    bool m_Looping = false;
    std::size_t m_CurrentIndex = 0;  ///< the next to start
    float m_Timer = 0;
};

}  // namespace voyage
