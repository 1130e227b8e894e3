#pragma once

#include <optional>
#include <vector>

#include "engine/scene/component.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class TextInput;

/// Slides a panel to another place while the text input of its object has the focus, and shows or hides other objects
/// for that time.
class MoveInputFieldWhenFocused : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;
    void FrameStep() override;

private:
    Ref<SceneObject> TargetToMove;
    Ref<SceneObject> VoyageWhenFocused;  ///< stands where the panel goes
    std::vector<Ref<SceneObject>> ActivateWhenFocused, DeactivateWhenFocused;
    float TransitionInterval = 0.2f;

    Ref<TextInput> inputField;
    std::optional<Vector3> InitialPosition;
    std::optional<float> PreviousFraction;  ///< of the way; none before the first frame
    float TransitionTimer = 0;
};

/// Takes the clicks on a text with links. It opens none of them.
class OpenHyperlinks : public Component, public PointerTarget {
public:
    bool PointerClicked(PointerEvent&) override { return true; }
};

}  // namespace voyage
