/*
 * Plays levels that set a task besides clearing the table. A sheet with the task opens first, and
 * the cards are dealt only when it is dismissed. From then on moves are tapped on the table, and
 * progress is read from the current challenge. The tests cover what an undo does to progress and
 * how a cleared table is lost when the task is not met.
 */
#include "game/board/challenges/level_challenge_manager.h"

#include "engine/ui/text.h"
#include "game/hud/table/challenge_view.h"
#include "tests/board/table/level_scene_fixture.h"

namespace voyage {
namespace {

class LandmarkLevelTest : public LevelSceneTest {
protected:
    static constexpr int A_DIAMOND = 1, FIVE_IN_A_ROW = 12;

    LandmarkLevelTest() { Equip(); }

    // The mode has to be set before the level is chosen and the scene loaded. After the wait the
    // sheet is still open, so Deal must follow before the first tap.
    void Begin(int level) {
        LevelManager::Instance()->SetIsAirportMode(true);
        LevelManager::Instance()->SetSelectedLevel(level);
        WindowManager::Instance()->RemoveAllWindows();
        Scenes::Load("Gameplay");
        Seconds(6);
    }
    static ChallengeView& View() { return *Scenes::FindComponent<ChallengeView>(); }
    static int Progress() { return LevelChallengeManager::Instance()->CurrentChallenge()->Progress(); }
    void Deal() {
        View().Call("OnClickContinue");
        Wait(TableView::IsReady);
    }
    void Tap(int card) {
        TableView().PlaceOf(card)->Call("OnClickCard");
        Frames(FRAMES_OF_A_MOVE);
    }
};

TEST_F(LandmarkLevelTest, TheDealWaitsForTheSheetAndAnUndoBringsBackWhatADrawTook) {
    Begin(FIVE_IN_A_ROW);
    EXPECT_EQ(GameBoardManager::Instance()->CurrentState(), GameBoardManager::BOARD_STATE::InitializeGameBoard);
    Deal();
    while (Progress() == 0)
        Tap(ChooseNextCard(TableView()));
    Tap(DRAW);
    EXPECT_EQ(Progress(), 0);
    // The first undo takes back the draw and restores the progress of 1. The second takes back the
    // play that earned it, which leaves 0.
    for (const int progress : {1, 0}) {
        UndoManager::Instance()->Undo(true);
        Frames(FRAMES_OF_A_MOVE);
        EXPECT_EQ(Progress(), progress);
    }
}

TEST_F(LandmarkLevelTest, ThePlayThatMeetsTheTaskCannotBeUndone) {
    Begin(A_DIAMOND);
    Deal();
    while (!LevelChallengeManager::Instance()->HasCompletedChallenge())
        Tap(ChooseNextCard(TableView()));
    const int left = GameBoardManager::Instance()->NumCardsLeftOnBoard();
    UndoManager::Instance()->Undo(true);
    Frames(FRAMES_OF_A_MOVE);
    // The same number of cards means that the undo was refused, so the task stays met.
    EXPECT_EQ(GameBoardManager::Instance()->NumCardsLeftOnBoard(), left);
}

TEST_F(LandmarkLevelTest, ATableClearedWithoutTheTaskIsLostAfterTheSheet) {
    Begin(FIVE_IN_A_ROW);
    Deal();
    // Reports a cleared table while cards still lie there, which spares playing the level to its
    // end without meeting the task.
    GameBoardManager::Instance()->CheckWin(true, false);
    const Text& title = *View().Object().Find("m_ObjectivesReminderTitle")->GetBelow<Text>();
    Wait([&] { return title.GetText() == "One out of two"; });
    EXPECT_EQ(GameBoardManager::Instance()->TheLoseGameType(), GameBoardManager::LoseGameType::challenge);
    Seconds(3);
    // The losing window must wait for the sheet, however long the player looks at it.
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::GameLosePopup));
    View().Call("OnClickContinue");
    Wait([] { return WindowManager::Instance()->GetWindow(WindowID::GameLosePopup) != nullptr; });
}

}  // namespace
}  // namespace voyage
