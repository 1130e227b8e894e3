#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/base/vector.h"
#include "game/board/rules/scoring.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Counts the score and the combo of the running level. What the player reads, and what the stars go by, counts up to
/// the real score within moments. It belongs to the gameplay scene.
class ScoreManager : public Singleton<ScoreManager> {
public:
    using ChangeCallback = Event<int>;

    static constexpr int STREAK_OF_LESSON = 4;  ///< the next card turns one blue

    int m_CardScoreValue = Scoring::CARD;          ///< for a card played
    int m_ObstacleScoreValue = Scoring::OBSTACLE;  ///< for an obstacle cleared
    int m_PointsPerSec = 5;
    int m_PointsPerLevelCards = 50;
    int m_PointsPerHouseCards = 50;

    ChangeCallback m_ScoreChanged;
    ChangeCallback m_ComboSet;
    ChangeCallback m_ComboAdd;
    ChangeCallback m_ComboRemove;
    Event<> m_SetInactive;  ///< the level is lost

    /// Begins a level. True when it used up a booster, which is to be saved.
    bool Init();

    /// Points appear nowhere but in the score, whatever place and effect the caller names. Answers how many it were.
    int AddScore(const Vector3& i_SpawningPos, int i_AddScore, SceneObject* i_Parent, const std::string& i_Fx,
                 const std::string& i_Title, bool i_UseCombo, bool i_UseMultiplier);
    /// What has not been counted yet is shown at once, before the level is settled.
    void FinishCounting();
    float GetScorePerc() const;
    /// As it is shown.
    int GetCurrentScore() const { return m_CurrentScore; }
    bool IsStarUnlocked() const { return m_CurrentScore >= m_ScoreForStar; }

    /// An undone draw brings back both as they were before it.
    void SetCombo(int i_Combo, bool i_CanUpdateQuest = true);
    void AddCombo(int i_CardID);
    void RemoveCombo();
    int GetCombo() const { return m_Combo; }
    bool CanUpdateQuest() const { return m_CanUpdateQuest; }
    int GetBiggestCombo() const { return m_BiggestCombo; }
    int GetAverageStreakLength() const;
    int GetNumberOfStreak() const;
    void AddBlueCard() { ++m_BlueCards; }
    int GetNumberOfBlueCards() const { return m_BlueCards; }

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    void Show(int score);
    void CelebrateStar();
    void SetRunningStreak();

    int m_CurrentScore = 0;
    int m_ScoreToGo = 0;
    int m_ScoreForStar = 0;
    int m_Combo = 0;
    int m_BiggestCombo = 0;
    int m_ScoreMultiplier = 1;
    bool m_RezuShowed = false;     ///< the star has been celebrated
    bool m_CanUpdateQuest = true;  ///< no quest has counted this streak yet
    std::vector<int> m_ComboList;  ///< lengths of the streaks, the running one last
    int m_BlueCards = 0;
};

}  // namespace voyage
