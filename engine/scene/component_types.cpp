/*
 * Maps class names to type entries by view and pointer alone, so each entry must outlive the map;
 * adding a name again replaces its earlier entry.
 */
#include "engine/scene/component_types.h"

namespace voyage {

void ComponentTypes::Add(const ComponentType& type) {
    m_Types[type.m_Name] = &type;
}

const ComponentType* ComponentTypes::Find(std::string_view name) const {
    const auto found = m_Types.find(name);
    return found == m_Types.end() ? nullptr : found->second;
}

std::vector<std::string> ComponentTypes::Names() const {
    std::vector<std::string> names;
    for (const auto& [name, entry] : m_Types)
        names.emplace_back(name);
    return names;
}

}  // namespace voyage
