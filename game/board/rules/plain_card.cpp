/*
 * Decides what may happen to a single card: its obstacle's rule answers where there is one, and
 * rank and suit decide otherwise.
 */
#include "game/board/rules/plain_card.h"

#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {

using Special = CardInfos::Special;

bool PlainCard::Takes(const CardFace& top) const {
    if (top.m_Special == Special::Defuse)
        return true;
    // Asked after the special top card, which takes a frozen card too.
    if (m_IsFrozen)
        return false;
    return m_Rule ? m_Rule->Takes(m_Face, top) : CardInfos::IsAboveOrUnderCard(top.m_Type, m_Face.m_Type);
}

CardWish PlainCard::Wish(bool isSpotlightOn) const {
    if (!IsPlayable(isSpotlightOn) || m_IsFrozen)
        return {};
    return m_Rule ? m_Rule->Wish(m_Face) : CardWish::ForRanks(CardSets::Neighbours(m_Face.m_Type));
}

bool PlainCard::HasColour(SuitSet colour) const {
    return m_Rule ? m_Rule->IsColorClearable(m_Face, colour) : (CardSets::SuitOf(m_Face) & colour) != 0;
}

bool PlainCard::IsClearedBy(Special special, bool isSpotlightOn) const {
    // A fly-by heeds neither colour nor spotlight, while a colour clear heeds both.
    return special == Special::FlyBy ? IsOpen() : IsPlayable(isSpotlightOn) && HasColour(CardSets::ClearedBy(special));
}

}  // namespace voyage
