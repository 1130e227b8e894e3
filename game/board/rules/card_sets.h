#pragma once

#include <array>
#include <cstdint>

#include "engine/data/random.h"
#include "game/board/rules/card_face.h"

namespace voyage {

/// Ranks and suits as sets, a bit each by their value.
using RankSet = std::uint16_t;
using SuitSet = std::uint8_t;

namespace CardSets {
/// Those that cards of the deck have.
inline constexpr std::array RANKS = [] {
    using enum CardInfos::Type;
    return std::array{Ace, Two, Three, Four, Five, Six, Seven, Eight, Nine, Ten, Jack, Queen, King};
}();

constexpr RankSet Only(CardInfos::Type rank) {
    return static_cast<RankSet>(1U << static_cast<unsigned>(rank));
}
constexpr SuitSet Only(CardInfos::Symbol suit) {
    return static_cast<SuitSet>(1U << static_cast<unsigned>(suit));
}
constexpr SuitSet RED = Only(CardInfos::Symbol::Heart) | Only(CardInfos::Symbol::Diamond);
constexpr SuitSet BLACK = Only(CardInfos::Symbol::Spade) | Only(CardInfos::Symbol::Club);
constexpr SuitSet ALL_SUITS = RED | BLACK;

/// Nothing for a joker or a special card.
constexpr SuitSet SuitOf(const CardFace& card) {
    const bool isWild = card.m_Type == CardInfos::Type::Joker || card.m_Special != CardInfos::Special::None;
    return isWild ? 0 : Only(card.m_Symbol) & ALL_SUITS;
}
/// Nothing unless it is a colour clear.
constexpr SuitSet ClearedBy(CardInfos::Special special) {
    return special == CardInfos::Special::ColorClearRed     ? RED
           : special == CardInfos::Special::ColorClearBlack ? BLACK
                                                            : 0;
}

/// The ranks from ace to king that can be played on this one, or that it can be played on.
RankSet Neighbours(CardInfos::Type rank);
/// Each with the same chance. The set must not be empty.
CardInfos::Type PickRank(RankSet ranks, Random& random);
CardInfos::Symbol PickSuit(SuitSet suits, Random& random);
}  // namespace CardSets

}  // namespace voyage
