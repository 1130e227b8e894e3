#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

/// The inbox's offer of coins for a film. It doesn't exist yet.
class DailyVideoMessage : public BaseMessage {
public:
    /// Opens `DailyVideoRewatchPopup` for this row.
    void OfferRewatch() {}
};

}  // namespace voyage
