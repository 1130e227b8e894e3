#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// Messages and presents for the player. There are none yet, nor events of customer support.
class InboxManager : public Singleton<InboxManager> {
public:
    int GetInboxAmount() const { return 0; }
    void ApplyGiftEvents() {}
    /// Whether customer support changed the saved game.
    bool ApplySaveModificationEvents() { return false; }
};

}  // namespace voyage
