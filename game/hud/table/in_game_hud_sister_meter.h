#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// The HUD's place for the sisters of challenge levels. No level has anything to show there, so it hides when the HUD
/// starts.
class InGameHUDSisterMeter : public Component {
protected:
    void Started() override;
};

}  // namespace voyage
