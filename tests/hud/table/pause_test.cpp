/*
 * Checks what stands still while the pause or quit window is open and how each way out leaves the
 * level. Opening the pause holds the level clock, the touches and the time scale together, and
 * playing on releases all three. Quitting or giving up ends the level, while a level that is
 * already won needs no question.
 */
#include "engine/scene/time.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/hud/table/pause_popup.h"
#include "tests/hud/hud_fixture.h"

namespace voyage {
namespace {

class PauseTest : public HudTest {
protected:
    template <class T>
    T& Open() {
        // Windows take a moment to come in. The result is dereferenced, so T has to be open by
        // then.
        Seconds(0.5f);
        return *WindowManager::Instance()->GetWindow<T>();
    }
    void ExpectHeld(bool held) const {
        EXPECT_EQ(TimeManager::Instance()->IsPaused(), held);
        EXPECT_EQ(TouchManager::Instance()->Locked(), held);
        EXPECT_EQ(Time::Scale(), held ? 0 : 1);
    }
};

TEST_F(PauseTest, HoldsTheLevelUntilThePlayerGoesOn) {
    m_Hud->OnBackButton();
    auto& pause = Open<PausePopup>();
    ExpectHeld(true);
    pause.OnBackButton();
    ExpectHeld(false);
    Seconds(0.5f);

    m_Hud->OnClickPause();
    Open<PausePopup>().OnClickQuit();
    auto& question = Open<GameQuitConfirmationPopup>();
    // Quitting swaps the pause for a question, and the level stays held across the change.
    EXPECT_FALSE(WindowManager::Instance()->GetWindow<PausePopup>());
    ExpectHeld(true);
    question.OnClickPlayOnButton();
    ExpectHeld(false);
    EXPECT_TRUE(m_Board->IsPlaying());
}

TEST_F(PauseTest, LeavingEndsTheLevelAsLeft) {
    m_Hud->OnClickPause();
    Open<PausePopup>().OnClickQuit();
    Open<GameQuitConfirmationPopup>().OnClickQuit();
    EXPECT_FALSE(m_Board->IsPlaying());
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::GameLosePopup));
    // Once the level has ended, the pause button opens nothing.
    m_Hud->OnClickPause();
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::PausePopup));
}

TEST_F(PauseTest, GivingUpLosesTheLevel) {
    GameQuitConfirmationPopup::Open(false);
    WindowManager::Instance()->GetWindow<GameQuitConfirmationPopup>()->OnBackButton();  // it is still on its way in
    auto& question = Open<GameQuitConfirmationPopup>();
    EXPECT_TRUE(m_Board->IsPlaying());
    // Now that the window is in, going back counts as giving up, not as playing on.
    question.OnBackButton();
    Frames(1);
    EXPECT_EQ(m_Board->CurrentState(), GameBoardManager::BOARD_STATE::LoseGame);
    EXPECT_EQ(m_Board->TheLoseGameType(), GameBoardManager::LoseGameType::force);
}

TEST_F(PauseTest, NobodyIsAskedToGiveUpAWonLevel) {
    GameQuitConfirmationPopup::Open(false);
    Seconds(1);
    m_Board->CheckWin(true, false);
    Seconds(1);
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::GameQuitConfirmationPopup));
}

TEST_F(PauseTest, WhoTravelsOnAfterTheLastCardHasWon) {
    m_Board->CheckWin(true, false);
    bool hasGone = false;
    // No frame passes before the checks, so AskBefore has to call back at once and the star must
    // already be there.
    GameQuitConfirmationPopup::AskBefore({m_Board.Get(), [&] { hasGone = true; }});
    EXPECT_TRUE(hasGone);
    EXPECT_TRUE(m_Levels->GetSelectedLevel()->IsStarUnlocked(LevelInfos::StarFlag::CompletionStar));
}

TEST_F(PauseTest, ANewDealLeadsOverThePreviewOfTheSameLevel) {
    WindowManager::Instance()->AddWindow(WindowID::GameQuitConfirmationPopup);
    auto& question = Open<GameQuitConfirmationPopup>();
    // Quitting after SetRetry leaves two notes for the map, ShowNextLevel at 1 and ShowPreview
    // set, while the transition window is already open.
    question.SetRetry();
    question.Setup(true);
    question.OnClickQuit();
    EXPECT_EQ(NotesForMap().ShowNextLevel(), 1);
    EXPECT_TRUE(NotesForMap().ShowPreview());
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::TransitionWindow));
}

}  // namespace
}  // namespace voyage
