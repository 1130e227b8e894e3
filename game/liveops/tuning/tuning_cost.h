#pragma once

#include <string>

#include "engine/scene/members.h"
#include "game/economy/boosters/power_up_data.h"

namespace voyage {

/// What the levels of a tier cost, and help in them, in coins.
struct TuningCost : Record {
    static constexpr const char* TABLE_MEMBER = "m_Cost";

    int m_Play = 0;
    int m_Undo = 0;
    int m_ExtraCard = 0;
    int m_ExtraCardIncrement = 0;
    int m_Joker = 0;
    int m_Thunderbolt = 0;
    int m_Flyby = 0;
    int m_BankSlot = 0;

    int GetPowerUpPrice(PowerUpData::PowerUpType i_Type) const;
    std::string GetDebugInfo() const;
    void Describe(Members& members) override;
};

}  // namespace voyage
