/*
 * Builds the ribbon's surface, then measures the road between the first and last node and sets one
 * named object per level along it.
 */
#include "game/map/city/road_spline.h"

#include "engine/scene/scene_object.h"

namespace voyage {

void RoadSpline::Describe(Members& members) {
    Ribbon::Describe(members);
    members.Field("m_Places", m_Places);
    members.Field("m_Levels", m_Levels);
    members.Field("m_FirstNodeAt", m_FirstNodeAt);
    members.Field("m_LastNodeAt", m_LastNodeAt);
}

void RoadSpline::Created() {
    Ribbon::Created();
    float way = 0;
    // Counts whole steps of 1, rounded up, so the last node can lie slightly beyond m_LastNodeAt.
    for (float z = m_FirstNodeAt; z < m_LastNodeAt; z = Follow(z, 1))
        ++way;
    float z = m_FirstNodeAt;
    for (int level = 1; level <= m_Levels; ++level) {
        SceneObject::Make("levelnode" + std::to_string(level), m_Places.Get()).SetPosition(PlaceAt(z));
        // 40 levels have 39 gaps between them.
        z = Follow(z, way / static_cast<float>(m_Levels - 1));
    }
}

}  // namespace voyage
