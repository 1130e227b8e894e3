#pragma once

#include <string>

#include "engine/base/log.h"
#include "engine/scene/component_types.h"

namespace voyage {

/// Calls a component inside a guard. Answers whether the call came back without an error; the text for an error is put
/// together only when there is one.
template <class Call>
bool GuardedCall(const Component& component, std::string_view what, const Call& call) {
    try {
        call();
        return true;
    } catch (...) {
        return Guarded(std::string(component.Type().m_Name) + "." + std::string(what), [] { throw; });
    }
}

}  // namespace voyage
