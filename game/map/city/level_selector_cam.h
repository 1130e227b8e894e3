#pragma once

#include <optional>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/core/managers/state_machine.h"

namespace voyage {

class Spline;

/// Carries the camera of a city along its road. The whole place of the camera is one number, from 0 at the first level
/// to 1 at the last: the player drags and flings it or turns the wheel, and the map moves it to a level, with the
/// player's figure on the way. Lives as long as the map.
class LevelSelectorCam : public Component {
public:
    enum class State { Idle, Moving, MovingTo, SpecialFeedbacks };

    /// Something that is carried along, from one place of the world to another.
    struct Mover {
        Ref<SceneObject> m_Trans;
        Vector3 m_From, m_To;
    };

    /// Whether the map may be dragged and tapped.
    bool CanScroll() const;
    void SetIdle() {
        m_Locked = false;
        SetState(State::Idle);
    }
    /// Stands still while the map shows something.
    void SpecialFeedbacks() { SetState(State::SpecialFeedbacks); }

    float CamProgression() const { return m_CamProgression; }
    /// `i_Init` for a jump.
    void UpdateCamProgression(float i_Progression, bool i_Init);
    void GoToSplinePerc(float i_Perc) { UpdateCamProgression(i_Perc, true); }
    void IncSplinePerc(float i_Delta) { UpdateCamProgression(m_CamProgression + i_Delta, true); }
    /// Moves there gently. The callbacks come when the way begins and some time after its end.
    void MoveToSplinePerc(float i_Target, float i_Delay, float i_MaxSpeed, const Mover& i_Mover,
                          const Callback<>& i_Started, const Callback<>& i_Done);
    const Spline& GetSpline() const;

    void Describe(Members& members) override;

    bool m_Locked = false;  ///< on the way to a level, or about to go

protected:
    void Created() override;
    void FrameStep() override;
    void FixedStep() override { m_SM.OnFixedUpdate(); }

private:
    void SetState(State state) { m_SM.SetState(static_cast<int>(state)); }

    void TakeWheel();
    void Idle_Update();
    void Moving_Enter();
    void Moving_FixedUpdate();
    void MovingTo_Enter();
    void MovingTo_Update();
    void ResetSpeed();
    void CarryMover(float part) const;
    void Arrive();

    StateMachine m_SM;
    Ref<Spline> m_Spline;
    float m_CamProgression = 0;

    // Dragging
    float m_ScrollSpeed = 0;        ///< of the way, for each unit of speed in a step
    float m_DecelarationSpeed = 0;  ///< what is left of the speed after a step
    float m_MaxSpeed = 0;
    float m_Speed = 0;
    float m_SpeedFromWheel = 0;  ///< for the next step
    std::optional<Vector2> m_LastMousePos;
    bool m_ResetSpeed = false;  ///< the next touch stops the map

    // On the way to a level
    Mover m_Mover;
    Callback<> m_MovingToStartedCallback;
    Callback<> m_MovingToDoneCallback;
    float m_MovingTarget = 0;
    float m_MovingFrom = 0;
    float m_MovingCurrent = 0;
    float m_MoveToMaxSpeed = 0.5f;
    float m_Timer = 0;                      ///< seconds until it begins
    float m_DelayBeforeOpeningPreview = 0;  ///< seconds between the arrival and the end
    float m_TimerOpenPreview = 0;
};

}  // namespace voyage
