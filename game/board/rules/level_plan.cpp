/*
 * Turns a level's layout, or the columns of a challenge, into cards that know which others they
 * cover and how many cover them. Both constructors fill m_Cards first and link the cards by their
 * index in it, so its order must not change afterwards. MarkTheWay comes last because it follows
 * these links from the targets upwards.
 */
#include "game/board/rules/level_plan.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

#include "engine/world/overlaps.h"
#include "game/board/rules/obstacles/cover_rules.h"
#include "game/core/values/enum_utils.h"

namespace voyage {
namespace {

Overlaps::Corners CornersOf(const CardInfos& card, float width = 1) {
    const float turn = card.m_CardRotation * std::numbers::pi_v<float> / 180;
    const Vector2 right = Vector2(std::cos(turn), std::sin(turn)) * (LevelPlan::CARD_SIZE.x * width / 2);
    const Vector2 up = Vector2(-std::sin(turn), std::cos(turn)) * (LevelPlan::CARD_SIZE.y / 2);
    const Vector2 place = card.m_CardPos;
    return {place - right - up, place + right - up, place + right + up, place - right + up};
}

// Finds the cards that the box touches only at its big width. Those it overlaps at plain width are
// left out, since the constructor links them already, and cards of its own layer, itself included,
// never count.
std::vector<LevelPlan::Cover> FindBoxCovers(const std::vector<CardInfos>& cards, int box) {
    std::vector<LevelPlan::Cover> covers;
    for (int other = 0; other < std::ssize(cards); ++other) {
        const Overlaps::Corners corners = CornersOf(cards[other]);
        if (cards[other].m_Layer != cards[box].m_Layer && !Overlaps::DoOverlap(CornersOf(cards[box]), corners) &&
            Overlaps::DoOverlap(CornersOf(cards[box], BoxRule::BIG_WIDTH), corners))
            covers.push_back(cards[box].m_Layer > cards[other].m_Layer ? LevelPlan::Cover{box, other}
                                                                       : LevelPlan::Cover{other, box});
    }
    return covers;
}

// Repeats until a pass marks nothing new, as a card may come before the one it covers. If card 0
// lies on 1 and 1 on the target 2, the passes mark 2, then 1, then 0, and a fourth ends the loop.
void MarkTheWay(std::vector<LevelPlan::Card>& cards) {
    const auto isInTheWay = [&](int card) { return cards[card].m_IsInTheWay; };
    for (bool hasGrown = true; std::exchange(hasGrown, false);)
        for (LevelPlan::Card& card : cards)
            if (!card.m_IsInTheWay && (card.m_IsTarget || std::ranges::any_of(card.m_Under, isInTheWay)))
                card.m_IsInTheWay = hasGrown = true;
}

}  // namespace

LevelPlan::LevelPlan(const LevelCardInfos& layout) {
    const std::vector<CardInfos>& cards = layout.m_BoardCardsInfo;
    // A single gold card makes the gold cards the only targets; without one, each card is a
    // target.
    const bool hasGold = std::ranges::any_of(cards, &CardInfos::m_IsGoldCard);
    for (const CardInfos& infos : cards) {
        Card& card = m_Cards.emplace_back();
        card.m_Face = {EnumUtils::GetValueOrDefault(infos.m_Serialized_Symbol, CardInfos::Symbol::Random),
                       EnumUtils::GetValueOrDefault(infos.m_Serialized_Type, CardInfos::Type::Random)};
        card.m_Place = infos.m_CardPos;
        card.m_IsFaceUp = infos.m_LockFaceUp;
        card.m_IsGold = infos.m_IsGoldCard;
        card.m_IsTarget = infos.m_IsGoldCard || !hasGold;
        card.m_MakeObstacle = ObstacleRule::Read(infos.m_Obstacle, infos.m_ObstacleDatas);
        // The card was just added, so the last index of m_Cards is also its index in the layout.
        if (BoxRule::IsBigOn(infos))
            card.m_BoxCovers = FindBoxCovers(cards, static_cast<int>(m_Cards.size()) - 1);
    }
    // This needs all cards in place, since a link may point forwards or backwards. Cards of one
    // layer never cover each other.
    for (int above = 0; above < std::ssize(cards); ++above)
        for (int under = 0; under < std::ssize(cards); ++under)
            if (cards[above].m_Layer > cards[under].m_Layer &&
                Overlaps::DoOverlap(CornersOf(cards[above]), CornersOf(cards[under]))) {
                m_Cards[above].m_Under.push_back(under);
                ++m_Cards[under].m_CountAbove;
            }
    MarkTheWay(m_Cards);
}

LevelPlan::LevelPlan(const LevelInfos& challenge) : m_Challenge(challenge) {
    for (int column = 0; column < std::ssize(challenge.m_Columns); ++column)
        for (int place = 0; place < challenge.m_Columns[column].m_NumCard; ++place) {
            Card card;
            card.m_Place = {column, -place};
            card.m_IsFaceUp = true;
            // Only the first card of a column can be a target, and unlike in a layout, a challenge
            // without gold has none.
            card.m_IsGold = card.m_IsTarget = place == 0 && challenge.m_Columns[column].m_HasGoldCard;
            card.m_Column = column;
            // The previous card of the column is still the last in the list, so this must come
            // before the push. In a first column of three, card 1 covers 0 and card 2 covers 1.
            if (place > 0) {
                card.m_Under = {static_cast<int>(m_Cards.size()) - 1};
                m_Cards.back().m_CountAbove = 1;
            }
            m_Cards.push_back(std::move(card));
        }
    MarkTheWay(m_Cards);
}

}  // namespace voyage
