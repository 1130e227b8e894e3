#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include <glm/fwd.hpp>

#include "engine/base/ref.h"
#include "engine/base/vector.h"
#include "engine/scene/component_types.h"
#include "engine/scene/layout_rect.h"

namespace voyage {

/// A node of the scene: a name, a parent, ordered children, a place, an active flag, and components. The scene owns its
/// roots, an object owns its children and components; everybody else holds a `Ref`.
///
/// A template is a scene object that never runs; `Instantiate` copies any object, templates and live ones alike.
class SceneObject final : public Linked {
public:
    /// A new object in the active scene, or below a parent.
    static SceneObject& Make(std::string name, SceneObject* parent = nullptr);
    /// The root of a template. What is made below it, and the components added to it, never run either.
    static std::unique_ptr<SceneObject> MakeTemplate(std::string name);
    ~SceneObject() override;

    const std::string& Name() const { return m_Name; }
    void SetName(std::string name) { m_Name = std::move(name); }
    const std::string& Tag() const { return m_Tag; }
    void SetTag(std::string tag) { m_Tag = std::move(tag); }
    bool IsTemplate() const { return m_IsTemplate; }

    // --- tree
    SceneObject* Parent() const { return m_Parent; }
    SceneObject& Root();
    /// Null makes it a root of the active scene. Local place and turn stay, unless the world place shall.
    void SetParent(SceneObject* parent, bool keepsWorldPlace = false);
    int ChildCount() const { return static_cast<int>(m_Children.size()); }
    SceneObject& Child(int index) const;
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    /// The first one below with this name, in hierarchy order, inactive ones included. A path "a/b" looks for b below
    /// a.
    SceneObject* Find(std::string_view name) const;

    // --- activity
    bool IsActiveSelf() const { return m_IsActive; }
    bool IsActive() const;  ///< together with all parents
    void SetActive(bool active);

    // --- place: y grows upwards; turns are degrees about x, y and z, counter-clockwise, first z, then x, then y
    const Vector3& Position() const;
    void SetPosition(const Vector3& position);
    const Vector3& Turn() const { return m_Turn; }
    void SetTurn(const Vector3& turn);
    const Vector3& Scale() const { return m_Scale; }
    void SetScale(const Vector3& scale);
    /// Without this object's own running animation, so that setting it back changes nothing.
    Vector3 WorldPosition() const;
    void SetWorldPosition(const Vector3& position);
    /// From this object's space to the world, running animations included.
    const glm::mat4& WorldMatrix() const;

    // --- interface objects: the layout decides the position
    bool HasLayout() const { return m_Layout.has_value(); }
    const LayoutRect& Layout() const;
    void SetLayout(const LayoutRect& layout);
    /// The rectangle in its own space, the pivot at 0, 0.
    Rect LocalRect() const;

    // --- looks
    float Opacity() const { return m_Opacity; }
    void SetOpacity(float opacity);
    const Motion& GetMotion() const { return m_Motion; }
    void SetMotion(const Motion& motion);
    /// Feels the pointer, so that nothing behind it does.
    bool IsSolid() const { return m_IsSolid; }
    void SetSolid(bool solid) { m_IsSolid = solid; }
    /// What is below shows only inside the rectangle.
    bool Clips() const { return m_Clips; }
    void SetClips(bool clips);

    // --- components
    template <class T>
    T& AddComponent() {
        return static_cast<T&>(AddComponent(ComponentTypeOf<T>()));
    }
    Component& AddComponent(const ComponentType& type);
    /// The first of that class on this object, or null.
    template <class T>
    T* Get() const {
        for (const auto& component : m_Components)
            if (auto* found = dynamic_cast<T*>(component.get()))
                return found;
        return nullptr;
    }
    /// The first on this object or below, in hierarchy order; inactive objects count only when asked for.
    template <class T>
    T* GetBelow(bool withInactive = false) const {
        if (T* found = Get<T>())
            return found;
        for (const auto& child : m_Children)
            if (withInactive || child->m_IsActive)
                if (T* found = child->GetBelow<T>(withInactive))
                    return found;
        return nullptr;
    }
    template <class T>
    std::vector<T*> GetAllBelow(bool withInactive = false) const {
        std::vector<T*> found;
        Collect(found, withInactive);
        return found;
    }
    /// The first on this object or above.
    template <class T>
    T* GetAbove() const {
        for (const SceneObject* object = this; object; object = object->m_Parent)
            if (T* found = object->Get<T>())
                return found;
        return nullptr;
    }
    const std::vector<std::unique_ptr<Component>>& Components() const { return m_Components; }

    /// Calls the method on every component of this object that has it; answers whether any had.
    bool Send(std::string_view method, const Argument& argument = {});

private:
    friend class Lifecycle;
    friend class LoadedScenes;
    friend class Copying;
    friend class Component;
    friend SceneObject& Instantiate(const SceneObject& original, SceneObject* parent);
    SceneObject(std::string name, bool isTemplate);

    using Objects = std::vector<std::unique_ptr<SceneObject>>;
    static Objects& ChildrenOf(SceneObject* parent);  ///< null stands for the scene
    static SceneObject& Put(std::unique_ptr<SceneObject> object, SceneObject* parent);
    void RequireOwner() const;  ///< throws for the root of a template, which neither the scene nor a parent owns
    std::unique_ptr<SceneObject> TakeOut();
    Component& MakeComponent(const ComponentType& type);  ///< without a life yet
    bool IsDoomed() const;                                ///< together with all parents

    void Displace();
    void WorkOutPlace() const;
    glm::mat4 LocalMatrix(const Motion& motion) const;
    glm::mat4 ParentMatrix() const;
    glm::mat4 RestMatrix() const;  ///< to the world, without this object's own running animation
    void SetRestMatrix(const glm::mat4& matrix);

    Vector2 LayoutSize() const;
    Vector2 LayoutPlace() const;
    Rect RectAround() const;
    LayoutPart* PlacingPart() const;  ///< the component of the parent that says where this object lies

    template <class T>
    void Collect(std::vector<T*>& found, bool withInactive) const {
        for (const auto& component : m_Components)
            if (auto* match = dynamic_cast<T*>(component.get()))
                found.push_back(match);
        for (const auto& child : m_Children)
            if (withInactive || child->m_IsActive)
                child->Collect(found, withInactive);
    }

    std::string m_Name;
    std::string m_Tag;
    SceneObject* m_Parent = nullptr;
    std::vector<std::unique_ptr<SceneObject>> m_Children;
    std::vector<std::unique_ptr<Component>> m_Components;

    mutable Vector3 m_Position{0, 0, 0};  ///< the layout decides it, where there is one
    Vector3 m_Turn{0, 0, 0};
    Vector3 m_Scale{1, 1, 1};
    std::optional<LayoutRect> m_Layout;
    Motion m_Motion;
    float m_Opacity = 1;
    bool m_IsActive = true;
    bool m_IsSolid = false;
    bool m_Clips = false;
    bool m_IsTemplate = false;
    bool m_IsDoomed = false;  ///< destroyed, and gone at the end of the frame
    bool m_IsKept = false;    ///< this root outlives its scene

    struct WorldPlace;
    mutable bool m_IsPlaced = false;              ///< nothing above has moved since `m_World` was worked out
    mutable std::unique_ptr<WorldPlace> m_World;  ///< made when it is first asked for
};

/// A copy below a parent, or in the active scene. Its components' `Created` have run when the call returns.
SceneObject& Instantiate(const SceneObject& original, SceneObject* parent = nullptr);
template <class T>
T& Instantiate(const Ref<T>& original, SceneObject* parent = nullptr) {
    return *Instantiate(original->Object(), parent).template Get<T>();
}

/// No step, routine or clip event any more; the object and everything below stay usable until the end of the frame.
void Destroy(SceneObject& object);
void Destroy(Component& component);
/// At once. For scene changes and the few places that need it.
void DestroyNow(SceneObject& object);

}  // namespace voyage
