#pragma once

#include <array>
#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class DailyRewardArrow;
class DailyRewardWheelReward;
class Text;

/// The prize wheel itself, with the button that pays for a spin. It draws the prize when a spin begins, and then turns
/// so that this field stops under the pointer. It turns also while a level stands still.
class DailyRewardSpinView : public Component {
public:
    static constexpr int DivisionAmount = 8;

    /// Puts a prize on each field.
    void Init();
    /// Answers the prize. Spins are counted from 1; the callback runs when the wheel stands.
    Reward StartSpinning(const Callback<>& i_Callback, int i_SpinCount);
    /// The button takes a free spin if there is one, else coins or a purchase.
    void SetSpinAgainButtonEnabled(bool i_Enabled, bool i_IsRespin);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    enum class State { Idle, Accelerating, Spinning, Decelerating, Done };
    using Chances = std::array<std::int64_t, DivisionAmount>;  ///< running sums

    const Chances& ChancesFor(int spinCount) const;
    void Enter(State state);
    void Decelerate(float seconds);
    void TurnBy(float degrees);

    std::vector<Ref<DailyRewardWheelReward>> m_WheelRewards;  ///< against the clock, from the top
    Ref<SceneObject> m_Wheel;
    Ref<DailyRewardArrow> m_Arrow;
    Ref<SceneObject> m_SpinAgainButton, m_SpinAgainButtonWithCoins, m_SpinAgainButtonWithFreeSpins;
    Ref<Text> m_BtnSpinAgainLabel;
    Ref<Text> m_BtnSpinAgainButtonWithCoinsLabel, m_BtnSpinAgainCoinLabel;
    Ref<Text> m_BtnSpinAgainButtonWithFreeSpinsLabel, m_SpinAgainButtonWithFreeSpinsCountLabel;
    float m_AcceleratingTime = 0.5f, m_SpinningTime = 2;
    float m_RestTime = 0.6f;                  ///< the player sees where it stands before the prize covers it
    float m_MaxSpeed = 720, m_MinSpeed = 40;  ///< degrees a second

    Chances m_Chances{}, m_RespinChances{}, m_ThresholdChances{};
    Callback<> m_Callback;
    State m_State = State::Idle;
    float m_SpinTimer = 0;  ///< seconds in this state
    int m_RewardIndex = -1;
    float m_Angle = 0;  ///< turned with the clock, 0 to 360; field i is under the pointer at 45 i
    float m_SlowDownAngle = 0, m_SlowDownLeft = 0;
    double m_LastAnimTime = 0;  ///< of the pointer
};

}  // namespace voyage
