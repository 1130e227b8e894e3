#pragma once

#include <string_view>

#include "engine/base/ref.h"
#include "engine/scene/members.h"
#include "engine/scene/routine.h"

namespace voyage {

struct ComponentType;

/// A piece of behaviour on a scene object, which owns it. Override the steps that are needed, and call the base class
/// where it has some of its own.
///
/// Order: `Created` runs inside the call that makes the object, when the whole copy exists and its authored members are
/// filled. `Enabled` and `Disabled` follow the component's flag and the object's activity. `Started` runs once, before
/// the first step. `Destroyed` runs at the end of the frame in which the object was destroyed.
class Component : public Linked {
public:
    SceneObject& Object() const { return *m_Object; }
    const ComponentType& Type() const { return *m_Type; }

    /// Lists what content, scripts and other readers may see.
    virtual void Describe(Members&) {}

    bool IsEnabled() const { return m_IsEnabled; }
    /// A disabled component gets no steps; its routines, delayed calls and messages go on.
    void SetEnabled(bool enabled);
    /// Enabled, on an object that is active with all its parents, and not about to be destroyed.
    bool IsRunning() const;

    /// Runs the routine's first step at once.
    RoutineHandle StartRoutine(Routine routine);
    void StopAllRoutines();

    /// Calls a described method of this component after seconds of game time; 0 is the next frame.
    void CallLater(std::string_view method, float seconds, const Argument& argument = {});
    /// Takes back all delayed calls, or those of one method.
    void CancelCalls(std::string_view method = {});
    bool IsCallPending(std::string_view method) const;

    /// A described method, or null.
    const Method* FindMethod(std::string_view name);
    /// Calls a described method; false when there is none. Throws when it cannot take the argument.
    bool Call(std::string_view method, const Argument& argument = {});

protected:
    virtual void Created() {}
    virtual void Enabled() {}
    virtual void Started() {}
    virtual void FixedStep() {}
    virtual void FrameStep() {}
    virtual void LateStep() {}
    virtual void Disabled() {}
    virtual void Destroyed() {}

    virtual void ApplicationPaused(bool) {}
    virtual void ApplicationFocused(bool) {}
    virtual void ApplicationQuit() {}
    virtual void LowMemory() {}

    /// Overlaps of this object's `OverlapBox` with another's.
    virtual void OverlapBegan(SceneObject&) {}
    virtual void OverlapEnded(SceneObject&) {}

private:
    friend class SceneObject;
    friend class Lifecycle;
    friend class StepList;
    friend struct ComponentType;
    friend class Overlaps;

    SceneObject* m_Object = nullptr;
    const ComponentType* m_Type = nullptr;
    std::int32_t m_StepPlace = -1;  ///< in the list of those that get steps
    bool m_IsEnabled = true;
    bool m_IsCreated = false;  ///< between `Created` and `Destroyed`
    bool m_IsOn = false;       ///< between `Enabled` and `Disabled`
    bool m_HasStarted = false;
    bool m_IsDoomed = false;  ///< destroyed by itself, and gone at the end of the frame
};

}  // namespace voyage
