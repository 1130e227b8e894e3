#pragma once

#include "engine/base/vector.h"

namespace voyage {

/// A point that is drawn towards a target and swings out there. A plain value: its owner steps it.
class Spring {
public:
    Spring(float damping, float attractionForce, float maxVelocity)
        : m_Damping(damping), m_AttractionForce(attractionForce), m_MaxVelocity(maxVelocity) {}

    void Update(float seconds);
    void InspectorUpdate(float damping, float attractionForce, float maxVelocity);

    void SetTarget(const Vector3& target) { m_TargetPosition = target; }
    /// Is there at once, and at rest.
    void ForceTarget(const Vector3& target);
    void ReleaseTarget() { m_TargetPosition = REST; }
    void ApplyForce(const Vector3& force) { m_Velocity += force; }
    void SetForce(const Vector3& force) { m_Velocity = force; }

    Vector3 GetForce() const { return REST - m_CurrentPosition; }
    const Vector3& Velocity() const { return m_Velocity; }

private:
    static constexpr Vector3 REST{0, 0, 0};

    float m_Damping;  ///< the part of the velocity that each step takes away
    float m_AttractionForce;
    float m_MaxVelocity;
    Vector3 m_Velocity{0, 0, 0};
    Vector3 m_CurrentPosition = REST;
    Vector3 m_TargetPosition = REST;
};

}  // namespace voyage
