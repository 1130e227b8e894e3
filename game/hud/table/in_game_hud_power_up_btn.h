#pragma once

#include "engine/content/each_of.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/economy/boosters/power_up_data.h"

namespace voyage {

class Image;
class Text;

/// A power-up at the table: how many the player has, or what one costs. A press puts its card on the discard stack.
class InGameHUDPowerUpBtn : public Component {
public:
    void Setup(PowerUpData::PowerUpType i_Type, int i_Price);
    void RefreshPowerUpInfo();
    void SetTutoActive(bool i_Active);
    PowerUpData::PowerUpType GetPowerUpType() const { return m_PowerUpType; }
    /// Whether the player has come far enough for it.
    bool ShouldShowButtonAtAll() const;
    bool HasPowerUp() const;
    /// Spends nothing.
    void CreatePowerUpCard();
    void OnClickUnlockedPowerUp();

    void Describe(Members& members) override;

private:
    static bool CanClick();
    Routine ClickOnceCardsRest();
    void Use();
    void Pay();

    Ref<Image> m_Icon;
    Ref<SceneObject> m_FxTuto;
    Ref<SceneObject> m_GreenDot;  ///< holds the number
    Ref<Text> m_AmountLabel;
    Ref<SceneObject> m_PriceGo;
    Ref<Text> m_PriceLabel;
    EachOf<PowerUpData::PowerUpType, Sprite> m_PowerUpIcons;
    PowerUpData::PowerUpType m_PowerUpType = PowerUpData::PowerUpType::None;
    int m_Price = 0;
};

}  // namespace voyage
