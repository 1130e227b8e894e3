#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/draw/world/surface.h"
#include "engine/scene/component.h"

namespace voyage {

/// The road of a city: winds through its bends away from the viewer, along the z axis, and has a place for each level.
/// Lays itself out once, when the scene is made.
class RoadSpline : public Component {
public:
    /// How far beside the axis the road runs at that distance.
    float SideAt(float z) const;
    float Length() const { return m_DistanceBetweenNodes * static_cast<float>(m_Levels); }

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    Surface MakePiece(float start) const;

    int m_Levels = 40;
    float m_DistanceBetweenNodes = 5;
    std::vector<float> m_Bends;  ///< beside the axis, at even distances from the first level to the last
    Sprite m_Paper;
    float m_Width = 6;
};

}  // namespace voyage
