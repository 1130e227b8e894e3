/*
 * Lays a smooth curve through points and finds places on it by their part of its length. Samples
 * cuts the curve into short straight steps, each with the way covered so far, and keeps them until
 * the points in the world change. Position, ClosestPart and Length read these samples, and
 * Direction is taken from two positions.
 */
#include "engine/world/spline.h"

#include <algorithm>

#include <glm/geometric.hpp>
#include <glm/mat4x4.hpp>

#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr int SAMPLES_PER_POINT = 32;

/// A Catmull-Rom curve through b and c.
Vector3 Between(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d, float t) {
    // At t = 0 this gives b and at t = 1 it gives c, so neighbouring spans join at the points; a
    // and d shape the bend.
    return 0.5f * (2.0f * b + (c - a) * t + (2.0f * a - 5.0f * b + 4.0f * c - d) * (t * t) +
                   (3.0f * b - a - 3.0f * c + d) * (t * t * t));
}

}  // namespace

void Spline::Describe(Members& members) {
    members.Field("points", m_Points);
}

std::vector<Vector3> Spline::WorldPoints() const {
    std::vector<Vector3> points;
    for (const Vector3& point : m_Points)
        points.emplace_back(Object().WorldMatrix() * glm::vec4(point, 1));
    if (points.empty())
        for (int i = 0; i < Object().ChildCount(); ++i)
            points.push_back(Object().Child(i).WorldPosition());
    // A single point, the object's own place, keeps the list from being empty, which Samples
    // relies on when it takes the front.
    if (points.empty())
        points.push_back(Object().WorldPosition());
    return points;
}

const std::vector<Spline::Sample>& Spline::Samples() const {
    std::vector<Vector3> points = WorldPoints();
    // The points are gathered at each call, so a moved object or child is noticed without being
    // told of.
    if (points == m_Measured)
        return m_Samples;
    m_Measured = std::move(points);
    m_Samples = {{m_Measured.front(), 0}};
    const int last = static_cast<int>(m_Measured.size()) - 1;
    // The end points stand in for neighbours beyond them. With 3 points the first span uses points
    // 0, 0, 1, 2 and the second 0, 1, 2, 2, which makes 65 samples.
    const auto at = [&](int i) { return m_Measured[std::clamp(i, 0, last)]; };
    for (int i = 0; i < last; ++i)
        for (int k = 1; k <= SAMPLES_PER_POINT; ++k) {
            const float t = static_cast<float>(k) / SAMPLES_PER_POINT;
            const Vector3 place = Between(at(i - 1), at(i), at(i + 1), at(i + 2), t);
            m_Samples.push_back({place, m_Samples.back().m_Way + glm::distance(place, m_Samples.back().m_Place)});
        }
    return m_Samples;
}

Vector3 Spline::Position(float part) const {
    const auto& samples = Samples();
    const float way = part * samples.back().m_Way;
    const auto next = std::lower_bound(samples.begin(), samples.end(), way,
                                       [](const Sample& sample, float w) { return sample.m_Way < w; });
    if (next == samples.begin())
        return samples.front().m_Place;
    if (next == samples.end())
        return samples.back().m_Place;
    const Sample& last = *std::prev(next);
    // The way lies beyond `last` and not beyond `next`, so the divisor is above 0. Between samples
    // at 4 and 6, a way of 5 gives the middle. Parts below 0 or above 1 have ended at the first or
    // last sample.
    return glm::mix(last.m_Place, next->m_Place, (way - last.m_Way) / (next->m_Way - last.m_Way));
}

Vector3 Spline::Direction(float part) const {
    constexpr float NEAR = 0.001f;
    // Keeps both positions within the curve: part 0 looks from 0 to 0.002.
    part = std::clamp(part, NEAR, 1 - NEAR);
    const Vector3 way = Position(part + NEAR) - Position(part - NEAR);
    const float length = glm::length(way);
    // A curve without length has no direction, so the z axis is given.
    return length > 0 ? way / length : Vector3(0, 0, 1);
}

float Spline::ClosestPart(const Vector3& place) const {
    const auto& samples = Samples();
    float closest = glm::distance(place, samples.front().m_Place), way = 0;
    for (std::size_t i = 1; i < samples.size(); ++i) {
        const Sample &a = samples[i - 1], &b = samples[i];
        const Vector3 step = b.m_Place - a.m_Place;
        const float length = glm::dot(step, step);
        // `length` is squared here, which makes t the part of the step nearest to the place, held
        // between its ends.
        const float t = length > 0 ? std::clamp(glm::dot(place - a.m_Place, step) / length, 0.0f, 1.0f) : 0;
        const float distance = glm::distance(place, a.m_Place + step * t);
        if (distance < closest) {
            closest = distance;
            way = a.m_Way + (b.m_Way - a.m_Way) * t;
        }
    }
    // The way becomes a part of the whole; a curve of a single point gives 0.
    return samples.back().m_Way > 0 ? way / samples.back().m_Way : 0;
}

float Spline::Length() const {
    return Samples().back().m_Way;
}

}  // namespace voyage
