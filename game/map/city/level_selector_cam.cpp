/*
 * Moves the camera of a city by a single number, the progression, which UpdateCamProgression turns
 * into a place on the spline, the state of the cycle and the mix of two music volumes. A state
 * machine decides who may change it: wheel and pointer while Idle or Moving, a requested trip
 * while MovingTo, and nobody during SpecialFeedbacks. Input is gathered in the frame step, while
 * dragging and flinging are worked out in the fixed step. A trip set up by MoveToSplinePerc ends
 * in Arrive, which goes back to Idle and then tells the caller.
 */
#include "game/map/city/level_selector_cam.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include <glm/common.hpp>

#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "engine/world/spline.h"
#include "game/audio/audio_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/map/city/cycle_manager.h"

namespace voyage {
namespace {

constexpr int MOST_WINDOWS = 2;          // with more of them open the map belongs to a popup
constexpr float SPEED_PER_UNIT = 0.01f;  // of the pointer's way in the view
constexpr float SPEED_PER_WHEEL_STEP = 1;
constexpr float LEAST_SPEED = 0.001f;
constexpr float ARRIVED = 0.001f;

bool IsMapFree() {
    return EventSystem::Get().IsEnabled() && WindowManager::Instance()->GetWindowCount() <= MOST_WINDOWS;
}

/// One step towards a target: soft at the end, never past it.
float Approach(float from, float to, float maxSpeed) {
    constexpr float SMOOTH_TIME = 0.05f;
    // The fraction stands in for (1 + x) * exp(-x), the part of the way that is still left. At 60
    // frames a second x is about 0.67 and 0.855 is left, so a frame covers some 14.5% of the way.
    const float x = 2 / SMOOTH_TIME * Time::Delta();
    const float rest = (1 + x) / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    // The speed limit works by shortening the way that is seen: with a maxSpeed of 0.5 no more
    // than 0.025 of the road counts, however far the target is.
    const float way = std::clamp(to - from, -maxSpeed * SMOOTH_TIME, maxSpeed * SMOOTH_TIME);
    return from + way * (1 - rest);
}

}  // namespace

void LevelSelectorCam::Describe(Members& members) {
    members.Field("m_Spline", m_Spline);
    members.Field("m_ScrollSpeed", m_ScrollSpeed);
    members.Field("m_DecelarationSpeed", m_DecelarationSpeed);
    members.Field("m_MaxSpeed", m_MaxSpeed);
    members.Field("m_DelayBeforeOpeningPreview", m_DelayBeforeOpeningPreview);
    members.State("m_CamProgression", m_CamProgression);
    members.State("m_Locked", m_Locked);
}

void LevelSelectorCam::Created() {
    struct Step {
        State m_State;
        StateMachine::CallbackType m_Type;
        void (LevelSelectorCam::*m_Call)();
    };
    for (const State state : {State::Idle, State::Moving, State::MovingTo, State::SpecialFeedbacks})
        m_SM.AddState(static_cast<int>(state));
    // SpecialFeedbacks gets no callback, and that alone keeps the camera still until another state
    // is set.
    for (const auto& [state, type, call] :
         {Step{State::Idle, StateMachine::UPDATE, &LevelSelectorCam::Idle_Update},
          Step{State::Moving, StateMachine::ENTER, &LevelSelectorCam::Moving_Enter},
          Step{State::Moving, StateMachine::FIXED_UPDATE, &LevelSelectorCam::Moving_FixedUpdate},
          Step{State::MovingTo, StateMachine::ENTER, &LevelSelectorCam::MovingTo_Enter},
          Step{State::MovingTo, StateMachine::UPDATE, &LevelSelectorCam::MovingTo_Update}})
        m_SM.AddCallback(static_cast<int>(state), type, {this, call});
    SetIdle();
}

const Spline& LevelSelectorCam::GetSpline() const {
    return *m_Spline;
}

bool LevelSelectorCam::CanScroll() const {
    const auto state = static_cast<State>(m_SM.CurrentState());
    return state != State::MovingTo && state != State::SpecialFeedbacks;
}

void LevelSelectorCam::UpdateCamProgression(float i_Progression, bool i_Init) {
    // Callers may pass sums that overshoot: 1.2 becomes 1, so a fling stops at the end of the
    // road. At 0.25 the first music plays at 0.75 and the second at 0.25.
    m_CamProgression = std::clamp(i_Progression, 0.0f, 1.0f);
    CycleManager::Instance()->UpdateProgression(m_CamProgression, i_Init);
    Object().SetWorldPosition(m_Spline->Position(m_CamProgression));
    AudioManager::Instance()->SetVolume_City1(1 - m_CamProgression);
    AudioManager::Instance()->SetVolume_City2(m_CamProgression);
}

/// As in lists it goes on when it's turned towards the player.
void LevelSelectorCam::TakeWheel() {
    if (CanScroll() && IsMapFree())
        m_SpeedFromWheel -= Input::Get().Scrolled() * SPEED_PER_WHEEL_STEP;
}

void LevelSelectorCam::FrameStep() {
    TakeWheel();
    m_SM.OnUpdate();
}

void LevelSelectorCam::Idle_Update() {
    if (m_SpeedFromWheel != 0 || (Input::Get().IsDown() && IsMapFree()))
        SetState(State::Moving);
}

void LevelSelectorCam::Moving_Enter() {
    ResetSpeed();
    // Must follow ResetSpeed, which forgets the pointer.
    m_LastMousePos = Input::Get().Pointer();
}

void LevelSelectorCam::ResetSpeed() {
    m_Speed = 0;
    m_LastMousePos.reset();
    m_ResetSpeed = false;
}

void LevelSelectorCam::Moving_FixedUpdate() {
    const bool isHeld = Input::Get().IsDown();
    if (isHeld) {
        if (m_ResetSpeed)
            ResetSpeed();
        const Vector2 pointer = Input::Get().Pointer();
        // Without a last position the pointer is compared with itself and adds nothing, so a new
        // touch doesn't make the map jump. Moving from y 300 to 250 adds 0.5.
        m_Speed += (m_LastMousePos.value_or(pointer).y - pointer.y) * SPEED_PER_UNIT;
        m_LastMousePos = pointer;
    } else {
        m_LastMousePos.reset();
    }
    // The exchange uses up the wheel's share, so it counts once even when several fixed steps fall
    // into one frame.
    m_Speed = std::clamp(m_Speed + std::exchange(m_SpeedFromWheel, 0), -m_MaxSpeed, m_MaxSpeed);
    const float progression = m_CamProgression + m_Speed * m_ScrollSpeed;
    m_Speed *= m_DecelarationSpeed;
    // Multiplying alone would hardly ever reach zero, and Moving ends only at zero. With a factor
    // of 0.9, a speed of 0.5 is cut off after 59 steps.
    if (std::abs(m_Speed) <= LEAST_SPEED)
        m_Speed = 0;
    UpdateCamProgression(progression, false);
    if (isHeld && IsMapFree())
        return;
    // Reached when the pointer is up or a popup has taken the map. The fling runs on, and the next
    // held step starts again from zero; while a popup is open that happens in each held step, so a
    // drag there moves nothing.
    m_ResetSpeed = true;
    if (m_Speed == 0)
        SetIdle();
}

void LevelSelectorCam::MoveToSplinePerc(float i_Target, float i_Delay, float i_MaxSpeed, const Mover& i_Mover,
                                        const Callback<>& i_Started, const Callback<>& i_Done) {
    m_Mover = i_Mover;
    // Already there: both callbacks run before this method returns, without the delays and without
    // a change of state. During another trip m_Locked prevents this shortcut, and the new trip
    // replaces the callbacks of the old one.
    if (i_Target == m_CamProgression && !m_Locked) {
        i_Started();
        CarryMover(1);
        i_Done();
        return;
    }
    m_MovingToStartedCallback = i_Started;
    m_MovingToDoneCallback = i_Done;
    m_MovingTarget = i_Target;
    m_MoveToMaxSpeed = i_MaxSpeed;
    m_Timer = i_Delay;
    m_TimerOpenPreview = m_DelayBeforeOpeningPreview;
    m_Locked = true;
    SetState(State::MovingTo);
}

void LevelSelectorCam::MovingTo_Enter() {
    // A leftover turn of the wheel would send Idle straight into Moving after the arrival.
    m_SpeedFromWheel = 0;
    m_MovingFrom = m_MovingCurrent = m_CamProgression;
}

void LevelSelectorCam::MovingTo_Update() {
    if (WindowManager::Instance()->GetWindow(WindowID::TransitionWindow))
        return;
    m_Timer -= Time::Delta();
    if (m_Timer > 0)
        return;
    // Emptied as it is called, so the start is told once although this line runs in each frame of
    // the trip.
    std::exchange(m_MovingToStartedCallback, {})();
    m_MovingCurrent = Approach(m_MovingCurrent, m_MovingTarget, m_MoveToMaxSpeed);
    UpdateCamProgression(m_MovingCurrent, false);
    if (std::abs(m_MovingTarget - m_MovingCurrent) <= ARRIVED)
        return Arrive();
    const float whole = std::abs(m_MovingTarget - m_MovingFrom), way = std::abs(m_MovingCurrent - m_MovingFrom);
    // The mover goes in a straight line by the camera's share of its trip: from 0.2 to 0.6, at
    // 0.3, it has done a quarter.
    CarryMover(way < whole ? way / whole : 1);
}

void LevelSelectorCam::CarryMover(float part) const {
    if (m_Mover.m_Trans)
        m_Mover.m_Trans->SetWorldPosition(glm::mix(m_Mover.m_From, m_Mover.m_To, part));
}

void LevelSelectorCam::Arrive() {
    CarryMover(1);
    // MovingTo_Update comes here each frame until the wait is over; the state stays MovingTo
    // meanwhile, so the map can't be dragged.
    m_TimerOpenPreview -= Time::Delta();
    if (m_TimerOpenPreview > 0)
        return;
    // Idle comes before the callback, so that a new trip or SpecialFeedbacks begun by the callback
    // isn't undone.
    SetIdle();
    std::exchange(m_MovingToDoneCallback, {})();
}

}  // namespace voyage
