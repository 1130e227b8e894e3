#pragma once

#include <cstdint>
#include <vector>

#include "engine/base/ref.h"
#include "engine/base/service.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class SceneObject;

/// Tells interface objects what the pointer does to them. Of those that feel it, the one drawn last is touched. Works
/// while the game is paused.
class EventSystem : public Service<EventSystem> {
public:
    /// Switches the pointer off for the whole interface. A plain switch: the last call wins.
    void SetEnabled(bool enabled) { m_IsEnabled = enabled; }
    bool IsEnabled() const { return m_IsEnabled; }

    /// The topmost object that feels the pointer at this point of the view, or null. The switch and switched-off groups
    /// make no difference: what they hold still covers what lies behind.
    SceneObject* ObjectAt(Vector2 place) const;
    /// For whoever reads `Input` itself: whether the pointer belongs to the interface.
    bool IsPointerOver() const;
    /// Whether the pointer was pressed on this object or below it, and is still held.
    bool IsHeld(const SceneObject& object) const;

    /// Engine only: when everything has started, before the frame steps.
    void Step();

private:
    void CountTap();
    void Hover();
    void Press();
    void Drag();
    void Release();
    void EndPress();
    void EndDrag();
    void LetGo();

    bool m_IsEnabled = true;
    PointerEvent m_Event;
    Vector2 m_TapPlace{0, 0};
    double m_TapTime = 0;
    Ref<SceneObject> m_Touched;
    std::uint64_t m_TouchedAt = UINT64_MAX;   ///< the count of changes when that was found out
    std::vector<Ref<SceneObject>> m_Entered;  ///< the touched object and those above it
    Ref<SceneObject> m_Held;                  ///< where the press began
    Ref<SceneObject> m_Pressed;               ///< who took the press
    Ref<SceneObject> m_Dragged;               ///< who took the drag
    bool m_MayBecomeDrag = false;
};

}  // namespace voyage
