/*
 * Turns the state of the pointer into calls on the targets of the interface. Each frame Step finds
 * the touched object if need be, tells what the pointer left and entered, and then handles press,
 * drag, release and wheel in that order. Presses, drags, clicks and the wheel are offered upwards
 * from the object until one takes them, and whoever took a press or drag is told of its end, even
 * when switched off by then. When the system is disabled or the input is let go, LetGo ends
 * everything without a click.
 */
#include "engine/ui/event_system.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/input/input.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/interface_root.h"
#include "engine/ui/interface_walk.h"

namespace voyage {
namespace {

constexpr float DRAG_THRESHOLD = 10;
constexpr float LEAST_SIDE = 52;
constexpr double TAP_SERIES_SECONDS = 0.8;
constexpr float TAP_SERIES_WIDTH = 12;

bool IsTarget(const SceneObject& object) {
    return std::ranges::any_of(object.Components(), [](const auto& component) {
        return component->IsEnabled() && dynamic_cast<PointerTarget*>(component.get());
    });
}

bool IsModal(const SceneObject& object) {
    const auto* group = object.Get<CanvasGroup>();
    return group && group->IsModal();
}

/// Keeps the last object that feels a point.
class TouchingWalk : public InterfaceWalk {
public:
    explicit TouchingWalk(Vector2 place) : m_Place(place) {}
    SceneObject* m_Found = nullptr;

private:
    // Each find replaces the one before, so what is met last wins. A solid object counts only
    // within its true bounds; targets and modal groups also feel the margin around small ones.
    void Meet(const Seen& seen) override {
        if (!Has(seen, LEAST_SIDE))
            return;
        if ((seen.m_Object.IsSolid() && Has(seen, 0)) || IsTarget(seen.m_Object) || IsModal(seen.m_Object))
            m_Found = &seen.m_Object;
    }
    // There is no test of the place: a faded modal group takes the pointer wherever it is, and so
    // keeps it from what was met before.
    void MeetFaded(SceneObject& object) override {
        if (IsModal(object))
            m_Found = &object;
    }
    bool BeginClip(const Seen& seen) override { return Has(seen, 0); }

    /// A finger is no smaller on a small button: the least side counts in view units.
    bool Has(const Seen& seen, float leastSide) const {
        const Affine& at = seen.m_At;
        Rect place = seen.m_Place;
        // The lengths of the two axes are the scale, so this is in the object's own units. At
        // scale 0.5 a width of 40 lacks 52 / 0.5 - 40 = 64; it grows to 104, which is 52 in the
        // view, by 32 on either side.
        const float spareWidth = leastSide / std::hypot(at.a, at.b) - place.width;
        const float spareHeight = leastSide / std::hypot(at.c, at.d) - place.height;
        if (spareWidth > 0)
            place = {place.x - spareWidth / 2, place.y, place.width + spareWidth, place.height};
        if (spareHeight > 0)
            place = {place.x, place.y - spareHeight / 2, place.width, place.height + spareHeight};
        // An object scaled to nothing has no inverse, so the determinant is compared first.
        return at.a * at.d != at.b * at.c && place.Has(at.Inverse()(m_Place));
    }

    Vector2 m_Place;
};

/// Calls every target on the object. Those that are switched off still learn how something ended.
template <class Call>
void Tell(const Ref<SceneObject>& object, bool withDisabled, const Call& call) {
    if (!object)
        return;
    std::vector<Ref<Component>> components;  // the calls may change the object
    for (const auto& component : object->Components())
        components.emplace_back(component.get());
    // Both conditions are asked just before each call, as an earlier target may have removed or
    // disabled a later component.
    for (const auto& component : components)
        if (component && (withDisabled || component->IsEnabled()))
            if (auto* target = dynamic_cast<PointerTarget*>(component.Get()))
                Guarded("the pointer on " + component->Object().Name(), [&] { call(*target); });
}

/// Asks upwards until an object takes it.
template <class Call>
Ref<SceneObject> Offer(Ref<SceneObject> object, const Call& call) {
    while (object) {
        bool isTaken = false;
        // All targets of one object are asked, even after one has taken it; only the way upwards
        // ends there. An object that is switched off is passed over, and its parents are still
        // asked.
        if (IsInteractable(*object))
            Tell(object, false, [&](PointerTarget& target) { isTaken |= call(target); });
        if (isTaken)
            return object;
        // The call may have destroyed the object, so it is looked at again before asking for its
        // parent.
        object = object ? object->Parent() : nullptr;
    }
    return {};
}

}  // namespace

SceneObject* EventSystem::ObjectAt(Vector2 place) const {
    // One walk goes through all roots, so a find in a later root replaces one in an earlier root.
    TouchingWalk walk(place);
    for (InterfaceRoot* root : InterfaceRoot::All())
        walk.Visit(root->Object());
    return walk.m_Found;
}

bool EventSystem::IsPointerOver() const {
    return ObjectAt(Input::Get().Pointer()) != nullptr;
}

bool EventSystem::IsHeld(const SceneObject& object) const {
    // Goes up from the held object, so a parent counts as held together with what is below it.
    for (const SceneObject* held = m_Held.Get(); held; held = held->Parent())
        if (held == &object)
            return true;
    return false;
}

void EventSystem::Step() {
    const Input& input = Input::Get();
    // Comes before the way out below, so that taps are counted while the system is disabled too.
    if (input.WasPressed())
        CountTap();
    if (!m_IsEnabled || input.WasLetGo())
        return LetGo();
    // Needs the place of the last frame, which the next line overwrites.
    m_Event.m_Move = input.Pointer() - m_Event.m_Place;
    m_Event.m_Place = input.Pointer();
    // The search walks the whole interface, so it is left out while the pointer rests and nothing
    // has changed under it.
    if (m_Event.m_Move != Vector2(0, 0) || input.WasPressed() || input.WasReleased() ||
        m_TouchedAt != Changes::Count()) {
        m_Touched = ObjectAt(m_Event.m_Place);
        m_TouchedAt = Changes::Count();
        Hover();
    }
    if (input.WasPressed())
        Press();
    if (input.IsDown())
        Drag();
    if (input.WasReleased())
        Release();
    if (input.Scrolled() != 0)
        Offer(m_Touched, [&](PointerTarget& target) { return target.WheelTurned(m_Event, input.Scrolled()); });
}

void EventSystem::CountTap() {
    const double time = std::exchange(m_TapTime, Time::UnscaledNow());
    const Vector2 place = std::exchange(m_TapPlace, Input::Get().Pointer());
    // Taps of one series share a number, and each is compared with the one just before it. Taps on
    // one spot at 1.0, 1.5 and 2.0 seconds belong together, though the last comes a second after
    // the first; one at 3.0 begins a new series.
    if (m_TapTime - time >= TAP_SERIES_SECONDS || glm::distance(m_TapPlace, place) >= TAP_SERIES_WIDTH)
        ++m_Event.m_TapSeries;
}

void EventSystem::Hover() {
    std::vector<Ref<SceneObject>> now;
    for (SceneObject* object = m_Touched.Get(); object; object = object->Parent())
        if (IsInteractable(*object))
            now.emplace_back(object);
    // The new list is in place before anyone is called. Only the differences are told, and all
    // leaving comes before any entering.
    const auto before = std::exchange(m_Entered, now);
    for (const auto& object : before)
        if (std::ranges::find(now, object) == now.end())
            Tell(object, true, [&](PointerTarget& target) { target.PointerLeft(m_Event); });
    for (const auto& object : now)
        if (std::ranges::find(before, object) == before.end())
            Tell(object, false, [&](PointerTarget& target) { target.PointerEntered(m_Event); });
}

void EventSystem::Press() {
    m_Event.m_PressPlace = m_Event.m_Place;
    m_Event.m_IsDragging = false;
    // What was touched is held even if nobody takes the press, as a drag or click may still find a
    // taker.
    m_Held = m_Touched;
    m_MayBecomeDrag = true;
    m_Pressed = Offer(m_Held, [&](PointerTarget& target) { return target.PointerPressed(m_Event); });
}

void EventSystem::Drag() {
    if (m_MayBecomeDrag && glm::distance(m_Event.m_Place, m_Event.m_PressPlace) > DRAG_THRESHOLD) {
        // A drag is offered once for each press. If nobody takes it, m_IsDragging stays false and
        // the release can still be a click.
        m_MayBecomeDrag = false;
        m_Dragged = Offer(m_Held, [&](PointerTarget& target) { return target.DragBegan(m_Event); });
        m_Event.m_IsDragging = static_cast<bool>(m_Dragged);
        // When a list takes the drag that began on its button, the button is released at once. The
        // event already says that it is dragging, so the button can tell this from a click.
        if (m_Dragged && m_Pressed != m_Dragged)
            EndPress();
    }
    if (m_Event.m_Move != Vector2(0, 0))
        Tell(m_Dragged, false, [&](PointerTarget& target) { target.Dragged(m_Event); });
}

void EventSystem::Release() {
    EndPress();
    const auto held = std::exchange(m_Held, {});
    // A click needs the release on the object where the press began. This must come before
    // EndDrag, which resets m_IsDragging.
    if (held && held == m_Touched && !m_Event.m_IsDragging)
        Offer(held, [&](PointerTarget& target) { return target.PointerClicked(m_Event); });
    EndDrag();
}

void EventSystem::EndPress() {
    // Emptied before the call, so the release is told only once, even if Drag has ended the press
    // already.
    const auto pressed = std::exchange(m_Pressed, {});
    Tell(pressed, true, [&](PointerTarget& target) { target.PointerReleased(m_Event); });
}

/// After a drag the pointer leaves everything and enters it anew, as a lifted finger would.
void EventSystem::EndDrag() {
    const auto dragged = std::exchange(m_Dragged, {});
    if (!dragged)
        return;
    Tell(dragged, true, [&](PointerTarget& target) { target.DragEnded(m_Event); });
    m_Event.m_IsDragging = false;
    // With nothing touched, the first Hover tells all entered objects that the pointer left; the
    // second enters them again from the object put back.
    const auto touched = std::exchange(m_Touched, {});
    Hover();
    m_Touched = touched;
    Hover();
}

void EventSystem::LetGo() {
    m_Event.m_IsDragging = true;  // so that nobody takes it for a click
    m_Touched = {};
    m_Held = {};
    m_MayBecomeDrag = false;
    // No count of changes gets this high in practice, so the next Step searches anew even if the
    // pointer hasn't moved.
    m_TouchedAt = UINT64_MAX;
    // With nothing touched, this leaves all that was entered. While the system stays disabled,
    // LetGo runs each frame and finds nothing more to end.
    Hover();
    EndPress();
    EndDrag();
    m_Event.m_IsDragging = false;
}

}  // namespace voyage
