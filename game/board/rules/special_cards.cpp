/*
 * Turns a house card into a helper. A weighted choice picks the kind, and Make writes it into the
 * card, asking the table only when a colour has to be found.
 */
#include "game/board/rules/special_cards.h"

#include <algorithm>

#include "game/board/rules/weighted_choice.h"

namespace voyage {
namespace {

using Special = CardInfos::Special;

bool IsColorMatch(const Table& table, SuitSet suits) {
    return std::ranges::any_of(table.m_Cards, [&](const TableCard& card) {
        return card.m_IsPlayable && card.m_Type != CardInfos::Type::Joker && CardSets::Only(card.m_Symbol) & suits;
    });
}

Special ChooseColorClear(const Table& table, Random& random) {
    // Chance decides which colour is looked for first. The other is taken unchecked when that one
    // is missing, so a table without either still yields a colour.
    if (random.Float() <= 0.5f)
        return IsColorMatch(table, CardSets::BLACK) ? Special::ColorClearBlack : Special::ColorClearRed;
    return IsColorMatch(table, CardSets::RED) ? Special::ColorClearRed : Special::ColorClearBlack;
}

}  // namespace

SpecialType SpecialCards::GetRandomSpecialVariable(Random& random) const {
    // The place in this list becomes the SpecialType, so the order must follow that enum. A helper
    // still locked weighs 0 and can't be hit.
    return SpecialType(ChooseByWeight({m_Weights.m_ColorClear, m_HasThunderbolt ? m_Weights.m_ThunderBolt : 0,
                                       m_HasFlyBy ? m_Weights.m_FlyBy : 0, m_HasJoker ? m_Weights.m_Joker : 0},
                                      random));
}

void SpecialCards::Make(CardFace& card, const Table& table, Random& random) const {
    switch (GetRandomSpecialVariable(random)) {
        case SpecialType::LightningBolt:
            card.m_Special = Special::Defuse;
            break;
        case SpecialType::FlyBy:
            card.m_Special = Special::FlyBy;
            break;
        case SpecialType::Joker:
            card.m_Type = CardInfos::Type::Joker;
            break;
        default:
            card.m_Special = ChooseColorClear(table, random);
            break;
    }
}

}  // namespace voyage
