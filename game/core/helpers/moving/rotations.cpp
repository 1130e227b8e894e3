/*
 * Converts between three angles in degrees and quaternions, and between local and world rotation.
 * InWorld and OfParent call each other up to the root, whose missing parent counts as no rotation.
 */
#include "game/core/helpers/moving/rotations.h"

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtx/euler_angles.hpp>

#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

glm::quat OfParent(const SceneObject& object) {
    return object.Parent() ? Rotations::InWorld(*object.Parent()) : glm::identity<glm::quat>();
}

}  // namespace

glm::quat Rotations::OfTurn(const Vector3& degrees) {
    const Vector3 turn = glm::radians(degrees);
    // Applies z first, then x, then y; ToTurn has to extract in the same order.
    return glm::quat_cast(glm::eulerAngleYXZ(turn.y, turn.x, turn.z));
}

Vector3 Rotations::ToTurn(const glm::quat& rotation) {
    Vector3 turn;
    glm::extractEulerAngleYXZ(glm::mat4_cast(rotation), turn.y, turn.x, turn.z);
    return glm::degrees(turn);
}

glm::quat Rotations::InWorld(const SceneObject& object) {
    return OfParent(object) * OfTurn(object.Turn());
}

void Rotations::SetInWorld(SceneObject& object, const glm::quat& rotation) {
    // Takes the parent's part out: under a parent at 90 degrees about y, a world turn of 120 is
    // stored as 30.
    object.SetTurn(ToTurn(glm::inverse(OfParent(object)) * rotation));
}

}  // namespace voyage
