#pragma once

#include <algorithm>

namespace voyage {

/// What plays bring. A streak is the number of plays since the last draw, with the one that counts now.
namespace Scoring {
constexpr int CARD = 25;
constexpr int OBSTACLE = 100;  ///< whether its card goes with it or not

constexpr int PointsFor(int value, int streak) {
    return value * streak;
}
/// Cards that are marked for the last play of a streak.
constexpr int MarkersFor(int streak) {
    return streak % 5 == 0 ? std::min(streak / 5, 3) : 0;
}
}  // namespace Scoring

}  // namespace voyage
