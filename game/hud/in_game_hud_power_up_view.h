#pragma once

#include "engine/scene/component.h"
#include "game/economy/power_up_data.h"

namespace voyage {

/// The row of power-up buttons of the running level. It has no buttons yet.
class InGameHUDPowerUpView : public Component {
public:
    void RefreshPowerUpInfo() {}
    Ref<SceneObject> GetPowerUpBtn(PowerUpData::PowerUpType /*i_Type*/) const { return {}; }
    void SetTutoActive(PowerUpData::PowerUpType /*i_Type*/, bool /*i_Active*/) {}
    /// Makes the card of a power-up without spending anything.
    void ForceSpecialCard(PowerUpData::PowerUpType /*i_Type*/) {}
};

}  // namespace voyage
