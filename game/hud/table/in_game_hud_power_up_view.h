#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/economy/boosters/power_up_data.h"

namespace voyage {

class InGameHUDPowerUpBtn;

/// The row of power-up buttons of the running level. The buttons are made when it starts, with the prices of the level,
/// and follow the player's stock.
class InGameHUDPowerUpView : public Component {
public:
    void RefreshPowerUpInfo();

    // For lessons, which show a button and use it.
    /// Empty when there is none.
    Ref<SceneObject> GetPowerUpBtn(PowerUpData::PowerUpType i_Type) const;
    void SetTutoActive(PowerUpData::PowerUpType i_Type, bool i_Active);
    /// Makes the card of a power-up without spending anything.
    void ForceSpecialCard(PowerUpData::PowerUpType i_Type);

    void Describe(Members& members) override;

protected:
    void Started() override;
    void Destroyed() override;

private:
    Ref<InGameHUDPowerUpBtn> Find(PowerUpData::PowerUpType type) const;

    Ref<SceneObject> m_HudPowerUpBtnPrefab;
    std::vector<PowerUpData::PowerUpType> m_BtnOrder;
    std::vector<Ref<InGameHUDPowerUpBtn>> m_PowerUpButtons;
};

}  // namespace voyage
