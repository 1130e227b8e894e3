#pragma once

#include <string>
#include <vector>

namespace voyage {

/// Which levels of a world the bot plays.
struct CityToPlayInfo {
    bool m_Play = true;
    std::vector<bool> m_CityLevelToPlay;
    std::vector<bool> m_AirportLevelToPlay;
};

/// The levels that the bot plays, and where it stands among them. Worlds and levels are counted from 0.
struct BotData {
    enum class Step { Onward, Around, NoLevel };

    /// "Paris Rio:1-5,L2": cities between blanks, each whole or with its levels; L means those of the landmark. "all"
    /// is everything. Throws std::invalid_argument, which says what is wrong.
    static BotData Parse(const std::string& selection);

    /// To the next level that is marked: those of a city, then those of its landmark, then the next city. From outside
    /// the list, to the first.
    Step SelectNextLevel();

    std::vector<CityToPlayInfo> m_CityToPlay;  ///< in the order of the journey
    int m_CurrentWorldIndex = -1;
    int m_CurrentLevelIndex = -1;
    bool m_IsInAirportMode = false;
    int m_TimeLevelRestarted = 0;
};

}  // namespace voyage
