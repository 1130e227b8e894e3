/*
 * Keeps the tree of scene objects and reports changes in activity and components to Lifecycle.
 * ChildrenOf picks the owning list, a parent's children or the scene's roots; Put and TakeOut move
 * an object between such lists, and SetParent joins the two with checks before and a refresh
 * after. Whether an object is active or doomed as part of its branch is found by walking up the
 * parents. Templates share the tree code, but AddComponent and SetActive keep them away from
 * Lifecycle.
 */
#include "engine/scene/scene_object.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include <glm/mat4x4.hpp>

#include "engine/scene/changes.h"
#include "engine/scene/lifecycle.h"
#include "engine/scene/loaded_scenes.h"

namespace voyage {

// Below a template the new object is a template too; without a parent it becomes a scene root.
SceneObject& SceneObject::Make(std::string name, SceneObject* parent) {
    return Put(std::unique_ptr<SceneObject>(new SceneObject(std::move(name), parent && parent->m_IsTemplate)), parent);
}

std::unique_ptr<SceneObject> SceneObject::MakeTemplate(std::string name) {
    return std::unique_ptr<SceneObject>(new SceneObject(std::move(name), true));
}

SceneObject::Objects& SceneObject::ChildrenOf(SceneObject* parent) {
    return parent ? parent->m_Children : LoadedScenes::Get().m_Roots;
}

SceneObject& SceneObject::Put(std::unique_ptr<SceneObject> object, SceneObject* parent) {
    object->m_Parent = parent;
    Changes::Mark();
    return *ChildrenOf(parent).emplace_back(std::move(object));
}

// A template's root has no parent, so ChildrenOf would give the scene's roots, where it does not
// lie. Throwing keeps TakeOut from searching there.
void SceneObject::RequireOwner() const {
    if (m_IsTemplate && !m_Parent)
        throw std::logic_error(m_Name + " is a template: it belongs to whoever made it");
}

std::unique_ptr<SceneObject> SceneObject::TakeOut() {
    RequireOwner();
    Objects& siblings = ChildrenOf(m_Parent);
    // The index is found while the list still holds this object, and the pointer is moved out
    // before the erase, which would otherwise destroy it.
    const auto place = siblings.begin() + SiblingIndex();
    auto self = std::move(*place);
    siblings.erase(place);
    m_Parent = nullptr;
    Displace();
    return self;
}

SceneObject& SceneObject::Root() {
    SceneObject* root = this;
    while (root->m_Parent)
        root = root->m_Parent;
    return *root;
}

void SceneObject::SetParent(SceneObject* parent, bool keepsWorldPlace) {
    if (parent == m_Parent)
        return;
    for (const SceneObject* above = parent; above; above = above->m_Parent)
        if (above == this)
            throw std::logic_error(m_Name + " cannot lie below itself");
    // No parent counts as the scene, so a part of a template cannot become a root either.
    if (m_IsTemplate != (parent && parent->m_IsTemplate))
        throw std::logic_error(m_Name + " cannot move between a template and the scene");

    // Both values depend on the parents, so they are taken before the move. Moving from one active
    // parent to another needs no refresh; moving from an active to an inactive one does.
    const bool wasRunning = IsActive() && !IsDoomed();
    const glm::mat4 matrix = keepsWorldPlace ? RestMatrix() : glm::mat4(1);
    m_IsKept = false;
    Put(TakeOut(), parent);
    if (keepsWorldPlace)
        SetRestMatrix(matrix);
    if (wasRunning != (IsActive() && !IsDoomed()))
        Lifecycle::Get().Refresh(*this);
}

// An index outside the children throws std::out_of_range, a negative one included, since it
// converts to a huge unsigned number.
SceneObject& SceneObject::Child(int index) const {
    return *m_Children.at(index);
}

int SceneObject::SiblingIndex() const {
    const Objects& siblings = ChildrenOf(m_Parent);
    const auto place = std::find_if(siblings.begin(), siblings.end(), [&](const auto& o) { return o.get() == this; });
    return static_cast<int>(place - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
    Objects& siblings = ChildrenOf(m_Parent);
    const int from = SiblingIndex();
    // An index of 99 means the last place. With A B C D, moving B to 3 gives A C D B, and moving D
    // to 1 gives A D B C; the others keep their order.
    const int to = std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
    const auto first = siblings.begin();
    if (from < to)
        std::rotate(first + from, first + from + 1, first + to + 1);
    else if (to < from)
        std::rotate(first + to, first + from, first + from + 1);
    else
        return;
    Changes::Mark();
}

// Searches depth first, a child before what lies below it. For "a/b", b may lie at any depth below
// a, and an a without such a b does not end the search: it goes on deeper and among the later
// siblings.
SceneObject* SceneObject::Find(std::string_view name) const {
    const auto slash = name.find('/');
    for (const auto& child : m_Children) {
        if (child->m_Name == name.substr(0, slash)) {
            if (slash == name.npos)
                return child.get();
            if (SceneObject* found = child->Find(name.substr(slash + 1)))
                return found;
        }
        if (SceneObject* found = child->Find(name))
            return found;
    }
    return nullptr;
}

bool SceneObject::IsActive() const {
    for (const SceneObject* object = this; object; object = object->m_Parent)
        if (!object->m_IsActive)
            return false;
    return true;
}

bool SceneObject::IsDoomed() const {
    for (const SceneObject* object = this; object; object = object->m_Parent)
        if (object->m_IsDoomed)
            return true;
    return false;
}

void SceneObject::SetActive(bool active) {
    if (Changes::Set(m_IsActive, active) && !m_IsTemplate)
        Lifecycle::Get().Refresh(*this);
}

void SceneObject::SetOpacity(float opacity) {
    Changes::Set(m_Opacity, opacity);
}
void SceneObject::SetClips(bool clips) {
    Changes::Set(m_Clips, clips);
}

// Object and type are filled in before AddComponent passes the component to Begin. The reference
// outlasts growth of the list, which holds pointers.
Component& SceneObject::MakeComponent(const ComponentType& type) {
    Component& component = *m_Components.emplace_back(type.m_Make());
    component.m_Object = this;
    component.m_Type = &type;
    Changes::Mark();
    return component;
}

Component& SceneObject::AddComponent(const ComponentType& type) {
    Component& component = MakeComponent(type);
    if (!m_IsTemplate)
        Lifecycle::Get().Begin(component);
    return component;
}

bool SceneObject::Send(std::string_view method, const Argument& argument) {
    // A called method may destroy this object, so the Ref is asked before each turn and the loop
    // then ends without touching members. The size is read afresh, so components added meanwhile
    // are called too.
    const Ref<SceneObject> present = this;
    bool isHeard = false;
    for (std::size_t i = 0; present && i < m_Components.size(); ++i)
        isHeard |= m_Components[i]->Call(method, argument);
    return isHeard;
}

void Destroy(SceneObject& object) {
    Lifecycle::Get().DestroyLater(object);
}
void Destroy(Component& component) {
    Lifecycle::Get().DestroyLater(component);
}
void DestroyNow(SceneObject& object) {
    Lifecycle::Get().DestroyNow(object);
}

}  // namespace voyage
