#pragma once

#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

namespace voyage {

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;

/// Red, green, blue and opacity from 0 to 1.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    friend bool operator==(const Color&, const Color&) = default;
    friend Color operator*(const Color& x, const Color& y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
};

/// An upright rectangle; y grows upwards, so (x, y) is the lower left corner.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    bool Has(Vector2 point) const {
        return point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;
    }
    friend bool operator==(const Rect&, const Rect&) = default;
};

}  // namespace voyage
