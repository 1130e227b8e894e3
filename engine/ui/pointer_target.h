#pragma once

#include "engine/base/vector.h"

namespace voyage {

/// What the pointer does at this moment, in view units.
struct PointerEvent {
    Vector2 m_Place{0, 0};
    Vector2 m_PressPlace{0, 0};
    Vector2 m_Move{0, 0};       ///< in this frame
    bool m_IsDragging = false;  ///< the press has become a drag, so that its release is no click
    int m_TapSeries = 0;        ///< the same for all presses that follow each other at once and at one place
};

/// What an object does when it is pointed at. A component is one by having this as a second base class; its object then
/// feels the pointer in its rectangle, at least 52 x 52 about the middle, and so do the objects below for it.
///
/// The calls with an answer go to the nearest object that answers true, from the touched one upwards. Whoever was
/// entered is always left, and whoever took a press or a drag always learns of its end, unless it is gone.
class PointerTarget {
public:
    virtual ~PointerTarget() = default;

    virtual void PointerEntered(PointerEvent&) {}
    virtual void PointerLeft(PointerEvent&) {}

    virtual bool PointerPressed(PointerEvent&) { return false; }
    /// The end of a press that this object took, wherever the pointer is: released, or dragged away by another object.
    virtual void PointerReleased(PointerEvent&) {}
    /// Pressed and released over the same object, without a drag.
    virtual bool PointerClicked(PointerEvent&) { return false; }

    /// The pressed pointer has moved by more than a trembling finger does.
    virtual bool DragBegan(PointerEvent&) { return false; }
    virtual void Dragged(PointerEvent&) {}
    virtual void DragEnded(PointerEvent&) {}

    virtual bool WheelTurned(PointerEvent&, float /*steps*/) { return false; }
};

}  // namespace voyage
