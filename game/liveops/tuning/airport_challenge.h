#pragma once

#include <string>
#include <vector>

#include "engine/scene/members.h"

namespace voyage {

/// Cards that a landmark objective asks for; what stands empty may be any.
struct AirportChallengeCardData : Record {
    std::string m_Symbol;
    std::string m_Type;
    std::string m_Color;

    void Describe(Members& members) override;
};

/// The objective of a landmark level: a streak of that length, or cards to be matched.
struct AirportChallenge : Record {
    std::string m_Name;
    int m_Streak = 0;
    std::vector<AirportChallengeCardData> m_Targets;

    void Describe(Members& members) override;
};

}  // namespace voyage
