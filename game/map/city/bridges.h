#pragma once

#include "engine/draw/world/surface.h"
#include "engine/scene/component.h"

namespace voyage {

class Ribbon;

/// Hangs arches below the road between each two of its bends, where it crosses the river, and puts lamps on them. The
/// arches are the picture of its object's `MeshRenderer`. Does so once, when the scene is made.
class Bridges : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void AddBridge(int bend, Surface& arches) const;
    /// The distance at which the road, on its way from that bend to the next, is so far right of the river's middle.
    float Passing(int bend, float side) const;

    Ref<Ribbon> m_Road;
    Ref<Ribbon> m_River;
    Ref<SceneObject> m_Lamp;    ///< template
    Ref<SceneObject> m_Light;   ///< template
    Ref<SceneObject> m_Lights;  ///< holds them apart, as night doesn't darken them
};

}  // namespace voyage
