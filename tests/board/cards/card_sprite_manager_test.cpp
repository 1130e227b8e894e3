/*
 * Checks which picture a card shows on its face and on its back, going only by its record and, for
 * the back, by a flag.
 */
#include "game/board/cards/card_sprite_manager.h"

#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

using Type = CardInfos::Type;
using Special = CardInfos::Special;

TEST_F(BoardTest, TheMostImportantThingDecidesTheFace) {
    struct Case {
        Type m_Type;
        Special m_Special;
        bool m_IsBonus, m_IsGold;
        const char* m_Face;
    };
    // Several marks compete in one record, and the table shows which wins: gold beats the joker,
    // the joker beats FlyBy, Defuse beats the bonus silver, and silver beats the plain face.
    for (const auto& [type, special, isBonus, isGold, face] :
         {Case{Type::Joker, Special::None, false, true, "cards/card_face_gold"},
          Case{Type::Joker, Special::FlyBy, false, false, "cards/card_joker_1"},
          Case{Type::None, Special::Defuse, true, false, "cards/card_thunderbolt"},
          Case{Type::Six, Special::None, true, false, "cards/card_face_silver"},
          Case{Type::Six, Special::None, false, false, "cards/card_face"}}) {
        CardInfos infos(CardInfos::Symbol::Heart, type, ObstacleKind::None, special);
        infos.m_IsBonusCard = isBonus;
        infos.m_IsGoldCard = isGold;
        EXPECT_EQ(CardSpriteManager::Instance()->GetSpriteFaceUp(infos).Name(), face);
    }
    const CardInfos plain;
    // The same record is used twice, so the flag alone makes the difference between the two backs.
    EXPECT_EQ(CardSpriteManager::Instance()->GetSpriteFaceDown(plain, true).Name(), "paris/card_back");
    EXPECT_EQ(CardSpriteManager::Instance()->GetSpriteFaceDown(plain, false).Name(), "cards/card_back_covered");
}

}  // namespace
}  // namespace voyage
