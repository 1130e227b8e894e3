#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/base/vector.h"
#include "game/core/singleton.h"

namespace voyage {

/// The score and the combo of the running level. It counts nothing yet.
class ScoreManager : public Singleton<ScoreManager> {
public:
    using ChangeCallback = Event<int>;

    int m_CardScoreValue = 25;       ///< for a card played
    int m_ObstacleScoreValue = 100;  ///< for an obstacle cleared
    int m_PointsPerSec = 5;
    int m_PointsPerLevelCards = 50;
    int m_PointsPerHouseCards = 50;

    ChangeCallback m_ScoreChanged;
    ChangeCallback m_ComboSet;
    ChangeCallback m_ComboAdd;
    ChangeCallback m_ComboRemove;
    Event<> m_SetInactive;  ///< the level is lost

    /// True when it used up a booster, which is to be saved.
    bool Init() { return false; }
    void StartGame() {}
    void GameEnd() {}

    void AddScore(const Vector3& /*i_SpawningPos*/, int /*i_AddScore*/, SceneObject* /*i_Parent*/,
                  const std::string& /*i_Fx*/, const std::string& /*i_Title*/, bool /*i_UseCombo*/,
                  bool /*i_UseMultiplier*/) {}
    float GetScorePerc() const { return 0; }
    /// As it is shown; it counts up to the real one.
    int GetCurrentScore() const { return 0; }
    bool IsStarUnlocked() const { return false; }

    void SetCombo(int /*i_Combo*/) {}
    void AddCombo(int /*i_CardID*/) {}
    void RemoveCombo() {}
    int GetCombo() const { return 0; }
    int GetAverageStreakLength() const { return 0; }
    int GetNumberOfStreak() const { return 0; }
    void AddBlueCard() {}
    int GetNumberOfBlueCards() const { return 0; }
};

}  // namespace voyage
