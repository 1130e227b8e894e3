#pragma once

#include <string>
#include <vector>

#include "engine/data/date.h"

namespace voyage {

/// The meter of the travel bonus. Only its start is saved; the rest is worked out at each refresh.
struct TravelBonusUpdateData {
    /// A finished city, and the coins that it adds to the meter with its stars and its landmark.
    struct BonusSource {
        std::string m_WorldName;
        int m_CoinAmount = 0;
    };

    /// Adds up what the player's progress is worth.
    void UpdatePermanentIncrease();

    int m_Bonus = 0;
    int m_Max = 0;
    int m_TimeToCollectBonus = 0;  ///< seconds from the start
    int m_TimeToFillBonus = 0;
    DateTime m_StartTime;
    int m_PermanentIncrease = 0;
    std::vector<BonusSource> m_BonusSources;  ///< in the order of the journey
};

}  // namespace voyage
