/*
 * Builds triangle meshes with texture coordinates in two ways. Flat makes a new rectangle whose
 * pieces each own their four corners, so that a picture can repeat. AddPicture appends a grid with
 * shared corners, so one surface can hold several pictures.
 */
#include "engine/draw/world/surface.h"

#include <algorithm>
#include <cmath>

namespace voyage {

Surface Surface::Flat(const Rect& place, int columns, int rows, Vector2 repeats) {
    Surface surface;
    // At least one piece each way, as the counts are divisors below.
    columns = std::max(columns, 1);
    rows = std::max(rows, 1);
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            // With 2 repeats over 4 columns, column 2 starts at 0.5 and so at picture 1; its
            // texture runs from 0 to 0.5. The small addition below keeps a product just under a
            // whole number from falling into the picture before.
            const Vector2 start = Vector2(column, row) / Vector2(columns, rows),
                          end = Vector2(column + 1, row + 1) / Vector2(columns, rows);
            // Each piece shows its part of one picture; where a picture ends inside, the next piece begins anew.
            const Vector2 tile(std::floor(start.x * repeats.x + .001f), std::floor(start.y * repeats.y + .001f));
            const int first = static_cast<int>(surface.m_Points.size());
            // Corners are not shared between pieces, since at a seam one needs texture 1 and its
            // neighbour 0. The order is upper left, upper right, lower left, lower right.
            for (const Vector2 corner : {start, Vector2(end.x, start.y), Vector2(start.x, end.y), end})
                surface.m_Points.push_back(
                    {{place.x + corner.x * place.width, place.y + (1 - corner.y) * place.height, 0},
                     corner * repeats - tile});
            surface.m_Indices.insert(surface.m_Indices.end(),
                                     {first, first + 1, first + 2, first + 2, first + 1, first + 3});
        }
    return surface;
}

// Both counts must be at least 1, as the texture coordinates are divided by them.
void Surface::AddPicture(int columns, int rows, const std::function<Vector3(int column, int row)>& placeOf) {
    m_Points.reserve(m_Points.size() + static_cast<std::size_t>((columns + 1) * (rows + 1)));
    m_Indices.reserve(m_Indices.size() + static_cast<std::size_t>(6 * columns * rows));
    for (int row = 0; row <= rows; ++row)
        for (int column = 0; column <= columns; ++column) {
            const int here = static_cast<int>(m_Points.size()), above = here - columns - 1;
            m_Points.push_back({placeOf(column, row), Vector2(column, row) / Vector2(columns, rows)});
            // Each point closes the piece to its upper left. With 2 columns in an empty surface,
            // point 4 has point 1 above it and adds the triangles 0, 1, 3 and 3, 1, 4.
            if (row > 0 && column > 0)
                m_Indices.insert(m_Indices.end(), {above - 1, above, here - 1, here - 1, above, here});
        }
}

}  // namespace voyage
