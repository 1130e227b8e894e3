#pragma once

#include "game/core/singleton.h"

namespace voyage {

class InGameHUDWindow;

/// Starts the level of the gameplay scene, with its HUD and its background. It starts none yet.
class GameModeManager : public Singleton<GameModeManager> {
public:
    enum class Mode { Playing, Editing, None };

    Ref<InGameHUDWindow> HudWindow;  ///< while it is open
    Mode m_Mode = Mode::None;

    void PlayMode() {}
    void EditMode() {}
    /// Whether the level editor is open.
    static bool IsEditing() { return false; }
    void RemoveHudWindow() {}
    void StartBlurAnim(bool /*i_Blur*/) {}
};

}  // namespace voyage
