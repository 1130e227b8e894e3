#pragma once

#include "game/core/window.h"

namespace voyage {

/// Shows a tutorial step by step. It shows nothing yet.
class TutorialPopup : public Window {
public:
    /// Whoever speaks the step has arrived.
    void UpdateTutoAction() {}
};

}  // namespace voyage
