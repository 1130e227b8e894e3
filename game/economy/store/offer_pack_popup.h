#pragma once

#include "engine/base/callback.h"

namespace voyage {

/// The popup of a special offer. There are no offers yet, so it never opens.
class OfferPackPopup {
public:
    static bool LoadPopup(const Callback<>& /*i_LoadedCallback*/, const Callback<>& /*i_EndedCallback*/) {
        return false;
    }
};

}  // namespace voyage
