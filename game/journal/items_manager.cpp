/*
 * Compares two star counts of the selected world, taken before and after a level, with the
 * souvenirs' thresholds. Both counts must be taken while the same world is selected, or the
 * comparison means nothing. Without a selected world the count is 0 and nothing is won.
 */
#include "game/journal/items_manager.h"

#include <algorithm>

#include "game/player/level_manager.h"

namespace voyage {
namespace {

int StarsOfSelectedWorld() {
    const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    return world ? world->GetCurrentStarAmount(false) : 0;
}

}  // namespace

void ItemsManager::SetPrevStarAmount() {
    m_PrevStarAmount = StarsOfSelectedWorld();
}

void ItemsManager::SetNextStarAnount() {
    m_NewStarAmount = StarsOfSelectedWorld();
}

bool ItemsManager::CheckIfWinItem() const {
    const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    return world && std::ranges::any_of(world->m_CollectionItem.m_ItemsInfo, [&](const ItemInfo& item) {
               // With 18 stars before and 21 after, a threshold of 20 counts as won; with 20
               // before, it doesn't.
               return !item.m_IsUnlocked && m_PrevStarAmount < item.m_UnlockAt && item.m_UnlockAt <= m_NewStarAmount;
           });
}

int ItemsManager::GetCurrentItemIndex() const {
    const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    if (!world)
        return -1;
    const auto& items = world->m_CollectionItem.m_ItemsInfo;
    const auto next = std::find_if(items.begin(), items.end(),
                                   [&](const ItemInfo& item) { return item.m_UnlockAt > m_NewStarAmount; });
    // Relies on thresholds in ascending order. For 10, 20 and 30 with 20 stars, the first one
    // above is at position 2, so the result is 1. If none is above, it is the last position.
    return static_cast<int>(next - items.begin()) - 1;
}

void ItemsManager::CheckMissingItems() {
    for (WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        world.UpdateItemsState();
}

}  // namespace voyage
