#include "engine/content/layouts.h"

#include "engine/content/layout_connector.h"
#include "engine/scene/scene_object.h"

namespace voyage {

SceneObject* Layouts::Template(std::string_view name) {
    if (const auto known = m_Templates.find(name); known != m_Templates.end())
        return known->second.get();
    const Element* element = m_Files.Template(name);
    if (!element || !IsBuilt(*element))
        return nullptr;
    // Kept before it is connected, so that templates may refer to each other.
    std::unique_ptr<SceneObject>& root = m_Templates[std::string(name)];
    Build(*element, m_Files.Locate(name).starts_with("objects/"), root);
    return root.get();
}

std::vector<std::unique_ptr<SceneObject>> Layouts::Scene(std::string_view name) {
    std::vector<std::unique_ptr<SceneObject>> roots;
    if (const std::optional<Element> element = m_Files.Scene(name)) {
        std::unique_ptr<SceneObject> scene;
        Build(*element, true, scene);
        while (scene->ChildCount() > 0)
            roots.push_back(scene->Child(0).TakeOut());
    }
    return roots;
}

bool Layouts::IsBuilt(const Element& root) const {
    return root.IsPlain() || m_Types.Find(root.m_Tag);
}

void Layouts::Build(const Element& element, bool isInWorld, std::unique_ptr<SceneObject>& root) {
    Pieces pieces;
    root = MakeObjects(element, isInWorld, m_Types, m_Problems, pieces);
    LayoutConnector(
        pieces, [this](std::string_view other) { return Template(other); }, m_Problems)
        .Connect();
    if (m_Inspect)
        m_Inspect(pieces);
}

}  // namespace voyage
