#pragma once

#include <vector>

#include "game/board/levels/level_card_infos.h"
#include "game/board/rules/level_tuning.h"
#include "game/board/rules/special_cards.h"

namespace voyage {

/// All that decides how a level plays without a scene: its layout, and how it is dealt. What lies on cards (obstacles)
/// is left out of account.
struct LevelPlan {
    static constexpr Vector2 CARD_SIZE{0.72f, 1};

    struct Card {
        CardFace m_Face;           ///< as far as the layout fixes it
        std::vector<int> m_Under;  ///< the cards that it covers
        int m_CountAbove = 0;      ///< how many cover it
        bool m_IsFaceUp = false;   ///< even while it is covered
        bool m_IsTarget = false;   ///< the level is won when no target is left
    };

    explicit LevelPlan(const LevelCardInfos& layout);

    std::vector<Card> m_Cards;
    LevelTuning m_Tuning;
    std::vector<TuningZone> m_Zones;
    SpecialCards m_Specials;
    int m_CardsOfMarker = 2;  ///< house cards that a marked card brings
};

}  // namespace voyage
