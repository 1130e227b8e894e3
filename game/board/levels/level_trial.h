#pragma once

#include "game/board/rules/level_plan.h"

namespace voyage {

/// Tries out a level: by the tables in force, as somebody meets it who comes there for the first time.
class LevelTrial {
public:
    LevelTrial(int world, int level, bool isAirport, const LevelCardInfos& layout);
    /// A challenge level, which has columns in place of a layout.
    LevelTrial(int world, const LevelInfos& challenge);

    /// The share of games that a sensible player wins without help.
    float GetClearRate(int games) const;
    const LevelPlan& Plan() const { return m_Plan; }

private:
    void Tune(int world, int level, bool isAirport);

    LevelPlan m_Plan;
};

}  // namespace voyage
