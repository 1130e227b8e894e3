/*
 * Plays the way in and the way out of a list of animations, with clips or with animator triggers.
 * A common base offers the calls by name and can play the way in whenever it is enabled. Both
 * variants skip entries of another group; without a group the whole list takes part, and the clip
 * variant then goes on to its idle clips.
 */
#include "game/core/helpers/animating/play_animation.h"

#include "engine/animation/animator.h"
#include "game/core/helpers/animating/animation_extensions.h"

namespace voyage {

void InOutPlayer::Describe(Members& members) {
    members.Field("m_PlayOnEnable", m_PlayOnEnable);
    members.Method("PlayIn", &InOutPlayer::PlayIn);
    members.Method("PlayOut", &InOutPlayer::PlayOut);
    members.Method("PlayIn_Group", &InOutPlayer::PlayIn_Group);
    members.Method("PlayOut_Group", &InOutPlayer::PlayOut_Group);
}

void InOutPlayer::Enabled() {
    if (m_PlayOnEnable)
        PlayIn();
}

void PlayAnimation::AnimInfo::Describe(Members& members) {
    members.Field("m_Anim", m_Anim);
    members.Field("m_AnimIn", m_AnimIn);
    members.Field("m_AnimIdle", m_AnimIdle);
    members.Field("m_AnimOut", m_AnimOut);
    members.Field("m_GroupNumber", m_GroupNumber);
}

void PlayAnimation::AnimInfo::FeedClips(ClipPlayer& player) {
    m_Anim = &player;
    const std::vector<std::string> clips = player.ClipNames();
    // One clip is the way in, two are in and out, three are in, idle and out; further ones are
    // ignored. Fields that get no clip keep what they held.
    if (!clips.empty())
        m_AnimIn = clips[0];
    if (clips.size() == 2)
        m_AnimOut = clips[1];
    if (clips.size() > 2) {
        m_AnimIdle = clips[1];
        m_AnimOut = clips[2];
    }
}

void PlayAnimation::Describe(Members& members) {
    InOutPlayer::Describe(members);
    members.Field("m_Anims", m_Anims);
}

void PlayAnimation::Begin(Group group) {
    for (const AnimInfo& info : m_Anims) {
        if (!info.m_Anim || info.m_AnimIn.empty() || (group && group != info.m_GroupNumber))
            continue;
        info.m_Anim->Play(info.m_AnimIn);
        // A call for one group plays the way in alone, with no idle clip after it.
        if (!group && !info.m_AnimIdle.empty())
            StartRoutine(PlayIdle(info));
    }
}

// Takes its entry by value because the routine outlives the loop that starts it. Begin has already
// checked the player and its first clip.
Routine PlayAnimation::PlayIdle(AnimInfo info) {
    co_await Seconds(info.m_Anim->Length(info.m_AnimIn));
    AnimationExtensions::Play(info.m_Anim, info.m_AnimIdle);
}

void PlayAnimation::End(Group group) {
    for (const AnimInfo& info : m_Anims)
        if (!group || group == info.m_GroupNumber)
            AnimationExtensions::Play(info.m_Anim, info.m_AnimOut);
}

void PlayAnimator::AnimInfo::Describe(Members& members) {
    members.Field("m_Anim", m_Anim);
    members.Field("m_AnimIn", m_AnimIn);
    members.Field("m_AnimOut", m_AnimOut);
    members.Field("m_GroupNumber", m_GroupNumber);
}

void PlayAnimator::Describe(Members& members) {
    InOutPlayer::Describe(members);
    members.Field("m_Anims", m_Anims);
}

// The member pointer picks which trigger is set, so one loop can serve m_AnimIn and m_AnimOut; an
// empty name skips the entry.
void PlayAnimator::SetTriggers(Group group, std::string AnimInfo::*trigger) const {
    for (const AnimInfo& info : m_Anims)
        if (info.m_Anim && !(info.*trigger).empty() && (!group || group == info.m_GroupNumber))
            info.m_Anim->SetTrigger(info.*trigger);
}

}  // namespace voyage
