#include "engine/draw/world/ground_renderer.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/world/world_view.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr float LONGEST_ROW = 1.2f;  // so much farther away than its beginning may the end of a piece be
constexpr float MOST_TILES = 20;     // into the distance, for a camera without a crest
constexpr float EDGE_HEIGHT = 1.5f, EDGE_OPACITY = .45f;

/// For corners that come in fours: near left, near right, far left, far right.
std::vector<int> IndicesOfQuads(std::size_t cornerCount) {
    std::vector<int> indices;
    for (int first = 0; first < static_cast<int>(cornerCount); first += 4)
        indices.insert(indices.end(), {first, first + 1, first + 2, first + 2, first + 1, first + 3});
    return indices;
}

}  // namespace

void GroundRenderer::Describe(Members& members) {
    WorldRenderer::Describe(members);
    members.Field("sprite", m_Sprite);
    members.Field("tileSize", m_TileSize);
}

void GroundRenderer::Draw(const WorldView& view, float opacity) const {
    const Sight sight{view, view.Seen(Object().WorldPosition()), ColorAt(opacity)};
    if (sight.m_Origin.y >= 0)  // seen from below
        return;
    DrawPicture(sight);
    DrawCutEdge(sight);
}

float GroundRenderer::TileAt(const Sight& sight, float distance) const {
    return std::floor((distance - sight.m_Origin.z) / m_TileSize + .001f);
}

void GroundRenderer::DrawPicture(const Sight& sight) const {
    const float lowerEdge = -sight.m_View.GetCanvas().ViewSize().y / 2;
    const float horizon = sight.m_View.ToView({0, 0, 1}).y;
    const float perUnit = sight.m_View.ToView({0, sight.m_Origin.y, 1}).y - horizon;
    const float end = std::min(sight.m_View.Crest(), MOST_TILES * m_TileSize);
    std::vector<Vertex> vertices;
    for (float near = perUnit / (lowerEdge - horizon); near < end;) {
        const float far =
            std::min({near * LONGEST_ROW, sight.m_Origin.z + (TileAt(sight, near) + 1) * m_TileSize, end});
        AddRow(sight, near, far, vertices);
        near = far;
    }
    sight.m_View.GetCanvas().Draw(m_Sprite, vertices, IndicesOfQuads(vertices.size()));
}

void GroundRenderer::AddRow(const Sight& sight, float near, float far, std::vector<Vertex>& vertices) const {
    const WorldView& view = sight.m_View;
    const float halfWidth = view.GetCanvas().ViewSize().x / 2 / view.ToView({1, 0, far}).x;
    const float tile = TileAt(sight, near);
    const float first = std::floor((-halfWidth - sight.m_Origin.x) / m_TileSize);
    for (float column = first; sight.m_Origin.x + column * m_TileSize < halfWidth; ++column)
        for (const float distance : {near, far})
            for (const float side : {0.f, 1.f})
                vertices.push_back(
                    {view.ToView({sight.m_Origin.x + (column + side) * m_TileSize, sight.m_Origin.y, distance}),
                     {side, 1 - ((distance - sight.m_Origin.z) / m_TileSize - tile)},
                     sight.m_Color});
}

void GroundRenderer::DrawCutEdge(const Sight& sight) const {
    Canvas& canvas = sight.m_View.GetCanvas();
    const float width = canvas.ViewSize().x;
    const float crest = sight.m_View.ToView({0, sight.m_Origin.y, sight.m_View.Crest()}).y;
    canvas.Fill({-width / 2, crest - EDGE_HEIGHT, width, EDGE_HEIGHT}, {},
                sight.m_Color * Color{1, 1, 1, EDGE_OPACITY});
}

}  // namespace voyage
