#pragma once

#include "game/core/windows/window.h"
#include "game/hud/tutorials/tutorial_manager.h"

namespace voyage {

/// Shows a tutorial step by step. It shows nothing yet.
class TutorialPopup : public Window {
public:
    void Show(const TutorialManager::TutorialObject& /*i_Tutorial*/) {}
    /// Whoever speaks the step has arrived.
    void UpdateTutoAction() {}
};

}  // namespace voyage
