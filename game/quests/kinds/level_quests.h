#pragma once

#include "game/player/level_infos.h"
#include "game/quests/kinds/base_quest.h"

namespace voyage {

// Quests that count whole levels and what they bring. Worlds and levels go by their numbers.

/// Win levels with cards to spare.
class CardsQuest : public QuestOf<QuestType::Cards> {
public:
    bool FinishLevel(int i_CardsLeft) { return i_CardsLeft >= m_MinCardsLeft && Advance(); }
    QuestRecord GetRecord() const override;

    int m_MinCardsLeft = 0;

private:
    std::string GetSubject(bool) const override { return std::to_string(m_MinCardsLeft); }
    void KeepOwn(QuestFields& fields) override;
};

/// Earn stars; each star of a level counts once.
class StarCollectionQuest : public QuestOf<QuestType::StarCollection> {
public:
    /// True also for a star that was counted before.
    bool CollectStar(LevelInfos::StarFlag i_StarFlag, int i_World, int i_Level);

private:
    struct LevelStarCollectData {
        int m_WorldIndex = 0;
        int m_LevelIndex = 0;
        bool m_UnlockedCompletionStar = false;
        bool m_UnlockedTimeStar = false;
        bool m_UnlockedScoreStar = false;

        bool IsOf(int world, int level) const { return m_WorldIndex == world && m_LevelIndex == level; }
        /// False when it was so before.
        bool UnlockStar(LevelInfos::StarFlag i_StarFlag);
        void Keep(QuestFields& fields);
    };

    bool HasCounted(int world, int level) const override;
    void KeepOwn(QuestFields& fields) override;

    std::vector<LevelStarCollectData> m_LevelStarCollectDataList;
};

/// The levels that a quest has counted, so that none counts twice. Those of a world stand together.
class CountedLevels {
public:
    bool Has(int world, int level) const;
    /// False when it is there already.
    bool Add(int world, int level);
    void Keep(QuestFields& fields, const char* countKey, const char* itemKey);

private:
    std::vector<std::pair<int, int>> m_Levels;
};

/// Begin different levels, however they end.
class PlayLevelsQuest : public QuestOf<QuestType::PlayLevels> {
public:
    bool PlayLevel(int i_World, int i_Level) {
        return IsActiveAndValid() && m_Played.Add(i_World, i_Level) && Advance();
    }

private:
    bool HasCounted(int world, int level) const override { return m_Played.Has(world, level); }
    void KeepOwn(QuestFields& fields) override;

    CountedLevels m_Played;
};

/// Win different levels.
class WinLevelsQuest : public QuestOf<QuestType::WinLevels> {
public:
    bool WinLevel(int i_World, int i_Level) { return IsActiveAndValid() && m_Won.Add(i_World, i_Level) && Advance(); }

private:
    bool HasCounted(int world, int level) const override { return m_Won.Has(world, level); }
    void KeepOwn(QuestFields& fields) override;

    CountedLevels m_Won;
};

}  // namespace voyage
