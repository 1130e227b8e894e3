#pragma once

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
    double m_StartingTime = 0;  ///< both in seconds
    double m_RequiredTime = 0;
    double m_Steepness = 0;
};

}  // namespace voyage
