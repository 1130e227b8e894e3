#pragma once

#include "game/core/widgets/tmpro_checkbox.h"
#include "game/core/windows/window.h"
#include "game/player/level_place.h"

namespace voyage {

enum class TutorialId;
class EventButton;
class LevelInfos;
class LevelPreviewBoosterPanel;
class LevelPreviewProgressionPanel;
class Text;

/// Opens before a level: shows what its stars ask for and what it costs. Its start button pays for the level, selects
/// and begins it, once; until then the player is where he was, and the other buttons lead back there.
class LevelPreviewPopup : public Window {
public:
    static void Open(const LevelPlace& i_Place);
    const LevelPlace& GetPlace() const { return m_Place; }

    /// Stars, title and boosters; again when a tutorial has changed them.
    void Refresh();
    /// `i_Price` has been paid, 0 for a free game.
    void StartGame(int i_Price);
    void OnExtraTimeBoosterActivated();

    // For tutorials that point here
    const Ref<EventButton>& GetStartBtn() const { return m_StartBtn; }
    const Ref<LevelPreviewBoosterPanel>& GetBoosterPanel() const { return m_BoosterPanel; }
    /// The stars count from 0: completion, score, time.
    const Ref<SceneObject>& GetStar(int i_Index) const;
    void ActivateStarFX(int i_Index, bool i_IsActive);
    void ActivateStartBtnFx(bool i_IsActive);
    void OnTutorialDone(TutorialId i_Id);
    void OnClickStart();

    void Close(bool i_Instant = false) override;
    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void StateIdle_Enter() override;
    void StateIdle_Update() override;
    void PlaySoundOnOut() override {}

private:
    LevelInfos& GetLevel() const;
    int Price() const;
    void PayAndStart();
    void CheckLevelObjective() const;
    void SetObjectives();
    void ShowPrice();
    void AnnounceSisters();
    void CreateBoosterBtns();
    void CreateFacebookAndQuestPanel();
    void ShowTutorials();
    void OnClickClose() override;
    Routine StopMusicDelayed(float delay);
    Routine StartDelayedStartBtnFX(float i_Delay);

    LevelPlace m_Place;  ///< the selected level's, unless it has been opened for another

    Ref<Text> m_TitleText;
    Ref<LevelPreviewProgressionPanel> m_ProgressionPanel;
    Ref<LevelPreviewBoosterPanel> m_BoosterPanel;
    Ref<SceneObject> m_Objectives;
    TMProCheckbox m_Challenge1;
    Ref<SceneObject> m_DifficultyPrefab;
    Ref<SceneObject> m_DifficultyParent;
    Ref<SceneObject> m_FacebookAndQuestPanelPrefab;
    Ref<SceneObject> m_FacebookAndQuestPanelParent;

    Ref<SceneObject> m_ButtonParent;
    Vector3 m_ButtonNoFreeGamePosition{0, -212, 0};
    Vector3 m_ButtonFreeGamePosition{0, -221, 0};
    Ref<EventButton> m_StartBtn;
    Ref<Text> m_StartText;
    Ref<Text> m_PriceText;
    Ref<SceneObject> m_FreeGameIcon;
    Ref<Text> m_FreemGameAmount;
    int m_FreeGames = 0;                ///< as they are shown
    Ref<SceneObject> m_StartBtnFx;      ///< for players who hesitate
    Ref<SceneObject> m_StartBtnTutoFx;  ///< a tutorial points at the button

    RoutineHandle m_StopMusicDelayedRoutine;
    bool m_HasStarted = false;  ///< the level is on its way
};

}  // namespace voyage
