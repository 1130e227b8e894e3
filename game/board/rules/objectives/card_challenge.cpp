/*
 * Checks played cards against an ordered list of targets, each of which may name a suit, a rank, a
 * colour or a mix of them. The base class keeps the progress, which serves here as the index of
 * the next target. What a card must show depends on the obstacle on it: a lock is judged by the
 * suits that it last opened, a plain card by its face. The same targets also yield the cards worth
 * dealing and the text for the player.
 */
#include "game/board/rules/objectives/card_challenge.h"

#include "game/core/values/enum_utils.h"
#include "game/liveops/tuning/airport_challenge.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

using Symbol = CardInfos::Symbol;
using Type = CardInfos::Type;

// An unknown colour gives 0, a set that shares no suit with any card.
SuitSet SuitsOfColor(const std::string& text) {
    const auto color = EnumUtils::GetValueOrDefault(text, CardInfos::Color::None);
    return color == CardInfos::Color::Black ? CardSets::BLACK : color == CardInfos::Color::Red ? CardSets::RED : 0;
}

/// A joker counts as red.
SuitSet ColorOf(const CardFace& card) {
    return CardSets::SuitOf(card) & CardSets::BLACK ? CardSets::BLACK : CardSets::RED;
}

// False while the rank is missing or not yet dealt.
bool HasFace(const CardFace& card) {
    return card.m_Type != Type::None && card.m_Type != Type::Random;
}

// Empty when the key has no entry or its entry has no text.
template <class Key>
std::string NameOf(Key key, const std::map<Key, LocID>& names) {
    const auto name = names.find(key);
    return name == names.end() || name->second == LocID::NONE ? "" : TextOf(name->second);
}

}  // namespace

// An empty text leaves the field unset, so it asks for nothing. A text that cannot be read still
// sets the field; an unknown rank becomes None, which HasFace turns down.
CardChallenge::CardChallenge(const std::vector<AirportChallengeCardData>& targets) {
    for (const AirportChallengeCardData& data : targets) {
        Target& target = m_Targets.emplace_back();
        if (!data.m_Symbol.empty())
            target.m_Symbol = EnumUtils::GetValueOrDefault(data.m_Symbol, Symbol::Random);
        if (!data.m_Type.empty())
            target.m_Type = EnumUtils::GetValueOrDefault(data.m_Type, Type::None);
        if (!data.m_Color.empty())
            target.m_Color = SuitsOfColor(data.m_Color);
    }
}

// The progress must be below Steps(), which holds because PlayCard stops asking once the challenge
// is complete. With targets 7, 8 and 9 and a progress of 2, a 9 gives 3, a 7 gives 1 and a king
// gives 0.
int CardChallenge::ProgressAfter(int progress, const PlayedCard& card) const {
    if (m_Targets[progress].IsMetBy(card))
        return progress + 1;
    return m_Targets.front().IsMetBy(card) ? 1 : 0;
}

bool CardChallenge::Target::IsMetBy(const PlayedCard& card) const {
    // False when the target names no colour, so a lock or stamp judged by colour alone does not
    // meet a target that leaves the colour open.
    const auto hasColor = [this](SuitSet suits) { return m_Color && (*m_Color & suits); };
    switch (card.m_Obstacle) {
        using enum ObstacleKind;
        case Cloud:
        case Box:
        case Windy:
            return false;
        // Only the colour counts here, even if the target also names a rank or suit.
        case Color:
            return hasColor(card.m_LastUnlocked);
        case Suit:
        case ChangingSuit:
            if (!m_Symbol)
                return hasColor(card.m_LastUnlocked);
            // The lock must have opened with exactly the named suit; a set of several suits is not
            // equal to it.
            return card.m_LastUnlocked == CardSets::Only(*m_Symbol) && (!m_Color || hasColor(card.m_LastUnlocked));
        case Stamp:  // it shows no suit
            if (!m_Type)
                return hasColor(ColorOf(card.m_Face));
            return m_Type == card.m_Face.m_Type && (!m_Color || hasColor(ColorOf(card.m_Face)));
        default:
            return CompareCards(card.m_Face);
    }
}

// A named suit settles the matter and the colour is then not looked at. The colour counts only
// when no suit is named.
bool CardChallenge::Target::CompareCards(const CardFace& card) const {
    const bool hasSuit = m_Symbol ? m_Symbol == card.m_Symbol : !m_Color || m_Color == ColorOf(card);
    return HasFace(card) && hasSuit && (!m_Type || m_Type == card.m_Type);
}

// Lists the cards for all steps still to come, not just the next. A colour without a suit becomes
// its two suits, so a red 7 yields the 7 of hearts and the 7 of diamonds. An unnamed rank is
// passed on as None.
std::vector<CardFace> CardChallenge::GetPossibleTargets() const {
    std::vector<CardFace> cards;
    for (int step = Progress(); step < Steps(); ++step) {
        const Target& target = m_Targets[step];
        const Symbol symbol = target.m_Symbol.value_or(Symbol::Random);
        const Type rank = target.m_Type.value_or(Type::None);
        if (symbol == Symbol::Random && target.m_Color == CardSets::RED)
            cards.insert(cards.end(), {{Symbol::Heart, rank}, {Symbol::Diamond, rank}});
        else if (symbol == Symbol::Random && target.m_Color == CardSets::BLACK)
            cards.insert(cards.end(), {{Symbol::Spade, rank}, {Symbol::Club, rank}});
        else
            cards.push_back({symbol, rank});
    }
    return cards;
}

// The rank stands before a suit but after a colour. The blank is tied to the rank, so a suit or
// colour alone has no stray space.
std::string CardChallenge::Target::GetCardInfo() const {
    const std::string rank = m_Type ? NameOf(*m_Type, CardInfos::m_TypeLocIds) : "";
    const std::string blank = rank.empty() ? "" : " ";
    if (m_Symbol)
        return rank + blank + NameOf(*m_Symbol, CardInfos::m_SymbolLocIds);
    if (m_Color)
        return NameOf(*m_Color, {{CardSets::BLACK, LocID::id_QuestMode_Type_Bcolor},
                                 {CardSets::RED, LocID::id_QuestMode_Type_Rcolor}}) +
               blank + rank;
    return rank;
}

std::string CardChallenge::GetDescription() const {
    std::string cards;
    for (const Target& target : m_Targets)
        cards += (cards.empty() ? "" : ", ") + target.GetCardInfo();
    return TextOf(Steps() == 1 ? LocID::id_CardChallenge_One : LocID::id_CardChallenge_Description, {cards});
}

}  // namespace voyage
