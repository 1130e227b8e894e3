#include "engine/content/content.h"

#include <map>

#include "engine/base/log.h"
#include "engine/content/layout_connector.h"
#include "engine/content/layout_files.h"
#include "engine/scene/scene_object.h"

namespace voyage {

struct Content::Parts {
    Parts(std::filesystem::path folder, const ComponentTypes& types)
        : m_Folder(std::move(folder)), m_Types(types), m_Files(m_Folder, types, m_Problems) {}

    SceneObject* Load(std::string_view name) {
        if (const auto known = m_Templates.find(name); known != m_Templates.end())
            return known->second.get();
        const Element* element = m_Files.Template(name);
        if (!element)
            return nullptr;
        return Build(std::string(name), *element, m_Templates, m_Files.Locate(name).starts_with("objects/"));
    }

    using Built = std::map<std::string, std::unique_ptr<SceneObject>, std::less<>>;

    /// Kept before it is connected, so that templates may refer to each other.
    SceneObject* Build(const std::string& name, const Element& element, Built& all, bool isInWorld) {
        Pieces pieces;
        SceneObject* root = (all[name] = MakeObjects(element, isInWorld, m_Types, m_Problems, pieces)).get();
        LayoutConnector(
            pieces, [this](std::string_view other) { return Load(other); }, m_Problems)
            .Connect();
        return root;
    }

    void ReportProblems() {
        for (const std::string& problem : m_Problems.Take())
            Errors::Report(problem);
    }

    ContentFolder m_Folder;
    const ComponentTypes& m_Types;
    Problems m_Problems;
    LayoutFiles m_Files;
    Built m_Templates;
    Built m_Scenes;
};

Content::Content(std::filesystem::path folder, const ComponentTypes& types)
    : m_Parts(std::make_unique<Parts>(std::move(folder), types)) {}
Content::~Content() = default;

SceneObject* Content::Template(std::string_view name) {
    Parts& parts = *Get().m_Parts;
    SceneObject* root = parts.Load(name);
    if (!root)
        parts.m_Problems.Add("no window or template \"" + std::string(name) + "\"" +
                             Suggest(name, parts.m_Files.TemplateNames()));
    parts.ReportProblems();
    return root;
}

SceneObject* Content::Scene(std::string_view name) {
    Parts& parts = *Get().m_Parts;
    if (const auto known = parts.m_Scenes.find(name); known != parts.m_Scenes.end())
        return known->second.get();
    const std::optional<Element> element = parts.m_Files.Scene(name);
    SceneObject* root = nullptr;
    if (element)
        root = parts.Build(std::string(name), *element, parts.m_Scenes, true);
    else
        parts.m_Problems.Add("no scene \"" + std::string(name) + "\"");
    parts.ReportProblems();
    return root;
}

std::optional<std::string> Content::Read(std::string_view path) {
    return Get().m_Parts->m_Folder.Read(path);
}
bool Content::Has(std::string_view path) {
    return Get().m_Parts->m_Folder.Has(path);
}
std::vector<std::string> Content::List(std::string_view folder) {
    return Get().m_Parts->m_Folder.List(folder);
}

}  // namespace voyage
