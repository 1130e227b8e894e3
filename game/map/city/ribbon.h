#pragma once

#include <vector>

#include "engine/draw/world/surface.h"
#include "engine/scene/component.h"

namespace voyage {

/// A strip of paper on the ground, a road or a river, that winds through its bends away from the viewer, along the z
/// axis. Gives the `MeshRenderer` of its object its shape, once, when the scene is made.
class Ribbon : public Component {
public:
    /// A map may do without it, and give it no bends.
    bool IsThere() const { return m_Bends.size() > 1; }
    /// How far beside the axis it runs at that distance.
    float SideAt(float z) const;
    /// The point that lies so far to the right of its middle, as seen along the way.
    Vector3 PlaceAt(float z, float right = 0) const;
    /// The distance that one reaches by following it for so long.
    float Follow(float z, float way) const;
    /// Whether something that stands there, so wide to each side, touches it.
    virtual bool Covers(float x, float z, float halfWidth) const;
    /// Where a boat would lie at that distance.
    virtual float WaterAt(float z) const { return SideAt(z); }
    int BendCount() const { return static_cast<int>(m_Bends.size()); }
    float BendAt(int bend) const { return m_DistanceBetweenBends * static_cast<float>(bend); }
    float Length() const { return BendAt(BendCount() - 1); }
    float Width() const { return m_Width; }

    void Describe(Members& members) override;

protected:
    void Created() override;
    virtual Surface MakeSurface() const;

private:
    float SlopeAt(float z) const;

    std::vector<float> m_Bends;  ///< beside the axis
    float m_DistanceBetweenBends = 1;
    float m_Width = 1;  ///< of its picture, which is twice as long
};

}  // namespace voyage
