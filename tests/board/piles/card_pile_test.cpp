/*
 * Checks how the house pile is filled from saved cards and how it behaves when it runs dry, on the
 * board that the fixture sets up.
 */
#include "game/board/piles/card_pile.h"

#include "game/board/levels/tuning_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

using Type = CardInfos::Type;

class CardPileTest : public BoardTest {
protected:
    Ref<CardPile> m_Pile = m_Board->m_CardPile;
};

TEST_F(CardPileTest, HoldsAsManyCardsAsTheBalanceSays) {
    const auto count = static_cast<std::size_t>(TuningManager::Instance()->GetLevelHouseCard());
    const CardInfos ace(CardInfos::Symbol::Heart, Type::Ace, ObstacleKind::None, CardInfos::Special::None);
    // Three saved aces are too few, so Random cards fill the pile up to the tuned number. Five too
    // many are cut off, and the last card is still an ace.
    for (const std::size_t saved : {std::size_t{3}, count + 5}) {
        m_Pile->Clear();
        m_Pile->Initialize(std::vector<CardInfos>(saved, ace));
        ASSERT_EQ(m_Pile->m_CardList.size(), count);
        EXPECT_EQ(m_Pile->m_CardList[2].m_Type, Type::Ace);
        EXPECT_EQ(m_Pile->m_CardList.back().m_Type, saved < count ? Type::Random : Type::Ace);
    }
}

TEST_F(CardPileTest, DealsTheLastCardAndThenNone) {
    while (m_Pile->m_CardQueue.size() > 1) {
        m_Pile->StealCard();  // always the second one
        Seconds(0.1f);
    }
    ASSERT_EQ(m_Pile->m_CardQueue.size(), 1u);
    // With a single card there is no second one to steal, and the click that follows must still
    // work.
    m_Pile->StealCard();
    Seconds(1);
    m_Pile->OnClickCard();
    Seconds(1);
    EXPECT_TRUE(m_Pile->m_CardQueue.empty());
    const auto cards = m_Board->m_CardsStack->m_CardsInStack.size();
    // A click on the empty pile must neither add to the stack nor leave a move pending.
    m_Pile->OnClickCard();
    Seconds(1);
    EXPECT_EQ(m_Board->m_CardsStack->m_CardsInStack.size(), cards);
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
}

}  // namespace
}  // namespace voyage
