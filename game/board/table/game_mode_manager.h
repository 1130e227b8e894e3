#pragma once

#include <string>

#include "game/core/managers/singleton.h"

namespace voyage {

class Bundle;
class InGameHUDWindow;
class LevelEditorManager;
class PlayModeManager;

/// The root of the gameplay scene. Starts its level together with the HUD, puts the city behind the table, or
/// hands the board to the level editor.
class GameModeManager : public Singleton<GameModeManager> {
public:
    enum class Mode { Playing, Editing, None };

    Ref<InGameHUDWindow> HudWindow;  ///< while it is open
    Mode m_Mode = Mode::None;

    /// The HUD calls it when it starts, and so starts the level.
    void PlayMode();
    void EditMode();
    /// The same level from the start, as the editor does for its preview.
    void DealAgain();
    /// Whether the level editor is open.
    static bool IsEditing();
    LevelEditorManager& Editor() const;
    void RemoveHudWindow();
    void StartBlurAnim(bool i_Blur);

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;

private:
    void OpenHud();
    void SetMode(Mode mode);
    void LoadBackground();
    void LoadBackgroundCallBack(std::string i_BundleName, const Bundle* i_AssetBundle, bool i_IsLoaded,
                                std::string i_ErrorMessage);

    Ref<LevelEditorManager> m_LevelEditorManager;
    Ref<PlayModeManager> m_PlayModeManager;
    Ref<SceneObject> m_BackGroundLoader;  ///< what is behind the table
};
const std::vector<EnumerationWord>& WordsOf(const GameModeManager::Mode*);

}  // namespace voyage
