/*
 * Sets the local angles of objects: RandomRotation once at each enabling, PlaneRotation by a fixed
 * step in each frame.
 */
#include "game/core/helpers/moving/turning.h"

#include <cmath>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr float PLANE_ROTATION = -2;  // degrees a frame, about z

}  // namespace

void RandomRotation::Describe(Members& members) {
    members.Field("m_RotationRange", m_RotationRange);
    members.Field("m_RandomRotX", m_RandomRotX);
    members.Field("m_RandomRotY", m_RandomRotY);
    members.Field("m_RandomRotZ", m_RandomRotZ);
    members.Field("m_ValueX", m_ValueX);
    members.Field("m_ValueY", m_ValueY);
    members.Field("m_ValueZ", m_ValueZ);
}

void RandomRotation::Enabled() {
    const auto angle = [this](bool isRandom, float fixed) {
        return isRandom ? Random::Looks().Float(-m_RotationRange, m_RotationRange) : fixed;
    };
    // Replaces the whole turn, so repeated enabling does not add up. An axis that is not random
    // gets its fixed value, 0 by default.
    Object().SetTurn({angle(m_RandomRotX, m_ValueX), angle(m_RandomRotY, m_ValueY), angle(m_RandomRotZ, m_ValueZ)});
}

void PlaneRotation::Describe(Members& members) {
    members.Field("m_Parent", m_Parent);
    members.Field("m_PlaneHolder", m_PlaneHolder);
}

void PlaneRotation::FrameStep() {
    if (!m_Parent->IsActiveSelf())
        return;
    const Vector3 turn = m_PlaneHolder->Turn();
    // The step goes by frames, not by time, and 180 of them make a circle. fmod keeps z between
    // -360 and 360 however long it runs.
    m_PlaneHolder->SetTurn({turn.x, turn.y, std::fmod(turn.z + PLANE_ROTATION, 360.0f)});
}

}  // namespace voyage
