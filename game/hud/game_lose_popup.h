#pragma once

#include "game/core/window.h"

namespace voyage {

/// Ends a level that is not won. It says nothing yet.
class GameLosePopup : public Window {
public:
    void SetAsGameLost() {}
    void SetAsGameQuit() {}
};

}  // namespace voyage
