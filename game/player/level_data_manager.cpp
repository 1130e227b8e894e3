/*
 * Turns the layouts of levels into tables of the obstacles on them, one per world, and answers
 * questions about these tables. Each question goes through GetWorld, which reads a world's layouts
 * on the first request and keeps the result in m_Levels, where later requests find it. A layout
 * that can't be read or has problems still gets an entry, one without obstacles, so that a
 * position in a table matches the same position in the world's list of levels.
 */
#include "game/player/level_data_manager.h"

#include "engine/base/fatal_error.h"
#include "engine/base/log.h"
#include "game/board/levels/level_card_infos.h"
#include "game/core/application/application_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"

namespace voyage {

LevelDataManager::LevelInfo LevelDataManager::ReadLevelInfo(int world, const LevelInfos& level, bool isAirport) {
    LevelInfo info;
    const std::string name = LevelCardInfos::GetName(world, level.m_Index, isAirport);
    std::string layout;
    try {
        layout = ApplicationManager::Instance()->LoadLevelJson(name);
    } catch (const ContentError&) {
        Log::Warning(name + " can't be read");  // that ends the game once somebody opens the level
        return info;
    }
    if (layout.empty()) {  // a challenge level: its obstacles are dealt
        // The count of 0 still makes a key, and HasObstacle looks for the key alone. So a dealt
        // obstacle is found by the searches below, while CountObstacle gives 0 for it.
        for (const ObstacleKind obstacle : level.m_PossibleGameboardObstaclesList)
            if (obstacle != ObstacleKind::None)
                info.m_AllPossibleObstacles[obstacle] = 0;
        return info;
    }
    std::vector<std::string> problems;
    for (const CardInfos& card : LevelCardInfos::Read(layout, problems).m_BoardCardsInfo) {
        if (card.m_Obstacle != ObstacleKind::None)
            ++info.m_AllPossibleObstacles[card.m_Obstacle];
        info.m_HaveGoldenCard |= card.m_IsGoldCard;
    }
    if (problems.empty())
        return info;
    // One problem discards the whole level: a fresh LevelInfo goes back in place of the obstacles
    // counted so far.
    Log::Warning(name + ": " + problems.front());
    return {};
}

const LevelDataManager::WorldLevel* LevelDataManager::GetWorld(int i_Index) {
    if (const auto known = m_Levels.find(i_Index); known != m_Levels.end())
        return &known->second;
    // Nothing is stored before both checks are passed, so a request that comes too early leaves no
    // empty table behind and a later one tries again.
    const WorldInfos* world = LevelManager::Instance()->GetWorld(i_Index);
    if (!world || !AssetBundleManager::Instance()->GetAssetBundle("generic"))
        return nullptr;
    // A std::map doesn't move its elements, so pointers given out earlier stay valid when further
    // worlds are added.
    WorldLevel& levels = m_Levels[i_Index];
    for (const LevelInfos& level : world->m_LevelsInfos)
        levels.m_Levels.push_back(ReadLevelInfo(i_Index, level, false));
    for (const LevelInfos& level : world->m_AirportLevelsInfos)
        levels.m_AirportLevels.push_back(ReadLevelInfo(i_Index, level, true));
    return &levels;
}

std::optional<LevelDataManager::Place> LevelDataManager::CheckIfWorldHasObstacle(int world, ObstacleKind obstacle) {
    if (const WorldLevel* levels = GetWorld(world))
        for (int position = 0; position < std::ssize(levels->m_Levels); ++position)
            if (levels->m_Levels[position].HasObstacle(obstacle))
                return Place{world, position};
    return std::nullopt;
}

std::optional<LevelDataManager::Place> LevelDataManager::CheckVoyage(AssetBundleUtility::City i_City,
                                                                     ObstacleKind i_Obstacle) {
    if (i_City != AssetBundleUtility::City::None)
        return CheckIfWorldHasObstacle(AssetBundleUtility::GetIndexFromCity(i_City), i_Obstacle);
    return FindNearest(i_Obstacle);
}

std::optional<LevelDataManager::Place> LevelDataManager::FindNearest(ObstacleKind obstacle) {
    LevelData& data = LevelManager::Instance()->m_LevelData;
    // Goes from the newest city that the player can enter down through the numbers, until there is
    // no world with the next lower one.
    for (const WorldInfos* world = data.GetLastUnlockedWorld(); world; world = data.FindWorld(world->m_Index - 1)) {
        const WorldLevel* levels = GetWorld(world->m_Index);
        // Progression counts from 1 and positions from 0: with a progression of 7, positions 6
        // down to 0 are tested. A world without a table starts at 0 and is passed over.
        for (int level = levels ? world->GetLevelProgression(false) : 0; level > 0; --level)
            if (levels->m_Levels[level - 1].HasObstacle(obstacle))
                return Place{world->m_Index, level - 1};
    }
    return std::nullopt;
}

int LevelDataManager::CountObstacle(int i_World, int i_Level, ObstacleKind i_Obstacle) {
    const WorldLevel* levels = GetWorld(i_World);
    if (!levels)
        return 0;
    // i_Level counts from 1, so the m_Position of a Place needs 1 added before it is given here. A
    // level outside the list makes at() throw.
    const auto& obstacles = levels->m_Levels.at(i_Level - 1).m_AllPossibleObstacles;
    const auto found = obstacles.find(i_Obstacle);
    return found == obstacles.end() ? 0 : found->second;
}

}  // namespace voyage
