#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/service.h"

namespace voyage {

class Bundle;
class ComponentTypes;
class SceneObject;

/// The content folder: layouts as templates to copy, everything else as files. Paths are relative to the folder, with
/// "/", and never lead out of it. Lives as long as the engine.
class Content : public Service<Content> {
public:
    /// Layouts may name the classes in `types`; more may be added later.
    Content(std::filesystem::path folder, const ComponentTypes& types);
    ~Content();

    /// The window or piece of that name, for `Instantiate`: "PausePopup". Read when it is first asked for. Null when
    /// there is none or when it cannot be built, which is reported as an error.
    static SceneObject* Template(std::string_view name);
    /// What a scene holds: its children are the scene's roots. Null when there is none.
    static SceneObject* Scene(std::string_view name);

    /// Text or bytes of a file; nothing when there is none.
    static std::optional<std::string> Read(std::string_view path);
    static bool Has(std::string_view path);
    /// Names of the files in a folder that end like this, in alphabetical order.
    static std::vector<std::string> ListFiles(std::string_view folder, std::string_view ending);
    /// What the bundle has and the folder lacks can be used from now on.
    static void Add(const Bundle& bundle);

private:
    struct Parts;
    std::unique_ptr<Parts> m_Parts;
};

}  // namespace voyage
