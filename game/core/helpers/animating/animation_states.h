#pragma once

#include <set>
#include <string>

#include "engine/animation/animator.h"

namespace voyage {

/// Base of the behaviours that give the animator another speed for a while. It gets back the one that it had before,
/// also when the state begins again or the object is hidden meanwhile.
class SpeedBehaviour : public StateBehaviour {
protected:
    void Disabled() override { RestoreSpeed(); }
    void ChangeSpeed(Animator& animator, float speed);
    void RestoreSpeed();

private:
    Ref<Animator> m_Changed;
    float m_PrevSpeed = 1;
};

/// Plays its state a little faster or slower each time.
class RandomSpeed : public SpeedBehaviour {
public:
    void StateEntered(Animator& animator, const AnimatorStateInfo& state) override;
    void StateLeft(Animator&, const AnimatorStateInfo&) override { RestoreSpeed(); }
    void Describe(Members& members) override;

private:
    float m_MinSpeed = 0.95f, m_MaxSpeed = 1.05f;
};

/// Holds its state at the beginning for some seconds of game time.
class WaitDelay : public SpeedBehaviour {
public:
    void StateEntered(Animator& animator, const AnimatorStateInfo& state) override;
    void Describe(Members& members) override;

private:
    Routine WaitAndGoOn();

    float m_MinDelay = 0.5f, m_MaxDelay = 1;
};

/// Begins its state somewhere in the middle, the first time.
class RandomStart : public StateBehaviour {
public:
    void StateEntered(Animator& animator, const AnimatorStateInfo& state) override;
    void Describe(Members& members) override;

private:
    float m_MinStart = 0, m_MaxStart = 1;
    std::set<std::string> m_Animators;  ///< the names of those that it has started
};

/// Begins its state a little further on than the last animator that entered the same one, so that a row of like things
/// moves as a wave.
class SequenceAnims : public StateBehaviour {
public:
    void StateEntered(Animator& animator, const AnimatorStateInfo& state) override;
    void StateLeft(Animator&, const AnimatorStateInfo&) override { --m_ExitCount; }
    void Describe(Members& members) override;

private:
    static constexpr int NEVER_ENTERED = -1;

    float m_MinOffset = 0, m_MaxOffset = 1;
    int m_ExitCount = NEVER_ENTERED;  ///< how often the state has to be left before it is moved again
};

/// Gives the clip player of its object a random speed, and its first clip a random beginning.
class AnimationRandomStart : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    float m_MinSpeed = 1, m_MaxSpeed = 1;
    bool m_RandomFrameStart = true;
};

}  // namespace voyage
