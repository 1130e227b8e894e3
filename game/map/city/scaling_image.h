#pragma once

#include "engine/scene/component.h"

namespace voyage {

class LevelSelectorCam;

/// Lets a far picture rise and grow as the camera travels along a city's road.
class ScalingImage : public Component {
public:
    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    Ref<SceneObject> m_Transform;
    Ref<LevelSelectorCam> m_Cam;
    float m_PositionYStart = 0, m_PositionYEnd = 0;
    Vector3 m_ScaleStart{1, 1, 1}, m_ScaleEnd{1, 1, 1};
};

}  // namespace voyage
