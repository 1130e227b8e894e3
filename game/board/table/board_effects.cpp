/*
 * Prepares the pooled effects that a level's obstacles will need. A normal level has the kinds
 * gathered from its cards first, while a challenge level passes ready lists of kinds.
 */
#include <algorithm>

#include "game/board/cards/card.h"
#include "game/board/obstacles/obstacle_kinds.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

constexpr int BUFFER = 3;

}  // namespace

// Each kind is kept once, in order of first appearance: cards with the kinds A, A, B, A give A, B,
// so the effects of A are requested only once.
void GameBoardManager::ParseFxPool(const std::vector<Ref<Card>>& i_List) {
    std::vector<ObstacleKind> obstacles;
    for (const Ref<Card>& card : i_List)
        if (std::ranges::find(obstacles, card->m_CardInfos.m_Obstacle) == obstacles.end())
            obstacles.push_back(card->m_CardInfos.m_Obstacle);
    FillFxPool(obstacles);
}

void GameBoardManager::FillFxPool(const std::vector<ObstacleKind>& i_List) {
    const auto pools = PoolManager::Instance();
    if (QuestManager::Instance()->IsCollectQuestActive())
        pools->AddPrefabToPool("", "fxCollectToken", BUFFER);
    for (const ObstacleKind obstacle : i_List)
        for (const std::string& effect : ObstacleKinds::EffectsOf(obstacle))
            pools->AddPrefabToPool("FX/Obstacle", effect, BUFFER);
}

}  // namespace voyage
