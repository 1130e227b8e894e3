/*
 * Loads the plans of paper figures by name and works out from them how a figure stands. PoseAt
 * reads the tracks of a movement at one moment into a pose, and Places turns that pose into one
 * transform for each joint. Tracks, poses and places all use the index of the joint in m_Joints.
 */
#include "engine/animation/puppet_plan.h"

#include <cmath>

#include <glm/trigonometric.hpp>

#include "engine/animation/puppet_reader.h"
#include "engine/base/log.h"
#include "engine/base/per_run.h"
#include "engine/content/content.h"

namespace voyage {
namespace {

// The transparent comparison allows a search by view without building a string.
PerRun<std::map<std::string, PuppetPlanPointer, std::less<>>> ms_Plans;

}  // namespace

PuppetPlanPointer PuppetPlan::Named(std::string_view name) {
    if (const auto known = ms_Plans->find(name); known != ms_Plans->end())
        return known->second;
    PuppetPlanPointer plan;
    const std::string path = "art/people/" + std::string(name) + "/puppet.json";
    if (const auto puppet = Content::Read(path))
        Guarded(path, [&] {
            const auto actions = Content::Read("art/people/actions.json");
            plan = std::make_shared<PuppetPlan>(ReadPuppetPlan(name, *puppet, actions.value_or("{}")));
        });
    // A failed plan is kept as null too, so the same name does not read the file again.
    ms_Plans->emplace(name, plan);
    return plan;
}

PuppetPose PuppetPlan::PoseAt(const Clip& clip, float time) const {
    const auto movement = m_Movements.find(clip.m_Name);
    PuppetPose pose;
    for (std::size_t i = 0; i < m_Joints.size(); ++i) {
        // A track without keys leaves the joint's move at zero and its turn and look as the plan
        // has them.
        const JointTracks& tracks = movement->second[i];
        JointPose joint{{tracks.m_X.Evaluate(time), tracks.m_Y.Evaluate(time)},
                        tracks.m_Turn.Evaluate(time, m_Joints[i].m_Turn),
                        tracks.m_Looks.empty() ? m_Joints[i].m_Look : tracks.m_Looks.front().m_Look};
        // The last key reached wins, which needs keys in order of time. Before the first key its
        // look is already shown: with keys at 0.2 and 0.5, the first holds from the start until
        // 0.5.
        for (const LookKey& key : tracks.m_Looks)
            if (key.m_Time <= time)
                joint.m_Look = key.m_Look;
        pose.push_back(std::move(joint));
    }
    return pose;
}

std::vector<Sprite> PuppetPlan::LooksIn(const Clip& clip) const {
    std::vector<Sprite> looks;
    const auto& joints = m_Movements.find(clip.m_Name)->second;
    for (std::size_t i = 0; i < m_Joints.size(); ++i) {
        if (joints[i].m_Looks.empty())
            looks.push_back(m_Joints[i].m_Look);
        for (const LookKey& key : joints[i].m_Looks)
            looks.push_back(key.m_Look);
    }
    return looks;
}

std::vector<Affine> PuppetPlan::Places(const PuppetPose& pose) const {
    std::vector<Affine> places;
    for (std::size_t i = 0; i < m_Joints.size(); ++i) {
        const PuppetJoint& joint = m_Joints[i];
        // A parent must come before its children in m_Joints, or its place would not exist yet.
        const Affine parent = joint.m_Parent < 0 ? Affine{} : places[joint.m_Parent];
        const float turn = glm::radians(pose[i].m_Turn), c = std::cos(turn), s = std::sin(turn);
        Affine place{c, s, -s, c, 0, 0};
        // A level joint hangs on its parent's pin but ignores the parent's turn: below a parent
        // turned by 90, a turn of 30 stays 30, where another joint ends at 120.
        const Vector2 at = joint.m_IsLevel ? parent(joint.m_Pin) + pose[i].m_Move : joint.m_Pin + pose[i].m_Move;
        place.x = at.x;
        place.y = at.y;
        places.push_back(joint.m_IsLevel ? place : parent * place);
    }
    return places;
}

const ValueType& TypeOf(const PuppetPlanPointer*) {
    static const AssetType type{{Shape::ASSET, "puppet"},
                                [](void* value, const std::string& text) {
                                    auto& plan = *static_cast<PuppetPlanPointer*>(value);
                                    // An unknown name sets the value to null and is reported as a
                                    // failed reading.
                                    plan = PuppetPlan::Named(text);
                                    return plan != nullptr;
                                },
                                [](const void* value) {
                                    const auto& plan = *static_cast<const PuppetPlanPointer*>(value);
                                    return plan ? plan->Name() : std::string();
                                },
                                [](void* to, const void* from) {
                                    *static_cast<PuppetPlanPointer*>(to) = *static_cast<const PuppetPlanPointer*>(from);
                                }};
    return type;
}

}  // namespace voyage
