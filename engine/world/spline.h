#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// A smooth way through points of the world: those listed, in the object's own space, or else its children. Places on
/// it are named by the part of its length, 0 to 1, so that an even step is an even way.
class Spline : public Component {
public:
    void Describe(Members& members) override;

    Vector3 Position(float part) const;
    /// Of length 1.
    Vector3 Direction(float part) const;
    /// The part at which the way comes closest to a place.
    float ClosestPart(const Vector3& place) const;
    float Length() const;

private:
    /// A point of the way, close to the next one.
    struct Sample {
        Vector3 m_Place;
        float m_Way;  ///< from the beginning
    };

    std::vector<Vector3> WorldPoints() const;
    /// Measured again when the points have moved. Never empty.
    const std::vector<Sample>& Samples() const;

    std::vector<Vector3> m_Points;
    mutable std::vector<Vector3> m_Measured;  ///< the points for which the samples hold
    mutable std::vector<Sample> m_Samples;
};

}  // namespace voyage
