#pragma once

#include "engine/base/callback.h"

namespace voyage {

/// Tells that a quest is completed. It doesn't exist yet, so nothing opens, and whoever waits for its end goes on.
class QuestCompletedPopup {
public:
    static bool LoadPopup(int /*i_Layer*/, const Callback<>& i_EndCallback) {
        i_EndCallback();
        return false;
    }
};

}  // namespace voyage
