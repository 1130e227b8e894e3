/*
 * Copies a tree of scene objects in two passes. The first builds the whole new tree with freshly
 * made components and notes each original with its copy in `m_Pairs`; the second copies the
 * described members. References need this order, since one may lead to a part of the tree that is
 * built later. `Instantiate` runs both passes, puts the result in its place and only then lets it
 * come to life.
 */
#include "engine/scene/copying.h"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/lifecycle.h"
#include "engine/scene/member_list.h"

namespace voyage {
namespace {

template <class T>
void Assign(void* to, const void* from) {
    *static_cast<T*>(to) = *static_cast<const T*>(from);
}

}  // namespace

std::unique_ptr<SceneObject> Copying::Copy(const SceneObject& original, bool isTemplate) {
    auto copy = CopyTree(original, isTemplate);
    // `FindCopy` searches by halving, so the pairs must be in order before the first reference is
    // copied.
    std::sort(m_Pairs.begin(), m_Pairs.end());
    // Components are matched by index, so `CopyTree` has to make them in the order of the
    // original.
    for (const auto& [from, to] : m_Pairs)
        for (std::size_t i = 0; i < from->m_Components.size(); ++i)
            CopyMembers(*from->m_Components[i], *to->m_Components[i]);
    return copy;
}

std::unique_ptr<SceneObject> Copying::CopyTree(const SceneObject& original, bool isTemplate) {
    std::unique_ptr<SceneObject> copy(new SceneObject(original.m_Name, isTemplate));
    copy->m_Tag = original.m_Tag;
    copy->m_Position = original.m_Position;
    copy->m_Turn = original.m_Turn;
    copy->m_Scale = original.m_Scale;
    copy->m_Layout = original.m_Layout;
    copy->m_Opacity = original.m_Opacity;
    copy->m_IsActive = original.m_IsActive;
    copy->m_IsSolid = original.m_IsSolid;
    copy->m_Clips = original.m_Clips;
    for (const auto& component : original.m_Components)
        copy->MakeComponent(component->Type()).SetEnabled(component->IsEnabled());
    for (const auto& child : original.m_Children) {
        copy->m_Children.push_back(CopyTree(*child, isTemplate));
        copy->m_Children.back()->m_Parent = copy.get();
    }
    // Children are noted before their parent here; the order does not matter, as `Copy` sorts the
    // pairs afterwards.
    m_Pairs.emplace_back(&original, copy.get());
    return copy;
}

template <class Described>
void Copying::CopyMembers(Described& from, Described& to) {
    const MemberList fromList(from), toList(to);
    // Members are matched by position alone, so an object whose description depends on its state
    // could pair unlike members; differing counts stop the copy.
    if (fromList.All().size() != toList.All().size())
        throw std::logic_error("a copy describes other members than its original");
    // Members marked `STATE` keep the value that the new component was made with.
    for (std::size_t i = 0; i < fromList.All().size(); ++i)
        if (const Member& member = fromList.All()[i]; member.m_Use != MemberUse::STATE)
            CopyValue(*member.m_Type, member.m_Value, toList.All()[i].m_Value);
}

void Copying::CopyValue(const ValueType& type, void* from, void* to) {
    switch (type.m_Shape) {
        case Shape::BOOL:
            return Assign<bool>(to, from);
        case Shape::INT:
            return Assign<int>(to, from);
        case Shape::LONG:
            return Assign<std::int64_t>(to, from);
        case Shape::FLOAT:
            return Assign<float>(to, from);
        case Shape::DOUBLE:
            return Assign<double>(to, from);
        case Shape::TEXT:
            return Assign<std::string>(to, from);
        case Shape::VECTOR2:
            return Assign<Vector2>(to, from);
        case Shape::VECTOR3:
            return Assign<Vector3>(to, from);
        case Shape::COLOR:
            return Assign<Color>(to, from);
        case Shape::ASSET:
            return static_cast<const AssetType&>(type).m_Copy(to, from);
        // The size of an enumeration is not known here, so its value goes through the type's own
        // getter and setter instead of a cast.
        case Shape::ENUMERATION: {
            const auto& words = static_cast<const EnumerationType&>(type);
            return words.m_Set(to, words.m_Get(from));
        }
        case Shape::REFERENCE:
            return CopyReference(static_cast<const ReferenceType&>(type), from, to);
        case Shape::RECORD: {
            const auto& record = static_cast<const RecordType&>(type);
            return CopyMembers(record.m_Get(from), record.m_Get(to));
        }
        case Shape::LIST: {
            const auto& list = static_cast<const ListType&>(type);
            const std::size_t count = list.m_Count(from);
            // The target list takes its new length first, so that `m_At(to, i)` has an element to
            // give for each index.
            list.m_Resize(to, count);
            for (std::size_t i = 0; i < count; ++i)
                CopyValue(*list.m_Element, list.m_At(from, i), list.m_At(to, i));
        }
    }
}

void Copying::CopyReference(const ReferenceType& type, const void* from, void* to) {
    Linked* target = type.m_Get(from);
    // Null comes this way too, whatever the reference takes: no pair has a null original, so null
    // is set again. An object outside the copied tree has no pair either and stays the target.
    if (!target || type.m_TakesObject) {
        auto* object = static_cast<SceneObject*>(target);
        SceneObject* copy = FindCopy(object);
        type.m_Set(to, copy ? copy : object, nullptr);
        return;
    }
    auto* component = static_cast<Component*>(target);
    // A component is found again by its place among its siblings: the third one of an original has
    // index 2 and becomes `m_Components[2]` of the copy. Without a copy of its object, the
    // reference keeps the original component.
    if (const SceneObject* copy = FindCopy(&component->Object())) {
        const auto& siblings = component->Object().m_Components;
        const auto place =
            std::find_if(siblings.begin(), siblings.end(), [&](const auto& other) { return other.get() == component; });
        component = copy->m_Components[place - siblings.begin()].get();
    }
    type.m_Set(to, &component->Object(), component);
}

SceneObject* Copying::FindCopy(const SceneObject* original) const {
    const auto place = std::lower_bound(m_Pairs.begin(), m_Pairs.end(), original,
                                        [](const auto& pair, const SceneObject* key) { return pair.first < key; });
    return place != m_Pairs.end() && place->first == original ? place->second : nullptr;
}

SceneObject& Instantiate(const SceneObject& original, SceneObject* parent) {
    // A copy placed under a template becomes part of that template, so its components are not
    // brought to life.
    const bool isTemplate = parent && parent->IsTemplate();
    auto owned = Copying().Copy(original, isTemplate);
    owned->SetName(original.Name() + "(Clone)");
    SceneObject& copy = SceneObject::Put(std::move(owned), parent);
    if (!isTemplate)
        Lifecycle::Get().Begin({&copy});
    return copy;
}

}  // namespace voyage
