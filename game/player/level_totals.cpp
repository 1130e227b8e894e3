/*
 * Adds up stars, souvenirs, rewards and levels over the worlds, and turns a place in the game into
 * a running level number. The sums share one helper that skips worlds still coming soon and takes
 * a world index or -1 for the whole game. What the player has is read from the object itself,
 * while the static maximums read the level data held by the LevelManager singleton. Nothing here
 * changes the data.
 */
#include <algorithm>

#include "game/player/level_data.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

using REWARD_TYPE = Reward::REWARD_TYPE;

const LevelData& Own() {
    return LevelManager::Instance()->m_LevelData;
}

/// Sums up over the worlds that are open; -1 stands for all of them.
template <class Value>
int Sum(const LevelData& data, int worldIndex, Value value) {
    // Stays 0 when the index belongs to no world or to one that is coming soon.
    int sum = 0;
    for (const WorldInfos& world : data.m_WorldInfos)
        if (!world.m_IsComingSoon && (worldIndex == -1 || worldIndex == world.m_Index))
            sum += value(world);
    return sum;
}

int Count(const std::vector<Reward>& rewards, REWARD_TYPE type) {
    return static_cast<int>(std::count_if(rewards.begin(), rewards.end(),
                                          [&](const Reward& reward) { return reward.m_RewardType == type; }));
}

/// What every player has from the start.
int FirstRewards(REWARD_TYPE type) {
    return type == REWARD_TYPE::frame ? 4 : type == REWARD_TYPE::deck ? 3 : 0;
}

// Normal levels of the longest world, worlds coming soon included. The running numbers below use
// it as a fixed width per world, so that the levels of two worlds never share a number.
int MostLevels(const LevelData& data) {
    int most = 0;
    for (const WorldInfos& world : data.m_WorldInfos)
        most = std::max(most, world.LevelCount(false));
    return most;
}

}  // namespace

int LevelData::GetTotalStarAmount(int i_WorldIndex) const {
    return Sum(*this, i_WorldIndex, [](const WorldInfos& world) {
        return world.GetCurrentStarAmount(false) + (world.m_IsAirportActive ? world.GetCurrentStarAmount(true) : 0);
    });
}

int LevelData::GetTotalSouvenirAmount(int i_WorldIndex) const {
    return Sum(*this, i_WorldIndex, [](const WorldInfos& world) { return world.GetAmountOfSouvenirUnlocked(); });
}

int LevelData::GetTotalRewardAmount(REWARD_TYPE i_Type, int i_WorldIndex) const {
    const int rewards = Sum(*this, i_WorldIndex, [&](const WorldInfos& world) {
        const auto& items = world.m_CollectionItem.m_ItemsInfo;
        int count = 0;
        // Entry i of the rewards belongs to souvenir i. The lists may differ in length, so the
        // shorter one ends the loop.
        for (std::size_t i = 0; i < std::min(items.size(), world.m_Rewards.size()); ++i)
            if (items[i].m_IsUnlocked)
                count += Count(world.m_Rewards[i], i_Type);
        return count;
    });
    // The rewards from the start belong to no world, so only the total over all worlds includes
    // them: 2 frames earned give 6 for -1.
    return rewards + (i_WorldIndex == -1 ? FirstRewards(i_Type) : 0);
}

// Counts things rather than points: 30 stars, 5 souvenirs, 4 decks and 4 frames make 43.
int LevelData::GetTotalScore() const {
    return GetTotalStarAmount(-1) + GetTotalSouvenirAmount(-1) + GetTotalRewardAmount(REWARD_TYPE::deck, -1) +
           GetTotalRewardAmount(REWARD_TYPE::frame, -1);
}

// Unlike the sums, this also looks at worlds coming soon and at landmarks that are not active.
int LevelData::GetBestScore() const {
    int best = 0;
    for (const WorldInfos& world : m_WorldInfos)
        best = std::max({best, world.GetBestScore(false), world.GetBestScore(true)});
    return best;
}

float LevelData::GetStarPerc(LevelInfos::StarFlag i_Star) const {
    const int stars = Sum(*this, -1, [&](const WorldInfos& world) {
        return world.GetStarsFlagAmmount(i_Star, false) +
               (world.m_IsAirportActive ? world.GetStarsFlagAmmount(i_Star, true) : 0);
    });
    // Turns stars back into levels. With 3 stars per level, a maximum of 60 means 20 levels, and
    // 15 stars of the wanted kind give 0.75.
    const int levels = GetMaxStarAmount() / WorldInfos::AMOUNT_OF_STAR_PER_LEVEL;
    return levels > 0 ? static_cast<float>(stars) / static_cast<float>(levels) : 0;
}

int LevelData::GetMaxStarAmount() {
    return Sum(Own(), -1, [](const WorldInfos& world) {
        return world.GetMaxStarAmount(false) + (world.m_IsAirportActive ? world.GetMaxStarAmount(true) : 0);
    });
}

int LevelData::GetMaxSouvenirAmount() {
    return Sum(Own(), -1, [](const WorldInfos&) { return CollectionItem::MAX_ITEMS; });
}

int LevelData::GetMaxRewardAmount(REWARD_TYPE i_Type) {
    const int rewards = Sum(Own(), -1, [&](const WorldInfos& world) {
        int count = 0;
        for (const auto& souvenir : world.m_Rewards)
            count += Count(souvenir, i_Type);
        return count;
    });
    return rewards + FirstRewards(i_Type);
}

int LevelData::GetTotalAmountOfAirportLevel() const {
    return Sum(*this, -1, [](const WorldInfos& world) { return world.m_IsAirportActive ? world.LevelCount(true) : 0; });
}

int LevelData::GetTotalAmountOfUnlockedAirportLevel() const {
    return Sum(*this, -1,
               [](const WorldInfos& world) { return world.IsAirportUnlocked() ? world.LevelCount(true) : 0; });
}

int LevelData::GetCurrentAmountOfAirportLevel() const {
    return Sum(*this, -1, [](const WorldInfos& world) {
        return world.m_IsAirportActive ? world.GetStarsFlagAmmount(LevelInfos::StarFlag::CompletionStar, true) : 0;
    });
}

int LevelData::GetScoreForSpecificLevel(int i_WorldIndex, int i_LevelIndex, bool i_IsAirport) const {
    const WorldInfos* world = GetProgressionWorld(i_WorldIndex);
    const LevelInfos* level = world ? world->FindLevel(i_LevelIndex, i_IsAirport) : nullptr;
    return level ? level->m_BestScore : 0;
}

int LevelData::CurrentProgressionCount() const {
    const WorldInfos* world = GetProgressionWorld(-1);
    // In world 3 at level 5, with 20 levels in the longest world, this is 2 * 20 + 5 = 45. Without
    // a world in progress the level counts as 1.
    return std::max(m_WorldProgression - 1, 0) * MostLevels(*this) +
           std::max(world ? world->GetLevelProgression(false) : 1, 1);
}

int LevelData::CurrentSelectedLevelCount() const {
    const auto levels = LevelManager::Instance();
    // Same numbering as for the progression. No selected level (-1) counts as the first, so world
    // 2 gives 21 at a width of 20.
    return (levels->SelectedWorld() - 1) * MostLevels(*this) + std::max(levels->SelectedLevel(), 1);
}

int LevelData::CurrentMaxProgressionCount() const {
    // Each unlocked world adds 1 to the sum, so three of them at a width of 20 give 60.
    return Sum(*this, -1, [](const WorldInfos& world) { return world.IsWorldUnlocked(); }) * MostLevels(*this);
}

// One above the highest index in use, worlds coming soon included; gaps are not filled, and an
// empty list gives 1.
int LevelData::GetNextAvailableIndex() const {
    int last = 0;
    for (const WorldInfos& world : m_WorldInfos)
        last = std::max(last, world.m_Index);
    return last + 1;
}

}  // namespace voyage
