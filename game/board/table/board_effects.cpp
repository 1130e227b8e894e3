#include <algorithm>

#include "game/board/cards/card.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

constexpr int BUFFER = 3;

using Kind = CardInfos::Obstacle;

std::vector<std::string> EffectsOf(Kind obstacle) {
    const std::string own = "FX_Obstacle" + EnumUtils::GetName(obstacle);
    switch (obstacle) {
        case Kind::None:
            return {};
        case Kind::Box:
            return {"FX_ObstacleBigBox", "FX_ObstacleSmallBox"};
        case Kind::Color:
            return {own, "FX_ColorDrop"};
        case Kind::Baggage:
            return {own, "FX_BaggageDrop", "fxObstacleBaggage_Clear"};
        case Kind::Suit:
            return {own, "fxObstacleSuit_Clear"};
        case Kind::Clock:
            return {own, "fxObstacleClock_GameOver", "fxObstacleClock_Decrease"};
        case Kind::Vine:
            return {own, "FX_VineDrop", "fxObstacleVine_Clear"};
        case Kind::Storm:
            return {own, "FX_ObstacleCloud"};
        default:
            return {own};
    }
}

}  // namespace

void GameBoardManager::ParseFxPool(const std::vector<Ref<Card>>& i_List) {
    std::vector<Kind> obstacles;
    for (const Ref<Card>& card : i_List)
        if (std::ranges::find(obstacles, card->m_CardInfos.m_Obstacle) == obstacles.end())
            obstacles.push_back(card->m_CardInfos.m_Obstacle);
    FillFxPool(obstacles);
}

void GameBoardManager::FillFxPool(const std::vector<Kind>& i_List) {
    const auto pools = PoolManager::Instance();
    if (QuestManager::Instance()->IsCollectQuestActive())
        pools->AddPrefabToPool("", "fxCollectToken", BUFFER);
    for (const Kind obstacle : i_List)
        for (const std::string& effect : EffectsOf(obstacle))
            pools->AddPrefabToPool("FX/Obstacle", effect, BUFFER);
}

}  // namespace voyage
