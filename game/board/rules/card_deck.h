#pragma once

#include <array>

#include "game/board/rules/table.h"

namespace voyage {

/// The cards that may still be dealt, so that a level doesn't show the same one twice too soon.
class CardDeck {
public:
    /// All 52, without those that lie open on the table.
    void Fill(const Table& table);
    /// Fills it when it has run empty.
    void RefreshDeck(const Table& table);
    void RemoveCardFromDeck(CardInfos::Type rank, CardInfos::Symbol suit);
    void RemoveRank(CardInfos::Type rank) { SuitsOf(rank) = 0; }

    /// Those of which any suit is left.
    RankSet Ranks() const;
    SuitSet& SuitsOf(CardInfos::Type rank) { return m_Suits[static_cast<std::size_t>(rank)]; }

private:
    std::array<SuitSet, static_cast<std::size_t>(CardInfos::Type::Random) + 1> m_Suits{};  ///< by rank
};

}  // namespace voyage
