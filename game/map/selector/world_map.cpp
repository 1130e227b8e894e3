/*
 * Turns the globe between two limits, either straight to a scroll position or by itself at a
 * steady speed.
 */
#include "game/map/selector/world_map.h"

#include <glm/common.hpp>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {

void WorldMap::Describe(Members& members) {
    members.Field("m_Map", m_Map);
    members.Field("m_CurrentRot", m_CurrentRot);
    members.Field("m_FinalRot", m_FinalRot);
    members.Field("m_Speed", m_Speed);
    members.Field("m_Direction", m_Direction);
    members.Field("m_DeltaMin", m_DeltaMin);
    members.Field("m_DeltaMax", m_DeltaMax);
}

void WorldMap::Turn(float angle) {
    m_Map->SetTurn({0, 0, angle});
}

// Maps the way linearly: with limits of -50 and 50, a delta of 0.75 gives 25 degrees.
void WorldMap::ScrollChange(float delta) {
    m_FinalRot = glm::mix(m_DeltaMin, m_DeltaMax, delta);
    Turn(m_FinalRot);
}

void WorldMap::FrameStep() {
    if (m_Direction == 0)
        return;
    m_CurrentRot += Time::Delta() * m_Speed * m_Direction;
    // The factor lets one test serve both directions: at 12 of 10 with direction 1, -2 stops it.
    if ((m_FinalRot - m_CurrentRot) * m_Direction <= 0) {
        m_CurrentRot = m_FinalRot;
        m_Direction = 0;
    }
    Turn(m_CurrentRot);
}

}  // namespace voyage
