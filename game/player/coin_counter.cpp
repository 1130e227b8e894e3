/*
 * Runs a shown number towards a balance along an arctangent. RunTo() fixes start, duration and
 * steepness, then Step() is called with the same balance until it returns true.
 */
#include "game/player/coin_counter.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/time.h"

namespace voyage {
namespace {
constexpr double SHORTEST = 1;  // seconds
constexpr double LONGEST = 3;
constexpr double GROWTH_FOR_LONGEST = 8;  // the balance is that many times what it was
constexpr double HIGHEST_STEEPNESS_EXPONENT = 6;
}  // namespace

void CoinCounter::RunTo(int coins) {
    m_StartingValue = m_CoinsToShow;
    m_StartingTime = Time::SinceStart();
    const int gain = std::abs(coins - m_StartingValue);
    // Whole multiples only: 100 to 900 gives 8 and the full 3 seconds, 100 to 200 gives 1 and 2
    // seconds, and less than a doubling gives 0 and 1 second.
    const int growth = gain / std::max(1, m_StartingValue);
    const double share =
        growth == 0 ? 0 : std::clamp(0.5 * std::log(growth) / std::log(GROWTH_FOR_LONGEST) + 0.5, 0.0, 1.0);
    m_RequiredTime = SHORTEST + (LONGEST - SHORTEST) * share;
    // A gain of 1000 gives 2^3 = 8. From a million on it stays at 64.
    m_Steepness = std::pow(2, std::min(HIGHEST_STEEPNESS_EXPONENT, std::log10(std::max(1, gain))));
}

bool CoinCounter::Step(int coins) {
    const double time = Time::SinceStart() - m_StartingTime;
    if (time >= m_RequiredTime) {
        // Lands on the exact balance, which the truncated steps below may miss.
        m_CoinsToShow = coins;
        return true;
    }
    const double way = std::atan(m_Steepness * time) / std::atan(m_Steepness * m_RequiredTime);
    m_CoinsToShow = static_cast<int>(m_StartingValue + way * (static_cast<double>(coins) - m_StartingValue));
    return false;
}

}  // namespace voyage
