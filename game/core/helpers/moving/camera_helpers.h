#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Camera;

/// Keeps the z axis of its object pointing against the main camera's line of sight.
class Billboard : public Component {
protected:
    void Enabled() override;
    void FrameStep() override;

private:
    Ref<Camera> m_Camera;
};

/// Turns objects as a camera is turned, when content asks for it.
class FaceCamera : public Component {
public:
    void LookAtCamera();

    void Describe(Members& members) override;

private:
    Ref<Camera> m_Camera;
    std::vector<Ref<SceneObject>> m_Targets;  ///< none: its own object
};

/// Puts a camera at the distance that suits the shape of the screen, whenever it is switched on.
class CameraDistanceOnResolution : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;

private:
    float m_DistanceOn4_3 = -210;
    float m_DistanceOn16_9 = -175;
    Ref<SceneObject> m_CameraTransform;
};

}  // namespace voyage
