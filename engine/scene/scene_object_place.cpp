/*
 * Keeps an object's position, turn, scale and motion, and works out its world matrix when somebody
 * asks for it. Setters clear m_IsPlaced downwards through Displace; WorkOutPlace goes the other
 * way, placing the parents first and then the object. Where a layout is involved, the position
 * itself is a result and is worked out anew after any counted change. The rest matrix leaves out
 * the object's own motion, but not that of its parents.
 */
#define GLM_ENABLE_EXPERIMENTAL
#include <glm/ext/matrix_transform.hpp>
#include <glm/gtx/euler_angles.hpp>

#include "engine/scene/changes.h"
#include "engine/scene/world_place.h"

namespace voyage {

SceneObject::SceneObject(std::string name, bool isTemplate) : m_Name(std::move(name)), m_IsTemplate(isTemplate) {}
SceneObject::~SceneObject() = default;

const Vector3& SceneObject::Position() const {
    if (m_Layout)
        WorkOutPlace();
    return m_Position;
}

void SceneObject::SetPosition(const Vector3& position) {
    // Position() brings a layout's result up to date first, so the difference is measured from
    // where the object really is.
    const Vector3 way = position - Position();
    if (way == Vector3(0))
        return;
    // WorkOutPlace overwrites x and y from the layout, so the move has to go into m_Place to last.
    // z has no part in the layout and lives in m_Position alone.
    if (m_Layout)
        m_Layout->m_Place += Vector2(way);
    m_Position = position;
    Displace();
    Changes::Mark(*this);
}

void SceneObject::SetTurn(const Vector3& turn) {
    if (Changes::Set(*this, m_Turn, turn))
        Displace();
}

void SceneObject::SetScale(const Vector3& scale) {
    if (Changes::Set(*this, m_Scale, scale))
        Displace();
}

void SceneObject::SetMotion(const Motion& motion) {
    if ((m_Motion.m_Opacity > 0) != (motion.m_Opacity > 0))
        Changes::Mark();  // others may not have looked at all that is hidden here
    if (Changes::Set(*this, m_Motion, motion))
        Displace();
}

const glm::mat4& SceneObject::WorldMatrix() const {
    WorkOutPlace();
    return m_World->m_Matrix;
}

Vector3 SceneObject::WorldPosition() const {
    return RestMatrix()[3];
}

void SceneObject::SetWorldPosition(const Vector3& position) {
    const glm::mat4 parent = ParentMatrix();
    if (glm::determinant(parent) != 0)  // nothing has a place inside a parent of size 0
        SetPosition(glm::inverse(parent) * glm::vec4(position, 1));
}

/// A placed object has placed parents, so below one that isn't there is nothing to do.
void SceneObject::Displace() {
    if (!std::exchange(m_IsPlaced, false))
        return;
    for (const auto& child : m_Children)
        child->Displace();
}

void SceneObject::WorkOutPlace() const {
    // m_IsPlaced covers the setters here and in the parents. Below a layout that isn't enough,
    // because a change elsewhere may move the object without a call to Displace, so the count has
    // to match too.
    if (m_IsPlaced && (!m_World->m_FollowsLayout || m_World->m_PlacedAt == Changes::Count()))
        return;
    if (m_Parent)
        m_Parent->WorkOutPlace();
    if (!m_World)
        m_World = std::make_unique<WorldPlace>();
    // Must come before LocalMatrix, which reads m_Position.
    if (m_Layout)
        m_Position = Vector3(LayoutPlace(), m_Position.z);
    m_World->m_Matrix = m_Parent ? m_Parent->m_World->m_Matrix * LocalMatrix(m_Motion) : LocalMatrix(m_Motion);
    m_World->m_FollowsLayout = m_Layout || (m_Parent && m_Parent->m_World->m_FollowsLayout);
    m_World->m_PlacedAt = Changes::Count();
    m_IsPlaced = true;
}

glm::mat4 SceneObject::LocalMatrix(const Motion& motion) const {
    glm::mat4 matrix(1);
    const Vector3 turn = glm::radians(m_Turn + motion.m_Turn);
    // Without a turn the matrix stays the identity and the sines and cosines are saved.
    if (turn != Vector3(0))
        matrix = glm::eulerAngleYXZ(turn.y, turn.x, turn.z);
    matrix = glm::scale(matrix, m_Scale * motion.m_Scale);
    matrix[3] = glm::vec4(m_Position + motion.m_Move, 1);
    return matrix;
}

glm::mat4 SceneObject::ParentMatrix() const {
    return m_Parent ? m_Parent->WorldMatrix() : glm::mat4(1);
}

glm::mat4 SceneObject::RestMatrix() const {
    Position();  // the layout may have to work it out
    return ParentMatrix() * LocalMatrix({});
}

void SceneObject::SetRestMatrix(const glm::mat4& matrix) {
    const glm::mat4 parent = ParentMatrix();
    if (glm::determinant(parent) == 0)
        return;
    // The object's motion is not taken out of the result, so RestMatrix gives this matrix back and
    // the motion is added on top of it.
    glm::mat4 local = glm::inverse(parent) * matrix;
    SetPosition(local[3]);
    Vector3 scale(glm::length(Vector3(local[0])), glm::length(Vector3(local[1])), glm::length(Vector3(local[2])));
    // Lengths have lost the sign. A mirrored matrix gets it on x, whichever axis it came from: a
    // scale of 1, -2, 1 comes back as -1, 2, 1 with a half turn around z. Dividing by the negative
    // x below leaves a pure rotation, as the angles need.
    if (glm::determinant(local) < 0)
        scale.x = -scale.x;
    SetScale(scale);
    if (scale.x == 0 || scale.y == 0 || scale.z == 0)
        return;  // without a size there is no telling how it is turned
    for (int axis = 0; axis < 3; ++axis)
        local[axis] /= scale[axis];
    Vector3 turn;
    glm::extractEulerAngleYXZ(local, turn.y, turn.x, turn.z);
    SetTurn(glm::degrees(turn));
}

}  // namespace voyage
