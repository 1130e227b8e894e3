/*
 * Records the hooks that components receive and compares their order with the expected one. Teller
 * appends its hooks to the shared text in heard, Doer runs a function in the middle of a frame,
 * and TakeHeard hands over the text and empties it. An expectation therefore covers only what came
 * since the last call, and a call without one throws away what the setup caused.
 */
#include "engine/base/per_run.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

PerRun<std::string> heard;

std::string TakeHeard() {
    return std::exchange(*heard, {});
}

/// Writes down each of its hooks.
struct Teller : Component {
    // Registered by name, which is how CallLater asks for it.
    void Describe(Members& members) override { members.Method("Call", &Teller::Call); }
    void Tell(const std::string& what) { *heard += Object().Name() + " " + what + "; "; }
    void Call() { Tell("call"); }
    Routine Wait() {
        co_await NextFrame();
        Tell("routine");
        co_await EndOfFrame();
        Tell("end");
    }

protected:
    void Created() override { Tell("created"); }
    void Enabled() override { Tell("enabled"); }
    void Started() override { Tell("started"); }
    void FixedStep() override { Tell("fixed"); }
    void FrameStep() override { Tell("frame"); }
    void LateStep() override { Tell("late"); }
    void Disabled() override { Tell("disabled"); }
    void Destroyed() override { Tell("destroyed"); }
    void ApplicationPaused(bool isPaused) override { Tell(isPaused ? "paused" : "resumed"); }
};

/// Does something in its frame step.
struct Doer : Component {
    std::function<void()> m_Do = [] {};

protected:
    void FrameStep() override { m_Do(); }
};

using LifecycleTest = EngineTest;

TEST_F(LifecycleTest, CallsHooksInTheOrderOfAFrame) {
    const auto card = SceneObject::MakeTemplate("Card");
    card->AddComponent<Teller>();
    SceneObject& face = SceneObject::Make("Face", card.get());
    face.AddComponent<Teller>();
    // An object that is not active is still created along with its parent, but not enabled.
    face.SetActive(false);
    EXPECT_EQ(TakeHeard(), "");

    SceneObject& copy = Instantiate(*card);
    EXPECT_EQ(TakeHeard(), "Card(Clone) created; Face created; Card(Clone) enabled; ");
    copy.SetName("a");
    Frames(1);
    EXPECT_EQ(TakeHeard(), "a started; a frame; a late; ");

    copy.Get<Teller>()->StartRoutine(copy.Get<Teller>()->Wait());
    // Both are asked for between frames. The call, even with a delay of 0, waits for the frame
    // step and comes after the routine.
    copy.Get<Teller>()->CallLater("Call", 0);
    Frames(1);
    EXPECT_EQ(TakeHeard(), "a fixed; a frame; a routine; a call; a late; a end; ");

    copy.Child(0).SetActive(true);
    copy.Get<Teller>()->SetEnabled(false);
    Frames(1);
    EXPECT_EQ(TakeHeard(), "Face enabled; a disabled; Face started; Face frame; Face late; ");
    // Reaches the child as well. The Teller of a is already disabled and is not told twice.
    copy.SetActive(false);
    Frames(1);
    EXPECT_EQ(TakeHeard(), "Face disabled; ");
    Destroy(copy);
    Frames(1);
    EXPECT_EQ(TakeHeard(), "a destroyed; Face destroyed; ");
}

TEST_F(LifecycleTest, StartsWhatIsMadeInAFrameBeforeThatIsDrawn) {
    Doer& doer = SceneObject::Make("doer").AddComponent<Doer>();
    doer.m_Do = [&] {
        // Made in the middle of a frame, it is started in the same one but gets no frame or late
        // step in it.
        SceneObject::Make("page").AddComponent<Teller>();
        doer.m_Do = [] {};
    };
    Frames(1);
    EXPECT_EQ(TakeHeard(), "page created; page enabled; page started; ");
}

TEST_F(LifecycleTest, KeepsDestroyedObjectsUsableUntilTheEndOfTheFrame) {
    SceneObject& window = SceneObject::Make("window");
    const Ref<Teller> child = &SceneObject::Make("child", &window).AddComponent<Teller>();
    const Ref<Teller> saved = &SceneObject::Make("saved", &window).AddComponent<Teller>();
    const Ref<Doer> doer = &window.AddComponent<Doer>();
    Frames(1);
    TakeHeard();

    doer->m_Do = [&] {
        // The window and its children no longer run from here on, but can be used until the frame
        // ends.
        Destroy(window);
        EXPECT_FALSE(child->IsRunning());
        child->Tell("used");
        child->StartRoutine(child->Wait());
        // Taken out before the frame ends, so it outlives the window and even gets its late step.
        saved->Object().SetParent(nullptr);
    };
    Frames(1);
    EXPECT_EQ(TakeHeard(),
              "child fixed; saved fixed; child frame; saved frame; child used; saved late; "
              "child disabled; child destroyed; ");
    EXPECT_FALSE(doer);
    EXPECT_FALSE(child);
    EXPECT_TRUE(saved->IsRunning());
}

TEST_F(LifecycleTest, LetsCodeGoOnInAnObjectThatIsDestroyedAtOnce) {
    SceneObject& object = SceneObject::Make("object");
    const Ref<Teller> teller = &object.AddComponent<Teller>();
    Doer& doer = object.AddComponent<Doer>();
    Frames(1);
    TakeHeard();
    // 40 characters are more than the usual string keeps inside itself, so own holds memory that
    // is freed with the function. Reading it after DestroyNow works only if the running function
    // outlives that call.
    doer.m_Do = [&, own = std::string(40, 'x')] {
        DestroyNow(object);
        EXPECT_FALSE(teller);
        *heard += own.substr(39) + object.Name();
    };
    Frames(2);
    EXPECT_EQ(TakeHeard(), "object fixed; object frame; object disabled; object destroyed; xobject");
}

TEST_F(LifecycleTest, EndsOnlyTheCallWithAnError) {
    SceneObject& object = SceneObject::Make("object");
    int calls = 0;
    object.AddComponent<Doer>().m_Do = [&] {
        ++calls;
        // Using an empty reference throws, which ends this call but neither the other Doer's nor
        // the one in the next frame.
        Ref<Doer>()->SetEnabled(false);
    };
    object.AddComponent<Doer>().m_Do = [&] { ++calls; };
    for (int i = 0; i < 2; ++i)
        Errors::Expect("Doer.FrameStep: an empty reference was used");
    Frames(2);
    EXPECT_EQ(calls, 4);
}

TEST_F(LifecycleTest, ChangesScenesButNotKeptRoots) {
    const auto city = SceneObject::MakeTemplate("scene");
    SceneObject::Make("road", city.get()).AddComponent<Teller>();
    SceneObject::Make("sky", city.get()).SetTag("Far");
    Scenes::SetSource([&](std::string_view name) { return name == "City" ? city.get() : nullptr; });
    SceneObject::Make("old").AddComponent<Teller>();
    SceneObject& kept = SceneObject::Make("kept");
    Scenes::Keep(SceneObject::Make("below", &kept));
    Frames(1);
    TakeHeard();

    EXPECT_ANY_THROW(Scenes::Load("Nowhere"));
    // The change waits for the end of the frame: old gets all its steps, then goes before anything
    // of the new scene is created.
    const auto loading = Scenes::Load("City");
    EXPECT_FALSE(loading->IsDone());
    EXPECT_TRUE(Scenes::Find("old"));
    Frames(1);
    EXPECT_TRUE(loading->IsDone());
    EXPECT_EQ(Scenes::ActiveName(), "City");
    EXPECT_EQ(TakeHeard(), "old fixed; old frame; old late; old disabled; old destroyed; road created; road enabled; ");
    EXPECT_FALSE(Scenes::Find("old"));
    EXPECT_TRUE(Scenes::Find("below"));
    EXPECT_EQ(Scenes::FindTagged("Far").size(), 1u);
    EXPECT_EQ(Scenes::FindComponent<Teller>()->Object().Name(), "road");
}

TEST_F(LifecycleTest, TellsActiveObjectsOfThePause) {
    // A disabled component still hears of the pause as long as its object is active.
    SceneObject::Make("a").AddComponent<Teller>().SetEnabled(false);
    SceneObject::Make("b").AddComponent<Teller>().Object().SetActive(false);
    TakeHeard();
    m_Engine->SetPaused(true);
    m_Engine->SetPaused(true);
    m_Engine->SetPaused(false);
    EXPECT_EQ(TakeHeard(), "a paused; a resumed; ");
}

TEST_F(LifecycleTest, ScalesGameTime) {
    Frames(60);
    EXPECT_NEAR(Time::Now(), 1, 1e-6);
    SceneObject::Make("a").AddComponent<Teller>();
    Frames(1);
    TakeHeard();
    // Fixed steps follow game time and stop; frame and late steps go on.
    Time::SetScale(0);
    Frames(1);
    EXPECT_EQ(TakeHeard(), "a frame; a late; ");
    EXPECT_EQ(Time::Delta(), 0);
    Time::SetScale(1);
    // A long frame catches up with three fixed steps but still has one frame step.
    m_Engine->Frame(0.05f);
    EXPECT_EQ(TakeHeard(), "a fixed; a fixed; a fixed; a frame; a late; ");
    // 60 + 1 + 1 frames, the one at scale 0 included, and then the long one.
    EXPECT_NEAR(Time::UnscaledNow(), 62.0 / 60 + 0.05, 1e-6);
}

}  // namespace
}  // namespace voyage
