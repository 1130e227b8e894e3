/*
 * Finds the sprites for the parts of a card in lists that are indexed by the number of an enum
 * value, so the order of each list has to follow its enum. GetSpriteFaceDown and GetSpriteFaceUp
 * choose a kind of picture from the card's record, and GetCard looks most of these up. The back of
 * the player's deck is no list entry: Enabled chooses it, and it stays until Enabled runs again.
 */
#include "game/board/cards/card_sprite_manager.h"

#include "game/core/values/string_extension.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

using City = AssetBundleUtility::City;

// A key beyond the list gives an empty sprite instead of an error. That covers negative keys as
// well, since they become very large as std::size_t. Callers can therefore treat a missing picture
// as nothing to draw.
template <class Key>
Sprite Pick(const std::vector<Sprite>& pictures, Key key) {
    const auto place = static_cast<std::size_t>(key);
    return place < pictures.size() ? pictures[place] : Sprite();
}

bool IsRed(CardInfos::Symbol symbol) {
    return symbol == CardInfos::Symbol::Heart || symbol == CardInfos::Symbol::Diamond;
}

/// The folder of a city's pictures.
std::string FolderOf(City city) {
    for (const auto& [word, value] : WordsOf(&city))
        if (value == static_cast<int>(city))
            return StringExtension::ToLower(word);
    return {};
}

}  // namespace

void CardSpriteManager::Enabled() {
    const bool hasOwnDeck = UnlockableManager::Exists() && Player().m_DeckIndex != UnlockableManager::HOUSE_DECK;
    m_CardFaceDown = hasOwnDeck ? UnlockableManager::Instance()->GetActiveDeck() : Sprite();
    // A deck without a picture falls through to the back of the city, just like a player who uses
    // the house deck.
    if (m_CardFaceDown)
        return;
    const City city = LevelManager::Instance()->SelectedCity();
    // Without a selected city the back is that of Paris, so the path has a folder in it.
    m_CardFaceDown = Sprite::Named(FolderOf(city == City::None ? City::Paris : city) + "/card_back");
}

Sprite CardSpriteManager::GetCard(CardSpriteType i_Type) const {
    // FaceDown is the last value of the enum and needs no entry in m_CardSprite, as its picture is
    // chosen at run time.
    return i_Type == CardSpriteType::FaceDown ? m_CardFaceDown : Pick(m_CardSprite, i_Type);
}

// Gold goes before bonus, and both before the question of the house card. A house card that is
// gold shows the gold back and not that of the deck.
Sprite CardSpriteManager::GetSpriteFaceDown(const CardInfos& i_CardInfos, bool i_IsHouseCard) const {
    if (i_CardInfos.m_IsGoldCard)
        return GetCard(CardSpriteType::FaceDownGold);
    if (i_CardInfos.m_IsBonusCard)
        return GetCard(CardSpriteType::FaceDownBonus);
    return i_IsHouseCard ? m_CardFaceDown : m_CoveredCard;
}

// The first match wins: gold, then joker, then a special, then bonus. A bonus card with a special
// therefore shows the special, and a gold joker looks like other gold cards.
Sprite CardSpriteManager::GetSpriteFaceUp(const CardInfos& i_CardInfos) const {
    if (i_CardInfos.m_IsGoldCard)
        return GetCard(CardSpriteType::FaceUpGold);
    if (i_CardInfos.m_Type == CardInfos::Type::Joker)
        return GetCard(CardSpriteType::Joker);
    switch (i_CardInfos.m_Special) {
        case CardInfos::Special::ColorClearRed:
            return GetCard(CardSpriteType::ColorClearRed);
        case CardInfos::Special::ColorClearBlack:
            return GetCard(CardSpriteType::ColorClearBlack);
        case CardInfos::Special::FlyBy:
            return GetCard(CardSpriteType::FlyBy);
        case CardInfos::Special::Defuse:
            return GetCard(CardSpriteType::Lightning);
        case CardInfos::Special::None:
            break;
    }
    return GetCard(i_CardInfos.m_IsBonusCard ? CardSpriteType::FaceUpBonus : CardSpriteType::FaceUp);
}

Sprite CardSpriteManager::GetCardSymbol(CardInfos::Symbol i_Symbol) const {
    return Pick(m_SymbolSpriteList, i_Symbol);
}
Sprite CardSpriteManager::GetSmallCardSymbol(CardInfos::Symbol i_Symbol) const {
    return Pick(m_SmallSymbolSpriteList, i_Symbol);
}
// The suit decides just between the red and the black list, and the rank is the index. Hearts and
// diamonds thus share their figures, as the other suits do.
Sprite CardSpriteManager::GetCourtFigure(CardInfos::Symbol i_CardSymbol, CardInfos::Type i_CardType) const {
    return Pick(IsRed(i_CardSymbol) ? m_RedCourtSpriteList : m_BlackCourtSpriteList, i_CardType);
}
Sprite CardSpriteManager::GetCardType(CardInfos::Symbol i_CardSymbol, CardInfos::Type i_CardType) const {
    return Pick(IsRed(i_CardSymbol) ? m_RedSpriteList : m_BlackSpriteList, i_CardType);
}
Sprite CardSpriteManager::GetWhiteCardType(CardInfos::Type i_CardType) const {
    return Pick(m_WhiteSpriteList, i_CardType);
}

void CardSpriteManager::Describe(Members& members) {
    // Listed as state and not as a field like the others, because Enabled works it out.
    members.State("m_CardFaceDown", m_CardFaceDown);
    members.Field("m_CardSprite", m_CardSprite);
    members.Field("m_SymbolSpriteList", m_SymbolSpriteList);
    members.Field("m_SmallSymbolSpriteList", m_SmallSymbolSpriteList);
    members.Field("m_RedSpriteList", m_RedSpriteList);
    members.Field("m_BlackSpriteList", m_BlackSpriteList);
    members.Field("m_WhiteSpriteList", m_WhiteSpriteList);
    members.Field("m_RedCourtSpriteList", m_RedCourtSpriteList);
    members.Field("m_BlackCourtSpriteList", m_BlackCourtSpriteList);
    members.Field("m_CoveredCard", m_CoveredCard);
}

}  // namespace voyage
