#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The queue of calls to the game server. There is no server yet.
class ServerController : public Singleton<ServerController> {
public:
    bool CanUseBackButton() const { return true; }
    void RemoveAllServerCall() {}
};

}  // namespace voyage
