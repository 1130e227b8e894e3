/*
 * Scrolls a row of quads without end: all move each frame, and one that has passed the bound goes
 * behind the last.
 */
#include "game/map/city/background_looper.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {

void BackgroundLooper::Describe(Members& members) {
    members.Field("m_Bounds", m_Bounds);
    members.Field("m_Speed", m_Speed);
    members.Field("m_Quads", m_Quads);
}

void BackgroundLooper::FrameStep() {
    for (const auto& quad : m_Quads)
        quad->SetWorldPosition(quad->WorldPosition() + Vector3(m_Speed * Time::Delta(), 0, 0));
    // A copy, because the loop reorders m_Quads.
    const auto row = m_Quads;
    for (const auto& quad : row) {
        if (!HasLeft(*quad))
            continue;
        // At speed -2 and width 10 the step is -10, so behind a last quad at 20 the new place is
        // 30.
        const Vector3 step{std::copysign(quad->Scale().x, m_Speed), 0, 0};
        quad->SetWorldPosition(m_Quads.back()->WorldPosition() - step);
        std::erase(m_Quads, quad);
        m_Quads.push_back(quad);
    }
}

bool BackgroundLooper::HasLeft(const SceneObject& quad) const {
    const float x = quad.WorldPosition().x;
    return (m_Speed < 0 && x < m_Bounds[0]) || (m_Speed > 0 && x > m_Bounds[1]);
}

}  // namespace voyage
