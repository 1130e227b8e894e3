/*
 * Turns and places things to suit a camera. Billboard follows the main camera found at enabling,
 * FaceCamera copies its camera's rotation when called, and CameraDistanceOnResolution sets a depth
 * once per enabling. Turning goes through Rotations in world space, so the turns of parents are
 * allowed for.
 */
#include "game/core/helpers/moving/camera_helpers.h"

#include "engine/draw/world/camera.h"
#include "engine/scene/scenes.h"
#include "game/core/helpers/moving/rotations.h"

namespace voyage {
namespace {

constexpr float WIDE_FROM = 1.5f;  // width by height

}  // namespace

void Billboard::Enabled() {
    m_Camera = Camera::Main();
}

void Billboard::FrameStep() {
    if (!m_Camera)
        return;
    const Vector3 backward = Rotations::InWorld(m_Camera->Object()) * Vector3(0, 0, -1);
    // Aims z along backward by yaw and pitch alone, with roll left at 0. An unturned camera gives
    // backward (0, 0, -1), hence a pitch of 0 and a yaw of half a turn.
    const Vector3 upright{-std::atan2(backward.y, std::hypot(backward.x, backward.z)),
                          std::atan2(backward.x, backward.z), 0};
    Rotations::SetInWorld(Object(), Rotations::OfTurn(glm::degrees(upright)));
}

void FaceCamera::Describe(Members& members) {
    members.Optional("m_Camera", m_Camera);
    members.Optional("m_Targets", m_Targets);
    members.Method("LookAtCamera", &FaceCamera::LookAtCamera);
}

void FaceCamera::LookAtCamera() {
    if (!m_Camera)
        return;
    const glm::quat rotation = Rotations::InWorld(m_Camera->Object());
    if (m_Targets.empty())
        Rotations::SetInWorld(Object(), rotation);
    for (const Ref<SceneObject>& target : m_Targets)
        Rotations::SetInWorld(*target, rotation);
}

void CameraDistanceOnResolution::Describe(Members& members) {
    members.Field("m_DistanceOn4_3", m_DistanceOn4_3);
    members.Field("m_DistanceOn16_9", m_DistanceOn16_9);
    members.Field("m_CameraTransform", m_CameraTransform);
}

void CameraDistanceOnResolution::Enabled() {
    const Vector2 view = Scenes::ViewSize();
    const Vector3 place = m_CameraTransform->WorldPosition();
    // Only the depth changes. A 4:3 view gives 1.33 and takes m_DistanceOn4_3; 3:2 gives exactly
    // 1.5 and counts as wide, as does 16:9 with 1.78.
    m_CameraTransform->SetWorldPosition(
        {place.x, place.y, view.x / view.y < WIDE_FROM ? m_DistanceOn4_3 : m_DistanceOn16_9});
}

}  // namespace voyage
