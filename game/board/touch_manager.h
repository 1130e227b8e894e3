#pragma once

#include "engine/base/callback.h"
#include "engine/base/vector.h"
#include "game/core/singleton.h"

namespace voyage {

/// Reads the pointer for the board, and holds it back while anything has locked it. It hears nothing yet.
class TouchManager : public Singleton<TouchManager> {
public:
    enum class LockLocation {
        CardMoveToStack,
        AceNoMoreMove,
        BankSlot,
        CardBought,
        CardMoveToPile,
        Clock,
        Pause,
        PowerUpLocked,
        PowerUpPopup,
        Undo,
        Windy,
        ClearCard,
        EndGame,
        Edit,
        Intro,
        SisterAction,
        IAMItemsSalePopup
    };
    /// A point of the screen, and whether it counts despite all locks.
    using TouchCallback = Event<Vector2, bool>;

    TouchCallback m_TouchBegin;
    TouchCallback m_TouchDrag;
    TouchCallback m_TouchEnd;

    void Lock(LockLocation /*i_Location*/) {}
    void Unlock(LockLocation /*i_Location*/) {}
    void ClearAllLocks() {}
    bool Locked() const { return false; }
    void ForceTouch(Vector2 /*i_Pos*/) {}
};

}  // namespace voyage
