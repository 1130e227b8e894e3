#include "engine/draw/world/ground_renderer.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/world/world_view.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr float LONGEST_ROW = 1.2f;  // so much farther away than its beginning may the end of a piece be

Color Opaque(const Color& color, float opacity) {
    return color * Color{1, 1, 1, opacity};
}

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
    members.Field("color", m_Color);
    members.Field("plainColor", m_PlainColor);
    members.Field("horizonColor", m_HorizonColor);
    members.Field("pictureEnds", m_PictureEnds);
}

void GroundRenderer::SetColor(const Color& color) {
    Changes::Set(m_Color, color);
}
void GroundRenderer::SetHorizonColor(const Color& color) {
    Changes::Set(m_HorizonColor, color);
}

void GroundRenderer::Draw(const WorldView& view, float opacity) const {
    const Sight sight{view, view.Seen(Object().WorldPosition()), opacity};
    if (sight.m_Origin.y >= 0)  // seen from below
        return;
    DrawPlain(sight);
    DrawPicture(sight);
}

void GroundRenderer::DrawPlain(const Sight& sight) const {
    const Vector2 size = sight.m_View.GetCanvas().ViewSize() / 2.0f;
    const float horizon = sight.m_View.ToView({0, 0, 1}).y;
    const float near = sight.m_View.ToView({0, sight.m_Origin.y, m_PictureEnds.x}).y;
    const Color nearColor = Opaque(m_PlainColor * m_Color, sight.m_Opacity);
    const Color farColor = Opaque(m_HorizonColor, sight.m_Opacity);
    const Vertex corners[] = {{{-size.x, near}, {}, nearColor},
                              {{size.x, near}, {}, nearColor},
                              {{-size.x, horizon}, {}, farColor},
                              {{size.x, horizon}, {}, farColor}};
    sight.m_View.GetCanvas().Draw({}, corners, IndicesOfQuads(4));
}

void GroundRenderer::DrawPicture(const Sight& sight) const {
    const float lowerEdge = -sight.m_View.GetCanvas().ViewSize().y / 2;
    const float horizon = sight.m_View.ToView({0, 0, 1}).y;
    const float perUnit = sight.m_View.ToView({0, sight.m_Origin.y, 1}).y - horizon;
    std::vector<Vertex> vertices;
    for (float near = perUnit / (lowerEdge - horizon); near < m_PictureEnds.y;) {
        const float tile = std::floor((near - sight.m_Origin.z) / m_TileSize + .001f);
        const float far =
            std::min({near * LONGEST_ROW, sight.m_Origin.z + (tile + 1) * m_TileSize, m_PictureEnds.y});
        AddRow(sight, near, far, vertices);
        near = far;
    }
    sight.m_View.GetCanvas().Draw(m_Sprite, vertices, IndicesOfQuads(vertices.size()));
}

void GroundRenderer::AddRow(const Sight& sight, float near, float far, std::vector<Vertex>& vertices) const {
    const WorldView& view = sight.m_View;
    const float halfWidth = view.GetCanvas().ViewSize().x / 2 / view.ToView({1, 0, far}).x;
    const float tile = std::floor((near - sight.m_Origin.z) / m_TileSize + .001f);
    const auto opacity = [&](float distance) {
        return sight.m_Opacity * std::clamp((m_PictureEnds.y - distance) / (m_PictureEnds.y - m_PictureEnds.x), 0.f, 1.f);
    };
    const float first = std::floor((-halfWidth - sight.m_Origin.x) / m_TileSize);
    for (float column = first; sight.m_Origin.x + column * m_TileSize < halfWidth; ++column)
        for (const float distance : {near, far})
            for (const float side : {0.f, 1.f})
                vertices.push_back(
                    {view.ToView({sight.m_Origin.x + (column + side) * m_TileSize, sight.m_Origin.y, distance}),
                     {side, 1 - ((distance - sight.m_Origin.z) / m_TileSize - tile)},
                     Opaque(m_Color, opacity(distance))});
}

}  // namespace voyage
