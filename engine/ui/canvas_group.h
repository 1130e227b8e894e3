#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Switches everything below on or off for the pointer. What is off still covers what lies behind it.
class CanvasGroup : public Component {
public:
    bool IsInteractable() const { return m_IsInteractable; }
    void SetInteractable(bool interactable);
    /// Nothing behind a modal group's object feels the pointer, even while the object itself is fully faded.
    bool IsModal() const { return m_IsModal; }
    void SetModal(bool modal);
    /// While it is modal, idle movements behind it rest.
    bool IsCalming() const { return m_IsCalming && m_IsModal; }

    void Describe(Members& members) override;

private:
    bool m_IsInteractable = true;
    bool m_IsModal = false;
    bool m_IsCalming = false;
};

/// Whether no group on the object or above it is switched off.
bool IsInteractable(const SceneObject& object);
/// Whether a group before the object keeps its idle movements at rest.
bool IsCalmed(const SceneObject& object);

}  // namespace voyage
