#pragma once

#include "game/core/window.h"

namespace voyage {

/// The choice of the city. It doesn't exist yet.
class WorldSelectorWindow : public Window {
public:
    void GoToIndex(int /*i_Index*/) {}
};

}  // namespace voyage
