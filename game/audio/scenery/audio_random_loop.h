#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/audio/audio_ids.h"

namespace voyage {

/// Plays a sound again and again with random pauses, on night levels only. It may wait for other sounds and keep to the
/// time in which one of them plays, and it may send its sound across the screen.
class AudioRandomLoop : public Component {
public:
    /// Now, and then on after each pause.
    void PlayEvent();
    void StopEvent();

    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;
    void Destroyed() override { StopEvent(); }

private:
    bool IsNightHere() const;
    bool IsWaitingEventPlaying() const;
    void PlayEventDelayed();
    Routine DoDisplacement(Vector3 startOffset, float speed, float duration);

    AudioID_Global m_Event = AudioID_Global::NONE;
    std::vector<AudioID_Global> m_WaitForEvent;
    bool m_IsPlayingAtNight = true;  ///< without it, it never plays
    float m_Min = 0, m_Max = 0;      ///< seconds from one start to the next
    float m_MoveTime = 10;           ///< despite its name, the factor of the direction
    float m_MoveSpeed = 5;           ///< despite its name, the seconds that a moving sound lasts
    Vector3 m_MoveStartOffset{0, 0, 0};
    Vector3 m_MoveDirection{0, 0, 0};

    bool m_IsWaitingToPlay = false;
    Vector3 m_ScreenCenter{0, 0, 0};
};

}  // namespace voyage
