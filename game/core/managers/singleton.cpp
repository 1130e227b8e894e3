/*
 * Holds the steps of a singleton's life that don't depend on its class; the template passes in its
 * state, a class name and a type test. `FindOrMake` fills the state on demand, `Register` claims
 * it for a created component and `Unregister` gives it up. The quitting flag that `Unregister`
 * sets blocks `Instance` until another one registers.
 */
#include "game/core/managers/singleton.h"

#include <stdexcept>
#include <string>

#include "engine/engine.h"
#include "engine/scene/scenes.h"

namespace voyage {
namespace {

// Goes depth first, an object's own components before its children. An inactive object hides all
// that is below it.
Component* FindBelow(const SceneObject& object, bool (*isOne)(const Component&)) {
    if (!object.IsActiveSelf())
        return nullptr;
    for (const auto& component : object.Components())
        if (isOne(*component))
            return component.get();
    for (int i = 0; i < object.ChildCount(); ++i)
        if (Component* found = FindBelow(object.Child(i), isOne))
            return found;
    return nullptr;
}

}  // namespace

void SingletonSteps::FindOrMake(SingletonState& state, const char* className, bool (*isOne)(const Component&)) {
    for (const SceneObject* root : Scenes::Roots())
        if (Component* found = FindBelow(*root, isOne)) {
            state._instance = found;
            return;
        }
    const ComponentType* type = Engine::Get().Types().Find(className);
    if (!type)
        throw std::logic_error(std::string(className) + " is in no list of component types");
    state._instance = &SceneObject::Make(className).AddComponent(*type);
}

bool SingletonSteps::Register(SingletonState& state, Component& instance) {
    // The first one wins. The same instance may register again, as one that `FindOrMake` has
    // already noted.
    if (state._instance && state._instance.Get() != &instance) {
        Destroy(instance.Object());
        return false;
    }
    state._instance = &instance;
    if (state.m_DontDestroyOnLoad)
        Scenes::Keep(instance.Object());
    state.applicationIsQuitting = false;
    return true;
}

void SingletonSteps::Unregister(SingletonState& state, const Component& instance) {
    state.applicationIsQuitting = true;
    if (state._instance.Get() == &instance)
        state._instance = nullptr;
}

}  // namespace voyage
