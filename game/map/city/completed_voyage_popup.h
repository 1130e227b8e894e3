#pragma once

#include "engine/base/callback.h"

namespace voyage {

/// Congratulates on a completed city. It doesn't exist yet, so it never has to show.
class CompletedVoyagePopup {
public:
    static bool CanShow() { return false; }
    static void LoadPopup(const Callback<CompletedVoyagePopup*>&) {}
    void SetInfoPopup(const Callback<bool>&) {}
};

}  // namespace voyage
