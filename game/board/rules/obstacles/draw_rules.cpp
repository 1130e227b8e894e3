/*
 * Holds the obstacles that react to a draw by changing their card's face, their side or a
 * countdown. Each either works its step backwards on an undo or goes back to a state it has kept.
 * Matching is left to `RankRule`, except while a card shows its back.
 */
#include "game/board/rules/obstacles/draw_rules.h"

namespace voyage {
namespace {

constexpr Outcome CHANGED{.m_HasChanged = true};
constexpr Outcome DROPPED{.m_HasChanged = true, .m_DropsCard = true};

void Step(CardFace& card, bool isUp) {
    // Adding RANKS before the remainder keeps the index from going negative: an Ace stepped down
    // has place 0 and lands on the last rank. The ranks of the enum must follow Ace in the order
    // of `CardSets::RANKS`.
    constexpr int RANKS = CardSets::RANKS.size();
    const int place = static_cast<int>(card.m_Type) - static_cast<int>(CardInfos::Type::Ace);
    card.m_Type = CardSets::RANKS[(place + RANKS + (isUp ? 1 : -1)) % RANKS];
}

}  // namespace

void CalendarRule::TurnTo(std::size_t page, CardFace& card) {
    // A page is made only when first reached, one past the end. Going back and drawing again finds
    // the stored page.
    if (page == m_AllCalendarStates.size()) {
        const CardInfos::Type rank = CardSets::PickRank(CardSets::Neighbours(CardInfos::Type::Joker), Random::Rules());
        m_AllCalendarStates.push_back({CardSets::PickSuit(CardSets::ALL_SUITS, Random::Rules()), rank});
    }
    m_CurrentCalendarIndex = page;
    card = m_AllCalendarStates[page];
}

Outcome CalendarRule::Show(CardFace& card) {
    TurnTo(0, card);
    return CHANGED;
}
Outcome CalendarRule::ColorClear(SuitSet) {
    return DROPPED;
}
Outcome CalendarRule::Draw(CardFace& card) {
    TurnTo(m_CurrentCalendarIndex + 1, card);
    return CHANGED;
}
void CalendarRule::UndoDraw(CardFace& card) {
    TurnTo(m_CurrentCalendarIndex - 1, card);
}

Outcome CyclingRule::Draw(CardFace& card) {
    Step(card, m_IsAscending);
    return CHANGED;
}
void CyclingRule::UndoDraw(CardFace& card) {
    Step(card, !m_IsAscending);
}

CardWish FlippingRule::Wish(const CardFace& card) const {
    return m_IsBackSided ? CardWish::ForRanks(0) : RankRule::Wish(card);
}
bool FlippingRule::Takes(const CardFace& card, const CardFace& top) const {
    return !m_IsBackSided && RankRule::Takes(card, top);
}
bool FlippingRule::IsColorClearable(const CardFace& card, SuitSet colour) const {
    return !m_IsBackSided && RankRule::IsColorClearable(card, colour);
}
Outcome FlippingRule::ColorClear(SuitSet) {
    return DROPPED;
}
Outcome FlippingRule::Draw(CardFace&) {
    m_IsBackSided = !m_IsBackSided;
    return CHANGED;
}

Outcome ClockRule::ColorClear(SuitSet) {
    return DROPPED;
}
Outcome ClockRule::Draw(CardFace&) {
    // An expired clock reports no change, so there is no draw to undo. From 2, the first draw
    // leaves 1 and the second explodes.
    if (m_NumTurnUntilGameOver <= 0)
        return {};
    return {true, --m_NumTurnUntilGameOver == 0 ? Outcome::Deed::EXPLODE : Outcome::Deed::NONE};
}

}  // namespace voyage
