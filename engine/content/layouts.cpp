/*
 * Builds object trees from layouts on first request and keeps them by name, templates and scenes
 * in separate maps. Both lookups end in Build, which makes the objects, stores the root and then
 * connects the pieces. Connecting can lead back into Template for another name.
 */
#include "engine/content/layouts.h"

#include "engine/content/layout_connector.h"
#include "engine/scene/scene_object.h"

namespace voyage {

SceneObject* Layouts::Template(std::string_view name) {
    if (const auto known = m_Templates.find(name); known != m_Templates.end())
        return known->second.get();
    const Element* element = m_Files.Template(name);
    // A tag that is neither plain nor a known type stores nothing, so a later call looks it up
    // afresh.
    if (!element || !(element->IsPlain() || m_Files.Types().Find(element->m_Tag)))
        return nullptr;
    return Build(name, *element, m_Files.Locate(name).starts_with("objects/"), m_Templates);
}

SceneObject* Layouts::Scene(std::string_view name) {
    if (const auto known = m_Scenes.find(name); known != m_Scenes.end())
        return known->second.get();
    const std::optional<Element> element = m_Files.Scene(name);
    return element ? Build(name, *element, true, m_Scenes) : nullptr;
}

SceneObject* Layouts::Build(std::string_view name, const Element& element, bool isInWorld, Built& all) {
    Pieces pieces;
    // The map becomes the owner of the released root; callers only borrow the pointer.
    SceneObject* root = MakeObjects(element, isInWorld, m_Files, m_Problems, pieces).release();
    // Kept before it is connected, so that templates may refer to each other.
    all.emplace(name, root);
    LayoutConnector(
        pieces, [this](std::string_view other) { return Template(other); }, m_Problems)
        .Connect();
    if (m_Inspect)
        m_Inspect(pieces);
    return root;
}

}  // namespace voyage
