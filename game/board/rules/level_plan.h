#pragma once

#include <optional>
#include <vector>

#include "game/board/levels/level_card_infos.h"
#include "game/board/rules/level_tuning.h"
#include "game/board/rules/obstacles/obstacle_rule.h"
#include "game/board/rules/special_cards.h"
#include "game/liveops/tuning/airport_challenge.h"
#include "game/liveops/tuning/bonus_cards.h"
#include "game/player/level_infos.h"

namespace voyage {

/// All that decides how a level plays without a scene: its layout or its columns, and how it is dealt.
struct LevelPlan {
    static constexpr Vector2 CARD_SIZE{0.72f, 1};

    /// One card lies on another.
    struct Cover {
        int m_Above;
        int m_Under;
    };
    struct Card {
        CardFace m_Face;  ///< as far as the layout fixes it
        Vector2 m_Place{0, 0};
        std::vector<int> m_Under;  ///< the cards that it covers
        int m_CountAbove = 0;      ///< how many cover it
        bool m_IsFaceUp = false;   ///< even while it is covered
        bool m_IsGold = false;
        bool m_IsTarget = false;    ///< the level is won when no target is left
        bool m_IsInTheWay = false;  ///< it is a target, or has to go before one can
        int m_Column = -1;
        ObstacleRule::Maker m_MakeObstacle;
        std::vector<Cover> m_BoxCovers;  ///< what comes on top of all that while its big box lies free
    };

    explicit LevelPlan(const LevelCardInfos& layout);
    /// The columns of a challenge level. Silver cards and obstacles are left to each game.
    explicit LevelPlan(const LevelInfos& challenge);

    std::vector<Card> m_Cards;
    std::optional<LevelInfos> m_Challenge;
    AirportChallenge m_Objective;  ///< asks for nothing, except on a landmark level
    LevelTuning m_Tuning;
    std::vector<TuningZone> m_Zones;
    SpecialCards m_Specials;
    BonusCards m_BonusCards;
};

}  // namespace voyage
