#pragma once

#include <string>

#include "engine/scene/members.h"

namespace voyage {

/// How one level is dealt, and what its stars ask for.
struct TuningLevel : Record {
    int m_Score = 4000;  ///< for the score star
    int m_Time = 60;     ///< seconds for the time star
    std::string m_Name;
    int m_HouseCard = 20;
    std::string m_Tier;           ///< key of its prices and gains
    std::string m_ChallengeName;  ///< of the objective, on landmark levels
    int m_DifficultyLevel = 0;
    float m_ForceMatch = 0;  ///< this and the next two: weights of the kinds of cards on the board
    float m_AvoidMatch = 0;
    float m_RandomMatch = 100;
    float m_SpecialMatch = 1;
    float m_ObjectiveMatch = 50;
    int m_TargetATW = 5;  ///< attempts after which the deal grows kinder
    int m_ObjectiveATW = 2;
    int m_LevelCardOffset = 5;
    float m_LevelPercentAdjuster = 1;
    int m_LevelPercentAdjusterEnabled = 0;
    int m_SisterNewCardUAC = 5;  ///< this and the next two: player actions between two actions of that sister
    int m_SisterObstacleUAC = 7;
    int m_SisterStealCardUAC = 9;

    /// The weights of avoided, forced and random matches, for analytics.
    std::string GetCommaSeparatedMatch() const;
    void Describe(Members& members) override;
};

}  // namespace voyage
