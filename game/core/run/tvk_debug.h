#pragma once

#include <string>

#include "engine/base/log.h"

namespace voyage {

/// Assumptions that are worth a warning when they don't hold. The game goes on.
namespace TVKDebug {
inline void Assert(bool Test, const std::string& message) {
    if (!Test)
        Log::Warning("ASSERT: " + message);
}
inline void AssertFail(bool Test, const std::string& message) {
    if (!Test)
        Log::Warning("ASSERT FAIL: " + message);
}
}  // namespace TVKDebug

}  // namespace voyage
