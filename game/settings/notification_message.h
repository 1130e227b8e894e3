#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

/// The inbox's question whether notices may be shown. It doesn't exist yet.
class NotificationMessage : public BaseMessage {};

}  // namespace voyage
