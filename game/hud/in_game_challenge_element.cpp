/*
 * Shows one step of a landmark objective as a card rank, an icon, or both. Setup turns the card
 * data into a rank text and colour and picks a sprite through ShowIcon, while ShowMarker only
 * drives the animator. Setup sets both parent objects on each call, so nothing from an earlier
 * step stays visible.
 */
#include "game/hud/in_game_challenge_element.h"

#include <map>
#include <string>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/board/card_infos.h"
#include "game/core/enum_utils.h"
#include "game/liveops/airport_challenge.h"

namespace voyage {
namespace {

// Ranks without a letter print their enum value, so the value must equal the number on the card: 7
// gives "7".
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
        default:
            return std::to_string(static_cast<int>(type));
    }
}

// Random has no entry here and at() throws for a missing key, so Setup looks up a symbol only
// after ruling Random out.
const std::map<CardInfos::Symbol, InGameChallengeElement::SpriteType> ICONS{
    {CardInfos::Symbol::Heart, InGameChallengeElement::SpriteType::Heart},
    {CardInfos::Symbol::Diamond, InGameChallengeElement::SpriteType::Diamond},
    {CardInfos::Symbol::Spade, InGameChallengeElement::SpriteType::Spade},
    {CardInfos::Symbol::Club, InGameChallengeElement::SpriteType::Club}};

}  // namespace

void InGameChallengeElement::Describe(Members& members) {
    members.Field("m_Sprites", m_Sprites);
    members.Field("m_FontRedColor", m_FontRedColor);
    members.Field("m_FontBlackColor", m_FontBlackColor);
    members.Field("m_Animator", m_Animator);
    members.Field("m_CardType", m_CardType);
    members.Field("m_CardTypeParent", m_CardTypeParent);
    members.Field("m_CardIcon", m_CardIcon);
    members.Field("m_CardIconParent", m_CardIconParent);
}

// The enum value is the index into m_Sprites, so the order of that list must match SpriteType;
// at() throws if the list is too short.
void InGameChallengeElement::ShowIcon(SpriteType icon) {
    m_CardIconParent->SetActive(true);
    m_CardIcon->SetSprite(m_Sprites.at(static_cast<std::size_t>(icon)));
}

void InGameChallengeElement::Setup(const AirportChallengeCardData* i_Data) {
    using Symbol = CardInfos::Symbol;
    using Type = CardInfos::Type;
    // Hidden first because a null i_Data returns early and must leave the streak icon alone on
    // show.
    m_CardTypeParent->SetActive(false);
    if (!i_Data)
        return ShowIcon(SpriteType::Streak);

    const Type type = EnumUtils::GetValueOrDefault(i_Data->m_Type, Type::None);
    const Symbol symbol = EnumUtils::GetValueOrDefault(i_Data->m_Symbol, Symbol::Random);
    // The colour text counts only when no suit is given: a Spade with m_Color "Red" is still
    // black.
    const bool isRed =
        symbol == Symbol::Heart || symbol == Symbol::Diamond || (symbol == Symbol::Random && i_Data->m_Color == "Red");
    const bool isBlack =
        symbol == Symbol::Spade || symbol == Symbol::Club || (symbol == Symbol::Random && i_Data->m_Color == "Black");
    if (type != Type::None) {
        m_CardTypeParent->SetActive(true);
        m_CardType->SetText(GetCardText(type));
        m_CardType->SetColor(isRed ? m_FontRedColor : m_FontBlackColor);
    }

    // A rank without a suit keeps the icon hidden. Without either, "Red" or "Black" picks a plain
    // colour sprite, and any other colour shows nothing.
    m_CardIconParent->SetActive(false);
    if (symbol != Symbol::Random)
        ShowIcon(ICONS.at(symbol));
    else if (type == Type::None && isRed)
        ShowIcon(SpriteType::Red);
    else if (type == Type::None && isBlack)
        ShowIcon(SpriteType::Black);
}

void InGameChallengeElement::ShowMarker(bool i_Show) {
    // The opposite trigger is cleared first, so a quick change of mind can't leave both waiting in
    // the animator.
    m_Animator->ResetTrigger(i_Show ? "OUT" : "IN");
    m_Animator->SetTrigger(i_Show ? "IN" : "OUT");
}

}  // namespace voyage
