#pragma once

#include "engine/base/vector.h"
#include "engine/scene/component.h"

namespace voyage {

/// Hands the player's taps to the card, the house pile or the bank slot under them. Its object is active while a level
/// is played, not while one is edited.
class PlayModeManager : public Component {
public:
    /// `i_Force` is the tutorial's: the tap counts even while the clock stands still.
    void TouchBegin(Vector2 i_TouchPos, bool i_Force);

protected:
    void Enabled() override;
    void Disabled() override;
};

}  // namespace voyage
