/*
 * Decides when the quests to travel on count, and fills in their texts and saved members. Both
 * kinds hold only world and level numbers and look the target up in `LevelManager` each time they
 * are asked. `UnlockQuest` watches the world before its target and raises the count itself, while
 * `SpecificLevelQuest` resolves a single level and leaves the counting to `Advance`.
 */
#include "game/quests/kinds/journey_quests.h"

#include <algorithm>

#include "game/analytics/quest_record.h"
#include "game/core/values/string_extension.h"
#include "game/player/level_manager.h"
#include "game/quests/kinds/level_quests.h"
#include "game/quests/kinds/quest_fields.h"

namespace voyage {

bool UnlockQuest::QuestIsPossible() const {
    const WorldInfos* before = LevelManager::Instance()->GetWorld(m_TargetWorld - 1);
    const std::vector<LevelPlace> ahead = LevelsAhead();
    // The last level of the world before must be among those `LevelsAhead` lists. With ten listed
    // and 20 levels in that world, a player progressing there qualifies from level 11 on, as 11 to
    // 20 just fits.
    return before && std::ranges::count(ahead, LevelPlace{before->m_Index, before->LevelCount(false)}) > 0;
}

bool UnlockQuest::FinishLevel() {
    const auto levels = LevelManager::Instance();
    const WorldInfos* before = levels->GetWorld(m_TargetWorld - 1);
    // Only the last level of exactly the world before opens the target, and not in airport mode.
    const bool opensNow = before && before == levels->GetSelectedWorld() && !levels->IsAirportMode() &&
                          before->IsLastLevel(levels->SelectedLevel());
    const bool isOpen = levels->m_LevelData.m_WorldProgression >= m_TargetWorld;  // he has skipped that level
    if (!IsActive() || !(opensNow || isOpen))
        return false;
    // `IsActive` has shown the count to be below the goal, so adding one cannot pass it, although
    // `Advance` is not there to cap it.
    ++m_CurrentCount;  // wherever the quest itself is at home
    TrackProgressEvent();
    return true;
}

std::string UnlockQuest::GetTargetWorld() const {
    return GetCityName(AssetBundleUtility::GetAssetBundleCity(m_TargetWorld, false));
}

std::string UnlockQuest::GetSubject(bool) const {
    return StringExtension::ToUpper(GetTargetWorld());
}

QuestRecord UnlockQuest::GetRecord() const {
    QuestRecord record = BaseQuest::GetRecord();
    record.m_Range = m_Range;
    return record;
}

void UnlockQuest::KeepOwn(QuestFields& fields) {
    fields.Keep("TokenTargetWorld", m_TargetWorld);
    fields.Keep("Range", m_Range);
}

const LevelInfos* SpecificLevelQuest::LevelToWin() const {
    const WorldInfos* world = LevelManager::Instance()->GetWorld(WorldToWin());
    if (!world)
        return nullptr;
    // Target world 4 with level 7 means level 7 of world 4; with level 0 it means the last level
    // of world 3, as `WorldToWin` has then stepped back by one.
    return m_TargetLevel > 0 ? world->FindLevel(m_TargetLevel, false) : world->GetLastLevelInfos(false);
}

bool SpecificLevelQuest::FinishLevel() {
    const LevelInfos* level = LevelToWin();
    // A star from an earlier win is enough, whichever level was just finished. The selected level
    // counts without a look at its stars.
    return level && (level->IsAnyStarUnlocked() || level == LevelManager::Instance()->GetSelectedLevel()) && Advance();
}

std::vector<std::string> SpecificLevelQuest::GetTextValues() const {
    const LevelInfos* level = LevelToWin();
    // The level's own number is preferred, because `m_TargetLevel` may be 0 for the last one.
    return {std::to_string(level ? level->m_Index : m_TargetLevel),
            GetCityName(AssetBundleUtility::GetAssetBundleCity(WorldToWin(), false))};
}

void SpecificLevelQuest::KeepOwn(QuestFields& fields) {
    fields.Keep("TokenTargetWorld", m_TargetWorld);
    fields.Keep("TokenTargetLevel", m_TargetLevel);
    fields.Keep("MinRange", m_MinRange);
    fields.Keep("MaxRange", m_MaxRange);
}

}  // namespace voyage
