/*
 * Keeps the switches of a group and answers, by walking up the parents, whether one of them turns
 * an object off or brings its idle movements to rest.
 */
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
    members.Field("calming", m_IsCalming);
}

bool IsInteractable(const SceneObject& object) {
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (const auto* group = above->Get<CanvasGroup>(); group && !group->IsInteractable())
            return false;
    return true;
}

// Later siblings lie in front, so those of the object and of each parent are asked. With children
// A, B and C, an object in A asks C and B, then goes on one level up. Groups on the object's own
// parents don't count, nor do those deeper inside a sibling.
bool IsCalmed(const SceneObject& object) {
    for (const SceneObject* behind = &object; behind->Parent(); behind = behind->Parent()) {
        const SceneObject& parent = *behind->Parent();
        for (int i = parent.ChildCount() - 1; &parent.Child(i) != behind; --i)
            if (const auto* group = parent.Child(i).Get<CanvasGroup>();
                group && group->IsCalming() && parent.Child(i).IsActiveSelf())
                return true;
    }
    return false;
}

}  // namespace voyage
