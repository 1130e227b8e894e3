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

/// Nor must a product with a remote factor. Cuts toward zero.
inline int ClampedToInt(double number) {
    return static_cast<int>(
        std::clamp<double>(number, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

/// An amount with a remote factor, as one reckons it on paper: the float next to 1.08 is more, and that next to 1.3
/// less.
double Product(int amount, float factor);

}  // namespace voyage
