#pragma once

#include "engine/draw/affine.h"

namespace voyage {

class Canvas;

/// What an interface object draws in its rectangle, before the objects below it. A component is one by having this as a
/// second base class.
class Graphic {
public:
    virtual ~Graphic() = default;
    /// `fill` is what running animations make of the part that is shown.
    virtual void Draw(Canvas& canvas, const Rect& place, const Affine& at, float opacity, float fill) const = 0;
};

}  // namespace voyage
