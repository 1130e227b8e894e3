#pragma once

#include "game/quests/kinds/base_quest.h"

namespace voyage {

class LevelInfos;

// Quests that ask the player to travel on. They hear of every win; landmark levels bring nobody further.

/// Reach a city, by winning the last level of the one before. It is offered when that lies close ahead.
class UnlockQuest : public QuestOf<QuestType::Unlock> {
public:
    bool QuestIsPossible() const override;
    bool FinishLevel();
    std::string GetTargetWorld() const;
    QuestRecord GetRecord() const override;

    int m_TargetWorld = 0;
    int m_Range = 0;  ///< how many worlds ahead it might have been

private:
    std::string GetSubject(bool isShort) const override;
    std::vector<std::string> GetTextValues() const override { return {GetTargetWorld()}; }
    void KeepOwn(QuestFields& fields) override;
};

/// Win one certain level that lies ahead.
class SpecificLevelQuest : public QuestOf<QuestType::SpecificLevel> {
public:
    bool FinishLevel();

    int m_TargetWorld = 0;
    int m_TargetLevel = 0;  ///< its number; 0 is the last level of the world before
    int m_MinRange = 0;     ///< this and the next: how many levels ahead it might have been
    int m_MaxRange = 0;

private:
    int WorldToWin() const { return m_TargetLevel > 0 ? m_TargetWorld : m_TargetWorld - 1; }
    /// Null when there is no such level.
    const LevelInfos* LevelToWin() const;

    std::vector<std::string> GetTextValues() const override;
    void KeepOwn(QuestFields& fields) override;
};

}  // namespace voyage
