#include "engine/ui/canvas_group.h"

#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"

namespace voyage {

void CanvasGroup::SetInteractable(bool interactable) {
    Changes::Set(m_IsInteractable, interactable);
}

void CanvasGroup::SetModal(bool modal) {
    Changes::Set(m_IsModal, modal);
}

void CanvasGroup::Describe(Members& members) {
    members.Field("interactable", m_IsInteractable);
    members.Field("modal", m_IsModal);
}

bool IsInteractable(const SceneObject& object) {
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (const auto* group = above->Get<CanvasGroup>(); group && !group->IsInteractable())
            return false;
    return true;
}

}  // namespace voyage
