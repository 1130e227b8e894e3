/*
 * Notes the place and the current button when a drag begins, and clicks that button if the drag
 * ends close by.
 */
#include "game/core/widgets/button_scroll_helper.h"

#include <glm/geometric.hpp>

#include "engine/ui/event_system.h"
#include "game/core/widgets/event_button.h"

namespace voyage {

void ButtonScrollHelper::Describe(Members& members) {
    members.Field("m_MaxDistance", m_MaxDistance);
}

bool ButtonScrollHelper::DragBegan(PointerEvent& event) {
    m_StartPos = event.m_Place;
    m_Button = EventButton::CurrentButton();
    return false;  // the scroll view takes it
}

void ButtonScrollHelper::DragEnded(PointerEvent& event) {
    const Vector2 way = event.m_Place - m_StartPos;
    // Both sides are squared, which saves the root: 150 allows a slip of about 12.2.
    if (m_Button && EventSystem::Get().IsEnabled() && glm::dot(way, way) < m_MaxDistance)
        m_Button->ApplyClick();
}

}  // namespace voyage
