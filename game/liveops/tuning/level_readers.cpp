/*
 * Reads the tuning of one world's levels, normal or landmark, into the level data and the tuning
 * manager. Both readers share ReadLevels, which checks every entry before it changes a level.
 * Entries and levels are matched by position, not by name.
 */
#include <algorithm>
#include <stdexcept>

#include "engine/content/record_json.h"
#include "game/board/levels/tuning_manager.h"
#include "game/liveops/tuning/sort_tier.h"
#include "game/liveops/tuning/tuning_level.h"
#include "game/liveops/tuning/tuning_readers.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr int SECONDS_WITHOUT_TUNING = 120;
constexpr int MOST_HOUSE_CARDS = 1000;

struct LevelTable : Record {
    std::string m_Name;  ///< of the world
    std::vector<TuningLevel> m_Levels;

    void Describe(Members& members) override {
        members.Field("m_Name", m_Name);
        members.Field("m_Levels", m_Levels);
    }
};

// Returns a reference into the level data, so that changes reach the game's own world. Designers'
// worlds are not searched.
WorldInfos& FindWorld(const std::string& name) {
    auto& worlds = LevelManager::Instance()->m_LevelData.m_WorldInfos;
    const auto world = std::ranges::find(worlds, name, &WorldInfos::m_Name);
    if (world == worlds.end())
        throw std::runtime_error("there is no world \"" + name + "\"");
    return *world;
}

void Apply(const TuningLevel& tuning, LevelInfos& level, bool isAirport) {
    level.m_ScoreForStar = tuning.m_Score;
    level.m_TimeForStar = tuning.m_Time;
    level.m_SisterNewCard = tuning.m_SisterNewCardUAC;
    level.m_SisterObstacleUAC = tuning.m_SisterObstacleUAC;
    level.m_SisterStealCardUAC = tuning.m_SisterStealCardUAC;
    level.m_Tier = tuning.m_Tier;
    // Normal levels have these two cleared, whatever the table says.
    level.m_ChallengeName = isAirport ? tuning.m_ChallengeName : "";
    level.m_DifficultyLevel = isAirport ? tuning.m_DifficultyLevel : 0;
}

void ReadLevels(const Json& content, bool isAirport) {
    LevelTable table;
    ReadRecord(content, table);
    WorldInfos& world = FindWorld(table.m_Name);
    for (const TuningLevel& tuning : table.m_Levels) {
        // Built only because the constructor throws on a malformed tier; an empty tier is allowed.
        if (!tuning.m_Tier.empty())
            SortTier{tuning.m_Tier};
        // Both ends are allowed: 0 and 1000 pass, -1 and 1001 throw.
        if (tuning.m_HouseCard < 0 || tuning.m_HouseCard > MOST_HOUSE_CARDS)
            throw std::runtime_error("\"" + tuning.m_Name + "\" can't have a pile of " +
                                     std::to_string(tuning.m_HouseCard) + " cards");
    }

    auto& levels = world.GetLevelInfos(isAirport);
    if (!isAirport)
        for (LevelInfos& level : levels) {
            // Normal levels beyond the end of the table are left with these values.
            level.m_ScoreForStar = 0;
            level.m_TimeForStar = SECONDS_WITHOUT_TUNING;
        }
    // The shorter list sets the end: with 10 levels and 8 entries the last two levels get no
    // entry, and with 12 entries the last two are checked but not used.
    for (std::size_t i = 0; i < std::min(levels.size(), table.m_Levels.size()); ++i) {
        Apply(table.m_Levels[i], levels[i], isAirport);
        TuningManager::Instance()->AddLevelTuning(TuningManager::LevelKey(world.m_Index, levels[i].m_Index, isAirport),
                                                  table.m_Levels[i]);
    }
}

}  // namespace

void TuningReaders::ReadNormalLevels(const Json& content, TuningTables&) {
    ReadLevels(content, false);
}
void TuningReaders::ReadLandmarkLevels(const Json& content, TuningTables&) {
    ReadLevels(content, true);
}

}  // namespace voyage
