/*
 * Loads the tables of the cities and keeps the place that is selected: a world, a level in it and
 * whether that level belongs to the landmark, which is the airport mode. Created fills the two
 * lists of worlds in m_LevelData, and lookups, selection and questions about progress work on them
 * from then on. Select sets the three parts of the place together, and SelectToPlay also notes
 * whether the same place is played again. Changes to the progress itself are handed on to
 * m_LevelData.
 */
#include "game/player/level_manager.h"

#include <algorithm>
#include <functional>
#include <map>
#include <stdexcept>
#include <utility>

#include "engine/base/fatal_error.h"
#include "engine/content/content.h"
#include "engine/content/record_json.h"
#include "engine/data/json.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_level.h"
#include "game/player/landmark_rows.h"

namespace voyage {
namespace {

constexpr std::string_view LEVEL_DATA = "tuning/leveldata";
constexpr std::string_view DESIGNER_DATA = "tuning/designers";

std::vector<WorldInfos> ReadWorlds(std::string_view folder) {
    std::vector<WorldInfos> worlds;
    std::map<int, std::string> files;  // by the number of the city
    for (const std::string& name : Content::ListFiles(folder, ".json")) {
        const std::string path = std::string(folder) + "/" + name;
        // This reference is good until the next emplace_back, which may move the elements, so it
        // must not be kept beyond this round.
        WorldInfos& world = worlds.emplace_back();
        // A file that can't be read or parsed is not skipped: ReadRecord gets a default Json for
        // it.
        ReadRecord(Json::Parse(Content::Read(path).value_or("")).value_or(Json()), world);
        // When the number is taken, try_emplace leaves the earlier entry alone, so the message can
        // name both files.
        if (const auto [known, isNew] = files.try_emplace(world.m_Index, path); !isNew)
            throw FatalError{known->second + " and " + path + " are tables of one city. Take one of them away."};
    }
    return worlds;
}

/// No table names their levels: they have the default tuning, and the prices of the first tier.
std::vector<WorldInfos> ReadDesignerWorlds() {
    std::vector<WorldInfos> worlds = ReadWorlds(DESIGNER_DATA);
    const TuningLevel tuning;
    for (WorldInfos& world : worlds)
        for (LevelInfos& level : world.m_LevelsInfos) {
            level.m_Tier = "1.1";
            level.m_ScoreForStar = tuning.m_Score;
            level.m_TimeForStar = tuning.m_Time;
        }
    return worlds;
}

LevelInfos* ProgressionLevelOf(WorldInfos* world, bool isAirport) {
    if (!world || world->LevelCount(isAirport) == 0)
        return nullptr;
    // Keeps the progression inside the list: with 15 levels, 0 gives the first level and 16 the
    // last. std::clamp needs an upper bound of at least 1 here, which is why an empty list returns
    // before.
    const int position = std::clamp(world->GetLevelProgression(isAirport), 1, world->LevelCount(isAirport));
    return &world->GetLevelInfos(isAirport)[position - 1];
}

/// "Paris:12 Rio:3": a value for each world from the first on, as long as their landmarks are unlocked.
template <class Value>
std::string ListLandmarks(const LevelData& data, Value value) {
    std::string text;
    for (const WorldInfos& world : data.m_WorldInfos) {
        if (!world.IsAirportUnlocked())
            break;
        text += (text.empty() ? "" : " ") + world.m_Name + ":" + std::to_string(value(world));
    }
    return text;
}

}  // namespace

void LevelManager::Describe(Members& members) {
    members.State("m_LevelData", m_LevelData);
    members.State("m_SelectedWorld", m_SelectedWorld);
    members.State("m_SelectedLevel", m_SelectedLevel);
    members.State("m_IsAirportMode", m_IsAirportMode);
}

void LevelManager::Created() {
    Singleton::Created();
    // A duplicate leaves here, before the tables are read.
    if (destroyingDuplicate)
        return;
    // Without a city, what the player has won there would be missing.
    Vital("cannot read the cities", [&] {
        m_LevelData.m_WorldInfos = ReadWorlds(LEVEL_DATA);
        m_LevelData.m_DesignersWorldInfos = ReadDesignerWorlds();
    });
}

void LevelManager::SetSelectedWorld(int i_Index) {
    // With 9 cities, 12 becomes 9 and -1 becomes 1. The inner max keeps the upper bound at 1 while
    // the list is empty, as std::clamp requires. Numbers of designers' worlds are brought down as
    // well; SelectWorldOnSelectorName can select those because it sets the field directly.
    m_SelectedWorld = std::clamp(i_Index, 1, std::max(static_cast<int>(m_LevelData.m_WorldInfos.size()), 1));
}

void LevelManager::SetIsAirportMode(bool i_IsAirportMode) {
    m_IsAirportMode = i_IsAirportMode;
    m_OnLevelTypeChanged.Raise();
}

void LevelManager::Select(const LevelPlace& i_Place) {
    SetSelectedWorld(i_Place.m_World);
    SetSelectedLevel(i_Place.m_Level);
    // Comes last because it raises m_OnLevelTypeChanged, even when the mode stays the same:
    // listeners then find the new world and level already set.
    SetIsAirportMode(i_Place.m_IsLandmark);
}

void LevelManager::SelectToPlay(const LevelPlace& i_Place) {
    // std::exchange stores the new place and returns the one before, so this is true only for the
    // same place twice in a row. After playing A, then B, a return to A is no replay.
    m_Replayed = i_Place == std::exchange(m_LastPlayed, i_Place);
    Select(i_Place);
}

int LevelManager::LastItemUnlockedIndex() const {
    const WorldInfos* world = m_LevelData.FindWorld(m_SelectedWorld);
    return world ? world->m_NewSouvenir : -1;
}

LevelInfos* LevelManager::GetSelectedLevelFromIndex(int i_LevelIndex) {
    return FindLevel({m_SelectedWorld, i_LevelIndex, m_IsAirportMode});
}

LevelInfos* LevelManager::FindLevel(const LevelPlace& i_Place) {
    WorldInfos* world = GetWorld(i_Place.m_World);
    return world ? world->FindLevel(i_Place.m_Level, i_Place.m_IsLandmark) : nullptr;
}

// For callers that can't go on without a level: it throws where GetSelectedLevel gives null, so
// the result needs no check.
LevelInfos& PlayedLevel() {
    if (LevelInfos* level = LevelManager::Instance()->GetSelectedLevel())
        return *level;
    throw std::runtime_error("no level is selected");
}

LevelInfos* LevelManager::GetProgressionLevel(bool i_IsAirport) {
    return ProgressionLevelOf(m_LevelData.GetProgressionWorld(-1), i_IsAirport);
}

LevelInfos* LevelManager::GetProgressionLevelForSelectedWorld(bool i_IsAirport) {
    return ProgressionLevelOf(GetSelectedWorld(), i_IsAirport);
}

// Cities are searched before designers' worlds, so a city wins when names are equal. Without a
// match the selection stays as it was.
void LevelManager::SelectWorldOnSelectorName(const std::string& i_Name) {
    for (const auto* worlds : {&m_LevelData.m_WorldInfos, &m_LevelData.m_DesignersWorldInfos})
        for (const WorldInfos& world : *worlds)
            if (world.GetSelectorName() == i_Name) {
                m_SelectedWorld = world.m_Index;
                return;
            }
}

int LevelManager::GetCurrentWorldProgressionIndex() const {
    return std::max(m_LevelData.m_WorldProgression - 1, 0);
}

int LevelManager::GetCurrentLevelProgressionIndex() const {
    const WorldInfos* world = m_LevelData.GetProgressionWorld(-1);
    // Counts from 1, unlike the world index above, which counts from 0. Without a current world
    // the result is 1.
    return std::max(world ? world->GetLevelProgression(m_IsAirportMode) : 1, 1);
}

bool LevelManager::PlayerReachedVoyage(AssetBundleUtility::City i_City) const {
    return i_City == AssetBundleUtility::City::None ||
           m_LevelData.LastUnlockedWorld() >= AssetBundleUtility::GetIndexFromCity(i_City);
}

bool LevelManager::IsGameComplete() const {
    const auto first = m_LevelData.m_WorldInfos.begin();
    // Takes the open worlds to be the first ones in the list. Closed ones don't count, so a
    // complete game becomes incomplete when another city opens, until that is completed too.
    return std::all_of(first, first + m_LevelData.CountOpenWorlds(), std::mem_fn(&WorldInfos::IsWorldCompleted));
}

bool LevelManager::HasLandmarks() {
    return Remote<bool>("Levels.Landmark Levels.Enabled");
}

bool LevelManager::IsAnyAirportUnlocked() const {
    const WorldInfos* first = m_LevelData.GetProgressionWorld(1);
    return first && first->IsAirportUnlocked();
}

// Numbers the levels through all cities by adding up those of the cities before the selected one.
// With 15 levels in city 1, level 3 of city 2 is 18. Landmark levels are counted among themselves
// from 10001 on, so the two ranges stay apart while the cities hold no more than 10000 levels.
int LevelManager::CurrentLevelIndex() const {
    constexpr int LANDMARKS_FROM = 10000;
    int index = (m_IsAirportMode ? LANDMARKS_FROM : 0) + std::max(m_SelectedLevel, 1);
    for (const WorldInfos& world : m_LevelData.m_WorldInfos)
        if (world.m_Index < m_SelectedWorld)
            index += world.LevelCount(m_IsAirportMode);
    return index;
}

// Finds the city for an entry of a list in which a city takes one place, or two when its airport
// is active. If that holds for the first city alone, entries 0 and 1 give 0, and entry 2 gives 1.
// An entry past the end gives 0.
int LevelManager::CalculateCityIndex(int i_Entry) const {
    const auto& worlds = m_LevelData.m_WorldInfos;
    int left = i_Entry;
    for (std::size_t i = 0; i < worlds.size(); ++i) {
        left -= worlds[i].m_IsAirportActive ? 2 : 1;
        if (left < 0)
            return static_cast<int>(i);
    }
    return 0;
}

std::string LevelManager::GetSemanticLevelName() {
    const WorldInfos* world = GetSelectedWorld();
    return (world ? world->m_Name : "") + (m_IsAirportMode ? "-Landmark" : "");
}

std::string LevelManager::AllCurrentLandmarkHighestCompletedLevel() const {
    return ListLandmarks(m_LevelData, [](const WorldInfos& world) { return world.HighestLandmarkLevelCompleted(); });
}

std::string LevelManager::AllCurrentLandmarkHighestRow() const {
    return ListLandmarks(m_LevelData, [](const WorldInfos& world) {
        // Counted from the top, one above the first row without a gap.
        const auto rows = GetLandmarkRows(world.m_AirportLevelsInfos);
        const auto whole = std::find_if(rows.rbegin(), rows.rend(), [](const LandmarkRow& row) {
            return std::all_of(row.begin(), row.end(), [](const LevelInfos& l) { return l.IsAnyStarUnlocked(); });
        });
        // With 5 rows of which the third from the end is the first whole one, the distance is 2
        // and the result 1. If none is whole, the search ends at rend and the result is 4. A whole
        // last row would give -1, which max raises to 0.
        return std::max(static_cast<int>(whole - rows.rbegin()) - 1, 0);
    });
}

void LevelManager::UnlockWorld(int i_World) {
    // Worlds are counted from 0 here, so 0 is the first city, and a negative number is ignored.
    if (i_World >= 0)
        m_LevelData.UnlockWorld(i_World);
}

void LevelManager::UnlockWorld(int i_World, int i_Level, bool i_IsAirport) {
    if (i_World >= 0)
        m_LevelData.UnlockWorld(i_World, i_Level, i_IsAirport);
}

void LevelManager::SetLevelInfo(int i_World, int i_Level, bool i_IsAirport, bool i_Completion, bool i_Time,
                                bool i_Score) {
    m_LevelData.SetLevelInfo(i_World, i_Level, i_IsAirport, i_Completion, i_Time, i_Score);
}

}  // namespace voyage
