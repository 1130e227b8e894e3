#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "game/core/managers/singleton.h"

namespace voyage {

class Json;

/// One attempt of the bot.
struct LevelStats {
    int m_WorldID = -1;  ///< the number of its `City`
    int m_LevelID = -1;  ///< from 0
    int m_DifficultyLevel = -1;
    float m_Time = 0;
    int m_Score = 0;
    bool m_GameWon = false;
    bool m_Used5ExtraCards = false;
    bool m_UsedJoker = false;
    bool m_IsAirport = false;
    int m_Restart = 0;  ///< attempts at this level before this one
    int m_HouseCards = 0;
    int m_RemainingCards = 0;
    int m_CoinsEarned = 0;
    int m_CoinsVariation = 0;  ///< earned less spent
};

/// Attempts, filed by city, level and the player's difficulty group.
class StatData {
public:
    using LevelsStats = std::map<int, std::vector<LevelStats>>;  ///< by group
    struct WorldStats {
        std::map<int, LevelsStats> m_CityLevelStats;
        std::map<int, LevelsStats> m_AirportLevelStats;
    };

    /// One of no city or no group is dropped.
    void AddRecord(const LevelStats& record);
    /// Sums and averages. An attempt without a score does not count as played.
    Json CreateJson() const;

private:
    std::map<int, WorldStats> m_WorldStats;
};

/// Collects the bot's attempts, over several of its runs, and writes their statistics. Lives as long as the game.
class StatsManager : public Singleton<StatsManager, Lifetime::GAME> {
public:
    /// Stands in the log too.
    void AddRecord(const LevelStats& record);
    /// Into a new file of the data folder, called after the day. Throws when the disk refuses.
    std::filesystem::path SaveStats() const;
    void Reset() { m_StatData = {}; }

private:
    std::string m_DirectoryName = "BOT";
    std::string m_Extension = ".txt";
    StatData m_StatData;
};

}  // namespace voyage
