/*
 * Carries a snowball in an arc from one point to another within a fixed time, then unloads it.
 */
#include "game/board/obstacles/views/fx_snowball.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {

constexpr float RISE = 0.8f;  // over the straight line

void FXSnowball::Throw(const Vector3& from, const Vector3& to) {
    m_Flight = CardFlight::Straight(from, to, FLIGHT_TIME);
    Object().SetWorldPosition(from);
}

void FXSnowball::FrameStep() {
    if (!m_Flight.Advance(Time::Delta()))
        return Unload();
    const float part = m_Flight.m_MoveTime / FLIGHT_TIME;
    // The lift is 0 at both ends and peaks at `RISE` halfway; a quarter of the way along it is
    // 0.6.
    Object().SetWorldPosition(m_Flight.Position() + Vector3(0, 4 * RISE * part * (1 - part), 0));
}

}  // namespace voyage
