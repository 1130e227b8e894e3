#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/content/layout_files.h"
#include "engine/content/layout_pieces.h"

namespace voyage {

/// Every template and scene that was built from its layout, ready to be copied.
class Layouts {
public:
    /// Sees each layout once, when it is connected.
    using Inspect = std::function<void(const Pieces&)>;

    Layouts(const ContentFolder& folder, const ComponentTypes& types, Problems& problems, Inspect inspect = {})
        : m_Problems(problems), m_Inspect(std::move(inspect)), m_Files(folder, types, problems) {}

    LayoutFiles& Files() { return m_Files; }
    /// Null when there is no file of that name, or when its class is still to come.
    SceneObject* Template(std::string_view name);
    /// What a scene holds: its children are the roots. Null when there is none.
    SceneObject* Scene(std::string_view name);

private:
    using Built = std::map<std::string, std::unique_ptr<SceneObject>, std::less<>>;
    SceneObject* Build(std::string_view name, const Element& element, bool isInWorld, Built& all);

    Problems& m_Problems;
    Inspect m_Inspect;
    LayoutFiles m_Files;
    Built m_Templates;
    Built m_Scenes;
};

}  // namespace voyage
