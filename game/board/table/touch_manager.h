#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/base/vector.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Reads the pointer for the board and tells who listens. Whatever must not be disturbed takes a lock for its time;
/// while any is held, nothing is told. It belongs to the gameplay scene.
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
    /// A point of the view, and whether it counts despite all locks.
    using TouchCallback = Event<Vector2, bool>;

    static constexpr float DRAG_DELAY = 0.25f;  ///< seconds from a press to its first drag

    TouchCallback m_TouchBegin;
    TouchCallback m_TouchDrag;
    TouchCallback m_TouchEnd;

    void Lock(LockLocation i_Location);
    /// Once the last lock is gone, a special card that waits on the discard stack does its work.
    void Unlock(LockLocation i_Location);
    void ClearAllLocks() { m_Locks.clear(); }
    bool Locked() const { return !m_Locks.empty(); }
    void ForceTouch(Vector2 i_Pos) { m_TouchBegin.Raise(i_Pos, true); }

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    std::vector<LockLocation> m_Locks;  ///< each at most once
    bool m_MouseDown = false;           ///< in the last frame without a lock
    bool m_HasLetGo = false;            ///< since then
    float m_DragCounter = DRAG_DELAY;
};
const std::vector<EnumerationWord>& WordsOf(const TouchManager::LockLocation*);

}  // namespace voyage
