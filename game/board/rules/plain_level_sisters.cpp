/*
 * Plays the sisters' part in a challenge: columns are rolled at the start, and later turns bring a
 * card, an obstacle or the theft of a house card. FindColumnEnds gives the candidates, and without
 * one the turn passes with no effect, a theft included.
 */
#include <algorithm>

#include "game/board/rules/picking.h"
#include "game/board/rules/plain_level.h"

namespace voyage {

void PlainLevel::RollColumns() {
    const LevelInfos& level = *m_Plan.m_Challenge;
    auto card = m_Cards.begin();
    // One iterator runs through all columns, so the plan must list its cards column by column in
    // this order.
    for (const LevelInfos::ColumnInfo& column : level.m_Columns)
        for (int place = 0; place < column.m_NumCard; ++place, ++card) {
            const ColumnCard rolled = ColumnCard::Roll(level, column, place);
            card->m_IsBonus = rolled.m_IsBonus && !rolled.m_IsGold;
            if (const ObstacleRule::Maker make = ObstacleRule::Read(rolled.m_Obstacle))
                card->m_Obstacle = make();
        }
    m_Sisters = SisterTurns(level);
}

std::vector<int> PlainLevel::FindColumnEnds() const {
    std::vector<int> ends = Select([this](int end) {
        const auto isAbove = [&](const Card& card) { return !card.m_IsGone && card.m_Column == m_Cards[end].m_Column; };
        return m_Cards[end].m_CountAbove == 0 &&
               IsEligibleColumn(*m_Plan.m_Challenge, static_cast<int>(std::ranges::count_if(m_Cards, isAbove)));
    });
    SortFromLeft(ends);
    return ends;
}

void PlainLevel::TakeTurn(SisterTurns::Sister sister) {
    const std::vector<int> ends = FindColumnEnds();
    if (ends.empty())
        return;
    if (sister == SisterTurns::Sister::SisterNewCard)
        ThrowCardOnto(PickOne(ends));
    else if (sister == SisterTurns::Sister::SisterObstacle)
        PutSistersObstacle(ends);
    else if (m_HouseCards >= SisterTurns::LEAST_PILE_TO_STEAL)
        --m_HouseCards;
    Settle();
}

void PlainLevel::ThrowCardOnto(int end) {
    // Static, as each thrown card keeps a pointer to this blank plan.
    static const LevelPlan::Card thrown{};
    const int card = CardCount();
    Add(thrown);
    // Add took place and column from the blank plan, so the card gets them from the one it lands
    // on.
    m_Cards[card].m_Place = m_Cards[end].m_Place - Vector2(0, 1);
    m_Cards[card].m_Column = m_Cards[end].m_Column;
    m_Cards[card].m_IsInTheWay = m_Cards[end].m_IsInTheWay;
    AddCover({card, end});
    FeedPile();  // before the card has landed and turns
    Uncover(card);
}

void PlainLevel::PutSistersObstacle(std::vector<int> cards) {
    const auto& kinds = m_Plan.m_Challenge->m_PossibleObstaclesList;
    std::erase_if(cards, [this](int card) { return !PlainOf(card).CanTakeObstacle(m_Spotlights > 0); });
    if (cards.empty() || kinds.empty())
        return;
    // A frozen card is taken only if there is no other, and it trades its ice for the obstacle.
    const int card = PickPreferring(cards, [this](int place) { return !m_Cards[place].m_IsFrozen; });
    m_Cards[card].m_IsFrozen = false;
    PutObstacle(card, PickOne(kinds));
}

}  // namespace voyage
