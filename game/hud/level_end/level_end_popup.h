#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class EventButton;
class FxTrailCoins;
class GameBonusCalculator;
class Text;

/// Base of the popups that end a level: shows the coins that it earned, and leads back to the map. There is one way
/// out: the buttons work from the popup's arrival until one of them is pressed. The change of the scene removes it.
class LevelEndPopup : public Window {
public:
    void CreateFacebookAndQuestPanel();
    void CheckForLowBalanceTracking();

    void Describe(Members& members) override;

protected:
    void Started() override;
    void PlaySoundOnOut() override {}

    /// Whoever presents the result stands beside this sheet, and behind all that opens over it.
    void StateIdle_Update() override;
    /// Whether the buttons count.
    bool CanLeave() const;
    /// For when nobody stands beside it.
    void CenterSheet() const;
    virtual void DisableButtons();

    /// Shows the coins with one of the section's animations.
    void CreateGameBonusSection(const char* animation, bool isStandard);
    /// Coins fly from the total to the player's purse.
    FxTrailCoins& FlyCoins();
    /// To the map, and from there on, see `LevelManager::GoOn`.
    void CloseWindow(int nextLevel, bool showPreview);

    Ref<SceneObject> m_Popup;
    Ref<SceneObject> m_Sheet;
    Ref<EventButton> m_RetryBtn;
    Ref<EventButton> m_ExitBtn;
    Vector3 m_StandardPosition{0, 0, 0};  ///< of the coins' background
    Ref<SceneObject> m_GameBonusPanelParent;
    Ref<GameBonusCalculator> m_GameBonusCalculator;  ///< from the intro on

private:
    /// The player may leave before the coins fly: what would have followed their flight happens now.
    void FinishCounting();

    Ref<Text> m_LevelName;
    Ref<SceneObject> m_FacebookAndQuestPanelPrefab;
    Ref<SceneObject> m_FacebookAndQuestPanelParent;
    Ref<SceneObject> m_GameBonusPanelPrefab;
    Ref<SceneObject> m_DifficultyMeterPrefab;  ///< for landmark levels
    Ref<SceneObject> m_DifficultyMeterParent;
    bool m_HaveCoinsFlown = false;
};

}  // namespace voyage
