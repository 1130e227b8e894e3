#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// A smooth way through points of the world: those listed, counted from the object, or else the object's children.
/// Places on it are named by the part of its length, 0 to 1, so that an even step is an even way.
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
    std::vector<Vector3> m_Points;
};

}  // namespace voyage
