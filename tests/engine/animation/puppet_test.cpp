/*
 * Triggers every state in the plans of six puppets over real engine frames and checks where they
 * end, then looks closely at how one movement takes over from another. Each puppet shares its
 * object with an Owner, whose counter shows when an animation has called AnimOutDone.
 */
#include "engine/animation/puppet.h"

#include "engine/scene/scene_object.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

struct Owner : Component {
    void Describe(Members& members) override { members.ClipMethod("AnimOutDone", &Owner::AnimOutDone); }
    void AnimOutDone() { ++m_Gone; }
    int m_Gone = 0;
};

class PuppetTest : public EngineTest {
protected:
    PuppetTest() : EngineTest({.m_Content = "content"}) {}

    Puppet& Make(const char* name) {
        SceneObject& object = SceneObject::Make(name);
        object.AddComponent<Owner>();
        auto& puppet = object.AddComponent<Puppet>();
        puppet.SetPlan(PuppetPlan::Named(name));
        return puppet;
    }
};

TEST_F(PuppetTest, EveryActionComesAndGoes) {
    for (const char* name : {"ace", "ace_shop", "rezu", "shelly", "selma", "sandra"}) {
        Puppet& puppet = Make(name);
        // A reference, so it follows the counter while the frames run; goneBefore is the copy to
        // compare it with.
        const int& gone = puppet.Object().Get<Owner>()->m_Gone;
        EXPECT_TRUE(puppet.Pose().empty());
        ASSERT_TRUE(puppet.Plan());
        for (const AnimatorState& state : puppet.Plan()->Graph()->States()) {
            const int goneBefore = gone;
            puppet.SetTrigger(state.m_Name);
            for (int frame = 0; frame < 9 * 60; ++frame)
                m_Engine->Frame();
            EXPECT_EQ(puppet.CurrentState().m_Name, state.m_Name);  // also when it goes on talking
            EXPECT_GE(puppet.CurrentState().m_NormalizedTime, 1);
            // The bool counts as 0 or 1: a state whose name ends in OUT must call AnimOutDone
            // exactly once in its 540 frames, and another state not at all.
            EXPECT_EQ(gone - goneBefore, state.m_Name.ends_with("OUT")) << state.m_Name;
        }
    }
}

TEST_F(PuppetTest, AMovementBeginsInTheLastPose) {
    Puppet& puppet = Make("ace");
    puppet.SetTrigger("AceTutoIN");
    Frames(100);
    // Has to be a copy, because Pose() is asked again after the next trigger.
    const PuppetPose before = puppet.Pose();
    puppet.SetTrigger("AceTutoOUT");
    Frames(1);
    for (std::size_t i = 0; i < before.size(); ++i)
        EXPECT_NEAR(puppet.Pose()[i].m_Turn, before[i].m_Turn, 2) << i;
    Frames(30);
    // 31 frames after the trigger the first part must be where the new clip alone puts it at 0.5,
    // with nothing left of the old pose.
    const AnimatorState* out = puppet.Plan()->Graph()->Find("AceTutoOUT");
    EXPECT_NEAR(puppet.Pose()[0].m_Move.y, puppet.Plan()->PoseAt(out->m_Clips[0], 0.5f)[0].m_Move.y, 0.01f);
}

}  // namespace
}  // namespace voyage
