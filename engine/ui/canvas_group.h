#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Switches everything below on or off for the pointer. What is off still covers what lies behind it.
class CanvasGroup : public Component {
public:
    bool IsInteractable() const { return m_IsInteractable; }
    void SetInteractable(bool interactable);

    void Describe(Members& members) override;

private:
    bool m_IsInteractable = true;
};

/// Whether no group on the object or above it is switched off.
bool IsInteractable(const SceneObject& object);

}  // namespace voyage
