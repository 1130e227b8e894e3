#pragma once

#include <span>
#include <vector>

#include "engine/draw/triangle_list.h"

namespace voyage {

/// Sums up what is drawn on each small square of the screen, so that two frames can tell where they differ.
class ScreenTiles {
public:
    ScreenTiles() = default;
    ScreenTiles(int width, int height);

    void Add(std::span<const TriangleMark> triangles);
    /// A few rectangles, none over another, that hold all squares with another sum. The whole screen when the other has
    /// another size.
    std::vector<SDL_Rect> FindChanged(const ScreenTiles& other) const;

private:
    SDL_Rect ToPixels(const SDL_Rect& tiles) const;

    int m_Width = 0, m_Height = 0;  ///< in pixels
    int m_Columns = 0, m_Rows = 0;
    std::vector<std::uint64_t> m_Sums;
};

}  // namespace voyage
