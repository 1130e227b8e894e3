/*
 * Plays single cards on a running board: when a card turns up, when it may be clicked, and what
 * happens to the stack, the touch lock and the list of moving cards while it flies. Tests lay
 * their own cards beside the dealt ones, turn them up, put a known card on the stack and then
 * click. Rules take effect at the click while the picture follows later, so many checks are made
 * twice, before and after waiting.
 */
#include "game/board/cards/card.h"

#include <algorithm>
#include <cmath>

#include "game/board/piles/undo_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

using Infos = CardInfos;
using Type = CardInfos::Type;

class CardTest : public BoardTest {
protected:
    /// Left of all others. Cards are 0.72 wide.
    Card& Lay(Type rank, float x, int layer, bool isLocked = false) {
        Infos infos(Infos::Symbol::Spade, rank, ObstacleKind::None, Infos::Special::None);
        // Callers count x from 0, and the shift by 6 carries the card clear of the others: 0.4
        // becomes -5.6.
        infos.m_CardPos = {x - 6, 2};
        infos.m_Layer = layer;
        infos.m_LockFaceUp = isLocked;
        Card& card = m_Board->TakeCard(infos);
        card.InitCard(true, false, false, false);
        card.Show(true);
        m_Board->AddCardToBoard(card);
        return card;
    }
    // Cards from Lay have not been through InitEnd, so this must be called with all of them before
    // a test asks whether they are face up or playable. The last second leaves time for turning.
    void TurnUp(const std::vector<Card*>& cards) {
        Frames(2);
        for (Card* card : cards)
            card->InitEnd();
        Seconds(1);
    }
    void PutOnStack(Type rank, Infos::Special special = Infos::Special::None) {
        m_Board->CreateBoughtCard({Infos::Symbol::Spade, rank, ObstacleKind::None, special});
        Seconds(1);
    }

    Ref<CardStack> m_Stack = m_Board->m_CardsStack;
};

TEST_F(CardTest, ItsRankStandsUprightHoweverItLies) {
    for (const float turn : {0, 59, 90, 119, 241, 270, 300}) {
        Infos infos(Infos::Symbol::Spade, Type::Six, ObstacleKind::None, Infos::Special::None);
        infos.m_CardRotation = turn;
        Card& card = m_Board->TakeCard(infos);
        card.InitCard(true, false, false, false);
        float seen = 0;
        // Adding the turns from the rank up through all its parents gives the angle at which the
        // player sees it.
        for (const SceneObject* object = card.Object().Find("m_CardTypeSymbolRenderer"); object;
             object = object->Parent())
            seen += object->Turn().z;
        // The remainder brings the sum into -180 to 180. A card at 300 counts as -60 and just
        // passes as it is, while one at 241 counts as -119, so its rank has to be turned back.
        EXPECT_LE(std::abs(std::remainder(seen, 360.0f)), 60) << turn;
    }
}

TEST_F(CardTest, IsFreeWhenNoHigherLayerTouchesIt) {
    // With a width of 0.72, low reaches from -0.36 to 0.36 and high begins at 0.04, so high covers
    // it. Neighbour begins at 0.64 and misses low; it does touch high, but on the same layer,
    // which blocks neither.
    Card& low = Lay(Type::Random, 0, 5);
    Card& high = Lay(Type::Seven, 0.4f, 6);
    Card& neighbour = Lay(Type::Seven, 1, 6);
    Card& locked = Lay(Type::Seven, -0.1f, 5, true);
    TurnUp({&low, &high, &neighbour, &locked});
    EXPECT_TRUE(high.IsPlayable());
    EXPECT_TRUE(neighbour.IsPlayable());
    EXPECT_FALSE(low.IsCardFaceUp());
    EXPECT_EQ(low.m_CardInfos.m_Type, Type::Random);  // nobody has dealt it yet
    EXPECT_TRUE(locked.IsCardFaceUp());
    EXPECT_FALSE(locked.IsPlayable());

    PutOnStack(Type::Eight);
    EXPECT_TRUE(high.OnClickCard());
    EXPECT_EQ(Top(), Type::Seven);  // it counts before it lands
    // Once high has been clicked, low is known to be about to turn, before any frame has passed.
    EXPECT_TRUE(m_Board->CardWillTurn(low));
    Seconds(1);
    EXPECT_TRUE(low.IsPlayable());
    EXPECT_TRUE(locked.IsPlayable());
    // The random rank has become a real one by the time the card lies face up.
    EXPECT_NE(low.m_CardInfos.m_Type, Type::Random);
}

TEST_F(CardTest, StaysWhenItDoesNotFit) {
    Card& card = Lay(Type::Seven, 0, 5);
    TurnUp({&card});
    PutOnStack(Type::Seven);
    EXPECT_FALSE(card.OnClickCard());
    Seconds(1);
    EXPECT_TRUE(m_Board->IsCardOnBoard(card));
    // One card lay there from the start and the bought Seven is the second, so the clicked card
    // has not been added.
    EXPECT_EQ(m_Stack->m_CardsInStack.size(), 2u);
}

TEST_F(CardTest, KnocksAJokerOffTheStack) {
    Card& card = Lay(Type::Seven, 0, 5);
    TurnUp({&card});
    PutOnStack(Type::Joker);
    card.OnClickCard();
    Seconds(1);
    EXPECT_EQ(Top(), Type::Seven);
    // The joker leaves as the Seven arrives, so the count stays at two.
    EXPECT_EQ(m_Stack->m_CardsInStack.size(), 2u);
    EXPECT_TRUE(
        std::ranges::none_of(m_Stack->m_CardsInStack, [](const Infos& infos) { return infos.m_Type == Type::Joker; }));
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
}

TEST_F(CardTest, IsStruckByAThunderboltWhateverItIs) {
    Card& card = Lay(Type::Seven, 0, 5);
    TurnUp({&card});
    const Type top = Top();
    PutOnStack(Type::None, Infos::Special::Defuse);
    card.OnClickCard();
    EXPECT_TRUE(TouchManager::Instance()->Locked());
    Seconds(3);
    EXPECT_FALSE(m_Board->IsCardOnBoard(card));
    // Both the struck card and the thunderbolt are gone, and the former top card counts again.
    EXPECT_EQ(Top(), top);
    EXPECT_FALSE(TouchManager::Instance()->Locked());
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
}

TEST_F(CardTest, NeverLandsWhenItIsTakenAwayOnItsWay) {
    const Type top = Top();
    m_Board->m_CardPile->OnClickCard();
    // The drawn card counts as the top card while it still flies, so this removes it in mid-air.
    // Its landing must not add it again.
    m_Stack->RemoveTopCard();
    EXPECT_EQ(Top(), top);
    Seconds(1);
    EXPECT_EQ(Top(), top);
    EXPECT_EQ(m_Stack->m_CardsInStack.size(), 1u);
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
}

TEST_F(CardTest, NoTurnKeepsItFromFlying) {
    Card& card = Lay(Type::Seven, 0, 5);
    TurnUp({&card});
    card.TurnCard(false);
    Frames(1);
    card.CardMoveToStack();
    // The end of a turn is reported by hand after the flight has begun, and another turn is asked
    // for. Neither may leave the card listed as moving.
    card.Call("CardTurnCallback");
    card.TurnCard(false);
    Seconds(1);
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
}

TEST_F(CardTest, CastsNoDeepShadowWhenItIsUsedAgainAfterADrop) {
    Card& card = Lay(Type::Seven, 0, 5);
    card.DropToDestroy();
    Seconds(1);
    // Takes cards until this very object is in use again. The second before it is needed, because
    // an object that is still active would end the loop at once.
    while (!card.Object().IsActive())
        Card::Take(m_Board->Object());
    EXPECT_FALSE(card.Object().Find("m_Shadow")->IsActive());
}

TEST_F(CardTest, LeavesAllListsWithItsObject) {
    m_Board->m_CardPile->OnClickCard();
    Frames(2);
    // The object is taken away in mid-flight, so the landing that would clear the list and the
    // lock never comes.
    PoolManager::Instance()->PoolObject(&m_Stack->m_CardMovingToStack.front()->Object());
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
    EXPECT_FALSE(TouchManager::Instance()->Locked());

    FreeCard(Above(Top())).OnClickCard();
    Seconds(1);
    UndoManager::Instance()->Undo(true);
    const Ref<Card> real = UndoManager::Instance()->m_RealCardOnBoard;
    for (SceneObject* object : PoolManager::Instance()->GetUsePoolObject("Card"))
        if (const auto* card = object->Get<Card>();
            card != real.Get() && card->m_CardInfos.m_ID == real->m_CardInfos.m_ID)
            PoolManager::Instance()->PoolObject(object);  // the flying copy, which has the same id
    // The real card shares its id with the pooled copy, so cards must leave the board by object
    // and not by id.
    EXPECT_TRUE(m_Board->IsCardOnBoard(*real));
}

}  // namespace
}  // namespace voyage
