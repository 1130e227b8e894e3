#pragma once

#include <typeinfo>

#include "engine/base/per_run.h"
#include "engine/scene/component.h"

namespace voyage {

/// What a manager class knows of its one instance.
struct SingletonState {
    Ref<Component> _instance;
    bool m_DontDestroyOnLoad = false;    ///< the hierarchy that holds the instance outlives its scene
    bool applicationIsQuitting = false;  ///< the instance is gone, and none is made on demand
};

/// With what a manager ends.
enum class Lifetime { SCENE, GAME };

/// Base of the managers, written `class ShopManager : public Singleton<ShopManager>`. Each class has one instance,
/// which a scene brings along or the first call of `Instance` makes. It ends with its scene, unless its class or
/// another one below the same root says `Lifetime::GAME`; from then on there is none until a scene brings a new one.
template <class T, Lifetime LIFETIME = Lifetime::SCENE>
class Singleton : public Component {
public:
    static Ref<T> Instance();
    /// Whether there is one now; never makes one.
    static bool Exists() { return !ms_Singleton->applicationIsQuitting && ms_Singleton->_instance; }
    static bool IsDestroyed() { return ms_Singleton->applicationIsQuitting && !ms_Singleton->_instance; }

protected:
    void Created() override;
    void Destroyed() override;

    static inline PerRun<SingletonState> ms_Singleton;
    bool destroyingDuplicate = false;  ///< surplus, and already on its way out
};

namespace SingletonSteps {
/// Finds the instance among the active objects, or makes it on an object named after the class.
void FindOrMake(SingletonState& state, const char* className, bool (*isOne)(const Component&));
/// False for a duplicate, whose object it destroys.
bool Register(SingletonState& state, Component& instance);
void Unregister(SingletonState& state, const Component& instance);
}  // namespace SingletonSteps

template <class T, Lifetime LIFETIME>
Ref<T> Singleton<T, LIFETIME>::Instance() {
    SingletonState& state = *ms_Singleton;
    if (state.applicationIsQuitting)
        return {};
    if (!state._instance)
        SingletonSteps::FindOrMake(state, ClassName(typeid(T).name()),
                                   [](const Component& c) { return dynamic_cast<const T*>(&c) != nullptr; });
    return static_cast<T*>(state._instance.Get());
}

template <class T, Lifetime LIFETIME>
void Singleton<T, LIFETIME>::Created() {
    ms_Singleton->m_DontDestroyOnLoad = LIFETIME == Lifetime::GAME;
    destroyingDuplicate = !SingletonSteps::Register(*ms_Singleton, *this);
}

template <class T, Lifetime LIFETIME>
void Singleton<T, LIFETIME>::Destroyed() {
    if (!destroyingDuplicate)
        SingletonSteps::Unregister(*ms_Singleton, *this);
}

}  // namespace voyage
