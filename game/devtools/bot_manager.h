#pragma once

#include "game/core/managers/singleton.h"

namespace voyage {

/// The bot that plays levels to balance them. It isn't built yet, so it never runs.
class BotManager : public Singleton<BotManager> {
public:
    static constexpr bool IsRunning = false;
};

}  // namespace voyage
