/*
 * Lets content start clips and set animator parameters by number: a call with an id walks the
 * configured lists and acts on each match. The two components share the hiding of renderers at
 * creation and offer their methods by name through Describe. The animator variant also applies a
 * first entry by itself when it is enabled, provided that it is marked as root.
 */
#include "game/core/helpers/animating/event_animation.h"

#include "engine/animation/animator.h"
#include "engine/draw/world/world_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/core/helpers/animating/animation_extensions.h"

namespace voyage {
namespace {

// Switches off the renderers but not the objects that carry them. Neither component here switches
// them on again.
void HideRenderers(const SceneObject& object) {
    for (WorldRenderer* renderer : object.GetAllBelow<WorldRenderer>())
        renderer->SetEnabled(false);
}

}  // namespace

void EventAnimation::SubAnimationData::Describe(Members& members) {
    members.Field("m_SubDataID", m_SubDataID);
    members.Field("m_Clip", m_Clip);
}

void EventAnimation::AnimationData::Describe(Members& members) {
    members.Field("m_Animation", m_Animation);
    members.Field("m_Clips", m_Clips);
}

void EventAnimation::Describe(Members& members) {
    members.Field("m_HideChildrenRendererAtStart", m_HideChildrenRendererAtStart);
    members.Field("m_Animations", m_Animations);
    members.Method("PlayBySubID", &EventAnimation::PlayBySubID);
}

void EventAnimation::Created() {
    if (m_HideChildrenRendererAtStart)
        HideRenderers(Object());
}

// The search goes on after a match, so one id can start clips on several players. An id that no
// clip carries does nothing.
void EventAnimation::PlayBySubID(int id) {
    for (const AnimationData& data : m_Animations)
        for (const SubAnimationData& clip : data.m_Clips)
            if (clip.m_SubDataID == id)
                AnimationExtensions::Play(data.m_Animation, clip.m_Clip);
}

// The pointer is not read; its type alone picks this overload.
const std::vector<EnumerationWord>& WordsOf(const EventAnimator::ParameterType*) {
    using enum EventAnimator::ParameterType;
    static const std::vector<EnumerationWord> words{
        {"Float", Float}, {"Int", Int}, {"Bool", Bool}, {"Trigger", Trigger}};
    return words;
}

void EventAnimator::AnimatorData::Describe(Members& members) {
    members.Field("m_DataID", m_DataID);
    members.Optional("m_Animator", m_Animator);
    members.Field("m_Parameter", m_Parameter);
    members.Field("m_ParameterType", m_ParameterType);
    members.Field("m_FloatValue", m_FloatValue);
    members.Field("m_IntValue", m_IntValue);
    members.Field("m_BoolValue", m_BoolValue);
}

void EventAnimator::AnimatorData::Apply() const {
    // An entry without an animator or a parameter name is allowed and passes silently.
    if (!m_Animator || m_Parameter.empty())
        return;
    // The type decides which value field counts; the others are ignored, and a trigger uses none
    // of them.
    switch (m_ParameterType) {
        case ParameterType::Float:
            return m_Animator->SetFloat(m_Parameter, m_FloatValue);
        case ParameterType::Int:
            return m_Animator->SetInteger(m_Parameter, m_IntValue);
        case ParameterType::Bool:
            return m_Animator->SetBool(m_Parameter, m_BoolValue);
        case ParameterType::Trigger:
            return m_Animator->SetTrigger(m_Parameter);
    }
}

void EventAnimator::Describe(Members& members) {
    members.Field("m_HideChildrenRendererAtStart", m_HideChildrenRendererAtStart);
    members.Field("m_Root", m_Root);
    members.Field("m_FirstAnimator", m_FirstAnimator);
    members.Field("m_Animators", m_Animators);
    members.Method("PlayAnimator", &EventAnimator::PlayAnimator);
    // Offered under another name than its own: PoolOnStart leads to PlayFirst, the same step that
    // runs on enabling.
    members.Method("PoolOnStart", &EventAnimator::PlayFirst);
}

void EventAnimator::Created() {
    if (m_HideChildrenRendererAtStart)
        HideRenderers(Object());
}

void EventAnimator::PlayFirst() {
    if (m_Root)
        m_FirstAnimator.Apply();
}

void EventAnimator::PlayAnimator(int id) {
    for (const AnimatorData& data : m_Animators)
        if (data.m_DataID == id)
            data.Apply();
}

}  // namespace voyage
