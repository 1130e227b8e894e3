#pragma once

#include <string>
#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

class ChoiceList;
class MessagePopup;
class SwitchLine;
class Text;
class WorldInfos;

/// The tools of the level editor, in the place of the HUD: chooses the level, saves it, and lets it be played on trial.
class LevelEditorWindow : public Window {
public:
    bool OnBackButton() override;
    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;

private:
    void Edit();
    void OnClickPreview();
    void OnClickSave();
    void OnFailureLoaded(MessagePopup* popup);
    void OnClickAddCard();
    void OnClickClear();
    void OnClickGrid();
    void OnClickLeave();

    // The load panel. What is chosen there counts only once a level is loaded.
    void ShowLoad(bool isShown);
    void OnClickLoad() { ShowLoad(true); }
    void OnClickCancel() { ShowLoad(false); }
    void UpdateLists();
    void OnClickWorld(int position);
    void OnClickLevelType();
    void OnClickLoadLevel(int position);

    Ref<SceneObject> m_EditMode_GO;
    Ref<SceneObject> m_PreviewMode_GO;
    Ref<SceneObject> m_LoadPanel;
    Ref<ChoiceList> m_WorldsDropDown;
    Ref<ChoiceList> m_LevelsDropDown;
    Ref<SwitchLine> m_LevelType;
    Ref<Text> m_LevelName;
    Ref<Text> m_Status;

    std::vector<const WorldInfos*> m_Worlds;  ///< the cities, then those of the designers
    std::vector<int> m_Levels;                ///< numbers, of the chosen world
    int m_ChosenWorld = 0;
    bool m_IsLandmarkChosen = false;
    std::string m_Failure;
};

}  // namespace voyage
