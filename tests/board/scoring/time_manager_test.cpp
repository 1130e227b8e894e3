/*
 * Runs the level clock frame by frame, 60 to the second, and checks when it ticks, what holds it
 * and what a new level resets. Time stands still until StartGame and as long as at least one pause
 * is in force. Init takes over the star's time from the selected level, so it has to follow a
 * change of m_TimeForStar.
 */
#include "game/board/scoring/time_manager.h"

#include "game/player/game_data_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using Pause = TimeManager::PauseLocation;

class TimeManagerTest : public LevelTest {
protected:
    TimeManagerTest() {
        m_Levels->SetSelectedLevel(1);
        m_Levels->GetSelectedLevel()->m_TimeForStar = 95;
        m_Clock->Init();
    }
    void Seconds(float seconds) { Frames(static_cast<int>(seconds * 60)); }

    Ref<TimeManager> m_Clock = TimeManager::Instance();
};

TEST_F(TimeManagerTest, RunsFromTheFirstActionWhileNothingHoldsIt) {
    int ticks = 0;
    m_Clock->m_TimeChanged.Add({m_Clock.Get(), [&] { ++ticks; }});
    Seconds(2);
    EXPECT_EQ(m_Clock->GameTimer(), 0);
    m_Clock->StartGame();
    Seconds(2.5f);
    EXPECT_EQ(ticks, 2);
    // Two of the 95 seconds are gone, and 93 are 1:33.
    EXPECT_EQ(m_Clock->GetCurrentTime(), "1:33");

    m_Clock->Pause(Pause::Popup);
    m_Clock->Pause(Pause::FeedCards);
    m_Clock->Unpause(Pause::Popup);
    m_Clock->UnpauseDelayed(Pause::FeedCards, 3);
    Seconds(2.9f);
    EXPECT_TRUE(m_Clock->IsPaused());
    EXPECT_EQ(ticks, 2);
    // The hold ends 0.1 seconds into this wait. The 0.9 left and the 0.5 run before the pause make
    // one more tick.
    Seconds(1);
    EXPECT_EQ(ticks, 3);
}

TEST_F(TimeManagerTest, KeepsTheStarUpToTheLastMoment) {
    m_Levels->GetSelectedLevel()->m_TimeForStar = 2;
    m_Clock->Init();
    m_Clock->StartGame();
    Seconds(1.9f);
    EXPECT_TRUE(m_Clock->IsStarUnlocked());
    Seconds(2);
    EXPECT_FALSE(m_Clock->IsStarUnlocked());
    // The count runs on below zero, while the text stops at 0:00.
    EXPECT_LT(m_Clock->GetTimeCount(), 0);
    EXPECT_EQ(m_Clock->GetCurrentTime(), "0:00");
}

TEST_F(TimeManagerTest, BeginsAnewWithEachLevel) {
    m_Clock->StartGame();
    Seconds(2);
    // The clock is left paused, over and ended on purpose: Init has to clear all three.
    m_Clock->Pause(Pause::LoseView);
    m_Clock->ForceTimeOver();
    m_Clock->GameEnd();

    BoosterData& boosters = SavedGame().m_BoosterData;
    boosters.SetBoosterNumber(BoosterData::BoosterType::ExtraTime, 2);
    boosters.SetActive(BoosterData::BoosterType::ExtraTime, true);
    EXPECT_TRUE(m_Clock->Init());
    EXPECT_EQ(boosters.GetBoosterNumber(BoosterData::BoosterType::ExtraTime), 1);
    m_Clock->StartGame();
    Seconds(1.5f);
    EXPECT_EQ(m_Clock->GetCurrentTimeSpan(), 95 + 30 - 1);
}

}  // namespace
}  // namespace voyage
