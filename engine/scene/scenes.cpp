/*
 * Holds the roots of the running scene, replaces them when another scene is due, and searches
 * them. Load copies the template at once and queues the copy; Change later destroys the roots that
 * aren't kept, moves the new ones in and marks the loading as done. The functions in Scenes pass
 * on to the one LoadedScenes, whose roots, active name and view size they share. Searches skip an
 * inactive object together with everything below it.
 */
#include "engine/scene/scenes.h"

#include <utility>

#include "engine/base/fatal_error.h"
#include "engine/scene/changes.h"
#include "engine/scene/copying.h"
#include "engine/scene/lifecycle.h"
#include "engine/scene/loaded_scenes.h"

namespace voyage {
namespace {

// Goes depth first: an object comes before its children, and a child's whole subtree before the
// next child.
SceneObject* FindActive(SceneObject& tree, std::string_view name) {
    if (!tree.IsActiveSelf())
        return nullptr;
    if (tree.Name() == name)
        return &tree;
    for (int i = 0; i < tree.ChildCount(); ++i)
        if (SceneObject* found = FindActive(tree.Child(i), name))
            return found;
    return nullptr;
}

void CollectTagged(SceneObject& tree, std::string_view tag, std::vector<SceneObject*>& found) {
    if (!tree.IsActiveSelf())
        return;
    if (tree.Tag() == tag)
        found.push_back(&tree);
    for (int i = 0; i < tree.ChildCount(); ++i)
        CollectTagged(tree.Child(i), tag, found);
}

}  // namespace

std::shared_ptr<SceneLoading> LoadedScenes::Load(std::string_view name) {
    // Without a source every name is unknown. The throw comes before anything is queued.
    const SceneObject* scene = m_Source ? m_Source(name) : nullptr;
    if (!scene)
        throw ContentError("there is no scene " + std::string(name));
    auto loading = std::make_shared<SceneLoading>();
    m_Coming.push_back({std::string(name), Copying().Copy(*scene, false), loading});
    return loading;
}

bool LoadedScenes::Change() {
    if (m_Coming.empty())
        return false;
    // The queue is emptied before the walk, so a Load called while a scene begins or ends lands in
    // a fresh queue and waits for the next Change. Of several queued scenes each one begins in
    // turn and is then destroyed for the next, except for its kept roots.
    for (const Coming& coming : std::exchange(m_Coming, {})) {
        DestroyRoots(false);
        m_ActiveName = coming.m_Name;
        Awaken(*coming.m_Scene);
        coming.m_Loading->m_IsDone = true;
    }
    return true;
}

void LoadedScenes::Awaken(SceneObject& scene) {
    std::vector<SceneObject*> roots;
    // All roots are in place before Begin sees the first, so objects can find each other across
    // roots from the start.
    for (auto& root : std::exchange(scene.m_Children, {}))
        roots.push_back(&SceneObject::Put(std::move(root), nullptr));
    Lifecycle::Get().Begin(roots);
}

void LoadedScenes::Clear() {
    DestroyRoots(true);
    // Bury has to take the object out of m_Roots, or this would not end.
    while (!m_Roots.empty())  // made by hooks of what has just ended
        Lifecycle::Get().Bury(*m_Roots.back());
    Lifecycle::Get().FreeDestroyed();
}

void LoadedScenes::Keep(SceneObject& object) {
    // The mark goes on the root because DestroyRoots looks at nothing below it.
    object.Root().m_IsKept = true;
}

void LoadedScenes::DestroyRoots(bool withKept) {
    // Gathered first, as destroying may change m_Roots during the walk. Each Ref is tested again
    // below, since the end of one root may have taken another with it.
    std::vector<Ref<SceneObject>> roots;
    for (const auto& root : m_Roots)
        if (withKept || !root->m_IsKept)
            roots.emplace_back(root.get());
    for (const auto& root : roots)
        if (root)
            DestroyNow(*root);
}

void Scenes::SetSource(SceneSource source) {
    LoadedScenes::Get().m_Source = std::move(source);
}
std::shared_ptr<SceneLoading> Scenes::Load(std::string_view name) {
    return LoadedScenes::Get().Load(name);
}
const std::string& Scenes::ActiveName() {
    return LoadedScenes::Get().m_ActiveName;
}

void Scenes::Keep(SceneObject& object) {
    LoadedScenes::Get().Keep(object);
}

std::vector<SceneObject*> Scenes::Roots() {
    std::vector<SceneObject*> roots;
    for (const auto& root : LoadedScenes::Get().m_Roots)
        roots.push_back(root.get());
    return roots;
}

Vector2 Scenes::ViewSize() {
    return LoadedScenes::Get().m_ViewSize;
}
void Scenes::SetViewSize(Vector2 size) {
    // Goes through Changes because layouts remember sizes that depend on the view.
    Changes::Set(LoadedScenes::Get().m_ViewSize, size);
}

SceneObject* Scenes::Find(std::string_view name) {
    for (SceneObject* root : Roots())
        if (SceneObject* found = FindActive(*root, name))
            return found;
    return nullptr;
}

std::vector<SceneObject*> Scenes::FindTagged(std::string_view tag) {
    std::vector<SceneObject*> found;
    for (SceneObject* root : Roots())
        CollectTagged(*root, tag, found);
    return found;
}

}  // namespace voyage
