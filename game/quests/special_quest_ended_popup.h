#pragma once

#include "engine/base/callback.h"

namespace voyage {

/// Tells how a special quest has ended. It doesn't exist yet.
class SpecialQuestEndedPopup {
public:
    /// False when it doesn't open; the callback is not called then.
    static bool LoadPopup(const Callback<>& /*i_EndCallback*/) { return false; }
};

}  // namespace voyage
