#pragma once

#include <functional>
#include <vector>

#include "engine/base/vector.h"

namespace voyage {

/// Triangles in space with a picture on them.
struct Surface {
    struct Point {
        Vector3 m_Place;
        Vector2 m_Texture;  ///< from 0, 0 (upper left) to 1, 1
    };
    std::vector<Point> m_Points;
    std::vector<int> m_Indices;  ///< three for each triangle

    /// A flat rectangle cut into pieces, as perspective needs it; the picture is repeated over it.
    static Surface Flat(const Rect& place, int columns, int rows, Vector2 repeats = {1, 1});
    /// One whole picture, bent through the corners of its pieces. They are counted from its upper left corner.
    void AddPicture(int columns, int rows, const std::function<Vector3(int column, int row)>& placeOf);
};

}  // namespace voyage
