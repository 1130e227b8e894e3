#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "game/board/cards/card_infos.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// The pictures of which cards are put together. It belongs to the gameplay scene, which lists them.
class CardSpriteManager : public Singleton<CardSpriteManager> {
public:
    enum class CardSpriteType {
        FaceDownGold,
        FaceDownBonus,
        FaceUp,
        FaceUpGold,
        FaceUpBonus,
        FaceUpBlue,
        FaceUpRed,
        FaceUpGray,
        Joker,
        Lightning,
        FlyBy,
        ColorClearRed,
        ColorClearBlack,
        Friend,
        FaceDown
    };

    Sprite GetCard(CardSpriteType i_Type) const;
    /// House cards have the back of the player's deck, which all others lack so that they don't catch the eye.
    Sprite GetSpriteFaceDown(const CardInfos& i_CardInfos, bool i_IsHouseCard) const;
    Sprite GetSpriteFaceUp(const CardInfos& i_CardInfos) const;
    Sprite GetCardSymbol(CardInfos::Symbol i_Symbol) const;
    Sprite GetSmallCardSymbol(CardInfos::Symbol i_Symbol) const;
    /// Empty for ranks that are no person.
    Sprite GetCourtFigure(CardInfos::Symbol i_CardSymbol, CardInfos::Type i_CardType) const;
    Sprite GetCardType(CardInfos::Symbol i_CardSymbol, CardInfos::Type i_CardType) const;
    Sprite GetWhiteCardType(CardInfos::Type i_CardType) const;

    void Describe(Members& members) override;

protected:
    void Enabled() override;

private:
    std::vector<Sprite> m_CardSprite;  ///< by `CardSpriteType`
    std::vector<Sprite> m_SymbolSpriteList;
    std::vector<Sprite> m_SmallSymbolSpriteList;
    // by rank
    std::vector<Sprite> m_RedSpriteList;
    std::vector<Sprite> m_BlackSpriteList;
    std::vector<Sprite> m_WhiteSpriteList;
    std::vector<Sprite> m_RedCourtSpriteList;
    std::vector<Sprite> m_BlackCourtSpriteList;
    Sprite m_CardFaceDown;
    Sprite m_CoveredCard;
};

}  // namespace voyage
