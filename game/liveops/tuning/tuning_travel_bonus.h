#pragma once

#include "engine/scene/members.h"

namespace voyage {

/// How far levels and stars of a city fill the meter of the travel bonus.
struct TuningTravelBonus : Record {
    static constexpr const char* TABLE_MEMBER = "m_TravelBonus";

    int m_CityCompletionBonus = 0;
    int m_CityStarBonus = 0;
    int m_AirportCompletionBonus = 0;
    int m_AirportStarBonus = 0;

    void Describe(Members& members) override;
};

}  // namespace voyage
