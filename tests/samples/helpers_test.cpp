/*
 * Runs the small helper components inside their samples: animation groups, state callbacks,
 * drifting and turning things, camera followers, blurs, hints and panels. A test opens a sample,
 * finds objects by name, sends them messages or changes their state, steps frames and reads the
 * result from animators, transforms or colours. The spring is tested alone, without a sample, and
 * the content check reads the samples' files themselves.
 */
#include <glm/geometric.hpp>
#include <glm/mat4x4.hpp>
#include <gmock/gmock.h>

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/content/content_check.h"
#include "engine/draw/world/particle_system.h"
#include "engine/scene/time.h"
#include "engine/ui/text_input.h"
#include "game/audio/audio_event_base.h"
#include "game/core/helpers/moving/spring.h"
#include "game/core/helpers/showing/blur_effect.h"
#include "tests/samples/samples_fixture.h"

namespace voyage {
namespace {

// Writes down the messages it gets, each followed by a space, so a test can compare their order
// and number in one string. Describe makes Hear callable by its name.
struct Listener : Component {
    void Describe(Members& members) override { members.Method("Hear", &Listener::Hear); }
    void Hear(std::string what) { m_Heard += what + " "; }

    std::string m_Heard;
};

class HelpersTest : public SampleFixture {
protected:
    static AnimatorStateInfo State(const char* name) { return The<Animator>(name).CurrentState(); }
};

TEST_F(HelpersTest, TheSamplesPassTheContentCheck) {
    // Any sample would do: it only lends its engine's types, while the check reads the whole
    // content folder.
    Sample sample("Bell");
    // The templates are borrowed, and some make sense only inside the game's windows.
    EXPECT_THAT(CheckContent(ContentFolder("samples/content"), sample.GetEngine().Types()).m_Problems,
                testing::Each(testing::StartsWith("templates/")));
}

TEST_F(HelpersTest, AnimationsAreStartedByGroupAndByNumber) {
    Sample sample("Sequencing");
    // The frame after the message gives the animators time to change state before all three are
    // named. The expectations build on each other, since every call starts from the states that
    // the last one left.
    const auto send = [&](const char* name, const char* method, const Argument& argument = {}) {
        Named(name).Send(method, argument);
        sample.Frames(1);
        return State("left").m_Name + " " + State("right").m_Name + " " + State("lamp").m_Name;
    };
    EXPECT_EQ(send("Lamps", "PlayIn"), "ON ON ON");
    // Only the right lamp belongs to group 2, so the other two keep their state.
    EXPECT_EQ(send("Lamps", "PlayOut_Group", 2), "ON OFF ON");
    EXPECT_EQ(send("Switch", "PlayAnimator", 7), "ON OFF OFF");
    EXPECT_EQ(send("Switch", "PoolOnStart"), "ON OFF ON");

    // The idle clip has no length, so its time is 0.
    const auto& tag = The<ClipPlayer>("tag");
    send("Tags", "PlayBySubID", 3);
    // PlayBySubID leaves the tag at the end of IN, however long it waits. PlayIn goes on to the
    // idle clip: after 5 frames it is still under way, after 120 more it is idle.
    sample.Frames(120);
    EXPECT_EQ(tag.Time(), tag.Length("IN"));
    send("Tags", "PlayIn");
    sample.Frames(5);
    EXPECT_GT(tag.Time(), 0);
    sample.Frames(120);
    EXPECT_EQ(tag.Time(), 0);
}

TEST_F(HelpersTest, StatesCallOnceForEachThingThatHappens) {
    Sample sample("Sequencing");
    std::string& heard = Named("Listener").AddComponent<Listener>().m_Heard;
    for (const char* trigger : {"ON", "OFF"}) {
        The<Animator>("Watched").SetTrigger(trigger);
        sample.Frames(60);
    }
    // The exchange also empties the record, so the next part starts with nothing heard.
    EXPECT_EQ(std::exchange(heard, {}), "enter exit ");
    Named("Ring").SetActive(true);
    sample.Frames(190);
    // 190 frames cover two rounds and more than half of the third. The end of a round is heard
    // just after the start of the next.
    EXPECT_EQ(heard, "start half start end half start end half ");
}

TEST_F(HelpersTest, LikeAnimationsFallOutOfStep) {
    Sample sample("Sequencing");
    // Read before any frame is stepped here, so the lead of 0.7 comes from how the two were
    // started and not from different speeds.
    EXPECT_NEAR(State("Wave2").m_NormalizedTime - State("Wave1").m_NormalizedTime, 0.7, 0.001);
    EXPECT_GT(State("Quick").m_NormalizedTime, 0.5);
    EXPECT_GE(The<Animator>("Quick").Speed(), 1.5);
    EXPECT_GT(The<ClipPlayer>("Wheel").Time(), 0.1);

    // Entered again while it waits, and then hidden while it waits.
    auto& late = The<Animator>("Late");
    late.SetTrigger("Spread");
    sample.Frames(25);
    EXPECT_EQ(State("Late").m_NormalizedTime, 0);
    // Hiding breaks off the wait. The animator must not stay frozen by it: after showing it again,
    // 65 frames are enough for it to run at speed 2.
    late.Object().SetActive(false);
    late.Object().SetActive(true);
    sample.Frames(65);
    EXPECT_EQ(late.Speed(), 2);
}

TEST_F(HelpersTest, ThingsDriftAndTurn) {
    Sample sample("Moving");
    const SceneObject& balloon = Named("Balloon");
    EXPECT_NEAR(balloon.Scale().x, 1.35, 0.15);
    // Width and height share one chosen factor, so the balloon is never distorted, and its depth
    // stays 1.
    EXPECT_EQ(balloon.Scale(), Vector3(balloon.Scale().x, balloon.Scale().x, 1));
    // The swing changes sides every 120 frames and is read 10 frames before each change. The
    // margins leave room for chance: 0.9 to 1.2 in height, 9 to 12 in degrees.
    for (const float side : {1, -1, 1}) {
        sample.Frames(110);
        EXPECT_NEAR(balloon.Position().y, 1.05 * side, 0.15);
        EXPECT_NEAR(balloon.Turn().z, 10.5 * side, 1.5);
        sample.Frames(10);
    }
    EXPECT_EQ(Named("Litter").Turn().x, 5);
    EXPECT_NE(Named("Litter").Turn().z, 0);

    // Set to zero so that earlier frames don't count: the -6 comes from the six frames below, the
    // last three of them with Sky hidden.
    Named("Airport").SetTurn({0, 0, 0});
    sample.Frames(3);
    Named("Sky").SetActive(false);
    sample.Frames(3);
    EXPECT_EQ(Named("Airport").Turn().z, -6);
}

TEST_F(HelpersTest, ThingsKeepToTheCameraWhateverTheirParent) {
    Sample sample("Moving");
    // A column of the world matrix is the direction of one of the object's own axes: 0 for x, 1
    // for y, 2 for z.
    const auto axis = [](const char* name, int which) { return Vector3(Named(name).WorldMatrix()[which]); };
    // A product of -1 means that the two look straight at each other; the next check keeps the
    // sign level.
    EXPECT_NEAR(glm::dot(axis("Sign", 2), axis("Eye", 2)), -1, 0.001);
    EXPECT_NEAR(axis("Sign", 0).y, 0, 0.001);
    Named("Poster").Send("LookAtCamera");
    // Each product of unit axes is at most 1, so a sum of 2 needs both axes to match the camera's.
    EXPECT_NEAR(glm::dot(axis("Poster", 1), axis("Eye", 1)) + glm::dot(axis("Poster", 2), axis("Eye", 2)), 2, 0.001);

    // 1024 by 768 is 4:3 and 1024 by 576 is 16:9. Switching Eye off and on makes it choose its
    // distance again for the new shape.
    for (const auto& [height, distance] : {std::pair(768, -12), {576, -10}}) {
        Scenes::SetViewSize({1024, height});
        Named("Eye").SetActive(false);
        Named("Eye").SetActive(true);
        EXPECT_EQ(Named("Eye").Position().z, distance);
    }
}

TEST_F(HelpersTest, ASpringComesToRestAtItsTarget) {
    Spring spring(0.2f, 3, 10);
    spring.SetTarget({2, 0, 0});
    spring.ApplyForce({0, 1000, 0});
    spring.Update(0.1f);
    EXPECT_NEAR(spring.Velocity().y, 8, 0.001);
    for (int i = 0; i < 200; ++i)
        spring.Update(0.1f);
    // At rest the force is not 0: with the target at 2 along x it is -2. The 200 steps give the
    // push along y time to die away.
    EXPECT_NEAR(spring.GetForce().x, -2, 0.001);
}

TEST_F(HelpersTest, ABlurFadesBetweenTwoPictures) {
    Sample sample("Showing", Engine::Display::OFFSCREEN);
    // Half the fade takes 15 frames, so 40 frames surely finish it. The rows follow on from each
    // other, and the two pictures' alphas add up to 1 throughout.
    for (const auto& [blurs, frames, soft] : {std::tuple(true, 15, 0.5), {true, 40, 1}, {false, 40, 0}}) {
        Scenes::FindComponent<BlurEffect>()->StartBlurAnim(blurs);
        sample.Frames(frames);
        EXPECT_NEAR(The<WorldRenderer>("soft").GetColor().a, soft, 0.001);
        EXPECT_NEAR(The<WorldRenderer>("sharp").GetColor().a, 1 - soft, 0.001);
    }
}

TEST_F(HelpersTest, AHintGoesByItselfWhileParticlesOutlastAPause) {
    Sample sample("Showing");
    int chimes = 0;
    The<AudioEventBase>("chime").m_AudioPlay.Add({&Named("chime"), [&](AudioEventBase*) { ++chimes; }});
    EXPECT_EQ(The<WorldRenderer>("Hint").GetSortingLayer(), SortingLayer::TOP_LAYER);
    EXPECT_EQ(The<WorldRenderer>("far").RenderQueue(), 3001);

    Time::SetScale(0);
    sample.Frames(270);
    // Both chimes come while game time stands still, so what rings them does not wait for it.
    EXPECT_EQ(chimes, 2);
    Time::SetScale(1);
    // Once time runs again the hint stays for at least 80 frames and is gone after 95, so it
    // leaves after about a second and a half.
    sample.Frames(80);
    EXPECT_TRUE(Named("Hint").IsActive());
    sample.Frames(15);
    EXPECT_FALSE(Named("Hint").IsActive());
}

TEST_F(HelpersTest, APanelMakesRoomAndAlwaysComesHome) {
    Sample sample("Showing");
    // The rows fit an even move between -100 and 100 in 12 frames: 6 frames lead from -100 to 0,
    // and 3 frames back from 100 to 50. The fourth row turns round halfway, and the last must
    // still end at home.
    for (const auto& [isFocused, frames, y] :
         {std::tuple(true, 6, 0), {true, 20, 100}, {false, 3, 50}, {true, 20, 100}, {false, 20, -100}}) {
        The<TextInput>("Field").SetFocused(isFocused);
        sample.Frames(frames);
        EXPECT_NEAR(Named("Panel").Position().y, y, 0.1);
        EXPECT_EQ(Named("Help").IsActive(), isFocused);
    }
}

}  // namespace
}  // namespace voyage
