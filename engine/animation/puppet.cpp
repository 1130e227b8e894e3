/*
 * Lets a figure play the states of its plan: Show asks the plan for the pose of each moment,
 * softens the change from the movement before and stores the result in m_Pose.
 */
#include "engine/animation/puppet.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/mat4x4.hpp>

#include "engine/animation/puppet_renderer.h"
#include "engine/draw/screen.h"
#include "engine/draw/world/world_view.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr float MIXING_SECONDS = 0.12f;

}  // namespace

void Puppet::Describe(Members& members) {
    Animator::Describe(members);
    members.Field("puppet", m_Plan);
    members.Optional("m_RootNode", m_RootNode);
}

void Puppet::SetPlan(PuppetPlanPointer plan) {
    m_Plan = std::move(plan);
    SetGraph(m_Plan ? m_Plan->Graph() : nullptr);
}

void Puppet::Prepare(std::string_view state) const {
    const AnimatorState* found = m_Plan ? m_Plan->Graph()->Find(state) : nullptr;
    if (!found)
        return;
    // The length of the first matrix column is the object's scale along its own x axis.
    const float scale = glm::length(Vector3(Object().WorldMatrix()[0]));
    for (const Clip& clip : found->m_Clips)
        for (const Sprite& look : m_Plan->LooksIn(clip)) {
            Screen::Get().Prepare(look, scale);
            Screen::Get().Prepare(PuppetRenderer::ShadowOf(look), scale);
        }
}

void Puppet::Created() {
    // Describe fills m_Plan directly; only SetPlan passes its graph on to the animator.
    SetPlan(m_Plan);
    if (!Object().Get<PuppetRenderer>())
        Object().AddComponent<PuppetRenderer>();
}

void Puppet::Show(const Clip& clip, float time) {
    // Time running backwards means a new round or a jump, which is mixed like a new clip.
    if (&clip != m_Clip || time < m_Time) {
        m_Before = m_Pose;
        m_MixedSince = time;
    }
    m_Clip = &clip;
    m_Time = time;

    PuppetPose pose = m_Plan->PoseAt(clip, time);
    // 0.03 seconds after the change the share is 0.25, so a turn from 0 to 40 shows 10. Looks are
    // not mixed and change at once.
    const float share = (time - m_MixedSince) / MIXING_SECONDS;
    if (share >= 1)
        m_Before.clear();
    for (std::size_t i = 0; i < m_Before.size(); ++i) {
        pose[i].m_Move = glm::mix(m_Before[i].m_Move, pose[i].m_Move, share);
        pose[i].m_Turn = glm::mix(m_Before[i].m_Turn, pose[i].m_Turn, share);
    }
    Changes::Set(Object(), m_Pose, pose);
    if (m_RootNode)
        m_RootNode->SetPosition(Vector3(m_Pose.front().m_Move / WorldView::UNITS, 0));
}

void Puppet::ShowNothing() {
    // The next movement then starts unmixed, from an empty pose.
    m_Clip = nullptr;
    m_Before.clear();
    Changes::Set(m_Pose, {});
}

}  // namespace voyage
