#pragma once

#include <string>
#include <vector>

#include "engine/scene/members.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

/// What the rows of levels at the landmark of a city bring.
struct TuningAirportRewards : Record {
    static constexpr const char* TABLE_MEMBER = "m_AirportRewards";

    std::vector<std::string> m_Rewards;

    /// Rewards that the player can't use yet are left out.
    std::vector<Reward> GetRowRewards(int i_RowIndex) const;
    void Describe(Members& members) override;
};

}  // namespace voyage
