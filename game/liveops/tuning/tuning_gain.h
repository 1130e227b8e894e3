#pragma once

#include <string>

#include "engine/scene/members.h"

namespace voyage {

/// What the levels of a tier pay, in coins.
struct TuningGain : Record {
    static constexpr const char* TABLE_MEMBER = "m_Gain";

    int m_MatchBase = 0;
    int m_StreakBonus = 0;
    int m_BlueCardMatch = 0;
    int m_LevelCompBonus = 0;
    int m_TimeBonus = 0;
    int m_CardRemaining = 0;
    int m_CardRemainingBonus = 0;
    int m_BoardBase = 0;
    int m_BoardBonus = 0;
    int m_ChallengeCompBonus = 0;

    std::string GetDebugInfo() const;
    void Describe(Members& members) override;
};

}  // namespace voyage
