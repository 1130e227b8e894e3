#pragma once

#include "engine/base/callback.h"

namespace voyage {

/// Somebody's turn at this computer, from the start of his login until he leaves his game. Owns what is begun for him
/// and may end late: its callbacks do nothing when another plays by then, or nobody.
class PlayerTurn : public Linked {
public:
    Event<> m_Ended;  ///< for whatever has to end with it
};

}  // namespace voyage
