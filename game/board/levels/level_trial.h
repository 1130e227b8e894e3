#pragma once

#include "game/board/rules/level_plan.h"
#include "game/board/rules/plain_level.h"

namespace voyage {

/// Tries out a level: by the tables in force, as somebody meets it who comes there for the first time.
class LevelTrial {
public:
    struct Game {
        PlainLevel::End m_End;
        int m_Purchases;  ///< of five cards each
        PlainLevel::Tally m_Tally;
    };

    LevelTrial(int world, int level, bool isAirport, const LevelCardInfos& layout);
    /// A challenge level, which has columns in place of a layout.
    LevelTrial(int world, const LevelInfos& challenge);

    /// From now on with that pile in place of the tables' own, and as kindly dealt as at that attempt.
    void Suppose(int houseCards, int attempt);

    /// One game by a player who overlooks the best card so often, and who buys up to so many times when he runs out of
    /// cards.
    Game Play(float slips = PlainLevel::SLIPS, int mostPurchases = 0) const;
    /// The share of games that a sensible player wins.
    float GetClearRate(int games) const;
    const LevelPlan& Plan() const { return m_Plan; }

private:
    void Tune(int world, int level, bool isAirport);

    LevelPlan m_Plan;
};

}  // namespace voyage
