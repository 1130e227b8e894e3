/*
 * Keeps two separate states for a city's souvenirs: unlocked, which follows from the stars, and
 * collected, a bit in m_WorldRewardCollected. Nothing here compares the two, so a caller that
 * needs both has to ask for both. Collecting sets the bit, hands out the rewards and requests a
 * save.
 */
#include <algorithm>

#include "game/player/game_data_manager.h"
#include "game/player/world_infos.h"

namespace voyage {

int WorldInfos::GetAmountOfSouvenirUnlocked() const {
    const auto& items = m_CollectionItem.m_ItemsInfo;
    return static_cast<int>(
        std::count_if(items.begin(), items.end(), [](const ItemInfo& item) { return item.m_IsUnlocked; }));
}

// Only ever unlocks: a souvenir that needs 10 stars stays unlocked even if the count falls to 8.
// Stars of landmark levels don't count.
void WorldInfos::UpdateItemsState() {
    const int stars = GetCurrentStarAmount(false);
    for (ItemInfo& item : m_CollectionItem.m_ItemsInfo)
        item.m_IsUnlocked |= item.m_UnlockAt <= stars;
}

// Position 3 gives 1 << 3 = 8, which is Souvenir4State. A position outside the range gives None
// instead of a shift by a bad amount.
WorldInfos::COLLECT_STATE WorldInfos::GetCollectState(int i_Souvenir) {
    const bool isSouvenir = i_Souvenir >= 0 && i_Souvenir < CollectionItem::MAX_ITEMS;
    return isSouvenir ? static_cast<COLLECT_STATE>(1 << i_Souvenir) : COLLECT_STATE::None;
}

// With several bits, all must be set. None asks for no bit, so the answer is true.
bool WorldInfos::GetSouvenirState(COLLECT_STATE i_State) const {
    const int bits = static_cast<int>(i_State);
    return (m_WorldRewardCollected & bits) == bits;
}

void WorldInfos::SetSouvenirState(COLLECT_STATE i_State) {
    m_WorldRewardCollected |= static_cast<int>(i_State);
    GameDataManager::Instance()->PromiseSaveGame();
}

// Souvenirs are collected in order: with bits 1 and 2 set, position 2 is next, while position 3
// waits for it. Whether it is unlocked isn't asked.
bool WorldInfos::IsNextItemToCollect(int i_Souvenir) const {
    constexpr int LAST = CollectionItem::MAX_ITEMS - 1;  // the passport ends the city with the last one
    return i_Souvenir < LAST && !IsSouvenirStateCollected(i_Souvenir) &&
           (i_Souvenir == 0 || IsSouvenirStateCollected(i_Souvenir - 1));
}

// Doesn't look whether the rewards were taken before; ask IsNextItemToCollect first. A position
// out of range sets no bit and gives nothing.
void WorldInfos::CollectWorldRewards(int i_Souvenir) {
    SetSouvenirState(GetCollectState(i_Souvenir));
    if (i_Souvenir >= 0 && i_Souvenir < static_cast<int>(m_Rewards.size()))
        for (const Reward& reward : m_Rewards[i_Souvenir])
            Reward::GiveReward(reward, GameLocation::ID::Passport, {}, {}, true, true);
    // SetSouvenirState asked for a save before the rewards were given; this request follows them.
    GameDataManager::Instance()->PromiseSaveGame();
}

}  // namespace voyage
