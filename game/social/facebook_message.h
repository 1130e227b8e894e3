#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

/// The inbox's invitation to connect with friends, or to share the game. It doesn't exist yet.
class FacebookMessage : public BaseMessage {
public:
    void SetAsLogin() {}
    void SetAsShare() {}
};

}  // namespace voyage
