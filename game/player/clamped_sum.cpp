/*
 * Multiplies in double by the factor's written digits, then rounds to six decimals to drop
 * leftover noise.
 */
#include "game/player/clamped_sum.h"

#include <cmath>
#include <string>

#include "engine/base/number_text.h"

namespace voyage {

double Product(int amount, float factor) {
    constexpr double DECIMALS = 1e6;
    return std::round(amount * std::stod(WriteNumber(factor)) * DECIMALS) / DECIMALS;
}

}  // namespace voyage
