#pragma once

#include <memory>
#include <vector>

#include "engine/base/service.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/step_list.h"

namespace voyage {

/// Takes scene objects and components through their lives: calls their hooks and steps, each inside a guard, and frees
/// what was destroyed. Whatever leaves the scene stays in memory until the end of the frame, because its own code may
/// still be on the call stack.
class Lifecycle : public Service<Lifecycle> {
public:
    /// Copied or loaded trees come to life together.
    void Begin(const std::vector<SceneObject*>& trees);
    void Begin(Component& component);
    /// Something that decides whether these components run has changed.
    void Refresh(SceneObject& tree);
    void Refresh(Component& component);

    void DestroyLater(SceneObject& object);
    void DestroyLater(Component& component);
    void DestroyNow(SceneObject& object);
    /// Takes it out of the scene without any hook.
    void Bury(SceneObject& object);

    void FixedStep();
    void Start();
    void FrameStep();
    void LateStep();
    void FreeDestroyed();

    /// Notices of the application to every component on active objects.
    void TellPaused(bool isPaused);
    void TellFocused(bool isFocused);
    void TellQuit();
    void TellLowMemory();

private:
    using Components = std::vector<Ref<Component>>;

    static void Create(Component& component);
    static void SwitchOff(Component& component);
    static void Finish(Component& component);
    static void Unlink(SceneObject& tree);
    /// No step, routine or delayed call any more.
    void Silence(SceneObject& tree);
    void Silence(Component& component);
    void Remove(Component& component);
    template <class Call>
    void TellAll(const char* notice, const Call& call);

    StepList m_Steps;
    Components m_Starting;  ///< those that are on for the first time
    std::vector<Ref<SceneObject>> m_DoomedObjects;
    Components m_DoomedComponents;
    std::vector<std::unique_ptr<SceneObject>> m_GoneObjects;
    std::vector<std::unique_ptr<Component>> m_GoneComponents;
};

}  // namespace voyage
