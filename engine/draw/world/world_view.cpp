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

/// A triangle corner as the camera sees it.
using Point = Surface::Point;

Point Between(const Point& a, const Point& b) {
    const float share = (NEAREST - a.m_Place.z) / (b.m_Place.z - a.m_Place.z);
    return {glm::mix(a.m_Place, b.m_Place, share), glm::mix(a.m_Texture, b.m_Texture, share)};
}

/// Keeps what is far enough away: three or four corners, or none.
int CutNear(const std::array<Point, 3>& triangle, std::array<Point, 4>& kept) {
    int count = 0;
    for (int i = 0; i < 3; ++i) {
        const Point &here = triangle[i], &next = triangle[(i + 1) % 3];
        if (here.m_Place.z >= NEAREST)
            kept[count++] = here;
        if ((here.m_Place.z >= NEAREST) != (next.m_Place.z >= NEAREST))
            kept[count++] = Between(here, next);
    }
    return count;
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
    const float scale = m_Camera.ScaleAt(distance), unit = scale / UNITS;
    return Affine{seen[0].x * unit, seen[0].y * unit,  seen[1].x * unit,
                  seen[1].y * unit, seen[3].x * scale, seen[3].y * scale + m_Camera.Ahead()};
}

std::optional<Affine> WorldView::Facing(const Vector3& place, float turn, float scale) const {
    const Vector3 seen = m_ToCamera * glm::vec4(place, 1);
    if (m_Camera.IsPerspective() && seen.z < NEAREST)
        return {};
    const float unit = m_Camera.ScaleAt(seen.z), size = scale * unit / UNITS;
    const float cosine = std::cos(glm::radians(turn)) * size, sine = std::sin(glm::radians(turn)) * size;
    return Affine{cosine, sine, -sine, cosine, seen.x * unit, seen.y * unit + m_Camera.Ahead()};
}

Vector2 WorldView::ToView(const Vector3& seen) const {
    return Vector2(seen) * m_Camera.ScaleAt(seen.z) + Vector2(0, m_Camera.Ahead());
}

void WorldView::Draw(const Sprite& texture, const Surface& surface, const glm::mat4& world, Color color) const {
    const glm::mat4 toCamera = m_ToCamera * world;
    struct Triangle {
        std::array<int, 3> m_Corners;
        float m_Distance;
    };
    std::vector<Vertex> vertices;
    std::vector<Triangle> triangles;
    for (std::size_t i = 0; i + 2 < surface.m_Indices.size(); i += 3) {
        std::array<Point, 3> triangle;
        for (std::size_t k = 0; k < 3; ++k) {
            triangle[k] = surface.m_Points[surface.m_Indices[i + k]];
            triangle[k].m_Place = toCamera * glm::vec4(triangle[k].m_Place, 1);
        }
        std::array<Point, 4> kept;
        int count = 3;
        if (m_Camera.IsPerspective())
            count = CutNear(triangle, kept);
        else
            std::ranges::copy(triangle, kept.begin());
        const int first = static_cast<int>(vertices.size());
        float distance = 0;
        for (int k = 0; k < count; ++k) {
            const Vector3& place = kept[k].m_Place;
            vertices.push_back({ToView(place), kept[k].m_Texture, color});
            distance += place.z / static_cast<float>(count);
        }
        for (int k = 2; k < count; ++k)
            triangles.push_back({{first, first + k - 1, first + k}, distance});
    }
    std::ranges::stable_sort(triangles, std::ranges::greater(), &Triangle::m_Distance);
    std::vector<int> indices;
    for (const Triangle& triangle : triangles)
        indices.insert(indices.end(), triangle.m_Corners.begin(), triangle.m_Corners.end());
    m_Canvas.Draw(texture, vertices, indices);
}

}  // namespace voyage
