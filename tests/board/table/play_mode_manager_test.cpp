/*
 * Checks when a touch on a free card plays it and when it is held back. Each test takes a card
 * that fits the top of the stack, presses its place on the screen and looks at the board a frame
 * later. The last one turns to a special card, which must wait for a lock in the same way.
 */
#include "engine/content/content.h"
#include "engine/draw/world/camera.h"
#include "engine/input/input.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/windows/window_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

class PlayModeManagerTest : public BoardTest {
protected:
    static Vector2 PlaceOf(const Card& card) { return Camera::Main()->WorldToView(card.Object().WorldPosition()); }

    Ref<TouchManager> m_Touches = TouchManager::Instance();
};

TEST_F(PlayModeManagerTest, AnswersATapInTheSameFrame) {
    const Card& card = FreeCard(Above(Top()));
    const Vector3 place = card.Object().WorldPosition();
    Input::Get().Press(PlaceOf(card));
    Frames(1);
    EXPECT_EQ(card.CurrentState(), Card::CARD_STATE::MoveToTarget);
    EXPECT_NE(card.Object().WorldPosition(), place);
    EXPECT_EQ(m_Board->CardMove, 1);
}

TEST_F(PlayModeManagerTest, OnlyATutorialPlaysWhileTheClockStands) {
    const Card& card = FreeCard(Above(Top()));
    // Both touches below use this one place, so only the way they come in can make the difference.
    const Vector2 place = PlaceOf(card);
    TimeManager::Instance()->Pause(TimeManager::PauseLocation::Popup);
    Input::Get().Press(place);
    Frames(1);
    EXPECT_TRUE(m_Board->IsCardOnBoard(card));
    m_Touches->ForceTouch(place);
    // No frame runs in between, so a forced touch has to play the card within the call, although
    // the clock is still paused.
    EXPECT_FALSE(m_Board->IsCardOnBoard(card));
}

TEST_F(PlayModeManagerTest, NothingIsPlayedThroughAPopup) {
    const Card& card = FreeCard(Above(Top()));
    WindowManager::Instance()->AddWindow(WindowID::ConfirmationPopup);
    // Gives the popup time to open before the press.
    Seconds(0.5f);
    Input::Get().Press(PlaceOf(card));
    Frames(1);
    EXPECT_TRUE(m_Board->IsCardOnBoard(card));
}

TEST_F(PlayModeManagerTest, ASpecialCardWaitsForTheLastLock) {
    DestroyNow(CharactersManager::Instance()->Object());  // it was made on demand, and knows no action
    Instantiate(*Content::Scene("ApplicationLauncher")->Find("People"));
    CharactersManager::Instance()->InitCharacters();
    m_Touches->Lock(TouchManager::LockLocation::Pause);
    m_Board->CreateBoughtCard(
        {CardInfos::Symbol::Random, CardInfos::Type::None, ObstacleKind::None, CardInfos::Special::FlyBy});
    // Long enough for the card to act if the lock did not hold it. The same time after the unlock
    // then shows that the lock was the reason.
    Seconds(5);
    EXPECT_TRUE(m_Board->m_CardsStack->HasSpecialCardOnTop());
    m_Touches->Unlock(TouchManager::LockLocation::Pause);
    Seconds(5);
    EXPECT_FALSE(m_Board->m_CardsStack->HasSpecialCardOnTop());
}

}  // namespace
}  // namespace voyage
