#pragma once

#include <string>

namespace voyage {

/// A second base class for components and records whose members have to fit each other in ways that only they know. The
/// content check asks it of a template, so nothing has been created or started.
class SelfChecking {
public:
    virtual ~SelfChecking() = default;
    /// Empty when all is well.
    virtual std::string FindFault() const = 0;
};

}  // namespace voyage
