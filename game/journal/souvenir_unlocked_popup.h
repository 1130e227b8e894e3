#pragma once

#include "engine/base/callback.h"

namespace voyage {

/// Shows a souvenir that has just been won. It doesn't exist yet, so nothing opens, and whoever waits for its end goes
/// on.
class SouvenirUnlockedPopup {
public:
    static bool LoadPopup(const Callback<SouvenirUnlockedPopup*>&, const Callback<>& i_EndCallback) {
        i_EndCallback();
        return false;
    }
    void Setup(int /*i_SouvenirIndex*/) {}
};

}  // namespace voyage
