/*
 * Varies how animator states and clip players run, so that like objects do not move in step. The
 * state behaviours act when a state is entered: some change the animator's speed through a shared
 * base that remembers the old one, others jump to another point of the state. The clip player
 * variant does its work once, on creation.
 */
#include "game/core/helpers/animating/animation_states.h"

#include <map>

#include "engine/animation/clip_player.h"
#include "engine/base/per_run.h"
#include "engine/data/random.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

PerRun<std::map<int, float>> ms_CurrentOffsets;  ///< by the hash of the state

}  // namespace

void SpeedBehaviour::ChangeSpeed(Animator& animator, float speed) {
    // Without this a second call would remember the changed speed: after a change from 1 to 0 it
    // would store 0, and restoring would leave the animator held.
    RestoreSpeed();
    m_Changed = &animator;
    m_PrevSpeed = animator.Speed();
    animator.SetSpeed(speed);
}

void SpeedBehaviour::RestoreSpeed() {
    if (m_Changed)
        m_Changed->SetSpeed(m_PrevSpeed);
    m_Changed = nullptr;
}

void RandomSpeed::Describe(Members& members) {
    StateBehaviour::Describe(members);
    members.Field("m_MinSpeed", m_MinSpeed);
    members.Field("m_MaxSpeed", m_MaxSpeed);
}

void RandomSpeed::StateEntered(Animator& animator, const AnimatorStateInfo&) {
    ChangeSpeed(animator, Random::Looks().Float(m_MinSpeed, m_MaxSpeed));
}

void WaitDelay::Describe(Members& members) {
    StateBehaviour::Describe(members);
    members.Field("m_MinDelay", m_MinDelay);
    members.Field("m_MaxDelay", m_MaxDelay);
}

void WaitDelay::StateEntered(Animator& animator, const AnimatorStateInfo&) {
    // A wait left from an earlier entry would end the new one too soon.
    StopAllRoutines();
    ChangeSpeed(animator, 0);
    StartRoutine(WaitAndGoOn());
}

Routine WaitDelay::WaitAndGoOn() {
    co_await Seconds(Random::Looks().Float(m_MinDelay, m_MaxDelay));
    RestoreSpeed();
}

void RandomStart::Describe(Members& members) {
    StateBehaviour::Describe(members);
    members.Field("m_MinStart", m_MinStart);
    members.Field("m_MaxStart", m_MaxStart);
}

void RandomStart::StateEntered(Animator& animator, const AnimatorStateInfo& state) {
    // The name is noted before Play, so an entry that Play itself causes does not jump again.
    // Animators of the same name count as one.
    if (m_Animators.insert(animator.Object().Name()).second)
        animator.Play(state.m_Hash, Random::Looks().Float(m_MinStart, m_MaxStart));
}

void SequenceAnims::Describe(Members& members) {
    StateBehaviour::Describe(members);
    members.Field("m_MinOffset", m_MinOffset);
    members.Field("m_MaxOffset", m_MaxOffset);
}

void SequenceAnims::StateEntered(Animator& animator, const AnimatorStateInfo& state) {
    if (m_ExitCount > 0)
        return;
    // The first entry sets 2, later ones 1. Each leaving takes one off, and entries are ignored
    // while the count is above 0.
    m_ExitCount = m_ExitCount == NEVER_ENTERED ? 2 : 1;
    float& offset = (*ms_CurrentOffsets)[state.m_Hash];
    // The sum is shared by the animators that enter this state and goes on growing: steps of 0.25
    // start them at 0.25, 0.5 and 0.75.
    offset += Random::Looks().Float(m_MinOffset, m_MaxOffset);
    animator.Play(state.m_Hash, offset);
}

void AnimationRandomStart::Describe(Members& members) {
    members.Field("m_MinSpeed", m_MinSpeed);
    members.Field("m_MaxSpeed", m_MaxSpeed);
    members.Field("m_RandomFrameStart", m_RandomFrameStart);
}

void AnimationRandomStart::Created() {
    auto* player = Object().Get<ClipPlayer>();
    if (!player || !player->Graph())
        return;
    const float time = Random::Looks().Float(0, player->Length(player->ClipNames().front()));
    player->SetSpeed(Random::Looks().Float(m_MinSpeed, m_MaxSpeed));
    if (m_RandomFrameStart)
        player->SetTime(time);
}

}  // namespace voyage
