#pragma once

#include "engine/base/service.h"
#include "engine/scene/scenes.h"

namespace voyage {

/// Owns the roots of the loaded scene and of what outlives it, and changes scenes. What the functions of `Scenes`
/// answer is kept here.
class LoadedScenes : public Service<LoadedScenes> {
public:
    std::shared_ptr<SceneLoading> Load(std::string_view name);
    /// At the end of a frame. Answers whether a scene has come.
    bool Change();
    /// Ends everything, kept roots too.
    void Clear();
    void Keep(SceneObject& object);

    std::vector<std::unique_ptr<SceneObject>> m_Roots;
    std::string m_ActiveName;
    SceneSource m_Source;
    Vector2 m_ViewSize{1024, 576};

private:
    struct Coming {
        std::string m_Name;
        std::unique_ptr<SceneObject> m_Scene;  ///< holds the roots, which have no life yet
        std::shared_ptr<SceneLoading> m_Loading;
    };
    void DestroyRoots(bool withKept);
    void Awaken(SceneObject& scene);

    std::vector<Coming> m_Coming;
};

}  // namespace voyage
