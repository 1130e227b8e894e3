#pragma once

#include "engine/draw/world/surface.h"
#include "engine/scene/component.h"

namespace voyage {

class Ribbon;

/// Hangs arches below the road wherever it crosses the river between two of its bends. The arches are the picture of
/// its object's `MeshRenderer`. Does so once, when the scene is made.
class Bridges : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void AddBridge(int bend, Surface& arches) const;
    /// How far right of the river's middle the road is at that distance.
    float Beside(float z) const;
    /// The distance at which the road, on its way from that bend to the next, is so far beside it.
    float Passing(int bend, float side) const;

    Ref<Ribbon> m_Road;
    Ref<Ribbon> m_River;
};

}  // namespace voyage
