/*
 * Rolls what a column card is, and counts the player's actions for each active sister. The
 * constructor's order of sisters is the one in which CountAction answers.
 */
#include "game/board/rules/challenge_rules.h"

#include <algorithm>

#include "game/board/rules/picking.h"

namespace voyage {

ColumnCard ColumnCard::Roll(const LevelInfos& level, const LevelInfos::ColumnInfo& column, int place) {
    const int roll = Random::Rules().Int(0, 100);
    ColumnCard card{.m_IsGold = place == 0 && column.m_HasGoldCard, .m_IsBonus = roll <= level.m_BonusCardPercentage};
    const auto& obstacles = level.m_PossibleGameboardObstaclesList;
    // One roll decides both: with 10 for bonus and 20 for obstacles, a 25 misses the bonus but is
    // within 30, so an obstacle is picked. A gold card gets none.
    if (!card.m_IsGold && !card.m_IsBonus && !obstacles.empty() &&
        roll <= level.m_BonusCardPercentage + level.m_ObstacleCardPercentage)
        card.m_Obstacle = PickOne(obstacles);
    return card;
}

SisterTurns::SisterTurns(const LevelInfos& level) {
    for (const SisterUAC& counter : {SisterUAC{Sister::SisterHouseCardStealer, level.m_SisterStealCardUAC},
                                     {Sister::SisterNewCard, level.m_SisterNewCard},
                                     {Sister::SisterObstacle, level.m_SisterObstacleUAC}})
        if (level.IsSisterActive(counter.m_Sister))
            m_AllActiveSisters.push_back(counter);
}

std::vector<SisterTurns::Sister> SisterTurns::CountAction() {
    std::vector<Sister> due;
    // With m_LevelUAC at 3, the third action makes her due and sets her count back to 0. Several
    // can be due at once.
    for (SisterUAC& counter : m_AllActiveSisters)
        if (++counter.m_UAC >= counter.m_LevelUAC) {
            counter.m_UAC = 0;
            due.push_back(counter.m_Sister);
        }
    return due;
}

void SisterTurns::UndoAction() {
    // The count stops at 0, so ActionsLeft never exceeds m_LevelUAC.
    for (SisterUAC& counter : m_AllActiveSisters)
        counter.m_UAC = std::max(counter.m_UAC - 1, 0);
}

int SisterTurns::ActionsLeft(Sister sister) const {
    const auto counter = std::ranges::find(m_AllActiveSisters, sister, &SisterUAC::m_Sister);
    return counter == m_AllActiveSisters.end() ? 0 : counter->m_LevelUAC - counter->m_UAC;
}

}  // namespace voyage
