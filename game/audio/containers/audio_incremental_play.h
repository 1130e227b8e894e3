#pragma once

#include <vector>

#include "game/audio/audio_event_base.h"

namespace voyage {

/// Plays the next event of a rising series each time, and stays on the last. A stop takes it back to the first; timers
/// may do so too, step by step or at once. While a timer runs it counts as playing, so that only a forced play gets
/// through.
class AudioIncrementalPlay : public AudioEventBase {
public:
    void Describe(Members& members) override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override;
    void SetVolume(float i_Factor) override;

protected:
    void FrameStep() override;

private:
    void RunTimers() { SetEnabled(m_UseDecrementTimer || m_UseResetTimer); }
    void StopLoopingItem() const;

    std::vector<Ref<AudioEventBase>> m_Sequence;
    float m_TimeBeforeDecrement = 2;
    float m_TimeBeforeReset = 10;
    bool m_UseDecrementTimer = false;
    bool m_UseResetTimer = false;

    Ref<AudioEventBase> m_CurrentSequenceItem;
    std::size_t m_CurrentIndex = 0;  ///< the next to play
    float m_WorkTimeBeforeDecrement = 0;
    float m_WorkTimeBeforeReset = 0;
};

}  // namespace voyage
