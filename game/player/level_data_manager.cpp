#include "game/player/level_data_manager.h"

#include <algorithm>

#include "engine/base/log.h"
#include "game/board/levels/level_card_infos.h"
#include "game/core/application/application_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"

namespace voyage {

using Obstacle = CardInfos::Obstacle;

bool LevelDataManager::LevelInfo::HasObstacle(Obstacle i_Obstacle) const {
    return std::ranges::find(m_AllPossibleObstacles, i_Obstacle) != m_AllPossibleObstacles.end();
}

LevelDataManager::LevelInfo LevelDataManager::ReadLevelInfo(int world, const LevelInfos& level, bool isAirport) {
    LevelInfo info;
    const auto add = [&](Obstacle obstacle) {
        if (obstacle != Obstacle::None && !info.HasObstacle(obstacle))
            info.m_AllPossibleObstacles.push_back(obstacle);
    };
    const std::string name = LevelCardInfos::GetName(world, level.m_Index, isAirport);
    const std::string layout = ApplicationManager::Instance()->LoadLevelJson(name);
    if (layout.empty()) {  // a challenge level: its obstacles are dealt
        std::ranges::for_each(level.m_PossibleGameboardObstaclesList, add);
        return info;
    }
    std::vector<std::string> problems;
    for (const CardInfos& card : LevelCardInfos::Read(layout, problems).m_BoardCardsInfo) {
        add(card.m_Obstacle);
        info.m_HaveGoldenCard |= card.m_IsGoldCard;
    }
    if (problems.empty())
        return info;
    Log::Warning(name + ": " + problems.front());
    return {};
}

const LevelDataManager::WorldLevel* LevelDataManager::GetWorld(int i_Index) {
    if (const auto known = m_Levels.find(i_Index); known != m_Levels.end())
        return &known->second;
    const WorldInfos* world = LevelManager::Instance()->GetWorld(i_Index);
    if (!world || !AssetBundleManager::Instance()->GetAssetBundle("generic"))
        return nullptr;
    WorldLevel& levels = m_Levels[i_Index];
    for (const LevelInfos& level : world->m_LevelsInfos)
        levels.m_Levels.push_back(ReadLevelInfo(i_Index, level, false));
    for (const LevelInfos& level : world->m_AirportLevelsInfos)
        levels.m_AirportLevels.push_back(ReadLevelInfo(i_Index, level, true));
    return &levels;
}

std::optional<LevelDataManager::Place> LevelDataManager::CheckIfWorldHasObstacle(int world, Obstacle obstacle) {
    if (const WorldLevel* levels = GetWorld(world))
        for (int position = 0; position < std::ssize(levels->m_Levels); ++position)
            if (levels->m_Levels[position].HasObstacle(obstacle))
                return Place{world, position};
    return std::nullopt;
}

std::optional<LevelDataManager::Place> LevelDataManager::CheckVoyage(AssetBundleUtility::City i_City,
                                                                     Obstacle i_Obstacle) {
    if (i_City != AssetBundleUtility::City::None)
        return CheckIfWorldHasObstacle(AssetBundleUtility::GetIndexFromCity(i_City), i_Obstacle);
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        if (const auto place = CheckIfWorldHasObstacle(world.m_Index, i_Obstacle))
            return place;
        if (world.GetLevelProgression(false) < world.LevelCount(false))
            break;
    }
    return std::nullopt;
}

}  // namespace voyage
