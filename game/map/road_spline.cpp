#include "game/map/road_spline.h"

#include <algorithm>
#include <cmath>

#include <glm/geometric.hpp>

#include "engine/draw/world/mesh_renderer.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr int STEPS = 4;       // a piece between two levels is cut into so many
constexpr int LEVELS_MORE = 4; // the road comes from before the first level, and goes on after the last
constexpr int BELOW_ALL = -10;

}  // namespace

void RoadSpline::Describe(Members& members) {
    members.Field("m_Levels", m_Levels);
    members.Field("m_DistanceBetweenNodes", m_DistanceBetweenNodes);
    members.Field("m_Bends", m_Bends);
    members.Field("m_Paper", m_Paper);
    members.Field("m_Width", m_Width);
}

float RoadSpline::SideAt(float z) const {
    const int last = static_cast<int>(m_Bends.size()) - 1;
    const float place = std::clamp(z / Length(), 0.f, 1.f) * static_cast<float>(last);
    const int bend = std::min(static_cast<int>(place), last - 1);
    const float part = place - static_cast<float>(bend);
    return std::lerp(m_Bends[bend], m_Bends[bend + 1], part * part * (3 - 2 * part));
}

void RoadSpline::Created() {
    for (int i = -LEVELS_MORE; i < m_Levels + LEVELS_MORE; ++i) {
        const float start = m_DistanceBetweenNodes * static_cast<float>(i);
        SceneObject& piece = SceneObject::Make("Piece", &Object());
        piece.SetPosition({0, 0, start});
        auto& renderer = piece.AddComponent<MeshRenderer>();
        renderer.SetSprite(m_Paper);
        renderer.SetSurface(MakePiece(start));
        renderer.SetSortingOrder(BELOW_ALL);
        if (i >= 0 && i < m_Levels)
            SceneObject::Make("levelnode" + std::to_string(i + 1), &Object()).SetPosition({SideAt(start), 0, start});
    }
}

/// One picture of the road lies between two levels. It is cut along its middle, too, so that the dashes run straight.
Surface RoadSpline::MakePiece(float start) const {
    Surface surface;
    for (int i = 0; i <= STEPS; ++i) {
        const float part = static_cast<float>(i) / STEPS, z = part * m_DistanceBetweenNodes;
        const Vector3 middle{SideAt(start + z), 0, z};
        const Vector3 ahead{SideAt(start + z + .1f) - SideAt(start + z - .1f), 0, .2f};
        const Vector3 right = glm::normalize(Vector3(ahead.z, 0, -ahead.x)) * m_Width / 2.f;
        for (const float side : {-1.f, 0.f, 1.f})
            surface.m_Points.push_back({middle + right * side, {.5f + side / 2, 1 - part}});
        if (i == 0)
            continue;
        for (const int left : {3 * i - 3, 3 * i - 2})
            surface.m_Indices.insert(surface.m_Indices.end(), {left, left + 1, left + 3, left + 3, left + 1, left + 4});
    }
    return surface;
}

}  // namespace voyage
