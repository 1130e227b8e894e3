#pragma once

#include "game/board/cards/card_infos.h"

namespace voyage {

/// What the player sees of a card. What is still to be dealt is `Random`.
struct CardFace {
    CardInfos::Symbol m_Symbol = CardInfos::Symbol::Random;
    CardInfos::Type m_Type = CardInfos::Type::Random;
    CardInfos::Special m_Special = CardInfos::Special::None;
    bool m_IsFriendCard = false;

    friend bool operator==(const CardFace&, const CardFace&) = default;
    static CardFace Of(const CardInfos& infos) {
        return {infos.m_Symbol, infos.m_Type, infos.m_Special, infos.m_IsFriendCard};
    }
};

}  // namespace voyage
