/*
 * Moves the first child of its object behind the object's clipped rectangle, by drag, wheel and
 * fling. Dragged sets the place directly, while the wheel only adds speed. LateStep then measures
 * the speed of a drag, stops under a held pointer or lets Glide carry the content on, and last
 * reports a changed place. Limits on either axis, 0 for x and 1 for y, come from a fresh Span, so
 * they follow changes of size.
 */
#include "engine/ui/scroll_view.h"

#include <algorithm>
#include <cmath>

#include <glm/common.hpp>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "engine/ui/interface_objects.h"

namespace voyage {
namespace {

constexpr float KEPT_AFTER_SECOND = 0.135f;  ///< of the speed of a fling
constexpr float SPRING = 20;                 ///< how quickly the content comes back from beyond its ends
constexpr float ROUNDING = 0.01f;
constexpr float WHEEL_SPEED = 500;  ///< units a second for each step

}  // namespace

/// The view and its content along one axis, in the view's space.
struct ScrollView::Span {
    float m_ViewLow, m_ViewSize, m_Low, m_Size;

    float Hidden() const { return m_Size - m_ViewSize; }
    /// How far the content has to go back to cover the view.
    float WayBack() const {
        // For a view from 0 to 100 and content 200 long: content starting at 10 has to go -10,
        // starting at -120 it ends at 80 and has to go 20, and starting at -50 it covers the view
        // and stays. This needs content at least as long as the view, which SpanOf provides.
        const float low = m_ViewLow - m_Low, high = low + m_ViewSize - m_Size;
        return low < -ROUNDING ? low : high > ROUNDING ? high : 0;
    }
};

SceneObject* ScrollView::Content() const {
    return Object().ChildCount() ? &Object().Child(0) : nullptr;
}

void ScrollView::SetDirections(bool horizontal, bool vertical) {
    m_Horizontal = horizontal;
    m_Vertical = vertical;
}

ScrollView::Span ScrollView::SpanOf(int axis) const {
    const SceneObject& content = *Content();
    const Rect view = Object().LocalRect(), inner = content.LocalRect();
    const float viewSize = axis ? view.height : view.width;
    const float scale = content.Scale()[axis];
    Span span{axis ? view.y : view.x, viewSize, content.Position()[axis] + scale * (axis ? inner.y : inner.x),
              scale * (axis ? inner.height : inner.width)};
    if (span.m_Size < viewSize) {  // then its pivot says where it rests
        // Widens short content to the view's size around its resting place. Content of 50 in a
        // view of 100 with pivot 1 has its low end moved down by 50, so it counts as at rest when
        // it touches the high end.
        span.m_Low -= (viewSize - span.m_Size) * content.Layout().m_Pivot[axis];
        span.m_Size = viewSize;
    }
    return span;
}

Vector2 ScrollView::NormalizedPosition() const {
    Vector2 position{0, 0};
    for (int axis = 0; Content() && axis < 2; ++axis)
        if (const Span span = SpanOf(axis); span.Hidden() > 0)
            position[axis] = (span.m_ViewLow - span.m_Low) / span.Hidden();
    return position;
}

void ScrollView::SetNormalizedPosition(Vector2 position) {
    if (!Content())
        return;
    Vector2 place = Place();
    for (int axis = 0; axis < 2; ++axis) {
        const Span span = SpanOf(axis);
        place[axis] += span.m_ViewLow - position[axis] * span.Hidden() - span.m_Low;
    }
    StopMovement();
    SetPlace(place);
}

Vector2 ScrollView::Place() const {
    // Reads through Content() unchecked, so callers test it first.
    return Content()->Position();
}

void ScrollView::SetPlace(Vector2 place) {
    Content()->SetPosition({place, Content()->Position().z});
}

void ScrollView::Describe(Members& members) {
    members.Field("horizontal", m_Horizontal);
    members.Field("vertical", m_Vertical);
}

void ScrollView::Created() {
    // This flag is what makes an InterfaceWalk clip the children.
    Object().SetClips(true);
}

void ScrollView::Enabled() {
    m_Velocity = {0, 0};
    // Taking the present place as the last one keeps LateStep from reporting a move that happened
    // while disabled.
    if (Content())
        m_LastPlace = Place();
}

bool ScrollView::DragBegan(PointerEvent& event) {
    if (!Content())
        return false;
    m_IsDragged = true;
    // Remembers how far the content lies from the pointer, so that it does not jump to the pointer
    // when the drag begins.
    m_DragOffset = Place() - FromView(Object(), event.m_Place);
    return true;
}

void ScrollView::Dragged(PointerEvent& event) {
    if (!Content())
        return;
    const Vector2 wanted = FromView(Object(), event.m_Place) + m_DragOffset;
    Vector2 place = Place();
    for (int axis = 0; axis < 2; ++axis) {
        if (!(axis ? m_Vertical : m_Horizontal))
            continue;
        Span span = SpanOf(axis);
        // The span is moved to where the pointer wants the content, to see how far that would go
        // beyond an end. Starting from the wanted place keeps the resistance from piling up over
        // frames.
        span.m_Low += wanted[axis] - place[axis];
        const float beyond = -span.WayBack(), size = std::max(span.m_ViewSize, 1.0f);
        // Resistance grows with distance: in a view of 100, pulling 100 too far moves the content
        // only about 35, and it never gets a full view size away. The least size of 1 prevents a
        // division by zero.
        const float given = (1 - 1 / (std::abs(beyond) * 0.55f / size + 1)) * size;
        place[axis] = wanted[axis] - beyond + std::copysign(given, beyond);
    }
    SetPlace(place);
}

void ScrollView::DragEnded(PointerEvent&) {
    m_IsDragged = false;
}

bool ScrollView::WheelTurned(PointerEvent&, float steps) {
    if (!m_Horizontal && !m_Vertical)
        return false;
    // Steps add to the speed, and vertical goes first when both directions are on. From rest, one
    // step glides about 250 units if no end is in the way.
    m_Velocity[m_Vertical ? 1 : 0] -= (m_Vertical ? steps : -steps) * WHEEL_SPEED;
    return true;
}

void ScrollView::LateStep() {
    if (!Content())
        return;
    const float seconds = Time::UnscaledDelta();
    if (m_IsDragged) {
        // Mixes new speed in by frame time, a fifth at 0.02 seconds, so one uneven frame does not
        // decide the fling. A frame without duration would divide by zero.
        if (seconds > 0)
            m_Velocity = glm::mix(m_Velocity, (Place() - m_LastPlace) / seconds, std::min(1.0f, seconds * 10));
    } else if (EventSystem::Get().IsHeld(Object())) {
        StopMovement();
    } else {
        for (int axis = 0; axis < 2; ++axis)
            if (axis ? m_Vertical : m_Horizontal)
                Glide(axis, seconds);
    }
    if (Place() != m_LastPlace) {
        // Updated before the event, so that a listener that moves the content again causes another
        // report in the next step.
        m_LastPlace = Place();
        m_ValueChanged.Raise(NormalizedPosition());
    }
}

void ScrollView::Glide(int axis, float seconds) {
    const float beyond = -SpanOf(axis).WayBack();
    float& speed = m_Velocity[axis];
    if (beyond == 0 && speed == 0)
        return;
    Vector2 place = Place();
    if (beyond == 0) {
        // The power makes the slowing independent of the frame rate. It alone would never reach
        // zero, hence the cut below 1.
        speed *= std::pow(KEPT_AFTER_SECOND, seconds);
        if (std::abs(speed) < 1)
            speed = 0;
        place[axis] += speed * seconds;
    } else if (std::abs(beyond) < 0.1f) {
        speed = 0;
        place[axis] -= beyond;
    } else {  // a spring that comes to rest without swinging
        // The exact course of the spring, not a step by step estimate, so long frames do not throw
        // it off. From 10 beyond at rest, 0.05 seconds give a pull of 10 and leave 20 * 0.368,
        // about 7.4.
        const float pull = (speed + SPRING * beyond) * seconds;
        const float left = std::exp(-SPRING * seconds);
        place[axis] += (beyond + pull) * left - beyond;
        speed = (speed - SPRING * pull) * left;
    }
    SetPlace(place);
}

}  // namespace voyage
