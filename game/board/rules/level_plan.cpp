#include "game/board/rules/level_plan.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/world/overlaps.h"
#include "game/core/values/enum_utils.h"

namespace voyage {
namespace {

Overlaps::Corners CornersOf(const CardInfos& card) {
    const float turn = card.m_CardRotation * std::numbers::pi_v<float> / 180;
    const Vector2 right = Vector2(std::cos(turn), std::sin(turn)) * (LevelPlan::CARD_SIZE.x / 2);
    const Vector2 up = Vector2(-std::sin(turn), std::cos(turn)) * (LevelPlan::CARD_SIZE.y / 2);
    const Vector2 place = card.m_CardPos;
    return {place - right - up, place + right - up, place + right + up, place - right + up};
}

}  // namespace

LevelPlan::LevelPlan(const LevelCardInfos& layout) {
    const std::vector<CardInfos>& cards = layout.m_BoardCardsInfo;
    const bool hasGold = std::ranges::any_of(cards, &CardInfos::m_IsGoldCard);
    for (const CardInfos& infos : cards) {
        Card& card = m_Cards.emplace_back();
        card.m_Face = {EnumUtils::GetValueOrDefault(infos.m_Serialized_Symbol, CardInfos::Symbol::Random),
                       EnumUtils::GetValueOrDefault(infos.m_Serialized_Type, CardInfos::Type::Random)};
        card.m_IsFaceUp = infos.m_LockFaceUp;
        card.m_IsTarget = infos.m_IsGoldCard || !hasGold;
    }
    for (int above = 0; above < std::ssize(cards); ++above)
        for (int under = 0; under < std::ssize(cards); ++under)
            if (cards[above].m_Layer > cards[under].m_Layer &&
                Overlaps::DoOverlap(CornersOf(cards[above]), CornersOf(cards[under]))) {
                m_Cards[above].m_Under.push_back(under);
                ++m_Cards[under].m_CountAbove;
            }
}

}  // namespace voyage
