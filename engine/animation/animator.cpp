/*
 * Chooses the states of an animator by triggers and values, and tells the behaviours beside it
 * about each change. The setters only store what is asked and wake the component; the choice falls
 * later, when ClipComponent::Step calls Asked. Waiting triggers go before states that need
 * conditions alone. Leaving and Entered both pass through Tell, whose callbacks may change or
 * destroy the animator, so nothing may rely on it afterwards without asking a Ref.
 */
#include "engine/animation/animator.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

bool Takes(const AnimatorState& state, std::string_view trigger) {
    return std::find(state.m_Triggers.begin(), state.m_Triggers.end(), trigger) != state.m_Triggers.end();
}

bool HasTrigger(const AnimatorGraph& graph, std::string_view name) {
    return std::any_of(graph.States().begin(), graph.States().end(),
                       [&](const AnimatorState& state) { return Takes(state, name); });
}

using Notice = void (StateBehaviour::*)(Animator&, const AnimatorStateInfo&);

void Tell(Animator& animator, Notice notice) {
    std::vector<Ref<StateBehaviour>> behaviours;  // each may take others away, and the animator
    // A copy, so that all behaviours hear of the same state even if one of them moves the animator
    // on. It is the old state during Leaving and the new one during Entered, because Switch sets
    // the place between the two.
    const AnimatorStateInfo state = animator.CurrentState();
    for (const auto& component : animator.Object().Components())
        if (auto* behaviour = dynamic_cast<StateBehaviour*>(component.get()))
            if (behaviour->HasState(state.m_Name))
                behaviours.emplace_back(behaviour);
    const Ref<Animator> present = &animator;
    for (const auto& behaviour : behaviours)
        if (behaviour && present)
            Guarded("a behaviour of the state " + state.m_Name, [&] { ((*behaviour).*notice)(animator, state); });
}

}  // namespace

/// Components that are created together with the animator may ask already.
bool Animator::Listens() const {
    return Graph() && IsEnabled() && Object().IsActive();
}

void Animator::SetTrigger(std::string_view name) {
    if (!Listens())
        return;
    // A trigger that no state takes would wait until the animator is disabled, so it is refused
    // here.
    if (!HasTrigger(*Graph(), name)) {
        Log::Warning(Object().Name() + ": " + Graph()->Name() + " has nothing for the trigger " + std::string(name));
        return;
    }
    // A trigger waits only once: setting it twice before a step starts one state, not two.
    if (std::find(m_Triggers.begin(), m_Triggers.end(), name) == m_Triggers.end())
        m_Triggers.emplace_back(name);
    Wake();
}

void Animator::ResetTrigger(std::string_view name) {
    std::erase(m_Triggers, name);
}

// Only the change from false to true sets the trigger, so the old value is read before it is
// overwritten. Repeating true does nothing more, and false also withdraws a trigger still waiting.
// HasTrigger is asked first because a value that serves conditions alone should not cause the
// warning in SetTrigger.
void Animator::SetBool(std::string_view name, bool value) {
    const bool was = Value(name) != 0;
    SetValue(name, value);
    if (!value)
        ResetTrigger(name);
    else if (!was && Listens() && HasTrigger(*Graph(), name))
        SetTrigger(name);
}

void Animator::SetInteger(std::string_view name, int value) {
    SetValue(name, value);
}
void Animator::SetFloat(std::string_view name, float value) {
    SetValue(name, value);
}

void Animator::SetValue(std::string_view name, double value) {
    if (!Listens())
        return;
    m_Values.insert_or_assign(std::string(name), value);
    Wake();
}

AnimatorStateInfo Animator::CurrentState() const {
    const AnimatorState* state = State();
    if (!state)
        return {};
    const Clip& clip = state->m_Clips.front();
    // Measured by the first clip: 5 seconds into a loop of 2 seconds give 2.5. A clip without
    // length cannot be divided by, so it gives 0 until the state rests and 1 from then on.
    const double time = clip.m_Length > 0 ? StateTime() / clip.m_Length : IsResting();
    return {state->m_Hash, static_cast<float>(time), clip.m_IsLooping, state->m_Name};
}

AnimatorStateInfo Animator::NextState() const {
    return m_Next ? AnimatorStateInfo{m_Next->m_Hash, 0, m_Next->m_Clips.front().m_IsLooping, m_Next->m_Name}
                  : AnimatorStateInfo{};
}

// The time is in lengths of the first clip: 0.5 in a clip of 2 seconds is second 1. An unknown
// hash does nothing. The jump itself happens in the next step.
void Animator::Play(int hash, float normalizedTime) {
    if (const AnimatorState* state = Playing() ? Playing()->Find(hash) : nullptr)
        GoTo(*state, normalizedTime * state->m_Clips.front().m_Length);
}

void Animator::Disabled() {
    ClipComponent::Disabled();
    m_Triggers.clear();
    m_Values.clear();
}

const AnimatorState* Animator::Following(const AnimatorState& ended) {
    return ended.m_Then.empty() ? nullptr : Playing()->Find(ended.m_Then);
}

// The oldest waiting trigger is tried first, against the states in the order of the graph. One
// whose states' conditions don't hold keeps waiting and doesn't block those after it. A trigger
// may also ask for the current state, which then starts anew.
const AnimatorState* Animator::Asked() {
    if (!Playing())
        return nullptr;
    for (auto trigger = m_Triggers.begin(); trigger != m_Triggers.end(); ++trigger)
        for (const AnimatorState& state : Playing()->States())
            if (Takes(state, *trigger) && Holds(state)) {
                // Erasing makes the loop's iterator invalid, so the method has to return right
                // after it.
                m_Triggers.erase(trigger);
                return &state;
            }
    for (const AnimatorState& state : Playing()->States())
        if (state.m_Triggers.empty() && Holds(state))
            return &state == State() ? nullptr : &state;
    return nullptr;
}

// What was never set is 0, so a condition for false holds from the start.
double Animator::Value(std::string_view name) const {
    const auto known = m_Values.find(name);
    return known == m_Values.end() ? 0 : known->second;
}

// All conditions have to hold; a state without any always does.
bool Animator::Holds(const AnimatorState& state) const {
    return std::all_of(state.m_Conditions.begin(), state.m_Conditions.end(), [&](const StateCondition& condition) {
        const double value = Value(condition.m_Parameter);
        switch (condition.m_Kind) {
            case StateCondition::Kind::IS:
                return value == condition.m_Value;
            case StateCondition::Kind::NOT:
                return value != condition.m_Value;
            case StateCondition::Kind::ABOVE:
                return value > condition.m_Value;
            case StateCondition::Kind::BELOW:
                return value < condition.m_Value;
        }
        return false;
    });
}

void Animator::Leaving(const AnimatorState& next) {
    // A behaviour may destroy this animator while it is told; then m_Next must not be touched any
    // more.
    const Ref<Animator> present = this;
    m_Next = &next;
    Tell(*this, &StateBehaviour::StateLeft);
    if (present)
        m_Next = nullptr;
}

void Animator::Entered() {
    Tell(*this, &StateBehaviour::StateEntered);
}

void StateBehaviour::Describe(Members& members) {
    members.Field("m_State", m_State);
}

}  // namespace voyage
