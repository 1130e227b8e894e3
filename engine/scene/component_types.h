#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// What the engine knows of a component class.
struct ComponentType {
    const char* m_Name;
    std::unique_ptr<Component> (*m_Make)();
};

template <class T>
const ComponentType& ComponentTypeOf() {
    static const ComponentType type{ClassName(typeid(T).name()),
                                    []() -> std::unique_ptr<Component> { return std::make_unique<T>(); }};
    return type;
}

/// The component classes that content can name, each by its class name. Every group of classes has one short function
/// that adds its own.
class ComponentTypes {
public:
    template <class T>
    void Add() {
        m_Types.push_back({&ComponentTypeOf<T>(), false});
    }
    /// A class that is still to come: it answers plainly, and what `needs` it in a layout stays hidden.
    template <class T>
    void AddPlaceholder() {
        m_Types.push_back({&ComponentTypeOf<T>(), true});
    }
    /// Null when there is none.
    const ComponentType* Find(std::string_view name) const;
    /// Whether the class exists and is no placeholder.
    bool IsBuilt(std::string_view name) const;
    std::vector<std::string> Names() const;

private:
    struct Entry {
        const ComponentType* m_Type;
        bool m_IsPlaceholder;
    };
    std::vector<Entry> m_Types;
};

}  // namespace voyage
