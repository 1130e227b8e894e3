/*
 * Draws one tag of a challenge: a rank, an icon or both, according to the target that Setup is
 * given. The target's names are turned into enum values, the suit or colour becomes a SpriteType,
 * and this in turn chooses the picture and the font colour. ShowMarker later turns the tag's
 * marker on or off through the animator.
 */
#include "game/hud/table/in_game_challenge_element.h"

#include <string>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/board/cards/card_infos.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/tuning/airport_challenge.h"

namespace voyage {
namespace {

using SpriteType = InGameChallengeElement::SpriteType;
using Symbol = CardInfos::Symbol;

std::string GetCardText(CardInfos::Type type) {
    switch (type) {
        case CardInfos::Type::Ace:
            return "A";
        case CardInfos::Type::Jack:
            return "J";
        case CardInfos::Type::Queen:
            return "Q";
        case CardInfos::Type::King:
            return "K";
        // The other ranks are written as the number of their enum value. Type::None ends up here
        // too, but Setup hides its text.
        default:
            return std::to_string(static_cast<int>(type));
    }
}

/// Of the suit, or else of the colour that the target names.
SpriteType GetSpriteType(const AirportChallengeCardData& target) {
    // The suit wins over the colour: a target that names both Heart and Red gives Heart.
    // Symbol::Random stands for no particular suit, also when no valid one is named, and leads on
    // to the colour.
    switch (EnumUtils::GetValueOrDefault(target.m_Symbol, Symbol::Random)) {
        case Symbol::Heart:
            return SpriteType::Heart;
        case Symbol::Diamond:
            return SpriteType::Diamond;
        case Symbol::Spade:
            return SpriteType::Spade;
        case Symbol::Club:
            return SpriteType::Club;
        default:
            break;
    }
    switch (EnumUtils::GetValueOrDefault(target.m_Color, CardInfos::Color::None)) {
        case CardInfos::Color::Black:
            return SpriteType::Black;
        case CardInfos::Color::Red:
            return SpriteType::Red;
        default:
            return SpriteType::None;
    }
}

}  // namespace

// The parameter has no name because only its type counts: it selects this overload for SpriteType.
// The list is built at the first call and lives on, so the reference stays valid.
const std::vector<EnumerationWord>& WordsOf(const SpriteType*) {
    using enum InGameChallengeElement::SpriteType;
    static const std::vector<EnumerationWord> words{{"Streak", Streak}, {"Red", Red},         {"Black", Black},
                                                    {"Heart", Heart},   {"Diamond", Diamond}, {"Spade", Spade},
                                                    {"Club", Club},     {"None", None}};
    return words;
}

void InGameChallengeElement::Describe(Members& members) {
    members.Field("m_Sprites", m_Sprites);
    members.Field("m_FontNormalColor", m_FontNormalColor);
    members.Field("m_FontRedColor", m_FontRedColor);
    members.Field("m_FontBlackColor", m_FontBlackColor);
    members.Field("m_Animator", m_Animator);
    members.Field("m_CardType", m_CardType);
    members.Field("m_CardTypeParent", m_CardTypeParent);
    members.Field("m_CardIcon", m_CardIcon);
    members.Field("m_CardIconParent", m_CardIconParent);
    members.Method("OnCardPlayed", &InGameChallengeElement::OnCardPlayed);
    members.Method("OnChallengeRestart", &InGameChallengeElement::OnChallengeRestart);
}

// Null means a streak: its icon and no rank. With a target, Queen and Heart give a Q with a heart,
// Queen and Red a red Q alone, and Red without a rank the red icon.
void InGameChallengeElement::Setup(const AirportChallengeCardData* i_Data) {
    using Type = CardInfos::Type;
    const Type rank = i_Data ? EnumUtils::GetValueOrDefault(i_Data->m_Type, Type::None) : Type::None;
    const SpriteType icon = i_Data ? GetSpriteType(*i_Data) : SpriteType::Streak;

    const bool hasRank = rank != Type::None;
    m_CardTypeParent->SetActive(hasRank);
    m_CardType->SetText(GetCardText(rank));
    m_CardType->SetColor(GetFontColor(icon));

    // A bare colour needs no icon beside a rank, since the font already has that colour. A suit
    // keeps its icon, as the font cannot tell Heart from Diamond.
    const bool isToldByRank = hasRank && (icon == SpriteType::Red || icon == SpriteType::Black);
    const bool hasIcon = icon != SpriteType::None && !isToldByRank;
    m_CardIconParent->SetActive(hasIcon);
    // Looked up only if there is an icon to show, so None is never asked for in m_Sprites.
    if (hasIcon)
        m_CardIcon->SetSprite(m_Sprites.At(icon));
}

const Color& InGameChallengeElement::GetFontColor(SpriteType icon) const {
    using enum SpriteType;
    if (icon == Red || icon == Heart || icon == Diamond)
        return m_FontRedColor;
    // The normal colour remains for Streak and None.
    return icon == Black || icon == Spade || icon == Club ? m_FontBlackColor : m_FontNormalColor;
}

void InGameChallengeElement::ShowMarker(bool i_Show) {
    // A trigger stays set until the animator uses it. Without the reset, a quick change from IN to
    // OUT and back could leave the opposite one waiting, and the tag would turn again afterwards.
    m_Animator->ResetTrigger(i_Show ? "OUT" : "IN");
    m_Animator->SetTrigger(i_Show ? "IN" : "OUT");
}

// Switches the animator's object on, and OnChallengeRestart switches it off. Both are made known
// by name in Describe.
void InGameChallengeElement::OnCardPlayed() {
    m_Animator->Object().SetActive(true);
}

void InGameChallengeElement::OnChallengeRestart() {
    m_Animator->Object().SetActive(false);
}

}  // namespace voyage
