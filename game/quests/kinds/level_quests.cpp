#include "game/quests/kinds/level_quests.h"

#include <algorithm>
#include <ranges>

#include "game/analytics/quest_record.h"
#include "game/quests/kinds/quest_fields.h"

namespace voyage {
namespace {

constexpr const char* TOKEN_WORLD_INDEX = "TokenWorldId";
constexpr const char* TOKEN_LEVEL_INDEX = "TokenLevelId";

}  // namespace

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
    fields.Keep(TOKEN_WORLD_INDEX, m_WorldIndex);
    fields.Keep(TOKEN_LEVEL_INDEX, m_LevelIndex);
    fields.Keep("TokenUnlockedCompletionStar", m_UnlockedCompletionStar);
    fields.Keep("TokenUnlockedTimeStar", m_UnlockedTimeStar);
    fields.Keep("TokenUnlockedScoreStar", m_UnlockedScoreStar);
}

bool StarCollectionQuest::CollectStar(LevelInfos::StarFlag i_StarFlag, int i_World, int i_Level) {
    if (!IsActiveAndValid())
        return false;
    auto& levels = m_LevelStarCollectDataList;
    auto level = std::ranges::find_if(levels, [&](const auto& each) { return each.IsOf(i_World, i_Level); });
    if (level == levels.end())
        level = levels.insert(level, {i_World, i_Level});
    return Advance(level->UnlockStar(i_StarFlag) ? 1 : 0);
}

bool StarCollectionQuest::HasCounted(int world, int level) const {
    return std::ranges::any_of(m_LevelStarCollectDataList, [&](const auto& each) { return each.IsOf(world, level); });
}

void StarCollectionQuest::KeepOwn(QuestFields& fields) {
    constexpr const char *COUNT = "TokenLevelStarCollectionDataCount", *ITEM = "TokenLevelStarCollectionData";
    if (fields.IsReading()) {
        for (const Json& saved : fields.ReadList(COUNT, ITEM)) {
            QuestFields item(saved, fields.Version());
            m_LevelStarCollectDataList.emplace_back().Keep(item);
        }
        return;
    }
    std::vector<Json> items;
    for (LevelStarCollectData& level : m_LevelStarCollectDataList) {
        QuestFields item;
        level.Keep(item);
        items.push_back(item.Written());
    }
    fields.WriteList(COUNT, ITEM, items);
}

bool CountedLevels::Has(int world, int level) const {
    return std::ranges::find(m_Levels, std::pair(world, level)) != m_Levels.end();
}

bool CountedLevels::Add(int world, int level) {
    if (Has(world, level))
        return false;
    const auto lastOfWorld = std::ranges::find(m_Levels.rbegin(), m_Levels.rend(), world, &std::pair<int, int>::first);
    m_Levels.emplace(lastOfWorld == m_Levels.rend() ? m_Levels.end() : lastOfWorld.base(), world, level);
    return true;
}

void CountedLevels::Keep(QuestFields& fields, const char* countKey, const char* itemKey) {
    if (fields.IsReading()) {
        for (const Json& item : fields.ReadList(countKey, itemKey))
            if (item.Has(TOKEN_WORLD_INDEX) && item.Has(TOKEN_LEVEL_INDEX))
                Add(item[TOKEN_WORLD_INDEX].AsInt(), item[TOKEN_LEVEL_INDEX].AsInt());
        return;
    }
    std::vector<Json> items;
    for (const auto& [world, level] : m_Levels)
        items.push_back(Json::Object({{TOKEN_WORLD_INDEX, world}, {TOKEN_LEVEL_INDEX, level}}));
    fields.WriteList(countKey, itemKey, items);
}

void PlayLevelsQuest::KeepOwn(QuestFields& fields) {
    m_Played.Keep(fields, "TokenLevelPlayedCount", "TokenLevelPlayedData");
}

void WinLevelsQuest::KeepOwn(QuestFields& fields) {
    m_Won.Keep(fields, "TokenLevelWonCount", "TokenLevelWonData");
}

}  // namespace voyage
