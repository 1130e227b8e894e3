#pragma once

#include "engine/base/ref.h"
#include "engine/base/vector.h"
#include "engine/scene/component.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class EventButton;

/// Sits on a scroll view and lets the buttons inside click although the finger slipped: a drag that ends next to where
/// it began was meant for the button below it.
class ButtonScrollHelper : public Component, public PointerTarget {
public:
    void Describe(Members& members) override;
    bool DragBegan(PointerEvent& event) override;
    void DragEnded(PointerEvent& event) override;

private:
    float m_MaxDistance = 150;  ///< squared
    Vector2 m_StartPos{0, 0};
    Ref<EventButton> m_Button;  ///< pressed until the drag took over
};

}  // namespace voyage
