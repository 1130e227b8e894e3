#pragma once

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
    void SetEnabled(bool enabled);
    bool IsEnabled() const { return m_IsEnabled; }

    /// The topmost object that feels the pointer at this point of the view, or null. Whoever reads `Input` itself asks
    /// here first; the switch and switched-off groups make no difference, for what they hold still covers what lies
    /// behind.
    SceneObject* ObjectAt(Vector2 place) const;
    bool IsPointerOver() const;
    /// Whether the pointer was pressed on this object or below it, and is still held.
    bool IsHeld(const SceneObject& object) const;

    /// Engine only: after the input of a frame.
    void Step();

private:
    using Chain = std::vector<Ref<SceneObject>>;

    void Hover(SceneObject* touched);
    void Press(SceneObject* touched);
    void Drag();
    void Release(SceneObject* touched);
    void LetGo();

    bool m_IsEnabled = true;
    PointerEvent m_Event;
    Chain m_Hovered;             ///< the touched object and all above
    Ref<SceneObject> m_Touched;  ///< where the press began
    Ref<SceneObject> m_Pressed;  ///< who took the press
    Ref<SceneObject> m_Dragged;  ///< who took the drag
    bool m_MayDrag = false;      ///< pressed, and nobody has been asked yet
};

}  // namespace voyage
