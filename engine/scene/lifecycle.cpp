/*
 * Drives components from creation to release through flags that are changed before the matching
 * hook runs, so that a hook may call back into this code. `Begin` creates and switches on, which
 * queues a component for `Start`; only after that does it get steps. Destruction marks and
 * silences first, while `FreeDestroyed` later runs the closing hooks, moves the owners into the
 * lists of gone things and finally frees them.
 */
#include "engine/scene/lifecycle.h"

#include <algorithm>
#include <utility>

#include "engine/scene/changes.h"
#include "engine/scene/delayed_calls.h"
#include "engine/scene/guarded_call.h"
#include "engine/scene/routines.h"
#include "engine/scene/scenes.h"

namespace voyage {
namespace {

enum class Among { ALL, ACTIVE_CHILDREN };

/// In hierarchy order. References, because each hook may take others away.
void Collect(const SceneObject& tree, Among among, std::vector<Ref<Component>>& found) {
    for (const auto& component : tree.Components())
        found.push_back(component.get());
    // The top object's components are taken whatever its state; `ACTIVE_CHILDREN` leaves out a
    // child that is itself switched off, with everything below it.
    for (int i = 0; i < tree.ChildCount(); ++i)
        if (among == Among::ALL || tree.Child(i).IsActiveSelf())
            Collect(tree.Child(i), among, found);
}

template <class Call>
void ForEach(const std::vector<Ref<Component>>& components, const Call& call) {
    // Each reference is looked at just before its call, so a component that an earlier hook
    // destroyed is passed over.
    for (const auto& component : components)
        if (Component* present = component.Get())
            call(*present);
}

}  // namespace

void Lifecycle::Begin(const std::vector<SceneObject*>& trees) {
    Components components;
    for (const SceneObject* tree : trees)
        Collect(*tree, Among::ALL, components);
    // Two rounds, so that `Created` has been called across all the trees before the first
    // `Enabled`, which may then rely on the other components.
    ForEach(components, [](Component& component) { Create(component); });
    ForEach(components, [this](Component& component) { Refresh(component); });
}

void Lifecycle::Begin(Component& component) {
    // `Created` may destroy its own component; the reference is then empty and the refresh is left
    // out.
    const Ref<Component> present = &component;
    Create(component);
    if (present)
        Refresh(component);
}

void Lifecycle::Create(Component& component) {
    if (!std::exchange(component.m_IsCreated, true))
        GuardedCall(component, "Created", [&] { component.Created(); });
}

void Lifecycle::Refresh(SceneObject& tree) {
    Components components;
    Collect(tree, Among::ACTIVE_CHILDREN, components);
    ForEach(components, [this](Component& component) {
        Refresh(component);
        // Routines stop when the object is inactive, but not when only the component was disabled.
        if (!component.m_Object->IsActive())
            Routines::Get().StopAll(component);
    });
}

void Lifecycle::Refresh(Component& component) {
    const bool isOn = component.m_IsCreated && component.m_IsEnabled && component.m_Object->IsActive();
    // The new state is stored before any hook, so a nested refresh compares with it and does not
    // repeat the same hook.
    const bool wasOn = std::exchange(component.m_IsOn, isOn);
    // Several refreshes before the first start can queue a component more than once; `Start`
    // passes over the repeats by `m_HasStarted`.
    if (isOn && !component.m_HasStarted)
        m_Starting.push_back(&component);
    m_Steps.Set(component, component.m_HasStarted && component.IsRunning());
    if (isOn == wasOn)
        return;
    Changes::Mark();
    if (isOn)
        GuardedCall(component, "Enabled", [&] { component.Enabled(); });
    else
        GuardedCall(component, "Disabled", [&] { component.Disabled(); });
}

void Lifecycle::DestroyLater(SceneObject& object) {
    object.RequireOwner();
    // A second request finds the flag set and does nothing. The first ends steps, routines and
    // delayed calls at once, while `Disabled` and `Destroyed` wait for `FreeDestroyed`.
    if (std::exchange(object.m_IsDoomed, true))
        return;
    m_DoomedObjects.push_back(&object);
    Silence(object);
}

void Lifecycle::DestroyLater(Component& component) {
    if (std::exchange(component.m_IsDoomed, true))
        return;
    m_DoomedComponents.push_back(&component);
    Silence(component);
}

void Lifecycle::DestroyNow(SceneObject& object) {
    object.RequireOwner();
    const Ref<SceneObject> present = &object;
    object.m_IsDoomed = true;
    Components components;
    Collect(object, Among::ALL, components);
    // Every component that is on hears `Disabled` before the first `Destroyed`, so none is
    // finished while others in the tree are still switched on.
    ForEach(components, [](Component& component) { SwitchOff(component); });
    ForEach(components, [](Component& component) { Finish(component); });
    if (present)  // else one of the hooks has done it
        Bury(object);
}

void Lifecycle::SwitchOff(Component& component) {
    if (std::exchange(component.m_IsOn, false))
        GuardedCall(component, "Disabled", [&] { component.Disabled(); });
}

void Lifecycle::Finish(Component& component) {
    // A component that was never created gets no `Destroyed`. Clearing the flag also keeps a later
    // `Refresh` from switching it on.
    if (std::exchange(component.m_IsCreated, false))
        GuardedCall(component, "Destroyed", [&] { component.Destroyed(); });
}

void Lifecycle::Bury(SceneObject& object) {
    Silence(object);
    // `TakeOut` hands over the ownership, which keeps the memory until `FreeDestroyed`; `Unlink`
    // then empties the references to the whole tree although it still exists.
    m_GoneObjects.push_back(object.TakeOut());
    Unlink(object);
    Changes::Mark();
}

void Lifecycle::Unlink(SceneObject& tree) {
    tree.Unlink();
    for (const auto& component : tree.m_Components)
        component->Unlink();
    for (const auto& child : tree.m_Children)
        Unlink(*child);
}

void Lifecycle::Silence(SceneObject& tree) {
    for (const auto& component : tree.m_Components)
        Silence(*component);
    for (const auto& child : tree.m_Children)
        Silence(*child);
}

void Lifecycle::Silence(Component& component) {
    m_Steps.Set(component, false);
    Routines::Get().StopAll(component);
    DelayedCalls::Get().Cancel(component, {});
}

void Lifecycle::FreeDestroyed() {
    // Closing hooks may doom more, so this repeats until both lists stay empty. Each list is
    // exchanged for an empty one before the walk, because adding to it during the walk would
    // invalidate the iterators.
    while (!m_DoomedObjects.empty() || !m_DoomedComponents.empty()) {
        ForEach(std::exchange(m_DoomedComponents, {}), [this](Component& component) { Remove(component); });
        for (const auto& object : std::exchange(m_DoomedObjects, {}))
            if (object)
                DestroyNow(*object);
    }
    // What was done to them since they went must not outlive them.
    for (const auto& object : m_GoneObjects)
        Silence(*object);
    for (const auto& component : m_GoneComponents)
        Silence(*component);
    m_GoneObjects.clear();
    m_GoneComponents.clear();
}

void Lifecycle::Remove(Component& component) {
    const Ref<Component> present = &component;
    SwitchOff(component);
    Finish(component);
    if (!present)
        return;
    auto& components = component.m_Object->m_Components;
    // The place is looked up only after the hooks, as they may have changed the list of
    // components.
    const auto place = std::find_if(components.begin(), components.end(),
                                    [&](const auto& other) { return other.get() == &component; });
    m_GoneComponents.push_back(std::move(*place));
    components.erase(place);
    component.Unlink();
    Changes::Mark();
}

void Lifecycle::Start() {
    // `Started` may add to `m_Starting` and move its storage, so the loop goes by index and reads
    // the size anew each time. A component switched off before its turn is dropped here, and
    // `Refresh` queues it again when it comes back on.
    for (std::size_t i = 0; i < m_Starting.size(); ++i) {  // what starts may bring others
        Component* component = m_Starting[i].Get();
        if (!component || component->m_HasStarted || !component->IsRunning())
            continue;
        component->m_HasStarted = true;
        // Steps are turned on before the hook, so that if `Started` disables its own component,
        // the refresh that follows has the last word.
        m_Steps.Set(*component, true);
        GuardedCall(*component, "Started", [&] { component->Started(); });
    }
    m_Starting.clear();
}

void Lifecycle::FixedStep() {
    m_Steps.ForEach(ComponentType::FIXED,
                    [](Component& component) { GuardedCall(component, "FixedStep", [&] { component.FixedStep(); }); });
}

void Lifecycle::FrameStep() {
    m_Steps.ForEach(ComponentType::FRAME,
                    [](Component& component) { GuardedCall(component, "FrameStep", [&] { component.FrameStep(); }); });
}

void Lifecycle::LateStep() {
    m_Steps.ForEach(ComponentType::LATE,
                    [](Component& component) { GuardedCall(component, "LateStep", [&] { component.LateStep(); }); });
}

template <class Call>
void Lifecycle::TellAll(const char* notice, const Call& call) {
    Components components;
    // `Collect` would take an inactive root as well, so roots are tested here. All receivers are
    // gathered before the first notice, which lets a hook change the roots.
    for (const SceneObject* root : Scenes::Roots())
        if (root->IsActiveSelf())
            Collect(*root, Among::ACTIVE_CHILDREN, components);
    ForEach(components, [&](Component& component) { GuardedCall(component, notice, [&] { call(component); }); });
}

void Lifecycle::TellPaused(bool isPaused) {
    TellAll("ApplicationPaused", [&](Component& component) { component.ApplicationPaused(isPaused); });
}
void Lifecycle::TellFocused(bool isFocused) {
    TellAll("ApplicationFocused", [&](Component& component) { component.ApplicationFocused(isFocused); });
}
void Lifecycle::TellQuit() {
    TellAll("ApplicationQuit", [](Component& component) { component.ApplicationQuit(); });
}
void Lifecycle::TellLowMemory() {
    TellAll("LowMemory", [](Component& component) { component.LowMemory(); });
}

}  // namespace voyage
