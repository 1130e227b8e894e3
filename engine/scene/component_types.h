#pragma once

#include <concepts>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/layout_part.h"

namespace voyage {

/// What the engine knows of a component class.
struct ComponentType {
    const char* m_Name;
    std::unique_ptr<Component> (*m_Make)();
    LayoutPart* (*m_AsLayoutPart)(Component& component);  ///< null when the class takes no part in layouts
    std::uint8_t m_Steps;  ///< the steps that the class has, a bit each; the others cost nothing
    mutable std::optional<std::map<std::string_view, Method>> m_Methods = {};  ///< listed when first asked for

    static constexpr std::uint8_t FIXED = 1, FRAME = 2, LATE = 4;

    template <class T>
    static constexpr auto LayoutPartOf() -> LayoutPart* (*)(Component&) {
        if constexpr (std::derived_from<T, LayoutPart>)
            return [](Component& component) -> LayoutPart* { return static_cast<T*>(&component); };
        else
            return nullptr;
    }

    /// A step that no class on the way overrides still has the type that `Component` gave it.
    template <class T>
    static constexpr std::uint8_t StepsOf() {
        using Step = void (Component::*)();
        constexpr bool noFixed = requires {
            requires std::same_as<decltype(&T::FixedStep), Step>;
        };
        constexpr bool noFrame = requires {
            requires std::same_as<decltype(&T::FrameStep), Step>;
        };
        constexpr bool noLate = requires {
            requires std::same_as<decltype(&T::LateStep), Step>;
        };
        return (noFixed ? 0 : FIXED) | (noFrame ? 0 : FRAME) | (noLate ? 0 : LATE);
    }
};

template <class T>
const ComponentType& ComponentTypeOf() {
    static const ComponentType type{ClassName(typeid(T).name()),
                                    []() -> std::unique_ptr<Component> { return std::make_unique<T>(); },
                                    ComponentType::LayoutPartOf<T>(), ComponentType::StepsOf<T>()};
    return type;
}

/// The component classes that content can name, each by its class name. Every group of classes has one short function
/// that adds its own.
class ComponentTypes {
public:
    template <class T>
    void Add() {
        Add(ComponentTypeOf<T>());
    }
    /// Null when there is none.
    const ComponentType* Find(std::string_view name) const;
    std::vector<std::string> Names() const;

private:
    void Add(const ComponentType& type);

    std::map<std::string_view, const ComponentType*> m_Types;
};

}  // namespace voyage
