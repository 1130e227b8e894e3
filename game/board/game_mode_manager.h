#pragma once

#include "game/core/singleton.h"

namespace voyage {

class InGameHUDWindow;

/// Starts the level of the gameplay scene, with its HUD and its background. It starts none yet.
class GameModeManager : public Singleton<GameModeManager> {
public:
    Ref<InGameHUDWindow> HudWindow;  ///< while it is open

    void PlayMode() {}
    void EditMode() {}
    static bool IsEditing() { return false; }
    void RemoveHudWindow() {}
    void StartBlurAnim(bool /*i_Blur*/) {}
};

}  // namespace voyage
