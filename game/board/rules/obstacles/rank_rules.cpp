/*
 * Gives the common behaviour of obstacles whose card can still be matched by rank. A tap and a
 * colour clear both end the obstacle and pass on the deed that the subclass names in `Completion`.
 */
#include "game/board/rules/obstacles/rank_rules.h"

namespace voyage {

CardWish RankRule::Wish(const CardFace& card) const {
    return CardWish::ForRanks(CardSets::Neighbours(card.m_Type));
}

bool RankRule::Takes(const CardFace& card, const CardFace& top) const {
    return CardInfos::IsAboveOrUnderCard(top.m_Type, card.m_Type);
}

bool RankRule::IsColorClearable(const CardFace& card, SuitSet colour) const {
    return CardSets::SuitOf(card) & colour;
}

Outcome RankRule::Tap(const CardFace&) {
    return {.m_HasChanged = true, .m_Deed = Completion(), .m_IsDone = true, .m_IsPlay = true};
}

Outcome RankRule::ColorClear(SuitSet) {
    return {.m_HasChanged = true, .m_Deed = Completion(), .m_IsDone = true};
}

ObstacleKey KeyRule::KeyOf(const ObstacleStampData& data) {
    // Relies on both enums listing the colours in the same order: a colour of value 2 gives
    // `GREEN_STAMP`.
    return ObstacleKey(static_cast<int>(ObstacleKey::BLUE_STAMP) + static_cast<int>(data.m_StampColor));
}

}  // namespace voyage
