#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/scene_object.h"

namespace voyage {

/// A scene on its way in. The old scene stands until the new one is complete.
class SceneLoading {
public:
    bool IsDone() const { return m_IsDone; }
    float Progress() const { return m_IsDone ? 1.0f : 0.0f; }

private:
    friend class LoadedScenes;
    bool m_IsDone = false;
};

/// Finds what a scene holds: a template whose children are the roots. Null when there is no such scene.
using SceneSource = std::function<const SceneObject*(std::string_view name)>;

/// The loaded scene and what outlives it.
namespace Scenes {
void SetSource(SceneSource source);
/// Replaces the scene at the end of this frame. An unknown name is an error, and nothing changes.
std::shared_ptr<SceneLoading> Load(std::string_view name);
const std::string& ActiveName();
/// The whole hierarchy below the object's root survives every scene change.
void Keep(SceneObject& object);
std::vector<SceneObject*> Roots();

/// Interface objects without a parent that has a layout lie in the view, 0, 0 in its middle. The drawing sets its size.
Vector2 ViewSize();
void SetViewSize(Vector2 size);

/// Among active objects.
SceneObject* Find(std::string_view name);
std::vector<SceneObject*> FindTagged(std::string_view tag);
template <class T>
T* FindComponent() {
    for (SceneObject* root : Roots())
        if (root->IsActiveSelf())
            if (T* found = root->GetBelow<T>())
                return found;
    return nullptr;
}
}  // namespace Scenes

}  // namespace voyage
