#pragma once

#include "game/hud/level_end/level_end_popup.h"

namespace voyage {

class Text;

/// Ends a level that was lost or left. Who fails a level again and again may skip it for coins. Whoever opens the popup
/// says at once which of the two it is.
class GameLosePopup : public LevelEndPopup {
public:
    void SetAsGameLost();
    void SetAsGameQuit();

    // called in the course of the entrance
    void CreateGameBonusSectionCallback() { CreateGameBonusSection("Lose", false); }
    void ShowCoinsTrail();

    void OnClickRetry();
    void OnClickQuit();
    void OnClickSkipWithCurrency();
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void PlaySoundOnIn() override;
    void DisableButtons() override;

private:
    bool CanSkip() const;
    void UpdatePositionings(bool canSkip);
    void SkipCurrentLevel();

    Ref<EventButton> m_SkipWithCurrencyBtn;
    Ref<Text> m_Title;
    Ref<Text> m_Message;
    Ref<Text> m_RetryBtnLabel;
    Ref<Text> m_SkipLevelBtnLabel;
    Ref<Text> m_SkipLevelCurrencyLabel;
    Ref<SceneObject> m_BonusBG;
    Ref<SceneObject> m_Buttons;
    Vector3 m_ButtonNoSkipPosition{0, -214, 0};
    Vector3 m_ButtonSkipPosition{0, -184, 0};
    Vector3 m_BonusNoSkipPosition{0, -15, 0};
    Vector3 m_BonusSkipPosition{0, 2, 0};
    int m_Price = 0;  ///< of skipping the level
};

}  // namespace voyage
