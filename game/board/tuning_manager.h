#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// Decides how kindly cards are dealt. It doesn't do so yet.
class TuningManager : public Singleton<TuningManager> {
public:
    /// From the players who need most help to those who need none.
    enum class PlayerGroup { Group1, Group2, Group3, Group4, Group5, Group6, Group7, Group8, Group9, Group10, count };

    bool m_ForceGroup = false;  ///< the player keeps the group that he has
};

}  // namespace voyage
