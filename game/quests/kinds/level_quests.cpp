/*
 * Lists the levels ahead of the player and keeps the records that stop a level or star from
 * counting twice. A quest enters the level in its record first, and what the record answers
 * decides whether or by how much `Advance` raises the count. The star quest holds three flags for
 * each level, while the play and win quests each own a `CountedLevels`. All three save their
 * records through `KeepEach`, which gives every item an object of its own inside the quest's.
 */
#include "game/quests/kinds/level_quests.h"

#include <algorithm>
#include <functional>
#include <utility>

#include "game/analytics/quest_record.h"
#include "game/player/level_manager.h"
#include "game/quests/kinds/quest_fields.h"

namespace voyage {
namespace {

void KeepLevel(LevelPlace& level, QuestFields& fields) {
    fields.Keep("TokenWorldId", level.m_World);
    fields.Keep("TokenLevelId", level.m_Level);
    // Written only for landmarks; when the key is missing on reading, the new item's flag stays as
    // it was.
    if (fields.IsReading() || level.m_IsLandmark)
        fields.Keep("TokenIsLandmark", level.m_IsLandmark);
}

/// `keep` lists the members of one item.
template <class Item, class Keep>
void KeepEach(QuestFields& fields, const char* countKey, const char* itemKey, std::vector<Item>& items,
              const Keep& keep) {
    if (fields.IsReading()) {
        for (const Json& saved : fields.ReadList(countKey, itemKey)) {
            // The item takes over the version of the record around it, so that its members are
            // read by the same rules.
            QuestFields item(saved, fields.Version());
            // `std::invoke` lets `keep` be a free function such as `KeepLevel` or a pointer to a
            // member function such as `LevelStarCollectData::Keep`.
            std::invoke(keep, items.emplace_back(), item);
        }
        return;
    }
    std::vector<Json> written;
    for (Item& each : items) {
        QuestFields item;
        std::invoke(keep, each, item);
        written.push_back(item.Written());
    }
    fields.WriteList(countKey, itemKey, written);
}

}  // namespace

std::vector<LevelPlace> LevelsAhead() {
    constexpr int EVENING = 10;
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    std::vector<LevelPlace> ahead;
    for (int number = data.m_WorldProgression; number <= data.CountOpenWorlds(); ++number) {
        const WorldInfos& world = *data.FindWorld(number);
        if (world.IsWorldCompleted())
            continue;
        // The limit of ten spans all worlds. From level 17 of 20 in world 3, with world 4 open at
        // its level 1, the list is 17 to 20 of world 3 and then 1 to 6 of world 4.
        for (int level = world.GetLevelProgression(false);
             level <= world.LevelCount(false) && std::ssize(ahead) < EVENING; ++level)
            ahead.push_back({number, level});
    }
    return ahead;
}

QuestRecord CardsQuest::GetRecord() const {
    QuestRecord record = BaseQuest::GetRecord();
    record.m_MinCardsLeft = m_MinCardsLeft;
    return record;
}

void CardsQuest::KeepOwn(QuestFields& fields) {
    fields.Keep("TokenMinCardsLeft", m_MinCardsLeft);
}

bool StarCollectionQuest::LevelStarCollectData::UnlockStar(LevelInfos::StarFlag i_StarFlag) {
    switch (i_StarFlag) {
        case LevelInfos::StarFlag::CompletionStar:
            // `std::exchange` sets the flag and hands back its old value, so the first call gives
            // true and later ones false.
            return !std::exchange(m_UnlockedCompletionStar, true);
        case LevelInfos::StarFlag::TimeStar:
            return !std::exchange(m_UnlockedTimeStar, true);
        case LevelInfos::StarFlag::ScoreStar:
            return !std::exchange(m_UnlockedScoreStar, true);
        default:
            return false;
    }
}

void StarCollectionQuest::LevelStarCollectData::Keep(QuestFields& fields) {
    KeepLevel(m_Level, fields);
    fields.Keep("TokenUnlockedCompletionStar", m_UnlockedCompletionStar);
    fields.Keep("TokenUnlockedTimeStar", m_UnlockedTimeStar);
    fields.Keep("TokenUnlockedScoreStar", m_UnlockedScoreStar);
}

bool StarCollectionQuest::CollectStar(LevelInfos::StarFlag i_StarFlag, const LevelPlace& i_Level) {
    // Checked before anything is recorded; a star earned while the quest does not count would
    // otherwise be marked as used.
    if (!IsActiveAndValid())
        return false;
    auto& levels = m_LevelStarCollectDataList;
    auto level = std::ranges::find(levels, i_Level, &LevelStarCollectData::m_Level);
    if (level == levels.end())
        level = levels.insert(level, {i_Level});
    // A star that was counted before advances by 0, so the caller can still tell it from a quest
    // that is not active here.
    return Advance(level->UnlockStar(i_StarFlag) ? 1 : 0);
}

bool StarCollectionQuest::HasCounted(const LevelPlace& level) const {
    return std::ranges::count(m_LevelStarCollectDataList, level, &LevelStarCollectData::m_Level) > 0;
}

void StarCollectionQuest::KeepOwn(QuestFields& fields) {
    KeepEach(fields, "TokenLevelStarCollectionDataCount", "TokenLevelStarCollectionData", m_LevelStarCollectDataList,
             &LevelStarCollectData::Keep);
}

bool CountedLevels::Has(const LevelPlace& level) const {
    return std::ranges::count(m_Levels, level) > 0;
}

bool CountedLevels::Add(const LevelPlace& level) {
    if (Has(level))
        return false;
    // Searches from the back, and `base()` of the match is the position just behind it. With
    // levels of worlds 1, 1, 2, another of world 1 goes in third place; a level of a new world
    // goes to the end.
    const auto lastOfWorld = std::ranges::find(m_Levels.rbegin(), m_Levels.rend(), level.m_World, &LevelPlace::m_World);
    m_Levels.insert(lastOfWorld == m_Levels.rend() ? m_Levels.end() : lastOfWorld.base(), level);
    return true;
}

void CountedLevels::Keep(QuestFields& fields, const char* countKey, const char* itemKey) {
    KeepEach(fields, countKey, itemKey, m_Levels, KeepLevel);
    if (!fields.IsReading())
        return;
    // What was read is passed through `Add` again, which drops duplicates and brings the levels of
    // a world together. Entries whose world or level is not above 0 are left out.
    for (const LevelPlace& level : std::exchange(m_Levels, {}))
        if (level.m_World > 0 && level.m_Level > 0)
            Add(level);
}

// Only the levels are kept here. The count is saved separately by `BaseQuest::Keep`, so an entry
// dropped on reading does not lower it.
void PlayLevelsQuest::KeepOwn(QuestFields& fields) {
    m_Played.Keep(fields, "TokenLevelPlayedCount", "TokenLevelPlayedData");
}

void WinLevelsQuest::KeepOwn(QuestFields& fields) {
    m_Won.Keep(fields, "TokenLevelWonCount", "TokenLevelWonData");
}

}  // namespace voyage
