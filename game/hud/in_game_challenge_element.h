#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// One step of a landmark objective, as the HUD shows it. There are no objectives yet.
class InGameChallengeElement : public Component {
public:
    void ShowMarker(bool /*i_Show*/) {}
};

}  // namespace voyage
