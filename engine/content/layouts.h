#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/layout_files.h"
#include "engine/content/layout_pieces.h"

namespace voyage {

/// Builds scene objects from layouts, and keeps the templates among them, ready to be copied.
class Layouts {
public:
    /// Sees each layout once, when it is connected.
    using Inspect = std::function<void(const Pieces&)>;

    Layouts(const ContentFolder& folder, const ComponentTypes& types, Problems& problems, Inspect inspect = {})
        : m_Types(types), m_Problems(problems), m_Inspect(std::move(inspect)), m_Files(folder, types, problems) {}

    LayoutFiles& Files() { return m_Files; }
    /// Null when there is no file of that name, or when its class is still to come.
    SceneObject* Template(std::string_view name);
    /// The roots of a scene, made anew; none when there is no scene of that name.
    std::vector<std::unique_ptr<SceneObject>> Scene(std::string_view name);
    /// Whether the class that a layout is made for exists.
    bool IsBuilt(const Element& root) const;

private:
    void Build(const Element& element, bool isInWorld, std::unique_ptr<SceneObject>& root);

    const ComponentTypes& m_Types;
    Problems& m_Problems;
    Inspect m_Inspect;
    LayoutFiles m_Files;
    std::map<std::string, std::unique_ptr<SceneObject>, std::less<>> m_Templates;
};

}  // namespace voyage
