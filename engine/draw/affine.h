#pragma once

#include "engine/base/vector.h"

namespace voyage {

/// A flat change of place: x' = a x + c y + x0, y' = b x + d y + y0.
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    Vector2 operator()(Vector2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
    /// First `inner`, then this.
    Affine operator*(const Affine& inner) const {
        const Vector2 move = (*this)({inner.x, inner.y});
        return {a * inner.a + c * inner.b,
                b * inner.a + d * inner.b,
                a * inner.c + c * inner.d,
                b * inner.c + d * inner.d,
                move.x,
                move.y};
    }
    Affine Inverse() const;
};

}  // namespace voyage
