/*
 * Feeds plays and plain scores to the ScoreManager and reads the score once it has counted up. The
 * current score follows the earned one over several frames, so ScoreInTheEnd runs 120 of them
 * first. A streak multiplies the 25 points of a card, and Init begins a level and uses up an
 * active booster.
 */
#include "game/board/scoring/score_manager.h"

#include "game/board/table/game_board_manager.h"
#include "game/player/game_data_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class ScoreManagerTest : public GameTest {
protected:
    void Play(int times = 1) {
        for (int i = 0; i < times; ++i) {
            // The streak grows first, since the score is multiplied by it: the first play earns 1
            // * 25.
            m_Score->AddCombo(0);
            m_Score->AddScore({}, m_Score->m_CardScoreValue, nullptr, "", "", true, true);
        }
    }
    void UndoPlay() {
        // The reverse order of Play: at a streak of 5 it takes off 125, and only then does the
        // streak fall to 4. The other way round, only 100 would go.
        m_Score->AddScore({}, -m_Score->m_CardScoreValue, nullptr, "", "", true, true);
        m_Score->RemoveCombo();
    }
    int ScoreInTheEnd() {
        Frames(120);
        return m_Score->GetCurrentScore();
    }

    Ref<ScoreManager> m_Score = ScoreManager::Instance();
};

TEST_F(ScoreManagerTest, EachPlayOfAStreakEarnsMore) {
    EXPECT_FALSE(m_Score->Init());
    Play(5);
    EXPECT_EQ(ScoreInTheEnd(), 25 + 50 + 75 + 100 + 125);
    UndoPlay();
    EXPECT_EQ(m_Score->GetCombo(), 4);
    EXPECT_EQ(ScoreInTheEnd(), 250);
    m_Score->SetCombo(0);  // a house card
    Play();
    EXPECT_EQ(ScoreInTheEnd(), 275);
    EXPECT_EQ(m_Score->GetNumberOfStreak(), 2);
    // Streaks of 4 and 1 make 5 / 2, rounded down.
    EXPECT_EQ(m_Score->GetAverageStreakLength(), 2);
    // Takes off far more than the 275 points there are; the score has to stop at 0.
    for (int i = 0; i < 20; ++i)
        m_Score->AddScore({}, -100, nullptr, "", "", false, false);
    EXPECT_EQ(ScoreInTheEnd(), 0);
}

TEST_F(ScoreManagerTest, CountsUpFasterTheMoreIsLeft) {
    m_Score->Init();
    m_Score->AddScore({}, 120, nullptr, "", "", false, false);
    Frames(20);  // a third of a second
    EXPECT_GT(m_Score->GetCurrentScore(), 60);
    EXPECT_LT(m_Score->GetCurrentScore(), 120);
    m_Score->AddScore({}, 10000, nullptr, "", "", false, false);
    EXPECT_EQ(ScoreInTheEnd(), 10120);
}

TEST_F(ScoreManagerTest, TheBoosterDoublesEveryScoreOfOneLevel) {
    auto& boosters = SavedGame().m_BoosterData;
    constexpr auto DOUBLE = BoosterData::BoosterType::ScoreMultiplier;
    boosters.SetBoosterNumber(DOUBLE, 1);
    boosters.SetActive(DOUBLE, true);
    EXPECT_TRUE(m_Score->Init());
    EXPECT_EQ(boosters.GetBoosterNumber(DOUBLE), 0);
    Play(2);
    EXPECT_EQ(ScoreInTheEnd(), 50 + 100);
    boosters.SetActive(DOUBLE, false);
    EXPECT_FALSE(m_Score->Init());
    Play();
    EXPECT_EQ(ScoreInTheEnd(), 25);
}

TEST_F(ScoreManagerTest, LongStreaksBringTimedMarkers) {
    m_Score->Init();
    // A reference, so each check sees the live counter. Every fifth play in a row adds markers: 1,
    // then 2, then 3 and 3 again.
    int& markers = GameBoardManager::Instance()->m_TimeMarkerToAdd;
    for (const int expected : {1, 1 + 2, 1 + 2 + 3, 1 + 2 + 3 + 3}) {
        Play(5);
        EXPECT_EQ(markers, expected);
    }
}

}  // namespace
}  // namespace voyage
