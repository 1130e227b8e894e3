#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// The pointer of the prize wheel. Each field that passes knocks it aside, with a tick.
class DailyRewardArrow : public Component {
public:
    /// The shorter the seconds since the last tick, the faster it moves.
    void StartAnim(float i_Interval);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    float m_TargetOrientation = 20;  ///< degrees; it rests at 0
    float m_SpeedFactor = 0.5f;
    float m_Speed = 0;  ///< degrees a frame
    float m_Goal = 0;
};

}  // namespace voyage
