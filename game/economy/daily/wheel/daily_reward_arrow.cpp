/*
 * Swings the arrow to its target angle and back to 0.
 */
#include "game/economy/daily/wheel/daily_reward_arrow.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"

namespace voyage {

void DailyRewardArrow::Describe(Members& members) {
    members.Field("m_TargetOrientation", m_TargetOrientation);
    members.Field("m_SpeedFactor", m_SpeedFactor);
}

void DailyRewardArrow::StartAnim(float i_Interval) {
    AudioManager::Instance()->Play(AudioID_Global::sfx_WheelSpin);
    // A shorter interval gives a faster swing; the lower bound prevents a division by zero.
    m_Speed = m_SpeedFactor / std::max(i_Interval, Time::FIXED_STEP);
    m_Goal = m_TargetOrientation;
}

void DailyRewardArrow::FrameStep() {
    const float before = Object().Turn().z;
    // Moves by at most m_Speed: towards 30 at 12 a step it goes 12, 24, 30, then 18, 6, 0.
    const float angle = std::clamp(m_Goal, before - m_Speed, before + m_Speed);
    Object().SetTurn({0, 0, angle});
    if (angle == m_Goal)
        m_Goal = 0;
}

}  // namespace voyage
