#pragma once

#include "engine/data/date.h"

namespace voyage {

/// The coins as the player sees them. After a change the shown number runs to the new balance, fast at first, within
/// one to three seconds: the longer, the more the balance has grown.
class CoinCounter {
public:
    void RunTo(int coins);
    /// Moves the shown number on. True when it has arrived.
    bool Step(int coins);
    int Shown() const { return m_CoinsToShow; }
    void Show(int coins) { m_CoinsToShow = coins; }

private:
    int m_CoinsToShow = -1;
    int m_StartingValue = 0;
    DateTime m_StartingTime;
    double m_RequiredTime = 0;  ///< seconds
    double m_Steepness = 0;
};

}  // namespace voyage
