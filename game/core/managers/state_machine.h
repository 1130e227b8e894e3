#pragma once

#include <array>
#include <map>

#include "engine/base/callback.h"

namespace voyage {

/// Numbered states with calls for their steps, their begin and their end. The owner keeps it as a member and ticks it
/// from its own steps. A change that is asked for happens at the start of the next tick, whichever kind that is.
class StateMachine {
public:
    enum CallbackType { UPDATE, LATE_UPDATE, FIXED_UPDATE, ENTER, EXIT, SIZE, LOAD = ENTER, UNLOAD = EXIT };
    using StateMachineCallback = Callback<>;

    StateMachine() = default;
    StateMachine(const StateMachine&) = delete;

    int CurrentState() const { return m_CurrentState; }
    int PreviousState() const { return m_PreviousState; }
    /// The state last asked for, also when it has begun since.
    int NextState() const { return m_NextState; }

    /// False when there is one of that number.
    bool AddState(int ai_NewState);
    /// False without such a state.
    bool AddCallback(int ai_State, CallbackType ao_CallbackType, StateMachineCallback ao_Callback);
    /// False, without effect, for an unknown state and for the current one.
    bool SetState(int ai_State);
    /// The same, but the current state may be left and entered anew.
    bool ForceSetState(int ai_State);
    /// Forgets the numbers, so that any state may come next; the state that runs goes on until then.
    void ResetState();
    /// Drops all states. Nothing may be called afterwards.
    void Destroy();

    void OnUpdate() { Tick(UPDATE); }
    void OnLateUpdate() { Tick(LATE_UPDATE); }
    void OnFixedUpdate() { Tick(FIXED_UPDATE); }

private:
    using Callbacks = std::array<StateMachineCallback, SIZE>;

    void Tick(CallbackType step);
    void UpdateChangeState();
    void SendCallBack(CallbackType i_CallbackIndex) const;

    std::map<int, Callbacks> m_NewStateList;
    const Callbacks* m_CurrentStateCallback = nullptr;  ///< null before the first state
    const Callbacks* m_NextStateCallback = nullptr;     ///< set while a change waits
    int m_CurrentState = -1;
    int m_NextState = 0;
    int m_PreviousState = -1;
};

}  // namespace voyage
