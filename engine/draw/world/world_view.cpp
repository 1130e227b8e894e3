#include "engine/draw/world/world_view.h"

#include <algorithm>
#include <array>
#include <cmath>

#include <glm/common.hpp>
#include <glm/trigonometric.hpp>

#include "engine/draw/world/camera.h"

namespace voyage {
namespace {

constexpr float NEAREST = 0.1f;  // before the camera, in perspective
constexpr float SINKING = 1.2f;  // of the way behind the crest, for what is twice as far away as that

using Point = Surface::Point;

/// What is left of a triangle, as the camera sees it, after at most two cuts.
struct Polygon {
    std::array<Point, 5> m_Corners;
    int m_Count = 0;

    void Add(const Point& corner) { m_Corners[m_Count++] = corner; }
};

Point Between(const Point& a, const Point& b, float distance) {
    const float share = (distance - a.m_Place.z) / (b.m_Place.z - a.m_Place.z);
    return {glm::mix(a.m_Place, b.m_Place, share), glm::mix(a.m_Texture, b.m_Texture, share)};
}

enum class Keep { NEARER, FARTHER };

Polygon Cut(const Polygon& whole, Keep keep, float distance) {
    const auto isKept = [&](const Point& corner) { return (corner.m_Place.z >= distance) == (keep == Keep::FARTHER); };
    Polygon kept;
    for (int i = 0; i < whole.m_Count; ++i) {
        const Point &here = whole.m_Corners[i], &next = whole.m_Corners[(i + 1) % whole.m_Count];
        if (isKept(here))
            kept.Add(here);
        if (isKept(here) != isKept(next))
            kept.Add(Between(here, next, distance));
    }
    return kept;
}

}  // namespace

WorldView::WorldView(Canvas& canvas, const Camera& camera)
    : m_Canvas(canvas), m_Camera(camera), m_ToCamera(camera.ToCamera()) {}

std::optional<Affine> WorldView::Flat(const glm::mat4& world) const {
    const glm::mat4 seen = m_ToCamera * world;
    const float distance = seen[3].z;
    if (m_Camera.IsPerspective() && (distance < NEAREST || std::abs(seen[0].z) > .001f * std::abs(seen[0].x) + .0001f ||
                                     std::abs(seen[1].z) > .001f * std::abs(seen[1].y) + .0001f))
        return {};
    const float unit = m_Camera.ScaleAt(distance) / UNITS;
    const Vector2 foot = Foot(seen[3]);
    return Affine{seen[0].x * unit, seen[0].y * unit, seen[1].x * unit, seen[1].y * unit, foot.x, foot.y};
}

std::optional<Affine> WorldView::Facing(const Vector3& place, float turn, float scale) const {
    const Vector3 seen = m_ToCamera * glm::vec4(place, 1);
    if (m_Camera.IsPerspective() && seen.z < NEAREST)
        return {};
    const float size = scale * m_Camera.ScaleAt(seen.z) / UNITS;
    const float cosine = std::cos(glm::radians(turn)) * size, sine = std::sin(glm::radians(turn)) * size;
    const Vector2 foot = Foot(seen);
    return Affine{cosine, sine, -sine, cosine, foot.x, foot.y};
}

float WorldView::Crest() const {
    return m_Camera.m_Crest;
}

Vector2 WorldView::Foot(Vector3 seen) const {
    if (const float behind = seen.z - Crest(); behind > 0) {
        // The height of the camera keeps it on the line of the crest; from there it sinks, slowly at first.
        const float height = -Seen({0, 0, 0}).y;
        seen.y -= (height + SINKING * behind) * behind / Crest();
    }
    return ToView(seen);
}

Vector2 WorldView::ToView(const Vector3& seen) const {
    return Vector2(seen) * m_Camera.ScaleAt(seen.z) + Vector2(0, m_Camera.Ahead());
}

void WorldView::Draw(const Sprite& texture, const Surface& surface, const glm::mat4& world, Color color) const {
    const glm::mat4 toCamera = m_ToCamera * world;
    std::vector<Point> seen = surface.m_Points;
    for (Point& point : seen)
        point.m_Place = toCamera * glm::vec4(point.m_Place, 1);
    struct Triangle {
        std::array<int, 3> m_Corners;
        float m_Distance;
    };
    std::vector<Vertex> vertices;
    std::vector<Triangle> triangles;
    for (std::size_t i = 0; i + 2 < surface.m_Indices.size(); i += 3) {
        Polygon kept;
        for (std::size_t k = 0; k < 3; ++k)
            kept.Add(seen[surface.m_Indices[i + k]]);
        if (m_Camera.IsPerspective())
            kept = Cut(Cut(kept, Keep::FARTHER, NEAREST), Keep::NEARER, Crest());
        const int first = static_cast<int>(vertices.size());
        float distance = 0;
        for (int k = 0; k < kept.m_Count; ++k) {
            const auto& [place, onPicture] = kept.m_Corners[k];
            vertices.push_back({ToView(place), onPicture, color});
            distance += place.z / static_cast<float>(kept.m_Count);
        }
        for (int k = 2; k < kept.m_Count; ++k)
            triangles.push_back({{first, first + k - 1, first + k}, distance});
    }
    std::ranges::stable_sort(triangles, std::ranges::greater(), &Triangle::m_Distance);
    std::vector<int> indices;
    for (const Triangle& triangle : triangles)
        indices.insert(indices.end(), triangle.m_Corners.begin(), triangle.m_Corners.end());
    m_Canvas.Draw(texture, vertices, indices);
}

}  // namespace voyage
