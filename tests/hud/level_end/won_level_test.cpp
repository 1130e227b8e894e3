/*
 * Wins one level several times and checks what the result says of the latest win against what the
 * level keeps. The stars ask for 100 points and a time limit of 5 seconds. Begin starts a fresh
 * round, Score adds points and lets a second of play pass, and Win writes and settles the result
 * before reading it.
 */
#include "game/hud/level_end/won_level.h"

#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/player/game_data_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

class WonLevelTest : public BoardTest {
protected:
    WonLevelTest() {
        m_Level.m_ScoreForStar = 100;
        m_Level.m_TimeForStar = 5;
        Begin();
    }
    static void Begin() {
        ScoreManager::Instance()->Init();
        TimeManager::Instance()->Init();
        TimeManager::Instance()->StartGame();
    }
    void Score(int points) {
        ScoreManager::Instance()->AddScore({}, points, nullptr, "", "", false, false);
        Seconds(1);
    }

    static WonLevel Win() {
        WonLevel::Write();
        WonLevel::Settle();
        return WonLevel::Latest();
    }

    LevelInfos& m_Level = *m_Levels->GetSelectedLevel();
};

TEST_F(WonLevelTest, KeepsStarsOnceTheyAreWon) {
    Score(99);
    // With the second inside Score this makes 6, over the limit of 5, and 99 points fall short of
    // 100, so only the star for completion is won.
    Seconds(5);
    WonLevel result = Win();
    EXPECT_TRUE(result.IsBestScore());
    EXPECT_TRUE(m_Level.HasStarJustUnlocked(StarFlag::CompletionStar));
    EXPECT_EQ(m_Level.GetCurrentStarAmount(), 1);

    m_Level.ResetJustUnlockedStar();
    Begin();
    Score(99);
    result = Win();
    // Reaching the same 99 again does not count as a new best.
    EXPECT_FALSE(result.IsBestScore());
    EXPECT_TRUE(result.HasStar(StarFlag::CompletionStar));
    EXPECT_TRUE(result.HasStar(StarFlag::TimeStar));
    EXPECT_FALSE(result.HasStar(StarFlag::ScoreStar));
    EXPECT_FALSE(m_Level.HasStarJustUnlocked(StarFlag::CompletionStar));
    EXPECT_TRUE(m_Level.HasStarJustUnlocked(StarFlag::TimeStar));

    Begin();
    Score(100);
    Seconds(5);
    result = Win();
    // The result speaks of this win alone, which took 6 seconds, while the level keeps the time
    // star of the round before.
    EXPECT_FALSE(result.HasStar(StarFlag::TimeStar));
    EXPECT_TRUE(m_Level.HasAllStar());
    EXPECT_EQ(m_Level.m_BestScore, 100);
}

TEST_F(WonLevelTest, KeepsTheShortestTimeOfPlay) {
    // The booster is set before Begin starts the round. With it, 7.5 seconds still earn the star
    // whose limit is 5, and the time is kept in whole seconds as 7.
    SavedGame().m_BoosterData.SetActive(BoosterData::BoosterType::ExtraTime, true);
    Begin();
    Seconds(7.5f);
    EXPECT_TRUE(Win().HasStar(StarFlag::TimeStar));
    EXPECT_EQ(m_Level.m_BestTime, 7);
    Seconds(2);
    Win();
    EXPECT_EQ(m_Level.m_BestTime, 7);
}

}  // namespace
}  // namespace voyage
