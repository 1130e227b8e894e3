#include "engine/ui/canvas_group.h"

namespace voyage {

void CanvasGroup::Describe(Members& members) {
    members.Field("interactable", m_IsInteractable);
}

}  // namespace voyage
