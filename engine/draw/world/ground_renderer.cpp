/*
 * Lays out level ground anew for each draw, only as far as the camera sees it, as one mesh in view
 * coordinates. Draw finds the nearest and the farthest visible distance, walks the sheets between
 * them from near to far and gives each the rows of ROWS. EdgeAt shapes these rows, and
 * JoinLastTwoRows ties each row to the one before it.
 */
#include "engine/draw/world/ground_renderer.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/world/world_view.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr int COLUMNS = 20;
constexpr float MOST_SHEETS = 20;  // into the distance, for a camera without a horizon
constexpr float NEAREST = 1;

/// The light on a sheet, from the shadow of the one before it to its own lit edge.
struct Row {
    float m_Part, m_Light;
};
constexpr Row ROWS[] = {{0.012f, 0.85f}, {0.12f, 0.96f}, {0.975f, 1.02f}, {0.99f, 1.14f}};

// A row has COLUMNS + 1 vertices, so the same column of the row before is that many places back.
// The loop starts at the second vertex of the last row, as each step closes the piece to its left.
void JoinLastTwoRows(int vertexCount, std::vector<int>& indices) {
    for (int far = vertexCount - COLUMNS; far < vertexCount; ++far) {
        const int near = far - COLUMNS - 1;
        indices.insert(indices.end(), {near - 1, near, far - 1, far - 1, near, far});
    }
}

}  // namespace

void GroundRenderer::Describe(Members& members) {
    WorldRenderer::Describe(members);
    members.Field("colors", m_Colors);
    members.Field("sheetDepth", m_Depth);
    members.Field("swing", m_Swing);
}

float GroundRenderer::EdgeAt(int sheet, float x) const {
    const auto number = static_cast<float>(sheet);
    // The weights .7 and .3 add up to 1, so an edge stays within m_Swing of its middle: with a
    // depth of 20 and a swing of 5, edge 2 lies between 35 and 45.
    return number * m_Depth +
           m_Swing * (.7f * std::sin(x / 21 + number * 2.4f) + .3f * std::sin(x / 11 + number * 4.1f));
}

void GroundRenderer::Draw(const WorldView& view, float opacity) const {
    const Vector3 origin = view.Seen(Object().WorldPosition());
    if (origin.y >= 0)  // seen from below
        return;
    const Vector2 half = view.GetCanvas().ViewSize() / 2.f;
    const float ahead = view.ToView({0, 0, 1}).y;
    // The distance at which the ground meets the lower edge of the view. With origin.y -2, a scale
    // of 500 at distance 1, half.y 400 and ahead 100 it is -1000 / -500 = 2.
    const float nearest = (view.ToView({0, origin.y, 1}).y - ahead) / (-half.y - ahead);
    const float farthest = std::min(view.Horizon(), MOST_SHEETS * m_Depth);
    const auto sheetAt = [&](float distance) { return static_cast<int>(std::floor((distance - origin.z) / m_Depth)); };

    std::vector<Vertex> vertices;
    std::vector<int> indices;
    // The first row of a sheet lies a little behind its edge, so one more sheet in front is needed
    // to close the gap.
    for (int sheet = sheetAt(nearest - m_Swing) - 1; sheet <= sheetAt(farthest + m_Swing); ++sheet)
        for (const auto& [part, light] : ROWS) {
            // Sheet numbers are negative before the origin; without the absolute value the index
            // would be, too.
            const Color color = m_Colors.at(static_cast<std::size_t>(std::abs(sheet)) % m_Colors.size()) *
                                Color{light, light, light, 1} * ColorAt(opacity);
            // The farthest that the swing can take this row. The view is widest there, so a row
            // that spans it also spans the view wherever it swings nearer.
            const float farEnd = origin.z + (static_cast<float>(sheet) + part) * m_Depth + m_Swing;
            const float halfWidth = half.x / view.ToView({1, 0, std::clamp(farEnd, NEAREST, farthest)}).x;
            for (int column = 0; column <= COLUMNS; ++column) {
                const float x = halfWidth * (2 * static_cast<float>(column) / COLUMNS - 1);
                const float z =
                    origin.z + std::lerp(EdgeAt(sheet, x - origin.x), EdgeAt(sheet + 1, x - origin.x), part);
                // Rows out of range collapse onto its ends and cover nothing; this also keeps
                // distances of 0 out of the perspective division.
                vertices.push_back({view.ToView({x, origin.y, std::clamp(z, NEAREST, farthest)}), {}, color});
            }
            if (vertices.size() > COLUMNS + 1)
                JoinLastTwoRows(static_cast<int>(vertices.size()), indices);
        }
    view.GetCanvas().Draw({}, vertices, indices);
}

}  // namespace voyage
