/*
 * Runs one state at a time out of a map of callback tables. A request only notes the wanted state;
 * the next tick sends EXIT to the old one, swaps pointers and numbers, and sends ENTER to the new
 * one. The pointers into the map stay good while states are added, because map entries don't move.
 */
#include "game/core/managers/state_machine.h"

#include <utility>

namespace voyage {

bool StateMachine::AddState(int ai_NewState) {
    return m_NewStateList.try_emplace(ai_NewState).second;
}

bool StateMachine::AddCallback(int ai_State, CallbackType ao_CallbackType, StateMachineCallback ao_Callback) {
    const auto state = m_NewStateList.find(ai_State);
    if (state == m_NewStateList.end())
        return false;
    state->second[ao_CallbackType] = std::move(ao_Callback);
    return true;
}

bool StateMachine::SetState(int ai_State) {
    return ai_State != m_CurrentState && ForceSetState(ai_State);
}

bool StateMachine::ForceSetState(int ai_State) {
    const auto state = m_NewStateList.find(ai_State);
    if (state == m_NewStateList.end())
        return false;
    // A later request before the tick replaces this one, so states asked for in between are never
    // entered.
    m_NextStateCallback = &state->second;
    m_NextState = ai_State;
    return true;
}

void StateMachine::ResetState() {
    m_CurrentState = m_NextState = m_PreviousState = -1;
}

void StateMachine::Destroy() {
    m_CurrentStateCallback = m_NextStateCallback = nullptr;
    m_NewStateList.clear();
}

void StateMachine::Tick(CallbackType step) {
    if (m_NextStateCallback)
        UpdateChangeState();
    // Set again if ENTER asked for a further state. Going from 1 to 2, where ENTER of 2 asks for
    // 3, this tick sends no step, and the next one leaves 2.
    if (!m_NextStateCallback)
        SendCallBack(step);
}

void StateMachine::UpdateChangeState() {
    SendCallBack(EXIT);  // may ask for another state, which then comes instead
    m_CurrentStateCallback = std::exchange(m_NextStateCallback, nullptr);
    m_PreviousState = std::exchange(m_CurrentState, m_NextState);
    SendCallBack(ENTER);
}

void StateMachine::SendCallBack(CallbackType i_CallbackIndex) const {
    if (m_CurrentStateCallback)
        (*m_CurrentStateCallback)[i_CallbackIndex]();
}

}  // namespace voyage
