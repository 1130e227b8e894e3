/*
 * Answers questions about room beside the levels once the sets stand. `FindRoom` tries the points
 * of a grid around a level and leaves the verdict on the ground to `HasRoom`, which reads the
 * plots that the sets have reserved. It reserves nothing itself, so equal questions get equal
 * answers.
 */
#include <algorithm>
#include <cmath>
#include <limits>

#include <glm/geometric.hpp>

#include "engine/scene/scene_object.h"
#include "game/map/city/city_scenery.h"
#include "game/map/city/ribbon.h"

namespace voyage {
namespace {

constexpr float HALF_WIDTH = 2.4f, HIDDEN_GROUND = 6;  // of the small thing
constexpr float REACH = 18;                            // from the level
/// Behind a level it would be hidden by the player's picture, just before it it would hide the stars.
constexpr float LEVEL_HALF_WIDTH = 4, BEFORE_LEVEL = 13;

bool Touches(const Ribbon& road, float x, float z, float radius) {
    const float least = road.Width() / 2 + radius;
    // Measures the true distance to points on the road's middle, so that a road running aslant
    // counts too.
    for (float along = -least; along <= least; along += .25f)
        if (std::hypot(road.SideAt(z + along) - x, along) < least)
            return true;
    return false;
}

}  // namespace

std::optional<Vector3> CityScenery::FindRoom(const Vector3& level, const Vector3& wanted) const {
    std::optional<Vector3> best;
    float least = std::numeric_limits<float>::max();
    for (float across = -REACH; across <= REACH; ++across)
        for (float along = -REACH; along <= REACH; ++along) {
            const Vector3 offset{across, 0, along};
            // For a wish of 8 to the right, 7 to the right costs 7.25 and 7 to the left 10.75.
            const float detour = glm::length(offset) + glm::distance(offset, wanted) / 4;
            const bool isInLine = along > -BEFORE_LEVEL && std::abs(across) < LEVEL_HALF_WIDTH + HALF_WIDTH;
            if (detour < least && !isInLine && HasRoom(level.x + across, level.z + along)) {
                least = detour;
                best = level + offset;
            }
        }
    return best;
}

bool CityScenery::HidesLevel(const Vector3& place) const {
    for (int i = 0; i < m_Levels->ChildCount(); ++i) {
        const Vector3 level = m_Levels->Child(i).Position();
        // A lamp at z 100 hides levels between 100 and 113 that are less than 5 to its side.
        if (std::abs(level.x - place.x) < LEVEL_HALF_WIDTH + 1 && level.z > place.z && level.z < place.z + BEFORE_LEVEL)
            return true;
    }
    return false;
}

bool CityScenery::HasRoom(float x, float z) const {
    const auto isTaken = [&](const Plot& plot) {
        return x + HALF_WIDTH / 2 > plot.m_Left && x - HALF_WIDTH / 2 < plot.m_Right && z > plot.m_Near &&
               z < plot.m_Far;
    };
    // Wet by the wider measure but dry by the narrower one means that the bank runs beneath it.
    const bool isOnShore = IsDry(x, z, -HALF_WIDTH / 2) && !IsDry(x, z, HALF_WIDTH / 2);
    // The second test keeps the road out of the ground that the thing hides behind it.
    return !isOnShore && !Touches(*m_Road, x, z, HALF_WIDTH) &&
           !Touches(*m_Road, x, z + HIDDEN_GROUND, HALF_WIDTH / 2) && std::ranges::none_of(m_Plots, isTaken);
}

}  // namespace voyage
