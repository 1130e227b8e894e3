#pragma once

namespace voyage {

/// Where a level lies.
struct LevelPlace {
    int m_World = 1;
    int m_Level = -1;  ///< its number in the city, or in the city's landmark; -1 for none
    bool m_IsLandmark = false;

    bool operator==(const LevelPlace&) const = default;
};

}  // namespace voyage
