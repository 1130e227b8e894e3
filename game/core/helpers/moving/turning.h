#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Turns its object whenever it is shown: about some axes at random, about the others by fixed degrees.
class RandomRotation : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;

private:
    float m_RotationRange = 0;  ///< degrees to either side
    bool m_RandomRotX = false, m_RandomRotY = false, m_RandomRotZ = false;
    float m_ValueX = 0, m_ValueY = 0, m_ValueZ = 0;
};

/// Lets a plane circle: turns its holder clockwise, a little each frame, while another object is shown.
class PlaneRotation : public Component {
public:
    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    Ref<SceneObject> m_Parent;
    Ref<SceneObject> m_PlaneHolder;
};

}  // namespace voyage
