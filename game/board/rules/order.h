#pragma once

#include <utility>

#include "engine/base/vector.h"

namespace voyage {

/// To sort cards by: they turn up, are cleared, and lose their winds from left to right, the upper ones first.
inline std::pair<float, float> FromLeft(Vector2 place) {
    return {place.x, -place.y};
}

}  // namespace voyage
