#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// Chooses the game server. There is none yet.
class ServerManager : public Singleton<ServerManager> {
public:
    bool m_IsInitialize = false;
};

}  // namespace voyage
