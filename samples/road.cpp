/*
 * Moves its object along a spline frame by frame and remembers the name of what a press hits.
 * m_Part runs from 0 to 1 over m_SecondsForAll and stays at 1: with 4 seconds, a frame of 0.02
 * adds 0.005. A press that hits nothing leaves m_LastStop as it was.
 */
#include "samples/road.h"

#include <algorithm>

#include "engine/draw/world/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/world/picker.h"
#include "engine/world/spline.h"

namespace voyage {

void RoadTrip::Describe(Members& members) {
    members.Field("m_Way", m_Way);
    members.Field("m_SecondsForAll", m_SecondsForAll);
    members.State("m_Part", m_Part);
    members.State("m_LastStop", m_LastStop);
}

void RoadTrip::FrameStep() {
    m_Part = std::min(1.0f, m_Part + Time::Delta() / m_SecondsForAll);
    Object().SetWorldPosition(m_Way->Position(m_Part));
    if (!Input::Get().WasPressed())
        return;
    const auto ray = Camera::Main()->RayThrough(Input::Get().Pointer());
    if (const SceneObject* stop = Picker::Hit("MapLevel", ray.m_From, ray.m_Direction))
        m_LastStop = stop->Name();
}

}  // namespace voyage
