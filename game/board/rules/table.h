#pragma once

#include <vector>

#include "game/board/rules/card_wish.h"

namespace voyage {

/// A card of the board as the dealing sees it.
struct TableCard {
    CardInfos::Type m_Type = CardInfos::Type::Random;
    CardInfos::Symbol m_Symbol = CardInfos::Symbol::Random;
    bool m_IsPlayable = false;
    CardWish m_Wish;  ///< empty while the player cannot act on the card

    bool Takes(CardInfos::Type rank) const {
        if (m_Wish.m_By != CardWish::By::RANK)
            return false;
        return rank == CardInfos::Type::Joker ? m_Wish.m_Ranks != 0 : (m_Wish.m_Ranks & CardSets::Only(rank)) != 0;
    }
};

/// The table at the moment in which a card is dealt.
struct Table {
    std::vector<TableCard> m_Cards;                     ///< of the board, in the order of the layout
    CardInfos::Type m_TopCard = CardInfos::Type::None;  ///< rank to be matched; `None` when there is none
};

}  // namespace voyage
