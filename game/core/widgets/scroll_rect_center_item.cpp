/*
 * Notices a drag by the scroll view moving while the pointer is down, and on release picks an item
 * and steers the content until that item lies on this object. onValueChanged records the position
 * and the drag, FrameStep sees the release and fixes the target once, and Steer then moves a step
 * each frame. A new drag cancels the steering.
 */
#include "game/core/widgets/scroll_rect_center_item.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/scroll_view.h"

namespace voyage {
namespace {

constexpr float SETTLING_TIME = 1.5f;  ///< what moves the content until then is the window, not the player
constexpr float ARRIVED = 1.5f;

}  // namespace

// With the default factors an error of 100 gives a step of 15. The early return keeps a frame of
// no length from dividing by zero.
float PID::Update(float setpoint, float actual, float timeFrame) {
    if (timeFrame <= 0)
        return 0;
    const float error = setpoint - actual;
    integral += error * timeFrame;
    // The exchange yields the previous error while storing this one: 10, then 7 after 0.1 seconds,
    // gives -30.
    const float derivative = (error - std::exchange(lastError, error)) / timeFrame;
    return error * pFactor + integral * iFactor + derivative * dFactor;
}

void PID::Describe(Members& members) {
    members.Field("pFactor", pFactor);
    members.Field("iFactor", iFactor);
    members.Field("dFactor", dFactor);
}

void ScrollRect_CenterItem::Describe(Members& members) {
    members.Field("m_PID", m_PID);
}

void ScrollRect_CenterItem::Started() {
    m_ScrollRect = Object().Get<ScrollView>();
    StartRoutine(WaitInitDone());
}

Routine ScrollRect_CenterItem::WaitInitDone() {
    co_await Seconds(SETTLING_TIME);
    m_ScrollRect->m_ValueChanged.Add({this, &ScrollRect_CenterItem::onValueChanged});
}

void ScrollRect_CenterItem::onValueChanged(Vector2 position) {
    m_LastPos = position;
    if (Input::Get().IsDown()) {
        m_CenterItem = false;
        m_BeingDrag = true;
    }
}

const SceneObject& ScrollRect_CenterItem::Items() const {
    return m_ScrollRect->Content()->Child(0);
}

int ScrollRect_CenterItem::Axis() const {
    return m_ScrollRect->IsVertical() ? 1 : 0;
}

// With 4 items a way of 0.6 gives 2.4, so item 2; a way of 1 gives 4 and is clamped to 3. An empty
// list gives 0.
int ScrollRect_CenterItem::GetCurrentItem() const {
    const int count = Items().ChildCount();
    const float way = m_ScrollRect->IsVertical() ? 1 - m_LastPos.y : m_LastPos.x;  // columns begin at the top
    return std::clamp(static_cast<int>(way * static_cast<float>(count)), 0, std::max(count - 1, 0));
}

void ScrollRect_CenterItem::FrameStep() {
    if (m_BeingDrag && !Input::Get().IsDown() && Items().ChildCount() > 0) {
        m_BeingDrag = false;
        m_CenterItem = true;
        // Moving the content by the gap between item and object brings the item onto the object.
        const Vector3 way = Object().WorldPosition() - Items().Child(GetCurrentItem()).WorldPosition();
        m_FinalPos = (m_ScrollRect->Content()->Position() + way)[Axis()];
    }
    if (m_CenterItem)
        Steer();
}

void ScrollRect_CenterItem::Steer() {
    m_ScrollRect->StopMovement();
    Vector3 place = m_ScrollRect->Content()->Position();
    // A reference into the vector, so what is written to it reaches SetPosition below.
    float& along = place[Axis()];
    along += m_PID.Update(m_FinalPos, along, Time::UnscaledDelta());
    if (std::abs(m_FinalPos - along) < ARRIVED) {
        along = m_FinalPos;
        m_CenterItem = false;
    }
    m_ScrollRect->Content()->SetPosition(place);
}

}  // namespace voyage
