#pragma once

#include "engine/draw/sprite.h"
#include "game/board/card_infos.h"
#include "game/core/singleton.h"

namespace voyage {

/// The pictures of cards: faces, backs, suits and ranks. It has none yet.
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

    Sprite GetCard(CardSpriteType /*i_Type*/) const { return {}; }
    Sprite GetSpriteFaceDown(const CardInfos& /*i_CardInfos*/) const { return {}; }
    Sprite GetSpriteFaceUp(const CardInfos& /*i_CardInfos*/) const { return {}; }
    Sprite GetCardSymbol(CardInfos::Symbol /*i_Symbol*/) const { return {}; }
    Sprite GetCardType(CardInfos::Symbol /*i_CardSymbol*/, CardInfos::Type /*i_CardType*/) const { return {}; }
    Sprite GetWhiteCardType(CardInfos::Type /*i_CardType*/) const { return {}; }
};

}  // namespace voyage
