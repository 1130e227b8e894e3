/*
 * Undoes a change of place: inverts the four factors, then sends the negated move through them. A
 * change that flattens the plane has no inverse and gives all zeros.
 */
#include "engine/draw/affine.h"

namespace voyage {

Affine Affine::Inverse() const {
    const float area = a * d - b * c;
    if (area == 0)
        return {0, 0, 0, 0, 0, 0};
    const Affine turned{d / area, -b / area, -c / area, a / area, 0, 0};
    const Vector2 move = turned({-x, -y});
    return {turned.a, turned.b, turned.c, turned.d, move.x, move.y};
}

}  // namespace voyage
