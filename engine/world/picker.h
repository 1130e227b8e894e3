#pragma once

#include <functional>
#include <optional>
#include <string_view>

#include "engine/base/vector.h"

namespace voyage {

class SceneObject;

/// Finds what lies under the player's finger, by the layer that its box names. Null when there is nothing.
namespace Picker {
/// In the flat world: the object with an `OverlapBox` there that is nearest to the viewer (smallest z).
SceneObject* At(std::string_view layer, Vector2 place);
/// By how much the box of an object at that place is moved; nothing for one that can't be hit.
using Displacement = std::function<std::optional<Vector3>(const Vector3& place)>;
/// In the 3D world: the object with the first `RayBox` on the ray.
SceneObject* Hit(std::string_view layer, const Vector3& from, const Vector3& direction,
                 const Displacement& displacement = {});
}  // namespace Picker

}  // namespace voyage
