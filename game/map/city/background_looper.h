#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// Lets a row of pictures pass sideways without end: whichever leaves the bounds takes its place at the back of the
/// row. Each is as wide as its scale says. Lives as long as its scene.
class BackgroundLooper : public Component {
public:
    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    bool HasLeft(const SceneObject& quad) const;

    Vector2 m_Bounds{0, 0};                 ///< the least and the greatest x in the world
    float m_Speed = 5;                      ///< to the right, each second
    std::vector<Ref<SceneObject>> m_Quads;  ///< from the front of the row to its back
};

}  // namespace voyage
