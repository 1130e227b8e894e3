#pragma once

#include "engine/scene/members.h"

namespace voyage {

/// What the daily reward grows by for players who have come that far.
struct TuningDailyReward : Record {
    static constexpr const char* TABLE_MEMBER = "m_DailyReward";

    int m_Bonus = 0;

    void Describe(Members& members) override;
};

}  // namespace voyage
