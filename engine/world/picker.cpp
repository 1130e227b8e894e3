/*
 * Finds the object under a finger by going through all the boxes that are switched on: At tests a
 * point against flat boxes, Hit sends a ray at those of the 3D world. Both compare layers by name
 * and keep the best object so far.
 */
#include "engine/world/picker.h"

#include "engine/scene/scene_object.h"
#include "engine/world/overlap_box.h"
#include "engine/world/overlaps.h"
#include "engine/world/ray_box.h"

namespace voyage {
namespace {

bool Has(const std::array<Vector2, 4>& corners, Vector2 place) {
    int left = 0, right = 0;
    for (int i = 0; i < 4; ++i) {
        const Vector2 edge = corners[(i + 1) % 4] - corners[i], way = place - corners[i];
        const float side = edge.x * way.y - edge.y * way.x;
        left += side >= 0;
        right += side <= 0;
    }
    // The corners may run either way round. A place on an edge has side 0 and counts for both, so
    // the border belongs to the box.
    return left == 4 || right == 4;
}

}  // namespace

SceneObject* Picker::At(std::string_view layer, Vector2 place) {
    SceneObject* nearest = nullptr;
    float depth = 0;
    for (const Overlaps::Entry& entry : Overlaps::Get().Boxes()) {
        SceneObject& object = entry.m_Box->Object();
        if (entry.m_Box->Layer() != layer || !Has(entry.m_Box->Corners(), place))
            continue;
        const float z = object.WorldPosition().z;
        // At equal depth the box switched on later wins, as it comes later in the list.
        if (!nearest || z <= depth) {
            nearest = &object;
            depth = z;
        }
    }
    return nearest;
}

SceneObject* Picker::Hit(std::string_view layer, const Vector3& from, const Vector3& direction,
                         const Displacement& displacement) {
    SceneObject* first = nullptr;
    float way = 0;
    for (const RayBox* box : RayBox::All()) {
        const auto moved = displacement ? displacement(box->Object().WorldPosition()) : Vector3(0);
        // Moving the ray back by the displacement does the same as moving the box forward by it.
        // Without a displacement function the box stays in place.
        const float hit = moved && box->Layer() == layer ? box->Hit(from - *moved, direction) : -1;
        if (hit >= 0 && (!first || hit < way)) {
            first = &box->Object();
            way = hit;
        }
    }
    return first;
}

}  // namespace voyage
