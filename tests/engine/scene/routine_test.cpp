/*
 * Checks when coroutines of a component start, resume and end. Walker's routines append to m_Heard
 * before and after each wait, so one string shows the order across several routines. A routine
 * runs up to its first wait inside StartRoutine; after that, Frames drives it.
 */
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

struct Walker : Component {
    // The name is taken by value because the coroutine must own it across the wait; a reference to
    // a temporary would dangle by the second append.
    Routine Walk(std::string name, Wait (*wait)()) {
        m_Heard += name;
        co_await wait();
        m_Heard += name;
    }
    Routine Lead(std::string name) {
        m_Heard += "(";
        m_Follower = StartRoutine(Walk(std::move(name), NextFrame));
        co_await Finished(m_Follower);
        m_Heard += ")";
    }
    Routine StopItself() {
        m_Heard += "s";
        // Stopping takes effect at the next wait: the running code still gets to "t", but is not
        // resumed after co_await.
        StopAllRoutines();
        m_Heard += "t";
        co_await NextFrame();
        m_Heard += "never";
    }
    Routine LeadOneThatStops() {
        co_await NextFrame();
        m_Follower = StartRoutine(StopItself());
        co_await Finished(m_Follower);
        m_Heard += "never";
    }
    Routine Fail() {
        co_await NextFrame();
        Ref<Walker>()->StopAllRoutines();
    }
    std::string TakeHeard() { return std::exchange(m_Heard, {}); }

    std::string m_Heard;
    RoutineHandle m_Follower;
};

class RoutineTest : public EngineTest {
protected:
    // Set up after the EngineTest base, so the engine exists before the object is made.
    Walker& m_Walker = SceneObject::Make("object").AddComponent<Walker>();
};

TEST_F(RoutineTest, ResumeInTheOrderInWhichTheyBeganToWait) {
    const auto noTime = [] { return Seconds(0); };
    const auto tenth = [] { return Seconds(0.1f); };
    const auto third = [] { return Until([] { return Time::FrameCount() == 3; }); };
    m_Walker.StartRoutine(m_Walker.Walk("a", tenth));
    m_Walker.StartRoutine(m_Walker.Walk("b", third));
    m_Walker.StartRoutine(m_Walker.Walk("c", noTime));
    m_Walker.StartRoutine(m_Walker.Lead("d"));
    m_Walker.StartRoutine(m_Walker.Walk("e", EndOfFrame));
    m_Walker.StartRoutine(m_Walker.Walk("f", NextFrame));
    EXPECT_EQ(m_Walker.TakeHeard(), "abc(def");
    // In frame 1, "c" and "d" resume in the order in which they began to wait, and ")" follows "d"
    // at once because Lead waited for it. "e" comes last, at the end of the frame, though it
    // started before "f". "b" waits for frame 3, and "a" for 0.1 s, which is six frames.
    for (const char* frame : {"cd)fe", "", "b", "", "", "a"}) {
        Frames(1);
        EXPECT_EQ(m_Walker.TakeHeard(), frame) << Time::FrameCount();
    }
}

TEST_F(RoutineTest, WaitForGameTime) {
    Time::SetScale(0);
    m_Walker.StartRoutine(m_Walker.Walk("a", [] { return Seconds(0.1f); }));
    Frames(30);
    EXPECT_EQ(m_Walker.TakeHeard(), "a");
    Time::SetScale(1);
    Frames(6);
    EXPECT_EQ(m_Walker.TakeHeard(), "a");
}

TEST_F(RoutineTest, StopWithWhoeverWaitsForThem) {
    RoutineHandle leader = m_Walker.StartRoutine(m_Walker.Lead("a"));
    m_Walker.m_Follower.Stop();
    EXPECT_FALSE(leader.IsRunning());

    leader = m_Walker.StartRoutine(m_Walker.LeadOneThatStops());
    const RoutineHandle other = m_Walker.StartRoutine(m_Walker.Walk("b", EndOfFrame));
    Frames(2);
    EXPECT_FALSE(leader.IsRunning() || other.IsRunning());
    // "(a" is from the first leader and "b" from before the wait. "st" comes from the routine that
    // stops all; the end of that frame is then too late for a second "b".
    EXPECT_EQ(m_Walker.TakeHeard(), "(abst");
}

TEST_F(RoutineTest, EndWhenTheObjectIsInactive) {
    m_Walker.StartRoutine(m_Walker.Walk("a", NextFrame));
    // Disabling the component doesn't end its routines; making the object inactive does.
    m_Walker.SetEnabled(false);
    Frames(1);
    EXPECT_EQ(m_Walker.TakeHeard(), "aa");
    m_Walker.StartRoutine(m_Walker.Walk("b", NextFrame));
    m_Walker.Object().SetActive(false);
    m_Walker.StartRoutine(m_Walker.Walk("c", NextFrame));
    m_Walker.Object().SetActive(true);
    Frames(1);
    // "b" was stopped at its wait, and "c" never even began. Activating the object again revives
    // neither.
    EXPECT_EQ(m_Walker.TakeHeard(), "b");
}

TEST_F(RoutineTest, EndByAnErrorAlone) {
    const RoutineHandle failing = m_Walker.StartRoutine(m_Walker.Fail());
    m_Walker.StartRoutine(m_Walker.Walk("a", NextFrame));
    // The error ends the failing routine alone; the other one, waiting for the same frame, still
    // resumes.
    Errors::Expect("Walker.routine: an empty reference was used");
    Frames(1);
    EXPECT_FALSE(failing.IsRunning());
    EXPECT_EQ(m_Walker.TakeHeard(), "aa");
}

}  // namespace
}  // namespace voyage
