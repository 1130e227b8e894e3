#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "game/social/facebook_user.h"

namespace voyage {

/// Shows friends whom the player has overtaken. It doesn't exist yet, so nothing opens, and whoever waits for its end
/// goes on.
class PassFriendsPopup {
public:
    static void LoadPopup(const std::vector<FacebookUser*>& /*i_PassedFriends*/, const Callback<>& i_EndCallback) {
        i_EndCallback();
    }
};

}  // namespace voyage
