/*
 * Wins stars in Paris one at a time and checks when the summary of the finished city is due.
 * NoteWonLevel judges the win, CanShow tells the result, and the button of the popup settles it.
 * Stars stay unlocked from step to step, so the order of the loops decides which win is the last
 * one.
 */
#include "game/map/city/completed_voyage_popup.h"

#include "engine/scene/scenes.h"
#include "game/core/windows/window_manager.h"
#include "game/player/level_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using CompletedVoyagePopupTest = GameTest;
using enum LevelInfos::StarFlag;

TEST_F(CompletedVoyagePopupTest, ComesOnceForTheLastLevelAndOnceForTheLastStar) {
    Scenes::Load("ApplicationLauncher");
    Frames(5);
    LiveOperations::Get().Change("Levels.Show End of City Summary", true);
    WindowManager::Instance()->RemoveAllWindows();
    Scenes::Load("LevelSelector_Paris");
    Frames(5);
    const auto levels = LevelManager::Instance();
    WorldInfos& paris = *levels->GetSelectedWorld();
    // Plays one win. The stars just unlocked and the place noted earlier are cleared first, so
    // that the answer belongs to this win and not to the one before.
    const auto isShownAfter = [&](int number, LevelInfos::StarFlag star) {
        paris.ResetJustUnlockedStar();
        paris.FindLevel(number, false)->UnlockStar(star);
        paris.FindLevel(number, false)->SetStarJustUnlocked(star, true);
        levels->SetSelectedLevel(number);
        NotesForMap().m_FinishedPlace = {};
        CompletedVoyagePopup::NoteWonLevel();
        return CompletedVoyagePopup::CanShow();
    };
    for (int number = 1; number <= 39; ++number)
        ASSERT_FALSE(isShownAfter(number, CompletionStar));
    EXPECT_TRUE(isShownAfter(40, CompletionStar));
    CompletedVoyagePopup::LoadPopup({});
    Frames(2);
    EXPECT_TRUE(CompletedVoyagePopup::CanShow());  // until it has been answered
    WindowManager::Instance()->GetWindow<CompletedVoyagePopup>()->Call("OnClickContinue");
    EXPECT_FALSE(CompletedVoyagePopup::CanShow());
    // All completion stars are there by now. Going down from 40, the time star of level 1 still
    // leaves its score star open, so the score star at number 1 is the last of the 120.
    for (int number = 40; number >= 1; --number) {
        ASSERT_FALSE(isShownAfter(number, TimeStar));
        ASSERT_EQ(isShownAfter(number, ScoreStar), number == 1);
    }

    LiveOperations::Get().Change("Levels.Show End of City Summary", false);
    // A win with the switch off leaves nothing to show, which is why turning it on afterwards
    // changes nothing.
    EXPECT_FALSE(isShownAfter(40, CompletionStar));
    LiveOperations::Get().Change("Levels.Show End of City Summary", true);
    EXPECT_FALSE(CompletedVoyagePopup::CanShow());  // it would be late
}

}  // namespace
}  // namespace voyage
