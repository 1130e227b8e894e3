#pragma once

#include "game/player/level_infos.h"
#include "game/player/level_place.h"
#include "game/quests/kinds/base_quest.h"

namespace voyage {

// Quests that count whole levels and what they bring.

/// The next ones on the player's road, as many as an evening brings. None at its end.
std::vector<LevelPlace> LevelsAhead();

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
    bool CollectStar(LevelInfos::StarFlag i_StarFlag, const LevelPlace& i_Level);

private:
    struct LevelStarCollectData {
        LevelPlace m_Level;
        bool m_UnlockedCompletionStar = false;
        bool m_UnlockedTimeStar = false;
        bool m_UnlockedScoreStar = false;

        /// False when it was so before.
        bool UnlockStar(LevelInfos::StarFlag i_StarFlag);
        void Keep(QuestFields& fields);
    };

    bool HasCounted(const LevelPlace& level) const override;
    void KeepOwn(QuestFields& fields) override;

    std::vector<LevelStarCollectData> m_LevelStarCollectDataList;
};

/// The levels that a quest has counted, so that none counts twice. Those of a world stand together.
class CountedLevels {
public:
    bool Has(const LevelPlace& level) const;
    /// False when it is there already.
    bool Add(const LevelPlace& level);
    void Keep(QuestFields& fields, const char* countKey, const char* itemKey);

private:
    std::vector<LevelPlace> m_Levels;
};

/// Begin different levels, however they end.
class PlayLevelsQuest : public QuestOf<QuestType::PlayLevels> {
public:
    bool PlayLevel(const LevelPlace& i_Level) { return IsActiveAndValid() && m_Played.Add(i_Level) && Advance(); }

private:
    bool HasCounted(const LevelPlace& level) const override { return m_Played.Has(level); }
    void KeepOwn(QuestFields& fields) override;

    CountedLevels m_Played;
};

/// Win different levels.
class WinLevelsQuest : public QuestOf<QuestType::WinLevels> {
public:
    bool WinLevel(const LevelPlace& i_Level) { return IsActiveAndValid() && m_Won.Add(i_Level) && Advance(); }

private:
    bool HasCounted(const LevelPlace& level) const override { return m_Won.Has(level); }
    void KeepOwn(QuestFields& fields) override;

    CountedLevels m_Won;
};

}  // namespace voyage
