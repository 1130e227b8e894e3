/*
 * Turns places in the world into places in the view of one camera. Everything goes first into
 * camera space, where z is the distance, and then through ToView, which adds the bend, the scale
 * and the horizon's height. Flat and Facing give an affine transform for pictures that need no
 * perspective of their own. Draw handles all other surfaces triangle by triangle, cutting them at
 * the near limit and the horizon and sorting them by distance.
 */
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

using Point = Surface::Point;

/// What is left of a triangle, as the camera sees it, after at most two cuts.
struct Polygon {
    // Each cut of such a shape adds at most one corner: 3, then 4, then 5.
    std::array<Point, 5> m_Corners;
    int m_Count = 0;

    void Add(const Point& corner) { m_Corners[m_Count++] = corner; }
};

Point Between(const Point& a, const Point& b, float distance) {
    const float share = (distance - a.m_Place.z) / (b.m_Place.z - a.m_Place.z);
    return {glm::mix(a.m_Place, b.m_Place, share), glm::mix(a.m_Texture, b.m_Texture, share)};
}

enum class Keep { NEARER, FARTHER };

// Walks round the outline, keeps the corners on the wanted side and adds a point wherever an edge
// crosses. The order of corners survives, which the fan in Draw relies on. A triangle with one
// corner kept stays a triangle; with two it has four corners.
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

// Scale, horizon and matrix are taken once, so a view holds good only as long as its camera stays
// unchanged.
WorldView::WorldView(Canvas& canvas, const Camera& camera)
    : m_Canvas(canvas),
      m_Camera(camera),
      m_ToCamera(camera.ToCamera()),
      m_Horizon(camera.HorizonDistance()),
      m_Scale(camera.ScaleAt(1)),
      m_Ahead(camera.Ahead()) {}

std::optional<Affine> WorldView::Flat(const glm::mat4& world) const {
    const glm::mat4 seen = m_ToCamera * world;
    const float distance = seen[3].z;
    // The first two columns are the object's x and y axes as the camera sees them. If either leans
    // in depth by more than about a thousandth, its parts have different scales and one affine
    // transform cannot show it.
    if (m_Camera.IsPerspective() && (distance < NEAREST || std::abs(seen[0].z) > .001f * std::abs(seen[0].x) + .0001f ||
                                     std::abs(seen[1].z) > .001f * std::abs(seen[1].y) + .0001f))
        return {};
    const float unit = ScaleAt(distance) / UNITS;
    const Vector2 foot = ToView(seen[3]);
    return Affine{seen[0].x * unit, seen[0].y * unit, seen[1].x * unit, seen[1].y * unit, foot.x, foot.y};
}

// Takes only a place, a turn in degrees and a scale, so the result faces the camera however the
// object is rotated.
std::optional<Affine> WorldView::Facing(const Vector3& place, float turn, float scale) const {
    const Vector3 seen = m_ToCamera * glm::vec4(place, 1);
    if (m_Camera.IsPerspective() && seen.z < NEAREST)
        return {};
    const float size = scale * ScaleAt(seen.z) / UNITS;
    const float cosine = std::cos(glm::radians(turn)) * size, sine = std::sin(glm::radians(turn)) * size;
    const Vector2 foot = ToView(seen);
    return Affine{cosine, sine, -sine, cosine, foot.x, foot.y};
}

bool WorldView::IsSunk(const Vector3& foot, float height) const {
    const Vector3 seen = Seen(foot);
    // Something beyond the horizon may still show its top above it, so the top's height in the
    // view decides.
    return seen.z > m_Horizon &&
           ToView(seen + Vector3(0, height, 0)).y < ToView({0, m_Camera.m_QOffset.y, m_Horizon}).y;
}

float WorldView::ScaleAt(float distance) const {
    // A scale of 500 at distance 1 becomes 50 at distance 10. In perspective the distance must not
    // be 0; Flat, Facing and Draw drop or cut what is too near before they get here.
    return m_Camera.IsPerspective() ? m_Scale / distance : m_Scale;
}

Vector2 WorldView::ToView(const Vector3& seen) const {
    // The bend is added in world units before scaling. With m_Dist 100 and an offset of -5, a
    // point 50 away sinks by 5 / 4 = 1.25; at a scale of 10 that is 12.5 view units.
    return Vector2(seen + m_Camera.BendAt(seen.z)) * ScaleAt(seen.z) + Vector2(0, m_Ahead);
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
    vertices.reserve(surface.m_Indices.size());
    triangles.reserve(surface.m_Indices.size() / 3);
    for (std::size_t i = 0; i + 2 < surface.m_Indices.size(); i += 3) {
        const auto corner = [&](std::size_t k) -> const Point& { return seen[surface.m_Indices[i + k]]; };
        const auto [nearest, farthest] = std::minmax({corner(0).m_Place.z, corner(1).m_Place.z, corner(2).m_Place.z});
        if (m_Camera.IsPerspective() && (farthest < NEAREST || nearest > m_Horizon))
            continue;
        // Cutting happens before the projection, because points at or behind the camera have no
        // usable place in the view.
        Polygon kept{{corner(0), corner(1), corner(2)}, 3};
        if (m_Camera.IsPerspective() && (nearest < NEAREST || farthest > m_Horizon))
            kept = Cut(Cut(kept, Keep::FARTHER, NEAREST), Keep::NEARER, m_Horizon);
        const int first = static_cast<int>(vertices.size());
        float distance = 0;
        for (int k = 0; k < kept.m_Count; ++k) {
            const auto& [place, onPicture] = kept.m_Corners[k];
            // Vertices carry no depth, so the texture runs evenly over each triangle; only finer
            // pieces in the surface bring it closer to true perspective.
            vertices.push_back({ToView(place), onPicture, color});
            distance += place.z / static_cast<float>(kept.m_Count);
        }
        // A fan from the first corner: five corners give three triangles. If fewer than three are
        // left, none is added.
        for (int k = 2; k < kept.m_Count; ++k)
            triangles.push_back({{first, first + k - 1, first + k}, distance});
    }
    // The farthest come first, so that nearer ones cover them. The sort is stable, so triangles at
    // equal distance keep the surface's order from frame to frame.
    std::ranges::stable_sort(triangles, std::ranges::greater(), &Triangle::m_Distance);
    std::vector<int> indices;
    indices.reserve(3 * triangles.size());
    for (const Triangle& triangle : triangles)
        indices.insert(indices.end(), triangle.m_Corners.begin(), triangle.m_Corners.end());
    m_Canvas.Draw(texture, vertices, indices);
}

}  // namespace voyage
