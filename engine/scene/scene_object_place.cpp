#define GLM_ENABLE_EXPERIMENTAL
#include <glm/ext/matrix_transform.hpp>
#include <glm/gtx/euler_angles.hpp>

#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"

namespace voyage {

struct SceneObject::WorldPlace {
    glm::mat4 m_Matrix;
    Rect m_Rect;
};

SceneObject::SceneObject(std::string name, bool isTemplate) : m_Name(std::move(name)), m_IsTemplate(isTemplate) {}
SceneObject::~SceneObject() = default;

const Vector3& SceneObject::Position() const {
    if (m_Layout)
        WorkOutPlace();
    return m_Position;
}

void SceneObject::SetPosition(const Vector3& position) {
    const Vector3 way = position - Position();
    if (way == Vector3(0))
        return;
    if (m_Layout)
        m_Layout->m_Place += Vector2(way);
    m_Position = position;
    Displace();
    Changes::Mark();
}

void SceneObject::SetTurn(const Vector3& turn) {
    if (Changes::Set(m_Turn, turn))
        Displace();
}

void SceneObject::SetScale(const Vector3& scale) {
    if (Changes::Set(m_Scale, scale))
        Displace();
}

void SceneObject::SetMotion(const Motion& motion) {
    if (Changes::Set(m_Motion, motion))
        Displace();
}

const LayoutRect& SceneObject::Layout() const {
    return m_Layout.value();
}

void SceneObject::SetLayout(const LayoutRect& layout) {
    if (Changes::Set(m_Layout, std::optional(layout)))
        Displace();
}

Rect SceneObject::LocalRect() const {
    if (!m_Layout)
        return {};
    WorkOutPlace();
    return m_World->m_Rect;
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
    if (m_IsPlaced)
        return;
    if (m_Parent)
        m_Parent->WorkOutPlace();
    if (!m_World)
        m_World = std::make_unique<WorldPlace>();
    if (m_Layout) {
        const LayoutRect& layout = *m_Layout;
        Rect around;
        if (m_Parent && m_Parent->m_Layout) {
            around = m_Parent->m_World->m_Rect;
        } else {
            const Vector2 view = Scenes::ViewSize();
            around = {-view.x / 2, -view.y / 2, view.x, view.y};
        }
        const Vector2 corner(around.x, around.y), room(around.width, around.height);
        const Vector2 size = (layout.m_AnchorMax - layout.m_AnchorMin) * room + layout.m_Size;
        const Vector2 anchor = layout.m_AnchorMin + (layout.m_AnchorMax - layout.m_AnchorMin) * layout.m_Pivot;
        const Vector2 place = corner + anchor * room + layout.m_Place;
        m_World->m_Rect = {-layout.m_Pivot.x * size.x, -layout.m_Pivot.y * size.y, size.x, size.y};
        m_Position.x = place.x;
        m_Position.y = place.y;
    }
    m_World->m_Matrix = m_Parent ? m_Parent->m_World->m_Matrix * LocalMatrix(m_Motion) : LocalMatrix(m_Motion);
    m_IsPlaced = true;
}

glm::mat4 SceneObject::LocalMatrix(const Motion& motion) const {
    glm::mat4 matrix(1);
    const Vector3 turn = glm::radians(m_Turn + motion.m_Turn);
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
    glm::mat4 local = glm::inverse(parent) * matrix;
    SetPosition(local[3]);
    Vector3 scale(glm::length(Vector3(local[0])), glm::length(Vector3(local[1])), glm::length(Vector3(local[2])));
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
