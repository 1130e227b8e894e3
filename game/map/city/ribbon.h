#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// A strip of paper on the ground, a road or a river, that winds through its bends away from the viewer, along the z
/// axis. Gives the `MeshRenderer` of its object its shape, once, when the scene is made.
class Ribbon : public Component {
public:
    /// How far beside the axis it runs at that distance.
    float SideAt(float z) const;
    /// The point that lies so far to the right of its middle, as seen along the way.
    Vector3 PlaceAt(float z, float right = 0) const;
    /// The distance that one reaches by following it for so long.
    float Follow(float z, float way) const;
    int BendCount() const { return static_cast<int>(m_Bends.size()); }
    float BendAt(int bend) const { return m_DistanceBetweenBends * static_cast<float>(bend); }
    float Length() const { return BendAt(BendCount() - 1); }
    float Width() const { return m_Width; }

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    float SlopeAt(float z) const;

    std::vector<float> m_Bends;  ///< beside the axis, at least two
    float m_DistanceBetweenBends = 1;
    float m_Width = 1;  ///< of its picture, which is twice as long
};

}  // namespace voyage
