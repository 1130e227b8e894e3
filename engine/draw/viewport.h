#pragma once

#include "engine/draw/affine.h"

namespace voyage {

/// How the view lies in a window or picture of some size: 1024 units wide, between 576 and 768 high, in the middle,
/// with bars where the shape is another one. They are whole pixels wide, for which the height may go a little beyond.
class Viewport {
public:
    static constexpr float WIDTH = 1024, LEAST_HEIGHT = 576, MOST_HEIGHT = 768;

    Viewport(float width, float height);

    Vector2 ViewSize() const { return m_ViewSize; }
    Vector2 WindowSize() const { return m_WindowSize; }  ///< in units, with the bars
    float Scale() const { return m_Scale; }              ///< pixels a unit
    /// From view units (0, 0 in the middle, y up) to pixels (0, 0 in the upper left corner, y down).
    const Affine& ToPixels() const { return m_ToPixels; }
    Affine ToView() const { return m_ToPixels.Inverse(); }

private:
    Vector2 m_ViewSize;
    Vector2 m_WindowSize;
    float m_Scale;
    Affine m_ToPixels;
};

}  // namespace voyage
