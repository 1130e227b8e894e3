#pragma once

#include <map>
#include <optional>
#include <vector>

#include "game/board/rules/obstacles/obstacle_kind.h"
#include "game/core/managers/singleton.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

class LevelInfos;

/// Knows which obstacles lie on the board of each level, so that quests can lead to them. The layouts of a world are
/// read when it is first asked for. Lives as long as the game.
class LevelDataManager : public Singleton<LevelDataManager, Lifetime::GAME> {
public:
    struct LevelInfo {
        /// On how many cards each lies, 0 where it is only dealt. Empty when the layout is damaged.
        std::map<ObstacleKind, int> m_AllPossibleObstacles;
        bool m_HaveGoldenCard = false;

        bool HasObstacle(ObstacleKind i_Obstacle) const { return m_AllPossibleObstacles.contains(i_Obstacle); }
    };
    struct WorldLevel {
        std::vector<LevelInfo> m_Levels;
        std::vector<LevelInfo> m_AirportLevels;
    };
    struct Place {
        int m_World;
        int m_Position;  ///< from 0, among the normal levels
    };

    /// Null when there is no such world, and as long as the layouts are not loaded.
    const WorldLevel* GetWorld(int i_Index);
    /// The first normal level of the city with that obstacle. `None` goes back from the player's next level to the
    /// nearest.
    std::optional<Place> CheckVoyage(AssetBundleUtility::City i_City, ObstacleKind i_Obstacle);
    /// On how many cards of a normal level it lies.
    int CountObstacle(int i_World, int i_Level, ObstacleKind i_Obstacle);

private:
    static LevelInfo ReadLevelInfo(int world, const LevelInfos& level, bool isAirport);
    std::optional<Place> CheckIfWorldHasObstacle(int world, ObstacleKind obstacle);
    std::optional<Place> FindNearest(ObstacleKind obstacle);

    std::map<int, WorldLevel> m_Levels;
};

}  // namespace voyage
