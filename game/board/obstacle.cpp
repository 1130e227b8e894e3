/*
 * Ties an obstacle to its card, and gathers the ranks that it is playable with into a wish for
 * cards.
 */
#include "game/board/obstacle.h"

#include "game/board/card.h"

namespace voyage {

void Obstacle::Init(Card& i_MyCard) {
    m_MyCard = &i_MyCard;
}

CardWish Obstacle::GetCardWish() const {
    RankSet ranks = 0;
    for (const CardInfos::Type rank : CardSets::RANKS)
        if (IsPlayableWithType(rank))
            ranks |= CardSets::Only(rank);
    return CardWish::ForRanks(ranks);
}

}  // namespace voyage
