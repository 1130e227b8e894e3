/*
 * Drives a panel between its home and a second place with one timer, which runs up while the text
 * input has the focus and down otherwise. FrameStep turns the timer into a fraction of the way and
 * writes to the scene only when that fraction changes.
 */
#include "game/core/helpers/showing/input_helpers.h"

#include <algorithm>
#include <utility>

#include <glm/common.hpp>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text_input.h"

namespace voyage {

void MoveInputFieldWhenFocused::Describe(Members& members) {
    members.Field("TargetToMove", TargetToMove);
    members.Field("VoyageWhenFocused", VoyageWhenFocused);
    members.Optional("ActivateWhenFocused", ActivateWhenFocused);
    members.Optional("DeactivateWhenFocused", DeactivateWhenFocused);
    members.Field("TransitionInterval", TransitionInterval);
}

void MoveInputFieldWhenFocused::Enabled() {
    inputField = Object().Get<TextInput>();
    // Only the first enabling reads the home, because a panel switched off halfway would give a
    // wrong one later.
    if (!InitialPosition)
        InitialPosition = TargetToMove->WorldPosition();
    PreviousFraction.reset();
    TransitionTimer = 0;
}

void MoveInputFieldWhenFocused::FrameStep() {
    const bool isFocused = inputField && inputField->IsFocused();
    // The panel may have been moved since; but on its way back it is not at home, and would stay off for good.
    if (isFocused && PreviousFraction == 0.0f)
        InitialPosition = TargetToMove->WorldPosition();
    const float step = isFocused ? Time::Delta() : -Time::Delta();
    TransitionTimer = std::max(0.0f, std::min(TransitionTimer + step, TransitionInterval));
    // At 0.05 of 0.2 seconds the panel is a quarter of the way. Without an interval it jumps, as
    // isFocused becomes 1 or 0.
    const float fraction = TransitionInterval > 0 ? TransitionTimer / TransitionInterval : isFocused;
    // After an enabling there is no previous fraction, so the first frame goes on to write. At
    // rest nothing is written, and other code may move the panel.
    if (std::exchange(PreviousFraction, fraction) == fraction)
        return;
    TargetToMove->SetWorldPosition(glm::mix(*InitialPosition, VoyageWhenFocused->WorldPosition(), fraction));
    for (const Ref<SceneObject>& object : ActivateWhenFocused)
        object->SetActive(isFocused);
    for (const Ref<SceneObject>& object : DeactivateWhenFocused)
        object->SetActive(!isFocused);
}

}  // namespace voyage
