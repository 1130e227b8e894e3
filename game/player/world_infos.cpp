/*
 * Answers questions about one world: its stars, its progress, and whether it is started, completed
 * or unlocked. A world has two lists of levels, the normal ones and the landmark ones, which the
 * code also calls airport; a flag chooses between them. The overloads without that flag follow the
 * mode that LevelManager has selected, so their answers change with it. Completion is counted from
 * the stars of the levels, while normal progress is a stored number. Unlocking also depends on
 * LevelManager and on remote settings.
 */
#include "game/player/world_infos.h"

#include <algorithm>
#include <numeric>

#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

bool IsLandmarkSelected() {
    return LevelManager::Instance()->IsAirportMode();
}

}  // namespace

WorldInfos::WorldInfos() : m_Rewards(CollectionItem::MAX_ITEMS, std::vector<Reward>(3)) {}

void WorldInfos::Describe(Members& members) {
    members.Field("m_Index", m_Index);
    members.Field("m_Name", m_Name);
    members.Field("m_WorldSelectorName", m_WorldSelectorName);
    members.Field("m_WorldAirportSelectorName", m_WorldAirportSelectorName);
    members.Field("m_PassportName", m_PassportName);
    members.Field("m_WorldTravelBonusName", m_WorldTravelBonusName);
    members.Field("m_CollectionItem", m_CollectionItem);
    members.Field("m_IsAirportActive", m_IsAirportActive);
    members.Field("m_LevelsInfos", m_LevelsInfos);
    members.Field("m_AirportLevelsInfos", m_AirportLevelsInfos);
    members.State("m_IsComingSoon", m_IsComingSoon);
    members.State("m_LevelProgressionIndex", m_LevelProgressionIndex);
    members.State("m_WorldRewardCollected", m_WorldRewardCollected);
    members.State("m_AirportRewardsRowIndex", m_AirportRewardsRowIndex);
}

std::vector<LevelInfos>& WorldInfos::GetLevelInfos(bool i_IsAirport) {
    return i_IsAirport ? m_AirportLevelsInfos : m_LevelsInfos;
}

const std::vector<LevelInfos>& WorldInfos::GetLevelInfos(bool i_IsAirport) const {
    return i_IsAirport ? m_AirportLevelsInfos : m_LevelsInfos;
}

std::vector<LevelInfos>& WorldInfos::GetLevelInfos() {
    return GetLevelInfos(IsLandmarkSelected());
}

const std::vector<LevelInfos>& WorldInfos::GetLevelInfos() const {
    return GetLevelInfos(IsLandmarkSelected());
}

// Searches by the level's own m_Index, not by its place in the list. The pointer is good only
// until the list changes.
LevelInfos* WorldInfos::FindLevel(int i_Index, bool i_IsAirport) {
    for (LevelInfos& level : GetLevelInfos(i_IsAirport))
        if (level.m_Index == i_Index)
            return &level;
    return nullptr;
}

const LevelInfos* WorldInfos::FindLevel(int i_Index, bool i_IsAirport) const {
    // The cast lets both versions share one search, which changes nothing, and the result is const
    // again.
    return const_cast<WorldInfos*>(this)->FindLevel(i_Index, i_IsAirport);
}

const LevelInfos* WorldInfos::GetLastLevelInfos(bool i_IsAirport) const {
    const auto& levels = GetLevelInfos(i_IsAirport);
    return levels.empty() ? nullptr : &levels.back();
}

int WorldInfos::LevelCount(bool i_IsAirport) const {
    return static_cast<int>(GetLevelInfos(i_IsAirport).size());
}

int WorldInfos::LevelCount() const {
    return LevelCount(IsLandmarkSelected());
}

// Levels count from 1 here: of 10 levels, 10 is the last and 9 is not. The count is that of the
// selected mode.
bool WorldInfos::IsLastLevel(int i_LevelIndex) const {
    return i_LevelIndex >= LevelCount();
}

int WorldInfos::GetMaxStarAmount(bool i_IsAirport) const {
    return LevelCount(i_IsAirport) * AMOUNT_OF_STAR_PER_LEVEL;
}

int WorldInfos::GetCurrentStarAmount(bool i_IsAirport) const {
    const auto& levels = GetLevelInfos(i_IsAirport);
    return std::accumulate(levels.begin(), levels.end(), 0,
                           [](int stars, const LevelInfos& level) { return stars + level.GetCurrentStarAmount(); });
}

bool WorldInfos::HasCurrentAmountOfStarReachedMax(bool i_IsAirport) const {
    // A world without levels has 0 of 0 stars and so counts as having reached the maximum.
    return GetCurrentStarAmount(i_IsAirport) == GetMaxStarAmount(i_IsAirport);
}

int WorldInfos::GetStarsFlagAmmount(StarFlag i_Star, bool i_IsAirport) const {
    const auto& levels = GetLevelInfos(i_IsAirport);
    return static_cast<int>(std::count_if(levels.begin(), levels.end(),
                                          [&](const LevelInfos& level) { return level.IsStarUnlocked(i_Star); }));
}

int WorldInfos::GetBestScore(bool i_IsAirport) const {
    int best = 0;
    for (const LevelInfos& level : GetLevelInfos(i_IsAirport))
        best = std::max(best, level.m_BestScore);
    return best;
}

bool WorldInfos::HasSeenLessStarThanCurrent() const {
    return m_LastSeenStarAmount < GetCurrentStarAmount(false);
}

void WorldInfos::ResetJustUnlockedStar() {
    for (LevelInfos& level : GetLevelInfos())
        level.ResetJustUnlockedStar();
}

// Landmark progress is worked out from the stars at each call; normal progress is the stored
// index.
int WorldInfos::GetLevelProgression(bool i_IsAirport) const {
    return i_IsAirport ? HighestLandmarkLevelCompleted() : m_LevelProgressionIndex;
}

int WorldInfos::GetLevelProgression() const {
    return GetLevelProgression(IsLandmarkSelected());
}

// Until the normal levels are completed this is the progress in the selected mode, or 1 if the
// first normal level is not done. After that both lists add up: a stored index of 10 and a highest
// landmark level of 4 give 14, whichever mode is selected.
int WorldInfos::GetLevelTotalProgression() const {
    if (!IsWorldCompleted())
        return IsStarted(false) ? GetLevelProgression() : 1;
    return m_LevelProgressionIndex + (m_IsAirportActive ? HighestLandmarkLevelCompleted() : 0);
}

// Looks from the end, so gaps do not matter: completion stars on levels 1 and 4 give 4.
// HasReachedLevel, in contrast, wants every level up to the number.
int WorldInfos::HighestLandmarkLevelCompleted() const {
    for (int number = LevelCount(true); number > 0; --number)
        if (m_AirportLevelsInfos[number - 1].IsStarUnlocked(StarFlag::CompletionStar))
            return number;
    return 0;
}

bool WorldInfos::HasReachedLevel(int i_LevelIndex, bool i_IsAirport) const {
    const auto& levels = GetLevelInfos(i_IsAirport);
    // Keeps the range inside the list: 12 asked of 10 levels tests all 10. For 0 or less the range
    // is empty and the answer is true.
    const int count = std::clamp(i_LevelIndex, 0, LevelCount(i_IsAirport));
    return std::all_of(levels.begin(), levels.begin() + count,
                       [](const LevelInfos& level) { return level.IsStarUnlocked(StarFlag::CompletionStar); });
}

bool WorldInfos::HasVisitedWorld(bool i_IsAirport) const {
    // The stored progress counts as a visit for the normal levels only.
    return i_IsAirport ? m_HasVisitedAirportLevels : m_HasVisitedNormalLevels || m_LevelProgressionIndex > 0;
}

bool WorldInfos::IsStarted(bool i_IsAirport) const {
    // The count is tested because HasReachedLevel would answer true for an empty list.
    return LevelCount(i_IsAirport) > 0 && HasReachedLevel(1, i_IsAirport);
}

bool WorldInfos::IsCompleted(bool i_IsAirport, StarFlag i_Star) const {
    // A friend's world holds only the levels that he has played.
    const WorldInfos* own = LevelManager::Instance()->GetWorld(m_Index);
    const int count = LevelCount(i_IsAirport);
    // The count is compared with the player's own world, so a friend's 4 completed levels out of
    // 10 do not make a completed world. An empty list, or a world that LevelManager does not have,
    // is never complete.
    return count > 0 && own && count >= own->LevelCount(i_IsAirport) &&
           GetStarsFlagAmmount(i_Star, i_IsAirport) == count;
}

bool WorldInfos::IsWorldCompleted() const {
    return IsCompleted(false, StarFlag::CompletionStar);
}

bool WorldInfos::IsAirportCompleted() const {
    return IsCompleted(true, StarFlag::CompletionStar);
}

bool WorldInfos::IsFullyCompleted(bool i_IsAirport) const {
    return IsCompleted(i_IsAirport, StarFlag::CompletionStar) && IsCompleted(i_IsAirport, StarFlag::ScoreStar) &&
           IsCompleted(i_IsAirport, StarFlag::TimeStar);
}

bool WorldInfos::IsWorldUnlocked() const {
    constexpr int LAST_WORLD = 18;
    // The index limit holds whatever the stored progression says.
    return m_Index <= LAST_WORLD && LevelManager::Instance()->m_LevelData.m_WorldProgression >= m_Index;
}

bool WorldInfos::IsAirportUnlocked() const {
    if (!LevelManager::HasLandmarks() || !m_IsAirportActive || m_IsComingSoon)
        return false;
    // Completing the normal levels is enough whatever the remote number is. Otherwise the index
    // must exceed it: with a setting of 5, an index of 5 is too low and 6 opens the landmarks.
    return IsWorldCompleted() ||
           m_LevelProgressionIndex > Remote<int>("Levels.Landmark Levels.Normal Levels Needed To Unlock");
}

// The setting's name contains GetSelectorName, so changing m_Index or m_Name makes the world ask
// for a different setting.
void WorldInfos::UpdateLeanplumIsCommingSoon() {
    m_IsComingSoon = !Remote<bool>("Worlds." + GetSelectorName() + " Is Active");
}

std::string WorldInfos::GetName(bool i_IsAirport) const {
    // Such a world shows its plain name for both lists, without a lookup of translated text.
    if (m_WorldSelectorName.empty())  // a designer's
        return m_Name;
    return TextOf(i_IsAirport ? m_WorldAirportSelectorName : m_WorldSelectorName);
}

std::string WorldInfos::GetTravelBonusName() const {
    return TextOf(m_WorldTravelBonusName);
}

// Serves as part of a setting's name and is therefore not translated. Index 3 and name "X" give "3
// - X".
std::string WorldInfos::GetSelectorName() const {
    return std::to_string(m_Index) + " - " + m_Name;
}

}  // namespace voyage
