/*
 * Takes a board through whole levels: wins, losses, restarts, feeding and clearing of cards,
 * pauses and the editor. The fixture shortens the way to an end: RemoveAll empties the board,
 * AwaitWin waits until the win is declared, and BlockBoard leaves no card that fits. Ending a
 * level takes many frames and several managers, so bonuses, quests and windows are looked at after
 * a wait. Tests that need another level go through PlayMode and AwaitPlay on the same board.
 */
#include "game/board/table/game_board_manager.h"

#include "engine/base/log.h"
#include "engine/scene/time.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/editor/level_editor_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "tests/board/board_fixture.h"
#include "tests/board/table_quest.h"

namespace voyage {
namespace {

using Type = CardInfos::Type;

class GameBoardManagerTest : public BoardTest {
protected:
    /// No card fits the one on the stack.
    void BlockBoard() {
        // Two ranks above the top of the stack is one too far to fit.
        const Type rank = Above(Above(Top()));
        for (const Ref<Card>& card : m_Board->m_CardsOnBoard)
            card->m_CardInfos.m_Type = rank;
    }
    void AwaitWin() {
        Await([this] { return m_Board->IsGameWon(); });
        EXPECT_TRUE(m_Board->IsGameWon());
    }
    void RemoveAll() {
        // Relies on RemoveFromBoard to take the card out of the list at once, or the loop would
        // not end. Asking for the back each time keeps no iterator into a list that shrinks.
        while (!m_Board->m_CardsOnBoard.empty()) {
            m_Board->m_CardsOnBoard.back()->m_CardInfos.m_Type = Type::Ace;
            m_Board->m_CardsOnBoard.back()->RemoveFromBoard();
        }
    }
};

TEST_F(GameBoardManagerTest, KnowsWhenNoMoveIsLeft) {
    BlockBoard();
    EXPECT_FALSE(m_Board->IsAnyPossibleMatchOnBoard());
    EXPECT_FALSE(m_Board->GetNextPossibleMatchOnBoard());
    EXPECT_FALSE(m_Board->IsNoMorePossibleMoves());  // the pile is full
    m_Board->m_CardPile->Clear();
    EXPECT_TRUE(m_Board->IsNoMorePossibleMoves());

    // A card saved in the bank slot is a move too, if one of the board fits on it. Those all have
    // the same rank here, so the front one will do.
    Card& saved = m_Board->TakeCard(CardInfos::Undealt());
    m_Board->m_BankSlot->m_BankCard = &saved;
    saved.m_CardInfos.m_Type = Above(m_Board->m_CardsOnBoard.front()->m_CardInfos.m_Type);
    EXPECT_FALSE(m_Board->IsNoMorePossibleMoves());
    // Emptied again, so that the next check rests on the freed card alone.
    m_Board->m_BankSlot->m_BankCard = nullptr;
    Card& card = FreeCard(Above(Top()));
    EXPECT_FALSE(m_Board->IsNoMorePossibleMoves());
    EXPECT_EQ(m_Board->GetNextPossibleMatchOnBoard().Get(), &card);
}

TEST_F(GameBoardManagerTest, PromisesNoBlueCardWhenNoneIsLeftThatCouldTurnBlue) {
    for (auto left = m_Board->m_CardsOnBoard.size(); left > 1; --left) {
        FreeCard(Above(Top())).OnClickCard();
        Seconds(1);
    }
    const auto lessons = TutorialManager::Instance();
    lessons->m_Tutorials.emplace_back().m_Id = TutorialId::TIMED_MARKERS;
    ScoreManager::Instance()->SetCombo(ScoreManager::STREAK_OF_LESSON, false);
    FreeCard(Above(Top()));
    m_Board->AddTutorialToShow(TutorialId::TIMED_MARKERS);
    Frames(5);
    // A match is there, so the lesson is not held back for want of a move.
    EXPECT_TRUE(m_Board->IsAnyPossibleMatchOnBoard());
    EXPECT_FALSE(lessons->m_IsInTuto);
}

TEST_F(GameBoardManagerTest, IsWonWithTheLastGoldCard) {
    m_Levels->GetSelectedLevel()->m_WinCondition = LevelInfos::WinCondition::GoldCard;
    Card& card = FreeCard(Above(Top()));
    card.m_CardInfos.m_IsGoldCard = true;
    card.OnClickCard();
    Seconds(0.5f);
    // Other cards still lie on the board, but play is already over.
    EXPECT_FALSE(m_Board->IsPlaying());
    AwaitWin();
    EXPECT_GT(GameplayEventManager::Instance()->LastGameEndedData().m_RemainingCardsBonus, 0);
    EXPECT_GT(GameplayEventManager::Instance()->LastGameEndedData().m_CompletionBonus, 0);
}

TEST_F(GameBoardManagerTest, CanBeWonAgainOnTheSameScene) {
    // The second round shows that a level begun after a win can itself be won.
    for (int game = 0; game < 2; ++game) {
        RemoveAll();
        AwaitWin();
        GameModeManager::Instance()->PlayMode();
        AwaitPlay();
        EXPECT_GT(m_Board->NumCardsLeftOnBoard(), 10);
        EXPECT_FALSE(TouchManager::Instance()->Locked());
    }
}

TEST_F(GameBoardManagerTest, ARestartLeavesNoCardOnItsWay) {
    const auto pile = m_Board->m_CardPile->m_CardQueue.size();
    m_Board->m_CardPile->SpawnRezuFeedCard();
    m_Board->AddCardsToFeed(1);
    m_Board->GetClickableOnBoard()->Clear(CardInfos::Special::FlyBy);
    // Long enough for the cards to set off, too short for them to arrive.
    Frames(2);
    GameModeManager::Instance()->PlayMode();
    AwaitPlay();
    EXPECT_EQ(m_Board->m_CardPile->m_CardQueue.size(), pile);
    for (const Ref<Card>& card : m_Board->m_CardsOnBoard)
        EXPECT_EQ(card->IsCardFaceUp(), card->IsClickable());
}

TEST_F(GameBoardManagerTest, ShowsItsResultThoughNobodyHasLearntToBringIt) {
    RemoveAll();
    AwaitWin();
    Seconds(5);
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::GameWinPopup));
}

TEST_F(GameBoardManagerTest, ALossEndsTheLevelForGood) {
    TimeManager::Instance()->StartGame();
    m_Board->LoseGame(GameBoardManager::LoseGameType::bomb);
    m_Board->TableChanged();
    Seconds(0.1f);
    // The clock had been started; had the loss not stopped it, it would have moved on in this
    // tenth of a second.
    EXPECT_EQ(TimeManager::Instance()->GameTimer(), 0);
    // Emptying the board would otherwise win the level; after a loss it must bring neither a bonus
    // nor another result.
    RemoveAll();
    EXPECT_FALSE(m_Board->IsGameOver());
    EXPECT_EQ(m_Board->TheLoseGameType(), GameBoardManager::LoseGameType::bomb);
    EXPECT_EQ(GameplayEventManager::Instance()->LastGameEndedData().m_CompletionBonus, 0);
}

TEST_F(GameBoardManagerTest, TimeGoesOnWhenItEndsInAPause) {
    m_Board->Pause(true);
    EXPECT_EQ(Time::Scale(), 0);
    // The scale is global and outlives the board, so a board destroyed in a pause has to set it
    // back, or whatever follows stands still.
    DestroyNow(m_Board->Object());
    EXPECT_EQ(Time::Scale(), 1);
}

TEST_F(GameBoardManagerTest, AMessageUnderALessonHoldsNoTime) {
    WindowManager::Instance()->AddWindow(WindowID::TutorialPopup);
    m_Board->Pause(true);
    EXPECT_EQ(Time::Scale(), 1);  // or its speaker would never come
}

TEST_F(GameBoardManagerTest, AWinStaysOne) {
    RemoveAll();
    // Neither a loss nor new cards may replace a win already on its way.
    m_Board->LoseGame(GameBoardManager::LoseGameType::force);
    m_Board->RezuFeedNewCards();
    AwaitWin();
}

TEST_F(GameBoardManagerTest, TheLastPointsCountThoughTheyAreNotShownYet) {
    m_Board->m_CardPile->Clear();  // little time is left for counting
    RemoveAll();
    // The current score counts up over many frames; the best score has to hold the full sum all
    // the same.
    ScoreManager::Instance()->AddScore({}, 1'000'000, nullptr, "", "", false, false);
    AwaitWin();
    EXPECT_GE(m_Levels->GetSelectedLevel()->m_BestScore, 1'000'000);
}

TEST_F(GameBoardManagerTest, AWinIsThePlayersWhateverFailsAfterwards) {
    RemoveAll();
    // One frame lets the end begin before the gift manager is gone.
    Frames(1);
    DestroyNow(GiftManager::Instance()->Object());
    // Announced beforehand, since the error arises during the wait. The checks below show that
    // star and best score do not depend on the step that fails, and that the popup still opens.
    Errors::Expect("an empty reference was used");
    AwaitWin();
    EXPECT_TRUE(m_Levels->GetSelectedLevel()->IsStarUnlocked(LevelInfos::StarFlag::CompletionStar));
    EXPECT_GT(m_Levels->GetSelectedLevel()->m_BestScore, 0);
    Seconds(5);
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::GameWinPopup));
}

TEST_F(GameBoardManagerTest, QuestsCountTheCardsThatTheLastPlayHasBrought) {
    const BaseQuest& quest = GiveQuest(QuestType::Cards, "TokenMinCardsLeft", 2);
    for (const bool isLeftAtOnce : {false, true}) {
        m_Board->m_CardPile->Clear();  // no others hold the count up until they come
        // The two cards the quest asks for are still on their way when the board is emptied.
        m_Board->AddCardsToFeed(2);
        Frames(1);
        RemoveAll();
        if (isLeftAtOnce)
            m_Board->EndAtOnce();
        AwaitWin();
        // One for each win: 1 after the first and 2 after the second, where EndAtOnce cuts the end
        // short.
        EXPECT_EQ(quest.m_CurrentCount, 1 + isLeftAtOnce);
        GameModeManager::Instance()->PlayMode();
        AwaitPlay();
    }
}

TEST_F(GameBoardManagerTest, DropsThePileForPoints) {
    const int cards = static_cast<int>(m_Board->m_CardPile->m_CardQueue.size());
    m_Board->StartRoutine(m_Board->RemovePileCardsDelayed());
    Seconds(5);
    EXPECT_EQ(ScoreManager::Instance()->GetCurrentScore(), 50 * cards);
    EXPECT_TRUE(m_Board->m_CardsOnBoard.empty());
}

TEST_F(GameBoardManagerTest, FeedsBonusAndBoughtCardsIntoThePile) {
    const auto cards = m_Board->m_CardPile->m_CardQueue.size();
    m_Board->AddCardsToFeed(2);
    Frames(1);
    EXPECT_FALSE(m_Board->NoMoreCardMovement());
    Seconds(3);
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
    EXPECT_EQ(m_Board->m_CardPile->m_CardQueue.size(), cards + 2);
    EXPECT_EQ(m_Board->TotalBonusCardCounter(), 2);

    m_Board->AddRezuCardsToFeed(5);
    m_Board->RezuFeedNewCards();
    Seconds(4);
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
    EXPECT_EQ(m_Board->m_CardPile->m_CardQueue.size(), cards + 7);
    EXPECT_TRUE(m_Board->IsPlaying());
}

TEST_F(GameBoardManagerTest, ClearsWhatTheCardOnTheStackClears) {
    for (const Ref<Card>& card : m_Board->m_CardsOnBoard)
        card->m_CardInfos.m_Symbol = CardInfos::Symbol::Spade;
    // Freed after the loop, or it would be a Spade too. It is then the one card that the red
    // clearing may take.
    Card& red = FreeCard(Type::Four);
    // Kept because the card will be gone when it is looked for.
    const int id = red.m_CardInfos.m_ID;
    const int left = m_Board->NumCardsLeftOnBoard();
    m_Board->CreateBoughtCard(
        {CardInfos::Symbol::Random, Type::None, ObstacleKind::None, CardInfos::Special::ColorClearRed});
    Seconds(2);
    m_Board->ClearCards();
    Seconds(6);
    EXPECT_EQ(m_Board->NumCardsLeftOnBoard(), left - 1);
    for (const Ref<Card>& card : m_Board->m_CardsOnBoard)
        EXPECT_NE(card->m_CardInfos.m_ID, id);
    EXPECT_FALSE(TouchManager::Instance()->Locked());
}

TEST_F(GameBoardManagerTest, TakesNoPlainCardForAClearingOne) {
    m_Board->ClearCards();
    Seconds(2);
    EXPECT_EQ(m_Board->m_CardsStack->m_CardsInStack.size(), 1u);
    // One house card lies on the stack and the others are still in the pile, so nothing more was
    // drawn.
    EXPECT_EQ(m_Board->m_CardPile->m_CardQueue.size() + 1, TuningManager::Instance()->GetLevelHouseCard());
}

TEST_F(GameBoardManagerTest, ClearsNoMoreThanItTakesToWin) {
    LevelInfos& level = *m_Levels->GetSelectedLevel();
    level.m_WinCondition = LevelInfos::WinCondition::GoldCard;
    Card* first = nullptr;
    for (const Ref<Card>& card : m_Board->m_CardsOnBoard)
        if (card->IsPlayable() && (!first || card->Object().WorldPosition().x < first->Object().WorldPosition().x))
            first = card.Get();
    first->m_CardInfos.m_IsGoldCard = true;
    m_Board->CreateBoughtCard({CardInfos::Symbol::Random, Type::None, ObstacleKind::None, CardInfos::Special::FlyBy});
    Seconds(1);
    m_Board->ClearCards();
    AwaitWin();
    // The bonus stays at its base: after the gold card no further one may be cleared and raise it.
    EXPECT_EQ(GameplayEventManager::Instance()->LastGameEndedData().m_MatchBonus,
              LeanplumManager::Instance()->GetTuningGain(level.m_Tier).m_MatchBase);
}

TEST_F(GameBoardManagerTest, LaysTheLevelOutForItsEditor) {
    const auto mode = GameModeManager::Instance();
    mode->EditMode();
    Seconds(2);
    EXPECT_FALSE(m_Board->IsPlaying());
    const auto cards = m_Board->m_CardsOnBoard.size();
    m_Board->AddEditorCard();
    // A new card becomes the selected one, so m_SelectedCard leads to each of the two in turn.
    const Card& first = *mode->Editor().m_SelectedCard;
    EXPECT_EQ(first.m_CardInfos.m_CardPos, Vector2(-3.5f, 0));
    m_Board->AddEditorCard();
    const Card& second = *mode->Editor().m_SelectedCard;
    // A quarter less on both axes than the first and one layer higher, so new cards do not land
    // exactly on each other.
    EXPECT_EQ(second.m_CardInfos.m_CardPos, Vector2(-3.75f, -0.25f));
    EXPECT_EQ(second.m_CardInfos.m_Layer, first.m_CardInfos.m_Layer + 1);
    EXPECT_EQ(m_Board->m_CardsOnBoard.size(), cards + 2);
}

TEST_F(GameBoardManagerTest, AQuitLevelIsNeitherWonNorLost) {
    m_Board->QuitGame();
    // Both ways to a result are tried; neither may change the state after a quit.
    m_Board->CheckWin(true, false);
    m_Board->LoseGame(GameBoardManager::LoseGameType::bomb);
    Seconds(1);
    EXPECT_EQ(m_Board->CurrentState(), GameBoardManager::BOARD_STATE::Play);
}

}  // namespace
}  // namespace voyage
