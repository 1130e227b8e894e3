#pragma once

#include "game/board/rules/card_sets.h"

namespace voyage {

/// What a house card must be so that the player can act on a card of the board.
struct CardWish {
    enum class By { NOTHING, RANK, SUIT };

    By m_By = By::NOTHING;
    RankSet m_Ranks = 0;
    SuitSet m_Suits = 0;
    bool m_IsWholeLock = false;  ///< by suit: every suit opens a part of it

    static CardWish ForRanks(RankSet ranks) { return {.m_By = By::RANK, .m_Ranks = ranks}; }
};

}  // namespace voyage
