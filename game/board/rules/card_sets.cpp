/*
 * Picks random members of rank and suit sets, and answers from a table built on first use which
 * ranks neighbour another.
 */
#include "game/board/rules/card_sets.h"

#include <array>
#include <bit>

namespace voyage {
namespace {

constexpr std::size_t TYPES = static_cast<std::size_t>(CardInfos::Type::Random) + 1;

int PickBit(unsigned set, Random& random) {
    // Each step clears the lowest set bit. From 10110 with one to skip, 10100 is left, and its
    // lowest bit gives 2. An empty set would give 32, which is no rank or suit.
    for (int skipped = random.Int(0, std::popcount(set)); skipped > 0; --skipped)
        set &= set - 1;
    return std::countr_zero(set);
}

std::array<RankSet, TYPES> FindNeighbours() {
    std::array<RankSet, TYPES> neighbours{};
    for (std::size_t type = 0; type < TYPES; ++type)
        for (const CardInfos::Type rank : CardSets::RANKS)
            if (CardInfos::IsAboveOrUnderCard(CardInfos::Type(type), rank))
                neighbours[type] |= CardSets::Only(rank);
    return neighbours;
}

}  // namespace

RankSet CardSets::Neighbours(CardInfos::Type rank) {
    static const std::array<RankSet, TYPES> neighbours = FindNeighbours();
    return neighbours[static_cast<std::size_t>(rank)];
}

CardInfos::Type CardSets::PickRank(RankSet ranks, Random& random) {
    return CardInfos::Type(PickBit(ranks, random));
}

CardInfos::Symbol CardSets::PickSuit(SuitSet suits, Random& random) {
    return CardInfos::Symbol(PickBit(suits, random));
}

}  // namespace voyage
