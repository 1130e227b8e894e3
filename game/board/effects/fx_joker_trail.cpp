/*
 * Stretches ribbons behind a moving object by its speed, measured between its world positions in
 * successive frames. Enabled forgets the last place and hides the ribbons; LateStep eases their
 * length and turns them along the way.
 */
#include "game/board/effects/fx_joker_trail.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include <glm/geometric.hpp>
#include <glm/mat4x4.hpp>
#include <glm/trigonometric.hpp>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {

constexpr float FULL_SPEED = 5;         // in units a second
constexpr float CHANGE_PER_SECOND = 8;  // of the length

void FXJokerTrail::Enabled() {
    m_HasPlace = false;
    m_Length = 0;
    m_Ribbons->SetScale({0, 0, 1});
}

void FXJokerTrail::LateStep() {
    const float seconds = Time::Delta();
    if (seconds <= 0)
        return;
    const Vector3 place = Object().WorldPosition();
    // The first frame after Enabled counts as standing still, or the jump from an old place would
    // flash up ribbons.
    const Vector3 way = std::exchange(m_HasPlace, true) ? place - m_LastPlace : Vector3(0);
    m_LastPlace = place;
    const float wanted = std::min(glm::length(way) / seconds / FULL_SPEED, 1.0f);
    // The length changes by at most 8 a second, so growing from 0 to 1 takes at least an eighth of
    // a second.
    m_Length += std::clamp(wanted - m_Length, -CHANGE_PER_SECOND * seconds, CHANGE_PER_SECOND * seconds);
    m_Ribbons->SetScale({m_Length, 0.5f + m_Length / 2, 1});
    // No movement has no direction, so shrinking ribbons keep their last angle.
    if (wanted == 0)
        return;
    const auto& axis = Object().WorldMatrix()[0];  // the card may turn on its way
    m_Ribbons->SetTurn({0, 0, glm::degrees(std::atan2(way.y, way.x) - std::atan2(axis.y, axis.x))});
}

void FXJokerTrail::Describe(Members& members) {
    members.Field("m_Ribbons", m_Ribbons);
}

}  // namespace voyage
