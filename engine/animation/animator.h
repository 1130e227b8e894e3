#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/clip_component.h"

namespace voyage {

/// Where an animator is at this moment.
struct AnimatorStateInfo {
    int m_Hash = 0;              ///< of the full path, "Base Layer.Name"; 0: no state
    float m_NormalizedTime = 0;  ///< 1 is the end of the clip; a loop counts on
    bool m_IsLooping = false;
    std::string m_Name;
};

/// Plays clips as the game asks for them by triggers and values. They take effect after this frame's steps and
/// routines, at once and without blending; a trigger waits until some state takes it. Whenever its object becomes
/// active, it begins again in its first state, and nothing is left of what was asked before. An inactive animator takes
/// no triggers.
class Animator : public ClipComponent {
public:
    Animator() = default;

    void SetTrigger(std::string_view name);
    void ResetTrigger(std::string_view name);
    /// Becoming true is a trigger of the same name.
    void SetBool(std::string_view name, bool value);
    void SetInteger(std::string_view name, int value);
    void SetFloat(std::string_view name, float value);

    AnimatorStateInfo CurrentState() const;
    /// There is one only while the current state is being left.
    AnimatorStateInfo NextState() const;
    /// Goes to a state, or to another moment of the current one. Marks before that moment are not called.
    void Play(int hash, float normalizedTime = 0);

protected:
    using ClipComponent::ClipComponent;
    void Disabled() override;
    const AnimatorState* Following(const AnimatorState& ended) override;
    const AnimatorState* Asked() override;
    void Leaving(const AnimatorState& next) override;
    void Entered() override;

private:
    bool Listens() const;
    double Value(std::string_view name) const;
    void SetValue(std::string_view name, double value);
    bool Holds(const AnimatorState& state) const;

    std::vector<std::string> m_Triggers;  ///< waiting, in the order in which they were set
    std::map<std::string, double, std::less<>> m_Values;
    const AnimatorState* m_Next = nullptr;
};

/// Hears when the animator on the same object enters and leaves states.
class StateBehaviour : public Component {
public:
    void Describe(Members& members) override;

    virtual void StateEntered(Animator&, const AnimatorStateInfo&) {}
    virtual void StateLeft(Animator&, const AnimatorStateInfo&) {}

    /// Whether it wants to hear of that state.
    bool HasState(std::string_view name) const { return m_State.empty() || m_State == name; }

private:
    std::string m_State;  ///< empty: every state
};

}  // namespace voyage
