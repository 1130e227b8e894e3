#pragma once

#include "game/board/card_infos.h"
#include "game/core/singleton.h"

namespace voyage {

/// Decides what a card shows at the moment in which the player first sees it. It belongs to the gameplay scene.
class CardDeckManager : public Singleton<CardDeckManager> {
public:
    bool m_ForceFriendCard = false;  ///< for developers: each card that may show a friend does
    bool m_ForceSpecial = false;     ///< for developers: the last house card becomes `m_ForceSpecialType`
    CardInfos::Special m_ForceSpecialType = CardInfos::Special::None;

    void Initialize() {}
    CardInfos GetCardInfos(CardInfos::Symbol i_Symbol, CardInfos::Type i_Type, CardInfos::Special i_Special,
                           bool /*i_IsLevelCard*/, bool /*i_IsHouseCard*/, bool /*i_IsExtraCard*/,
                           bool /*i_IsLastCard*/) {
        return {i_Symbol, i_Type, CardInfos::Obstacle::None, i_Special};
    }
};

}  // namespace voyage
