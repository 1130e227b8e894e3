#pragma once

#include "engine/base/per_run.h"

namespace voyage {

/// The bomb that counts the player's draws. It cannot lie on a card yet; here is only what the board asks of it.
class ObstacleClock {
public:
    /// One has run down in this level, and no special card saves the player any more.
    static inline PerRun<bool> m_BombWillExplode{false};
};

}  // namespace voyage
