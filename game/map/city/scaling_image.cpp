/*
 * Each frame, reads how far the camera has progressed and blends the target object's height and
 * scale between their start and end values.
 */
#include "game/map/city/scaling_image.h"

#include <glm/common.hpp>

#include "engine/scene/scene_object.h"
#include "game/map/city/level_selector_cam.h"

namespace voyage {

void ScalingImage::Describe(Members& members) {
    members.Field("m_Transform", m_Transform);
    members.Optional("m_Cam", m_Cam);
    members.Field("m_PositionYStart", m_PositionYStart);
    members.Field("m_PositionYEnd", m_PositionYEnd);
    members.Field("m_ScaleStart", m_ScaleStart);
    members.Field("m_ScaleEnd", m_ScaleEnd);
}

void ScalingImage::FrameStep() {
    // The camera is an optional member; without one the object keeps the place and scale it has.
    if (!m_Cam)
        return;
    const float part = m_Cam->CamProgression();
    const Vector3 place = m_Transform->Position();
    // Only y is blended; x and z are read back each frame, so changes made to them elsewhere
    // survive.
    m_Transform->SetPosition({place.x, glm::mix(m_PositionYStart, m_PositionYEnd, part), place.z});
    m_Transform->SetScale(glm::mix(m_ScaleStart, m_ScaleEnd, part));
}

}  // namespace voyage
