#pragma once

#include <string>

namespace voyage {

/// One city with its levels. There are none yet.
class WorldInfos {
public:
    std::string m_Name;
    bool m_IsComingSoon = false;
    bool m_IsAirportActive = false;

    std::string GetName(bool /*i_IsAirport*/) const { return {}; }
    int GetCurrentStarAmount(bool /*i_IsAirport*/) const { return 0; }
    int GetMaxStarAmount(bool /*i_IsAirport*/) const { return 0; }
    int GetAmountOfSouvenirUnlocked() const { return 0; }
    /// Whether the pilot has said her words on the city map, and on the landmark map.
    bool HasWelcomePilotPlayed() const { return true; }
    void SetHasWelcomePilotPlayed(bool) {}
    bool HasLeavingPilotPlayed() const { return true; }
};

}  // namespace voyage
