#pragma once

#include <glm/gtc/quaternion.hpp>

#include "engine/base/vector.h"

namespace voyage {

class SceneObject;

/// An object's turn is three angles; turns are added up and mixed as quaternions.
namespace Rotations {
glm::quat OfTurn(const Vector3& degrees);
Vector3 ToTurn(const glm::quat& rotation);
glm::quat InWorld(const SceneObject& object);
void SetInWorld(SceneObject& object, const glm::quat& rotation);
}  // namespace Rotations

}  // namespace voyage
