/*
 * Steps a damped spring: the velocity is capped, damped and pulled towards the target, and then
 * moves the point.
 */
#include "game/core/helpers/moving/spring.h"

#include <glm/geometric.hpp>

namespace voyage {

void Spring::Update(float seconds) {
    if (const float speed = glm::length(m_Velocity); speed > m_MaxVelocity)
        m_Velocity *= m_MaxVelocity / speed;
    // Damping and pull count once a call; only the move below is scaled by seconds. The cap came
    // first, so the pull may exceed it until the next step.
    m_Velocity = m_Velocity * (1 - m_Damping) + (m_TargetPosition - m_CurrentPosition) * m_AttractionForce;
    m_CurrentPosition += m_Velocity * seconds;
}

void Spring::InspectorUpdate(float damping, float attractionForce, float maxVelocity) {
    m_Damping = damping;
    m_AttractionForce = attractionForce;
    m_MaxVelocity = maxVelocity;
}

void Spring::ForceTarget(const Vector3& target) {
    m_TargetPosition = m_CurrentPosition = target;
    m_Velocity = {0, 0, 0};
}

}  // namespace voyage
