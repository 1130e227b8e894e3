/*
 * Checks animators from the reading of their clips to the motions and calls that come out. Clips
 * are written as short XML, made into a graph and put on an object; the tests then advance the
 * engine by chosen frame times and look at the motion, the current state and what a Listener was
 * told. The frame that enters a state shows it at its beginning, so many tests run one frame
 * before the one they measure. Triggers and values wait for the next frame in the same way.
 */
#include "engine/animation/animator.h"

#include <gmock/gmock.h>

#include "engine/animation/animators.h"
#include "engine/animation/clip_player.h"
#include "engine/animation/graph_reader.h"
#include "engine/content/member_value.h"
#include "engine/scene/changes.h"
#include "engine/scene/member_list.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/canvas_group.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

/// Writes down what clips call, and can be told to act on a call.
struct Listener : Component {
    // Marks name their receiver's method as text, so only what is listed here can be called. The
    // text in the parentheses of "Hear(end)" arrives as the argument.
    void Describe(Members& members) override {
        members.Method("Hear", &Listener::Hear);
        members.Method("Act", &Listener::Act);
    }
    void Hear(std::string what) { m_Heard += what + " "; }
    void Act() { m_Action(); }

    std::string m_Heard;
    std::function<void()> m_Action;
};

struct Rememberer : StateBehaviour {
    void StateEntered(Animator&, const AnimatorStateInfo& state) override { m_Seen += "+" + state.m_Name + " "; }
    // Also notes the state that follows, which has to be known already while the old one is being
    // left.
    void StateLeft(Animator& animator, const AnimatorStateInfo& state) override {
        m_Seen += "-" + state.m_Name + " for " + animator.NextState().m_Name + " ";
    }
    std::string m_Seen;
};

class AnimatorTest : public EngineTest {
protected:
    AnimatorTest() : m_Object(SceneObject::Make("Card")), m_Listener(m_Object.AddComponent<Listener>()) {}

    static AnimatorGraphPointer Graph(const std::string& clips) {
        return std::make_shared<AnimatorGraph>(ReadAnimatorGraph("test", "<Animator>" + clips + "</Animator>"));
    }
    Animator& Animate(SceneObject& object, const std::string& clips) {
        auto& animator = object.AddComponent<Animator>();
        animator.SetGraph(Graph(clips));
        return animator;
    }
    // Empties the record, so each check covers only what was called since the last one.
    std::string Heard() { return std::exchange(m_Listener.m_Heard, {}); }

    SceneObject& m_Object;
    Listener& m_Listener;
};

TEST_F(AnimatorTest, IdleMovementsTakeFewStepsLoseNoTimeAndAreLeftAtOnce) {
    Animator& animator = Animate(m_Object, R"xml(
        <Clip name="Idle" idle="true"><turn keys="0 0, 10 360" ease="line"/></Clip>
        <Clip name="Away"><turn keys="0 90, 1 90"/></Clip>)xml");
    Frames(1);
    int steps = 0;
    for (int frame = 0; frame < 60; ++frame) {
        // A frame counts as a step if it changed anything in the scene.
        const auto changes = Changes::Count();
        Frames(1);
        steps += changes != Changes::Count();
    }
    EXPECT_EQ(steps, Animators::IDLE_STEPS);
    // Sixty frames are one second, a tenth of the clip, so 36 of 360 degrees. The tolerance allows
    // for the last step lying a little back.
    EXPECT_NEAR(m_Object.GetMotion().m_Turn.z, 36, 2);
    // "Away" is not idle, so it has to show in the very next frame and not at the next idle step.
    animator.SetTrigger("Away");
    Frames(1);
    EXPECT_EQ(m_Object.GetMotion().m_Turn.z, 90);
}

/// Until one of them moves again, the game may take fewer frames.
TEST_F(AnimatorTest, TellsWhenAllIdleMovementsRest) {
    // The clip turns for one second and holds still for two. The checks fall at 0.5, 1.5, 2.5 and
    // 3.5 seconds, and the last is in the moving part of the next round.
    Animate(m_Object, R"xml(<Clip name="Idle" idle="true"><turn keys="0 0, 1 90, 3 90"/></Clip>)xml");
    for (const bool moves : {true, false, false, true}) {
        Frames(30);
        EXPECT_EQ(Animators::Get().HasIdleMovements(), moves);
        Frames(30);
    }
}

/// A sheet lies over a map: what turns behind its shade waits, what turns on the sheet goes on.
TEST_F(AnimatorTest, IdleMovementsRestBehindACalmingGroup) {
    SceneObject &map = SceneObject::Make("Map", &m_Object), &sheet = SceneObject::Make("Sheet", &m_Object);
    for (SceneObject* object : {&map, &sheet})
        Animate(*object, R"xml(<Clip name="Idle" idle="true"><turn keys="0 0, 10 360" ease="line"/></Clip>)xml");
    auto& group = sheet.AddComponent<CanvasGroup>();
    // Set by name through the member list, the way in which values are written from text.
    for (const char* member : {"modal", "calming"})
        ASSERT_EQ(WriteValue(FindValue(MemberList(group), member).value(), "true"), "");
    Frames(60);
    EXPECT_EQ(map.GetMotion().m_Turn.z, 0);
    EXPECT_NEAR(sheet.GetMotion().m_Turn.z, 36, 2);
    group.SetModal(false);  // the sheet leaves
    Frames(60);
    // The map has turned for one second, not two: the time behind the shade is not made up for.
    EXPECT_NEAR(map.GetMotion().m_Turn.z, 36, 2);
}

TEST_F(AnimatorTest, CallsEveryMarkOnceAndInOrderAtAnyFrameRate) {
    // From many tiny frames to a single one that spans the whole clip and several rounds of the
    // next.
    for (const float frame : {0.001f, 1 / 60.0f, 0.05f, 0.4f, 2.0f}) {
        // The marks of "IN" are deliberately not in the order of their times, which is the order
        // they must be called in.
        Animator& animator = Animate(m_Object, R"xml(
            <Clip name="Still"/>
            <Clip name="IN" then="Loop">
                <opacity keys="0 0, 0.34 1"/>
                <mark at="0.34" call="Hear(end)"/><mark at="0" call="Hear(begin)"/><mark at="0.1" call="Hear(middle)"/>
            </Clip>
            <Clip name="Loop" loop="true"><move keys="0 0 0, 0.5 0 1"/><mark at="0.2" call="Hear(round)"/></Clip>)xml");
        animator.SetTrigger("IN");
        // However long this frame is, it only enters the clip, so just the mark at 0 is called.
        m_Engine->Frame(frame);
        EXPECT_EQ(Heard(), "begin ");
        // The bound lies slightly below 2, so that rounding in the sum can't add another frame.
        for (float time = 0; time < 1.9995f; time += frame)
            m_Engine->Frame(frame);
        // "IN" takes 0.34 of the two seconds, and 1.66 are left for the loop of 0.5. Its mark at
        // 0.2 comes at 0.2, 0.7 and 1.2; the fourth would be at 1.7.
        EXPECT_EQ(Heard(), "middle end round round round ") << frame;
        EXPECT_EQ(animator.CurrentState().m_Hash, AnimatorGraph::Hash("Base Layer.Loop"));
        // The whole rounds are part of the normalized time: 1.66 / 0.5 = 3.32.
        EXPECT_NEAR(animator.CurrentState().m_NormalizedTime, (2 - 0.34f) / 0.5f, 0.01f);
        Destroy(animator);
        // Lets the destroyed animator go before the next round adds another to the same object.
        m_Engine->Frame();
    }
}

TEST_F(AnimatorTest, AMarkMayEndTheAnimatorThatCallsIt) {
    // The object is switched off, the animator destroyed, or its graph replaced, each from within
    // the call of a mark.
    const std::function<void()> endings[] = {
        [&] { m_Object.SetActive(false); }, [&] { Destroy(*m_Object.Get<Animator>()); },
        [&] { m_Object.Get<Animator>()->SetGraph(Graph(R"(<Clip name="New"/>)")); }};
    for (const auto& ending : endings) {
        // The reference turns empty when the animator is destroyed, which the cleanup below relies
        // on.
        const Ref<Animator> animator = &Animate(m_Object, R"xml(
            <Clip name="Go"><mark at="0.1" call="Act"/><mark at="0.2" call="Hear(more)"/></Clip>)xml");
        m_Listener.m_Action = ending;
        m_Engine->Frame();
        // One frame passes both marks. After the first has ended the clip, the second must not be
        // called any more.
        m_Engine->Frame(1);
        EXPECT_EQ(Heard(), "");
        m_Object.SetActive(true);
        if (animator)
            Destroy(*animator);
        m_Engine->Frame();
    }
}

TEST_F(AnimatorTest, AFaultyOrMissingReceiverDoesNotStopTheClip) {
    m_Listener.m_Action = [] { throw std::runtime_error("a fault of the game"); };
    // Both errors are announced beforehand, as they are part of what is checked.
    Errors::Expect("a fault of the game");
    Errors::Expect("\"Nobody\", which nothing on it or above has");
    // The animator sits on a child and the Listener on its parent, so receivers are also looked
    // for above. Of three marks at the same time, the first throws and the second finds nobody;
    // the third must still arrive.
    Animate(SceneObject::Make("Child", &m_Object), R"xml(
        <Clip name="Go"><mark at="0" call="Act"/><mark at="0" call="Nobody"/><mark at="0" call="Hear(more)"/></Clip>)xml");
    m_Engine->Frame();
    EXPECT_EQ(Heard(), "more ");
}

TEST_F(AnimatorTest, TriggersAndValuesChooseTheState) {
    // "Show" and "Shake" name their triggers with "on"; "Open" has none and answers to its own
    // name. With an empty "on" the condition alone is enough.
    Animator& animator = Animate(m_Object, R"(
        <Clip name="Still"/>
        <Clip name="Show" on="Show Nudge"><opacity keys="0 0, 1 1"/></Clip>
        <Clip name="Low" on="Shake" when="Height below 2"/>
        <Clip name="High" on="Shake" when="Height above 2, Locked not true"/>
        <Clip name="Open"><opacity keys="0 0, 1 1"/></Clip>
        <Clip name="Warm" on="" when="Heat is 3"/>)");
    const auto next = [&] {
        m_Engine->Frame(0.25f);
        return animator.CurrentState().m_Name;
    };
    EXPECT_EQ(next(), "Still");
    animator.SetTrigger("Nudge");
    EXPECT_EQ(next(), "Show");
    // The quarter second of the entering frame is not counted into the new state.
    EXPECT_EQ(animator.CurrentState().m_NormalizedTime, 0);
    next();
    animator.SetTrigger("Show");  // again: from the beginning
    EXPECT_EQ(next(), "Show");
    EXPECT_EQ(animator.CurrentState().m_NormalizedTime, 0);

    // Exactly 2 is neither below nor above 2, so no state fits yet. The trigger is kept until a
    // height of 2.5 lets it choose "High".
    animator.SetFloat("Height", 2);
    animator.SetTrigger("Shake");
    EXPECT_EQ(next(), "Show");  // the trigger waits
    animator.SetFloat("Height", 2.5f);
    EXPECT_EQ(next(), "High");
    animator.SetFloat("Height", 2);
    animator.SetTrigger("Shake");
    // Taken back before a frame could use it. Otherwise the height of 1 would now lead to "Low".
    animator.ResetTrigger("Shake");
    animator.SetFloat("Height", 1);
    EXPECT_EQ(next(), "High");

    animator.SetBool("Open", true);
    EXPECT_EQ(next(), "Open");
    next();
    animator.SetBool("Open", true);  // nothing new
    next();
    // 0 on entering, then two frames of 0.25. Had the repeated value started the clip again, this
    // would be less.
    EXPECT_EQ(animator.CurrentState().m_NormalizedTime, 0.5f);
    animator.SetInteger("Heat", 3);
    EXPECT_EQ(next(), "Warm");
}

TEST_F(AnimatorTest, BeginsAnewWheneverItBecomesActive) {
    Animator& animator = Animate(m_Object, R"xml(
        <Clip name="Hidden"><opacity keys="0 0"/></Clip>
        <Clip name="IN"><opacity keys="0 0, 1 1"/><mark at="1" call="Hear(in)"/></Clip>)xml");
    animator.SetTrigger("IN");
    m_Engine->Frame();
    m_Engine->Frame(1);
    m_Engine->Frame();
    EXPECT_EQ(m_Object.GetMotion().m_Opacity, 1);
    // A clip that has no successor stays at its end.
    EXPECT_EQ(animator.CurrentState().m_NormalizedTime, 1);

    animator.SetTrigger("IN");  // too late
    m_Object.SetActive(false);
    animator.SetTrigger("IN");  // nobody listens
    m_Object.SetActive(true);
    // Switching the object on applies the first clip at once, without a frame in between. Neither
    // trigger, set before or during the pause, may survive it.
    EXPECT_EQ(m_Object.GetMotion().m_Opacity, 0);  // before anything can be drawn
    m_Engine->Frame();
    EXPECT_EQ(animator.CurrentState().m_Name, "Hidden");
    EXPECT_EQ(animator.CurrentState().m_NormalizedTime, 0);
}

TEST_F(AnimatorTest, OnlyTheInterfaceGoesOnWhileTheGameIsPaused) {
    const char* clips = R"(<Clip name="Go"><move keys="0 0 0, 1 8 0" ease="line"/></Clip>)";
    SceneObject& window = SceneObject::Make("Window");
    // The layout makes this object part of the interface; the other one, without it, stands still
    // at a time scale of 0.
    window.SetLayout({});
    Animate(window, clips);
    Animate(m_Object, clips);
    Time::SetScale(0);
    m_Engine->Frame();
    m_Engine->Frame(0.5f);
    // Half a second of a movement by 8 in one second.
    EXPECT_EQ(window.GetMotion().m_Move.x, 4);
    EXPECT_EQ(m_Object.GetMotion().m_Move.x, 0);
}

TEST_F(AnimatorTest, MotionsOfSeveralAnimatorsAddUpAndRestCostsNothing) {
    // "of" lets this animator move a child by its name, so the sheet gets motions from here and
    // from its own animator.
    Animate(m_Object, R"(
        <Clip name="Out"><move of="Sheet" keys="0 3 4"/><scale of="Sheet" keys="0 2"/><turn keys="0 90"/></Clip>
        <Clip name="Rest"/>)");
    SceneObject& sheet = SceneObject::Make("Sheet", &m_Object);
    Animate(sheet, R"(<Clip name="Grow"><move keys="0 1 1"/><scale keys="0 1 0.5"/><opacity keys="0 0.5"/></Clip>)");
    m_Object.SetActive(false);
    m_Object.SetActive(true);  // now that there is a sheet
    // Moves are added, (3, 4) + (1, 1) = (4, 5), and scales are multiplied, 2 * (1, 0.5) = (2, 1).
    EXPECT_EQ(sheet.GetMotion(), (Motion{{4, 5, 0}, {0, 0, 0}, {2, 1, 1}, 0.5f, 1}));
    EXPECT_EQ(m_Object.GetMotion().m_Turn.z, 90);

    Frames(3);
    const auto changes = Changes::Count();
    Frames(3);
    // Clips that have come to rest must not touch the scene any more.
    EXPECT_EQ(Changes::Count(), changes);
    m_Object.Get<Animator>()->SetTrigger("Rest");
    Frames(1);
    // With "Rest" the outer animator takes back its share: the sheet keeps only its own motion,
    // and the object has none.
    EXPECT_EQ(sheet.GetMotion(), (Motion{{1, 1, 0}, {0, 0, 0}, {1, 0.5f, 1}, 0.5f, 1}));
    EXPECT_EQ(m_Object.GetMotion(), Motion{});
}

TEST_F(AnimatorTest, BehavioursHearOfStatesAndMayChangeTheTime) {
    auto& rememberer = m_Object.AddComponent<Rememberer>();
    Animator& animator = Animate(m_Object, R"xml(
        <Clip name="A"><mark at="0.2" call="Hear(early)"/><mark at="1" call="Hear(end)"/></Clip><Clip name="B"/>)xml");
    // Starting at half the clip skips the mark at 0.2, so "early" is not heard later either.
    animator.Play(AnimatorGraph::Hash("Base Layer.A"), 0.5f);
    m_Engine->Frame();
    EXPECT_EQ(animator.CurrentState().m_NormalizedTime, 0.5f);
    animator.SetSpeed(10);
    // At a speed of 10 this frame covers half a second, just enough to reach the mark at the end.
    m_Engine->Frame(0.05f);
    EXPECT_EQ(Heard(), "end ");
    animator.SetTrigger("B");
    m_Engine->Frame();
    EXPECT_EQ(rememberer.m_Seen, "+A -A for B +B ");
    // Once the change is done there is no next state, and its hash is 0.
    EXPECT_EQ(animator.NextState().m_Hash, 0);
}

TEST_F(AnimatorTest, MarksCanBeAddedForOneObject) {
    const AnimatorGraphPointer shared = Graph(R"xml(<Clip name="IN"><mark at="0.1" call="Hear(shared)"/></Clip>)xml");
    auto original = SceneObject::MakeTemplate("Popup");
    auto& animator = original->AddComponent<Animator>();
    original->AddComponent<Listener>();
    animator.SetGraph(shared);
    // Belongs to this animator and its copies, not to the shared graph. It also lengthens the clip
    // from 0.1 to 2 seconds, so one second is half of it below.
    animator.AddMark("IN", 2, "Hear(own)");

    SceneObject& copy = Instantiate(*original);
    m_Object.AddComponent<Animator>().SetGraph(shared);
    m_Engine->Frame();
    m_Engine->Frame(1);
    EXPECT_EQ(copy.Get<Animator>()->CurrentState().m_NormalizedTime, 0.5f);
    m_Engine->Frame(1);
    EXPECT_EQ(copy.Get<Listener>()->m_Heard, "shared own ");
    // The second object uses the same graph and must not hear the added mark.
    EXPECT_EQ(Heard(), "shared ");
}

TEST_F(AnimatorTest, AClipPlayerPlaysAndQueues) {
    auto& player = m_Object.AddComponent<ClipPlayer>();
    player.SetGraph(Graph(R"xml(
        <Clip name="First" loop="true"><mark at="1" call="Hear(first)"/></Clip>
        <Clip name="In"><mark at="0.5" call="Hear(in)"/></Clip>
        <Clip name="Idle"><mark at="0.5" call="Hear(idle)"/></Clip>)xml"));
    // The mark at 1 gives the loop its length, so a quarter second from here reaches its end.
    player.SetTime(0.75f);
    m_Engine->Frame();
    m_Engine->Frame(0.25f);
    EXPECT_EQ(Heard(), "first ");
    player.Play("In");
    player.PlayQueued("Idle");
    m_Engine->Frame();
    m_Engine->Frame(0.75f);
    EXPECT_EQ(Heard(), "in ");
    // "In" lasts 0.5 seconds, and the remaining 0.25 of the frame go into the queued clip. No time
    // is lost between the two.
    EXPECT_EQ(player.Time(), 0.25f);
    m_Engine->Frame(0.75f);
    EXPECT_EQ(Heard(), "idle ");
    EXPECT_EQ(player.Length("In"), 0.5f);
}

TEST(AnimatorGraph, TellsWhatIsWrongAndWhere) {
    // Each faulty graph is paired with a part of its message. The first two begin with line
    // breaks, to show that the line is counted right.
    for (const auto& [xml, message] : std::vector<std::pair<std::string, std::string>>{
             {"<Animator>\n<Clip name=\"A\"><mvoe keys=\"0 1\"/></Clip></Animator>", "line 2: mvoe: there is no such"},
             {"<Animator>\n\n<Clip name=\"A\"><move keys=\"0 1 2 3\"/></Clip></Animator>", "line 3: move: \"0 1 2 3\""},
             {"<Animator><Clip name=\"A\"><turn keys=\"1 1, 0 1\"/></Clip></Animator>", "not in the order"},
             {"<Animator><Clip name=\"A\" lop=\"true\"/></Animator>", "no attribute \"lop\""},
             {"<Animator><Clip name=\"A\" then=\"B\"><turn keys=\"1 1\"/></Clip></Animator>", "there is no \"B\""},
             {"<Animator><Clip name=\"A\" when=\"Height over 2\"/></Animator>", "is not like"},
             {"<Animator><Clip", "line 1"}})
        try {
            ReadAnimatorGraph("test", xml);
            // Reached only if the reader has accepted the faulty graph.
            ADD_FAILURE() << xml;
        } catch (const std::runtime_error& error) {
            EXPECT_THAT(error.what(), testing::HasSubstr(message));
        }
}

}  // namespace
}  // namespace voyage
