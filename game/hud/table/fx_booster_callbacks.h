#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Sits on the effect that introduces a booster, and tells the HUD when the booster has reached its place there.
class FXBoosterCallbacks : public Component {
public:
    void ShowScoreFX();
    void ShowTimeFX();
    void Describe(Members& members) override;
};

}  // namespace voyage
