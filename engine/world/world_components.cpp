/*
 * Adds the world's component types, flat boxes, ray boxes and splines, to the given
 * ComponentTypes.
 */
#include "engine/world/world_components.h"

#include "engine/scene/component_types.h"
#include "engine/world/overlap_box.h"
#include "engine/world/ray_box.h"
#include "engine/world/spline.h"

namespace voyage {

void RegisterWorldComponents(ComponentTypes& types) {
    types.Add<OverlapBox>();
    types.Add<RayBox>();
    types.Add<Spline>();
}

}  // namespace voyage
