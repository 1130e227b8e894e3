#pragma once

#include "game/core/managers/singleton.h"

namespace voyage {

/// Messages and presents for the player. There are none yet, nor events of customer support.
class InboxManager : public Singleton<InboxManager> {
public:
    int GetInboxAmount() const { return 0; }
    /// Applies what customer support sent; whether there was anything.
    bool CheckForCustomerSupport() { return false; }
    void ResetData() {}
};

}  // namespace voyage
