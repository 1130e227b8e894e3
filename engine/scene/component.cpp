/*
 * Connects a component with the modules that serve it: `Lifecycle` for its enabled state,
 * `Routines` and `DelayedCalls` for work that goes on later. Methods called by name are looked up
 * in a table that is kept with the component's type.
 */
#include "engine/scene/component.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/log.h"
#include "engine/scene/delayed_calls.h"
#include "engine/scene/lifecycle.h"
#include "engine/scene/routines.h"

namespace voyage {
namespace {

/// A class may describe a method again that its base has described; the last one holds.
class MethodList : public Members {
public:
    explicit MethodList(std::map<std::string_view, voyage::Method>& methods) : m_Methods(methods) {}

private:
    void Visit(const Member&) override {}
    void VisitMethod(const voyage::Method& method) override { m_Methods.insert_or_assign(method.m_Name, method); }

    std::map<std::string_view, voyage::Method>& m_Methods;
};

}  // namespace

void Component::SetEnabled(bool enabled) {
    // Before `Created` the flag is merely stored, and setting the same value again does nothing.
    if (std::exchange(m_IsEnabled, enabled) != enabled && m_IsCreated)
        Lifecycle::Get().Refresh(*this);
}

bool Component::IsRunning() const {
    // Something destroyed stays in memory until the end of the frame, so being switched on is not
    // enough.
    return m_IsOn && !m_IsDoomed && !m_Object->IsDoomed();
}

RoutineHandle Component::StartRoutine(Routine routine) {
    if (!m_Object->IsActive()) {
        Log::Warning(std::string(m_Type->m_Name) + ": no routine starts while " + m_Object->Name() + " is inactive");
        return {};
    }
    RoutineHandle handle(Routines::Get().Start(*this, std::move(routine)));
    // The first step has already run inside `Start` and may have destroyed this component or its
    // object; no further step may follow then.
    if (m_IsDoomed || m_Object->IsDoomed())
        handle.Stop();
    return handle;
}

void Component::StopAllRoutines() {
    Routines::Get().StopAll(*this);
}

void Component::CallLater(std::string_view method, float seconds, const Argument& argument) {
    const Method* found = FindMethod(method);
    // Unlike `Call`, this throws for an unknown name, at the place that asks and not when the call
    // falls due.
    if (!found)
        throw std::logic_error(std::string(m_Type->m_Name) + " describes no method " + std::string(method));
    DelayedCalls::Get().Add(*this, *found, seconds, argument);
}

void Component::CancelCalls(std::string_view method) {
    DelayedCalls::Get().Cancel(*this, method);
}

bool Component::IsCallPending(std::string_view method) const {
    return DelayedCalls::Get().IsPending(*this, method);
}

const Method* Component::FindMethod(std::string_view name) {
    // The first lookup for a type fills the table through `Describe`, and later ones reuse it for
    // all components of that type. `Describe` must therefore list the same methods for each of
    // them.
    if (!m_Type->m_Methods) {
        MethodList list(m_Type->m_Methods.emplace());
        Describe(list);
    }
    const auto found = m_Type->m_Methods->find(name);
    return found == m_Type->m_Methods->end() ? nullptr : &found->second;
}

bool Component::Call(std::string_view method, const Argument& argument) {
    const Method* found = FindMethod(method);
    if (!found)
        return false;
    if (!Accepts(*found, argument.m_Kind))
        throw std::logic_error(std::string(m_Type->m_Name) + "." + found->m_Name + " cannot take what the call brings");
    found->m_Call(*this, *found, argument);
    return true;
}

}  // namespace voyage
