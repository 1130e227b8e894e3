/*
 * Plays levels in which the sisters interfere: one steals from the pile, one adds cards, one adds
 * obstacles. Each acts when the player has made a set number of moves, and the tests watch the
 * numbers of cards, obstacles and pile cards before and after that move. The level data is changed
 * in place before the scene starts, so the settings have to be made before StartLevel.
 */
#include "game/board/challenges/challenge_mode_manager.h"

#include <algorithm>
#include <array>

#include "game/board/table/touch_manager.h"
#include "tests/board/table/level_scene_fixture.h"

namespace voyage {
namespace {

using Sister = LevelInfos::SisterCharacterFlag;

class ChallengeTest : public LevelSceneTest {
protected:
    /// She alone, after every second action.
    void StartWith(Sister sister) {
        m_Level.m_SisterCharactersFlag = static_cast<int>(sister);
        m_Level.m_SisterNewCard = m_Level.m_SisterObstacleUAC = m_Level.m_SisterStealCardUAC = 2;
        // The second argument is one more than the index into m_WorldInfos: 2 goes with at(1), and
        // 18 with at(17).
        StartLevel(13, 2);
        m_Board = GameBoardManager::Instance();
        Seconds(1);
    }
    void Draw() {
        // The next card is rewritten before it is drawn, so the stack shows a known plain Two
        // whatever the pile held.
        m_Board->m_CardPile->m_CardQueue.front()->m_CardInfos.Reset(CardInfos::Symbol::Club, CardInfos::Type::Two, {},
                                                                    {});
        m_Board->m_CardPile->OnClickCard();
        Seconds(4);
    }
    /// Cards on the board, obstacles on them, cards in the pile.
    std::array<std::ptrdiff_t, 3> Count() const {
        const auto& cards = m_Board->m_CardsOnBoard;
        return {std::ssize(cards), std::ranges::count_if(cards, [](const Ref<Card>& c) { return c->HasObstacle(); }),
                std::ssize(m_Board->m_CardPile->m_CardQueue)};
    }

    LevelInfos& m_Level = *LevelManager::Instance()->m_LevelData.m_WorldInfos.at(1).FindLevel(13, false);
    Ref<GameBoardManager> m_Board;
};

TEST_F(ChallengeTest, EachSisterActsAfterHerMovesAndAnUndoGivesOneBack) {
    const struct {
        Sister m_Sister;
        int m_Cards, m_Obstacles, m_Pile;
    } cases[] = {{Sister::SisterHouseCardStealer, 0, 0, -1},
                 {Sister::SisterNewCard, 1, 0, 0},
                 {Sister::SisterObstacle, 0, 1, 0}};
    for (const auto& [sister, moreCards, moreObstacles, morePile] : cases) {
        StartWith(sister);
        const auto [cards, obstacles, pile] = Count();
        Draw();
        UndoManager::Instance()->Undo(true);
        Seconds(1);
        Draw();
        // A draw, an undo and a draw count as one action, so she has not moved and the pile is one
        // card shorter.
        EXPECT_EQ(Count(), (std::array{cards, obstacles, pile - 1}));
        Draw();
        // This is the second action that counts. With the stealer the pile loses two drawn cards
        // and a stolen one, three in all.
        EXPECT_EQ(Count(), (std::array{cards + moreCards, obstacles + moreObstacles, pile - 2 + morePile}));
        EXPECT_TRUE(TableView::IsReady());
        ExpectOrder();
    }
}

TEST_F(ChallengeTest, APlayThatCallsASisterCannotBeTakenBack) {
    StartWith(Sister::SisterHouseCardStealer);
    Draw();
    EXPECT_TRUE(UndoManager::Instance()->CanUndo());
    Card& card = *m_Board->GetClickableOnBoard();
    // A Three fits the Two that was just drawn, so the click is sure to be a legal play, and it is
    // the second action.
    card.SetNewInfos(CardInfos::Type::Three, CardInfos::Symbol::Heart);
    ASSERT_TRUE(card.OnClickCard());
    EXPECT_FALSE(UndoManager::Instance()->CanUndo());
}

TEST_F(ChallengeTest, ASisterWhoCannotActLosesHerTurn) {
    m_Level.m_NumCardToLose = 1;
    StartWith(Sister::SisterNewCard);
    const auto cards = Count()[0];
    Draw();
    Draw();
    // Her count is back at the full 2 although no card comes, so the turn is lost and not put off.
    EXPECT_EQ(ChallengeModeManager::Instance()->GetSisterUAC(Sister::SisterNewCard), 2);
    // An attack that nobody has asked for any more must neither add a card nor leave the touch
    // lock on.
    CharactersManager::Instance()->AddAction(CharactersManager::CHARACTER::Selma,
                                             CharactersManager::CHARACTERS_ACTIONS::SelmaAttack);  // came too late
    Seconds(4);
    EXPECT_EQ(Count()[0], cards);
    EXPECT_FALSE(TouchManager::Instance()->Locked());
}

TEST_F(ChallengeTest, HurriedHandsWinAgainstAllThree) {
    constexpr int GAMES = 4;
    Equip();
    LevelInfos& level = *LevelManager::Instance()->m_LevelData.m_WorldInfos.at(17).FindLevel(29, false);
    level.m_SisterNewCard = level.m_SisterObstacleUAC = level.m_SisterStealCardUAC = 4;
    // The first failure ends the series, as a game that went wrong could spoil those after it.
    for (int game = 0; game < GAMES && !HasFailure(); ++game) {
        StartLevel(29, 18);
        PlayInAHurry();
        Wait([] { return WindowManager::Instance()->GetWindow(WindowID::GameWinPopup) != nullptr; });
    }
}

}  // namespace
}  // namespace voyage
