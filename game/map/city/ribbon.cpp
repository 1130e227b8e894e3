/*
 * Turns a list of sideways offsets, set at even distances along z, into one smooth line, and lays
 * a strip of picture pieces along it. SideAt gives the line and SlopeAt its direction; PlaceAt and
 * Follow build on them, so the surface and whatever is placed by them share the same course.
 */
#include "game/map/city/ribbon.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include <glm/geometric.hpp>

#include "engine/draw/world/mesh_renderer.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr int COLUMNS = 2, ROWS = 8;  // pieces of one picture, small enough to follow bends and the perspective
constexpr float SMALL_STEP = .1f;

}  // namespace

void Ribbon::Describe(Members& members) {
    members.Field("m_Bends", m_Bends);
    members.Field("m_DistanceBetweenBends", m_DistanceBetweenBends);
    members.Field("m_Width", m_Width);
}

float Ribbon::SideAt(float z) const {
    const float place = std::clamp(z, 0.f, Length()) / m_DistanceBetweenBends;
    // At the far end place equals the last index, so bend is held one short and bend + 1 still
    // exists.
    const int bend = std::min(static_cast<int>(place), BendCount() - 2);
    // Cosine easing is flat at both bends, so stretches join without a kink. From 0 to 10, a
    // quarter of the way gives about 1.5 and half gives 5.
    const float turn = (place - static_cast<float>(bend)) * std::numbers::pi_v<float>;
    return std::lerp(m_Bends.at(bend), m_Bends.at(bend + 1), (1 - std::cos(turn)) / 2);
}

float Ribbon::SlopeAt(float z) const {
    return (SideAt(z + SMALL_STEP) - SideAt(z - SMALL_STEP)) / (2 * SMALL_STEP);
}

Vector3 Ribbon::PlaceAt(float z, float right) const {
    return Vector3(SideAt(z), 0, z) + glm::normalize(Vector3(1, 0, -SlopeAt(z))) * right;
}

// Walks in small steps, each shortened in z by the local slope: at slope 1, a way of 1 adds about
// 0.7 to z.
float Ribbon::Follow(float z, float way) const {
    for (; way > 0; way -= SMALL_STEP)
        z += std::min(way, SMALL_STEP) / std::hypot(1.f, SlopeAt(z));
    return z;
}

bool Ribbon::Covers(float x, float z, float halfWidth) const {
    return std::abs(SideAt(z) - x) < halfWidth + m_Width / 2;
}

void Ribbon::Created() {
    if (IsThere())
        Object().Get<MeshRenderer>()->SetSurface(MakeSurface());
}

Surface Ribbon::MakeSurface() const {
    Surface surface;
    // The inner loop moves z on, so each picture starts where the last ended, and the final one
    // may run past Length().
    for (float z = 0; z < Length();) {
        std::vector<float> rows{z};
        for (int row = 0; row < ROWS; ++row)
            rows.push_back(z = Follow(z, 2 * m_Width / ROWS));
        surface.AddPicture(COLUMNS, ROWS, [&](int column, int row) {
            // Row 0 of a picture is its far edge, hence the reversed index.
            return PlaceAt(rows[ROWS - row], m_Width * (static_cast<float>(column) / COLUMNS - .5f));
        });
    }
    return surface;
}

}  // namespace voyage
