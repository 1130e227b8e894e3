/*
 * Collects the bot's attempts and turns them into a JSON report. StatsManager logs each record and
 * hands it to StatData, which keeps it raw, filed by city, city or airport level, and difficulty
 * group. Nothing is averaged until CreateJson runs: Stats::Of condenses the records of one group,
 * and AddStats merges the groups into levels, cities and the grand total. Averages are merged by
 * weight, so the counts must stay in step with them.
 */
#include "game/devtools/bot/stats_manager.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <sstream>

#include "engine/base/log.h"
#include "engine/data/date.h"
#include "engine/data/files.h"
#include "engine/data/json.h"
#include "engine/engine.h"
#include "game/core/values/enum_utils.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {
namespace {

using AssetBundleUtility::City;

// Accepted groups run from 0 to 9.
constexpr int DIFFICULTY_GROUPS = 10;

// An empty count gives 0 instead of a division by zero. Whole numbers lose their fraction: 7 over
// 2 gives 3.
template <class Number>
Number Average(Number sum, int count) {
    return count > 0 ? sum / static_cast<Number>(count) : 0;
}

// Turns both averages back into sums before dividing by the joint count: 100 over 3 games and 200
// over 1 give 500 / 4 = 125. With whole numbers, fractions already cut off in the inputs stay
// lost.
template <class Number>
Number Weigh(Number a, int countOfA, Number b, int countOfB) {
    return Average(a * static_cast<Number>(countOfA) + b * static_cast<Number>(countOfB), countOfA + countOfB);
}

// The m_Average fields hold plain sums while Of walks the records, and averages from then on.
struct Stats {
    std::int64_t m_AverageScore = 0, m_AverageCoinsVariation = 0, m_AverageCoinsEarned = 0;
    std::int64_t m_AverageHouseCardsReaminingOnWin = 0, m_AverageBoardCardsReaminingOnWin = 0;
    float m_AverageTime = 0;
    // Starts at the largest float so that the first real time replaces it and merging an untimed
    // group changes nothing.
    float m_BestTime = std::numeric_limits<float>::max();
    int m_BestScore = 0, m_GamesWon = 0, m_GamesPlayed = 0, m_Restart = 0;

    static Stats Of(const std::vector<LevelStats>& records);
    void AddStats(const Stats& other);
    // In percent: 3 won of 4 played gives 75.
    float WinRatio() const { return Average(static_cast<float>(m_GamesWon), m_GamesPlayed) * 100; }
    Json ToJson() const;
};

// Of and AddStats both walk these two lists, so a new 64-bit average must join the one whose count
// divides it: games played here, games won below. The float m_AverageTime does not fit the type
// and is handled separately in both.
constexpr std::int64_t Stats::*OF_PLAYED[] = {&Stats::m_AverageScore, &Stats::m_AverageCoinsVariation,
                                              &Stats::m_AverageCoinsEarned};
constexpr std::int64_t Stats::*OF_WON[] = {&Stats::m_AverageHouseCardsReaminingOnWin,
                                           &Stats::m_AverageBoardCardsReaminingOnWin};

Stats Stats::Of(const std::vector<LevelStats>& records) {
    Stats stats;
    for (const LevelStats& record : records) {
        stats.m_GamesPlayed += record.m_Score > 0;
        stats.m_Restart += record.m_Restart;
        stats.m_BestScore = std::max(stats.m_BestScore, record.m_Score);
        // A time of 0 means no measured time here and must not become the best one.
        if (record.m_Time > 0)
            stats.m_BestTime = std::min(stats.m_BestTime, record.m_Time);
        stats.m_AverageScore += record.m_Score;
        stats.m_AverageTime += record.m_Time;
        stats.m_AverageCoinsEarned += record.m_CoinsEarned;
        stats.m_AverageCoinsVariation += record.m_CoinsVariation;
        // Cards left over are summed for wins only, to match their division by m_GamesWon.
        if (record.m_GameWon) {
            ++stats.m_GamesWon;
            stats.m_AverageHouseCardsReaminingOnWin += record.m_HouseCards;
            stats.m_AverageBoardCardsReaminingOnWin += record.m_RemainingCards;
        }
    }
    // Dividing has to wait until the loop has finished both the sums and the counts.
    stats.m_AverageTime = Average(stats.m_AverageTime, stats.m_GamesPlayed);
    for (const auto sum : OF_PLAYED)
        stats.*sum = Average(stats.*sum, stats.m_GamesPlayed);
    for (const auto sum : OF_WON)
        stats.*sum = Average(stats.*sum, stats.m_GamesWon);
    return stats;
}

void Stats::AddStats(const Stats& other) {
    // Averages come before the counts below: the weights must be the games held before the merge.
    // With the counts raised first, this side would weigh too much.
    m_AverageTime = Weigh(m_AverageTime, m_GamesPlayed, other.m_AverageTime, other.m_GamesPlayed);
    for (const auto average : OF_PLAYED)
        this->*average = Weigh(this->*average, m_GamesPlayed, other.*average, other.m_GamesPlayed);
    for (const auto average : OF_WON)
        this->*average = Weigh(this->*average, m_GamesWon, other.*average, other.m_GamesWon);
    m_GamesWon += other.m_GamesWon;
    m_GamesPlayed += other.m_GamesPlayed;
    m_Restart += other.m_Restart;
    m_BestScore = std::max(m_BestScore, other.m_BestScore);
    m_BestTime = std::min(m_BestTime, other.m_BestTime);
}

Json Stats::ToJson() const {
    return Json::Object({{"AverageScore", m_AverageScore},
                         {"AverageTime", m_AverageTime},
                         {"BestScore", m_BestScore},
                         {"BestTime", m_BestTime},
                         {"AverageCoinsVariation", m_AverageCoinsVariation},
                         {"AverageCoinsEarned", m_AverageCoinsEarned},
                         {"AverageHouseCardsReaminingOnWin", m_AverageHouseCardsReaminingOnWin},
                         {"AverageBoardCardsReaminingOnWin", m_AverageBoardCardsReaminingOnWin},
                         {"GamesWon", m_GamesWon},
                         {"GamesPlayed", m_GamesPlayed},
                         {"WinRatio", WinRatio()},
                         {"Restart", m_Restart}});
}

/// The levels that were played; a none without any. `world` takes in the others too.
Json WriteLevels(const std::map<int, StatData::LevelsStats>& levels, const std::string& prefix, Stats& world) {
    Json written;
    for (const auto& [index, groups] : levels) {
        Stats level;
        Json difficulties;
        for (const auto& [group, records] : groups) {
            const Stats stats = Stats::Of(records);
            // Comes before the skip, so that restarts of a group without a scored attempt still
            // reach the city. With 0 games played, its score, time and coins have no weight in the
            // averages.
            world.AddStats(stats);
            if (stats.m_GamesPlayed == 0)
                continue;
            level.AddStats(stats);
            difficulties.Set("Difficulty-" + std::to_string(group), stats.ToJson());
        }
        // Only played groups were merged into the level, so this holds exactly when at least one
        // difficulty was written.
        if (level.m_GamesPlayed > 0)
            written.Set(prefix + std::to_string(index),
                        Json::Object({{"General", level.ToJson()}, {"Difficulty", difficulties}}));
    }
    return written;
}

}  // namespace

void StatData::AddRecord(const LevelStats& record) {
    // Keeps out records still holding the default -1, and numbers beyond the cities, which
    // CreateJson could not turn into a City for its name. Group 9 is filed, group 10 is dropped.
    if (record.m_WorldID < 0 || record.m_WorldID >= static_cast<int>(City::Count) || record.m_LevelID < 0 ||
        record.m_DifficultyLevel < 0 || record.m_DifficultyLevel >= DIFFICULTY_GROUPS)
        return;
    WorldStats& world = m_WorldStats[record.m_WorldID];
    auto& levels = record.m_IsAirport ? world.m_AirportLevelStats : world.m_CityLevelStats;
    // The maps create a missing level or group on first use.
    levels[record.m_LevelID][record.m_DifficultyLevel].push_back(record);
}

Json StatData::CreateJson() const {
    Stats total;
    // Begins as an object, so that the report has an empty World even when no city was played.
    Json worlds = Json::Object();
    for (const auto& [city, levels] : m_WorldStats) {
        Stats stats;
        Json world;
        // WriteLevels also fills stats, so both calls must come before the test of m_GamesPlayed.
        if (Json cities = WriteLevels(levels.m_CityLevelStats, "City-", stats); !cities.IsNone())
            world.Set("Cities", std::move(cities));
        if (Json airports = WriteLevels(levels.m_AirportLevelStats, "Airport-", stats); !airports.IsNone())
            world.Set("Airports", std::move(airports));
        // A city without a scored attempt is left out of the total too, restarts included.
        if (stats.m_GamesPlayed == 0)
            continue;
        total.AddStats(stats);
        worlds.Set("World-" + EnumUtils::GetName(static_cast<City>(city)), std::move(world));
    }
    return Json::Object({{"General", Json::Object({{"GamesWon", total.m_GamesWon},
                                                   {"GamesPlayed", total.m_GamesPlayed},
                                                   {"WinRatio", total.WinRatio()},
                                                   {"Restart", total.m_Restart},
                                                   {"World", worlds}})}});
}

void StatsManager::AddRecord(const LevelStats& record) {
    std::ostringstream line;
    line << std::boolalpha << "world " << record.m_WorldID << " level " << record.m_LevelID << " time " << record.m_Time
         << " gamewon " << record.m_GameWon << " difficulty " << record.m_DifficultyLevel << " score " << record.m_Score
         << " isAirport " << record.m_IsAirport << " restart " << record.m_Restart << " house " << record.m_HouseCards
         << " board " << record.m_RemainingCards << " coinsearned " << record.m_CoinsEarned << " coinsVariation "
         << record.m_CoinsVariation;
    // Logged before filing, so the log also shows records that StatData drops.
    Log::Info(line.str());
    m_StatData.AddRecord(record);
}

std::filesystem::path StatsManager::SaveStats() const {
    const auto folder = Engine::Get().GetOptions().m_Data / m_DirectoryName;
    const std::string day = DeviceClock::LocalNow().Text("MM_dd_yyyy");
    auto file = folder / (day + m_Extension);
    // The first file of a day has the plain name, the next ones end in -0, -1 and so on, so
    // earlier reports are not overwritten. The records stay in memory, and a later save contains
    // them again until Reset.
    for (int suffix = 0; std::filesystem::exists(file); ++suffix)
        file = folder / (day + "-" + std::to_string(suffix) + m_Extension);
    Files::Write(file, m_StatData.CreateJson().Write() + "\n");
    return file;
}

}  // namespace voyage
