#pragma once

#include "game/core/window.h"

namespace voyage {

/// Tells the player how a level ended that was not won. It shows nothing yet.
class GameLosePopup : public Window {
public:
    void SetAsGameLost() {}
    void SetAsGameQuit() {}
};

}  // namespace voyage
