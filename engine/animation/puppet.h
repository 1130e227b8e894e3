#pragma once

#include "engine/animation/animator.h"
#include "engine/animation/puppet_plan.h"

namespace voyage {

/// A jointed figure of paper: an animator that holds the figure's joints instead of moving scene objects. Each action
/// of the game has the triggers and states NameIN and NameOUT, each movement one of its own name. Nothing is seen
/// before the first trigger. It stands still while the game is paused.
class Puppet : public Animator {
public:
    Puppet() : Animator(AnimationClock::SCALED) {}

    void Describe(Members& members) override;

    const PuppetPlanPointer& Plan() const { return m_Plan; }
    void SetPlan(PuppetPlanPointer plan);
    /// Begins to draw everything that a state shows, so that the figure does not falter when it comes.
    void Prepare(std::string_view state) const;
    /// Empty when nothing is to be seen.
    const PuppetPose& Pose() const { return m_Pose; }

protected:
    void Created() override;
    const AnimatorState* Entry() override { return nullptr; }
    void Show(const Clip& clip, float time) override;
    void ShowNothing() override;

private:
    PuppetPlanPointer m_Plan;
    Ref<SceneObject> m_RootNode;  ///< goes where the first joint goes, for what shall fly along

    const Clip* m_Clip = nullptr;
    float m_Time = 0;
    float m_MixedSince = 0;
    PuppetPose m_Before;  ///< the last pose of the movement before, while it is mixed in
    PuppetPose m_Pose;
};

}  // namespace voyage
