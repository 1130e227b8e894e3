#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

namespace voyage {

/// Saved amounts may be anything, so adding to them must not run over.
inline int ClampedSum(int a, int b, int lowest = std::numeric_limits<int>::min(),
                      int highest = std::numeric_limits<int>::max()) {
    return static_cast<int>(std::clamp<std::int64_t>(std::int64_t{a} + b, lowest, highest));
}

}  // namespace voyage
