#pragma once

#include "engine/base/vector.h"
#include "engine/scene/component.h"

namespace voyage {

/// Leads touches of the board to the card, pile or slot under them. It leads none yet.
class PlayModeManager : public Component {
public:
    void TouchBegin(Vector2 /*i_TouchPos*/, bool /*i_Force*/) {}
};

}  // namespace voyage
