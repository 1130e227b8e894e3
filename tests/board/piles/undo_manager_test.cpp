/*
 * Makes a move on a board, takes it back and compares the board with what it was before. The moves
 * are a card played, a card drawn and a card put into the bank slot, each started by a click on
 * the card or slot. Undo goes through the shared UndoManager that the fixture holds, while stack,
 * pile, streak and coins are read from their own managers. Cards need frames to move, so a move
 * and its undo are each followed by a wait before the cards are looked at.
 */
#include "game/board/piles/undo_manager.h"

#include <algorithm>

#include "game/board/piles/bank_slot.h"
#include "game/board/scoring/score_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/board/board_fixture.h"
#include "tests/board/table_quest.h"

namespace voyage {
namespace {

class UndoManagerTest : public BoardTest {
protected:
    // A paid undo costs coins, so each test starts with plenty of them.
    UndoManagerTest() { Player().SetCoinsValue(10000); }
    static int Coins() { return Player().Coins(); }

    Ref<UndoManager> m_Undo = UndoManager::Instance();
};

TEST_F(UndoManagerTest, PutsAPlayedCardBackOverThoseItCovered) {
    Card& card = FreeCard(Above(Top()));
    const CardInfos played = card.m_CardInfos;
    const int cards = m_Board->NumCardsLeftOnBoard();
    // Playing the card may turn over those it covered, and the undo has to turn them back, so
    // their number is compared too.
    const int faceUp = static_cast<int>(
        std::ranges::count_if(m_Board->m_CardsOnBoard, [](const Ref<Card>& c) { return c->IsCardFaceUp(); }));
    const CardInfos::Type top = Top();
    card.OnClickCard();
    Seconds(1);
    EXPECT_EQ(Top(), played.m_Type);
    EXPECT_EQ(ScoreManager::Instance()->GetCombo(), 1);
    EXPECT_EQ(m_Board->NumCardsLeftOnBoard(), cards - 1);

    m_Undo->Undo(false);
    Seconds(1);
    EXPECT_EQ(Top(), top);
    EXPECT_EQ(ScoreManager::Instance()->GetCombo(), 0);
    EXPECT_EQ(m_Board->NumCardsLeftOnBoard(), cards);
    EXPECT_EQ(m_Board->m_CardsOnBoard.back()->m_CardInfos.m_Type, played.m_Type);
    EXPECT_EQ(std::ranges::count_if(m_Board->m_CardsOnBoard, [](const Ref<Card>& c) { return c->IsCardFaceUp(); }),
              faceUp);
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
}

TEST_F(UndoManagerTest, PutsADrawnCardBackAsTheNextOne) {
    // With a streak of 0 the last check on it would pass even if the undo restored nothing.
    ScoreManager::Instance()->SetCombo(3);
    const CardInfos::Type top = Top();
    const auto cards = m_Board->m_CardPile->m_CardQueue.size();
    m_Board->m_CardPile->OnClickCard();
    Seconds(1);
    const CardInfos::Type drawn = Top();
    m_Undo->Undo(false);
    Seconds(1);
    EXPECT_EQ(Top(), top);
    EXPECT_EQ(m_Board->m_CardPile->m_CardQueue.size(), cards);
    EXPECT_EQ(ScoreManager::Instance()->GetCombo(), 3);
    // Drawing again shows that the card went back to the end it is drawn from; the size of the
    // pile alone would not tell.
    m_Board->m_CardPile->OnClickCard();
    Seconds(1);
    EXPECT_EQ(Top(), drawn);
}

TEST_F(UndoManagerTest, QuestsCountAStreakAlsoAfterAnUndoneDrawButOnce) {
    const BaseQuest& quest = GiveQuest(QuestType::Combo, "TokenComboMultiplier", 3);
    const auto score = ScoreManager::Instance();
    score->AddCombo(0);
    score->AddCombo(0);
    // Two plays have made a streak of 2. In the first pass the undo brings it back to 2 and the
    // next play makes 3, which the quest counts. The second pass goes from 3 to 4, and the count
    // stays at 1.
    for (int play = 0; play < 2; ++play) {
        m_Board->m_CardPile->OnClickCard();
        Seconds(1);
        m_Undo->Undo(false);
        Seconds(1);
        score->AddCombo(0);
        EXPECT_EQ(quest.m_CurrentCount, 1);
    }
}

TEST_F(UndoManagerTest, TakesBackAMoveOfTheBankSlotAndLeavesTheWind) {
    ASSERT_TRUE(m_Board->AddRandomWindyObstacle());
    Seconds(1);
    const CardInfos::Type top = Top();
    m_Board->m_BankSlot->BankSlotPurchased(false);
    m_Board->m_BankSlot->OnClickCard(false);
    Seconds(1);
    m_Undo->Undo(false);
    Seconds(1);
    EXPECT_EQ(Top(), top);
    EXPECT_FALSE(m_Board->m_BankSlot->m_BankCard);
    EXPECT_EQ(m_Board->GetAllWindyCardsID().size(), 1u);
}

TEST_F(UndoManagerTest, LeavesTheMarkThatAnEarlierStreakHasEarned) {
    m_Board->m_CardPile->OnClickCard();
    Seconds(1);
    m_Board->m_TimeMarkerToAdd = 1;
    Frames(2);
    // The marker is being given out, so undo has to wait, although there is a draw to take back.
    EXPECT_FALSE(m_Undo->CanUndo());
    Frames(8);
    EXPECT_TRUE(m_Board->GetTimedCard());  // but its marker is still on the way
    m_Board->m_CardPile->OnClickCard();
    Seconds(1);
    m_Undo->Undo(false);
    Seconds(1);
    EXPECT_TRUE(m_Board->GetTimedCard());
}

TEST_F(UndoManagerTest, PutsTheCardBackThatFollowedTheLastOneOfTheStack) {
    auto& pile = m_Board->m_CardPile->m_CardQueue;
    // Two ranks above the top, so that next and top differ and the checks below can tell them
    // apart.
    pile.front()->m_CardInfos.Reset(CardInfos::Symbol::Heart, Above(Above(Top())), {}, {});
    const CardInfos::Type top = Top(), next = pile.front()->m_CardInfos.m_Type;
    const auto cards = pile.size();
    m_Board->m_BankSlot->BankSlotPurchased(false);
    m_Board->m_BankSlot->OnClickCard(false);
    Seconds(1);
    EXPECT_EQ(Top(), next);
    m_Undo->Undo(false);
    Seconds(1);
    EXPECT_EQ(Top(), top);
    EXPECT_EQ(pile.size(), cards);
    EXPECT_EQ(pile.front()->m_CardInfos.m_Type, next);
}

TEST_F(UndoManagerTest, GetsDearerUpToACapUnlessItIsFree) {
    // The cap counts doublings: paid undos cost 1, 2, 4 and again 4 times the first price. Init
    // runs after the change so that it takes effect.
    LiveOperations::Get().Change("Economy.Undo And Extra Manager.Undo Cap", 2);
    m_Undo->Init();
    m_Undo->StartGame();
    const int first = m_Undo->GetPrice();
    ASSERT_GT(first, 0);
    for (const int factor : {1, 2, 4, 4}) {
        // The free undo comes first in each round: if it raised the price, the paid one after it
        // would miss its factor.
        for (const bool isFree : {true, false}) {
            m_Board->m_CardPile->OnClickCard();
            Seconds(1);
            const int before = Coins();
            m_Undo->Undo(isFree);
            EXPECT_EQ(before - Coins(), isFree ? 0 : factor * first);
            Seconds(1);
        }
    }
    const int before = Coins();
    m_Undo->Undo(false);  // nothing is left to take back
    EXPECT_EQ(before, Coins());
}

}  // namespace
}  // namespace voyage
