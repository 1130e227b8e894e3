/*
 * Gives the engine one place to ask for layouts and files. The static methods reach the single
 * `Content` through `Get`, so it has to exist before they are called. Files go straight to the
 * `ContentFolder`; layouts go through `Layouts`, and whatever problems that leaves behind are
 * reported as errors before the call returns.
 */
#include "engine/content/content.h"

#include "engine/base/log.h"
#include "engine/content/bundle.h"
#include "engine/content/layouts.h"
#include "engine/scene/scene_object.h"

namespace voyage {

struct Content::Parts {
    Parts(std::filesystem::path folder, const ComponentTypes& types)
        : m_Folder(std::move(folder)), m_Layouts(m_Folder, types, m_Problems) {}

    void ReportProblems() {
        for (const std::string& problem : m_Problems.Take())
            Errors::Report(problem);
    }

    // Members are built in this order, and `m_Layouts` is given the other two, so it has to stay
    // last.
    ContentFolder m_Folder;
    Problems m_Problems;
    Layouts m_Layouts;
};

Content::Content(std::filesystem::path folder, const ComponentTypes& types)
    : m_Parts(std::make_unique<Parts>(std::move(folder), types)) {}
// `Parts` is complete only in this file, and destroying the `unique_ptr` needs the complete type.
Content::~Content() = default;

SceneObject* Content::Template(std::string_view name) {
    Parts& parts = *Get().m_Parts;
    SceneObject* root = parts.m_Layouts.Template(name);
    // This general message is added only when no problem has been noted, so that it doesn't stand
    // beside the real cause.
    if (!root && parts.m_Problems.IsEmpty())
        parts.m_Problems.Add("no layout \"" + std::string(name) + "\", or its class is still to come" +
                             Suggest(name, parts.m_Layouts.Files().TemplateNames()));
    parts.ReportProblems();
    return root;
}

SceneObject* Content::Scene(std::string_view name) {
    Parts& parts = *Get().m_Parts;
    SceneObject* scene = parts.m_Layouts.Scene(name);
    parts.ReportProblems();
    return scene;
}

std::optional<std::string> Content::Read(std::string_view path) {
    return Get().m_Parts->m_Folder.Read(path);
}
bool Content::Has(std::string_view path) {
    return Get().m_Parts->m_Folder.Has(path);
}
// Lists what lies in the folder itself. Files added from a bundle can be read but don't show up
// here.
std::vector<std::string> Content::ListFiles(std::string_view folder, std::string_view ending) {
    return Get().m_Parts->m_Folder.ListFiles(folder, ending);
}
void Content::Add(const Bundle& bundle) {
    bundle.AddTo(Get().m_Parts->m_Folder);
}

}  // namespace voyage
