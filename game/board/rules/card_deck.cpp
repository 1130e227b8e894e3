/*
 * Holds the suits still to be dealt for each rank; a refill takes out the playable cards on the
 * table, and RefreshDeck does it only once no rank is left.
 */
#include "game/board/rules/card_deck.h"

namespace voyage {

void CardDeck::Fill(const Table& table) {
    for (const CardInfos::Type rank : CardSets::RANKS)
        SuitsOf(rank) = CardSets::ALL_SUITS;
    for (const TableCard& card : table.m_Cards)
        if (card.m_IsPlayable)
            RemoveCardFromDeck(card.m_Type, card.m_Symbol);
}

void CardDeck::RefreshDeck(const Table& table) {
    if (!Ranks())
        Fill(table);
}

void CardDeck::RemoveCardFromDeck(CardInfos::Type rank, CardInfos::Symbol suit) {
    // Clearing a bit that is already clear changes nothing, so removing a card twice does no harm.
    SuitsOf(rank) &= static_cast<SuitSet>(~CardSets::Only(suit));
}

RankSet CardDeck::Ranks() const {
    RankSet ranks = 0;
    for (const CardInfos::Type rank : CardSets::RANKS)
        if (m_Suits[static_cast<std::size_t>(rank)])
            ranks |= CardSets::Only(rank);
    return ranks;
}

}  // namespace voyage
