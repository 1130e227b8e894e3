/*
 * Checks how presses, moves and releases of the pointer become calls on the objects under it. The
 * fixture's Press, MoveTo and Release each hand the input over and run one frame, in which the
 * event system reacts. Listener and Dragger write down the calls they get, and tests compare the
 * whole text, so an extra or missing call fails as well. Places are measured from the middle of
 * the root.
 */
#include "engine/ui/event_system.h"

#include "engine/scene/time.h"
#include "engine/ui/canvas_group.h"
#include "tests/engine/ui/interface_fixture.h"

namespace voyage {
namespace {

/// Writes down what the pointer does to it.
class Listener : public Component, public PointerTarget {
public:
    void PointerEntered(PointerEvent&) override { m_Heard += "enter "; }
    void PointerLeft(PointerEvent&) override { m_Heard += "leave "; }
    bool PointerPressed(PointerEvent&) override {
        m_Heard += "press ";
        return true;
    }
    // The same call reports a real release and a press that was taken away; m_IsDragging tells
    // them apart. The tests expect "lose" also when the system is switched off or the window loses
    // focus.
    void PointerReleased(PointerEvent& event) override { m_Heard += event.m_IsDragging ? "lose " : "release "; }
    bool PointerClicked(PointerEvent&) override {
        m_Heard += "click ";
        return true;
    }
    std::string Take() { return std::exchange(m_Heard, {}); }

private:
    std::string m_Heard;
};

/// Takes drags only, as a list of buttons does.
class Dragger : public Component, public PointerTarget {
public:
    bool DragBegan(PointerEvent&) override {
        m_Heard += "begin ";
        return true;
    }
    void Dragged(PointerEvent&) override { m_Heard += "drag "; }
    void DragEnded(PointerEvent&) override { m_Heard += "end "; }
    std::string m_Heard;
};

using EventSystemTest = InterfaceTest;

TEST_F(EventSystemTest, PressAndReleaseMakeAClickOnlyOverTheSameObject) {
    auto& button = Add("Button", {0, 0}, {100, 60}).AddComponent<Listener>();
    Press({10, 10});
    Release({12, 10});
    EXPECT_EQ(button.Take(), "enter press release click ");
    Press({10, 10});
    MoveTo({200, 0});
    Release({200, 0});
    // There is no "enter", since the pointer was still over the button. The release goes to the
    // object that was pressed although the pointer has left it, but makes no click.
    EXPECT_EQ(button.Take(), "press leave release ");
}

TEST_F(EventSystemTest, FindsTheLastDrawnObjectThatFeelsThePointer) {
    SceneObject& below = Add("Below", {0, 0}, {400, 400});
    // Makes a plain object feel the pointer without a component; the button below feels it through
    // its Listener.
    below.SetSolid(true);
    SceneObject& window = Add("Window", {0, 0}, {400, 400});
    SceneObject& frame = Add("Frame", {0, 0}, {100, 100}, &window);
    SceneObject& button = Add("Button", {40, 0}, {60, 20}, &frame);
    button.AddComponent<Listener>();
    const auto found = [](Vector2 place) {
        const SceneObject* object = EventSystem::Get().ObjectAt(place);
        return object ? object->Name() : "";
    };
    EXPECT_EQ(found({-30, 0}), "Below");   // the window and the frame feel nothing
    // The button reaches 10 up from its middle, but its touch area is widened to 52 / 2 = 26, so
    // 25 hits and 27 misses.
    EXPECT_EQ(found({40, 25}), "Button");  // 20 high, but a finger needs 52
    EXPECT_EQ(found({40, 27}), "Below");
    EXPECT_EQ(found({500, 0}), "");

    frame.SetClips(true);
    // The button spans x from 10 to 70, but the frame now cuts it off at 50.
    EXPECT_EQ(found({49, 0}), "Button");
    EXPECT_EQ(found({51, 0}), "Below");
    window.SetOpacity(0);
    EXPECT_EQ(found({40, 0}), "Below");
    // Made visible again first, so that the next check depends on the inactive window alone.
    window.SetOpacity(1);
    window.SetActive(false);
    EXPECT_EQ(found({40, 0}), "Below");
}

TEST_F(EventSystemTest, SwitchedOffGroupFeelsNothingButCoversWhatLiesBehind) {
    auto& behind = Add("Behind", {0, 0}, {100, 100}).AddComponent<Listener>();
    SceneObject& window = Add("Window", {0, 0}, {100, 100});
    auto& button = Add("Button", {0, 0}, {100, 100}, &window).AddComponent<Listener>();
    window.AddComponent<CanvasGroup>().SetInteractable(false);
    Press({0, 0});
    Release({0, 0});
    // The press doesn't fall through to the object behind, and the pointer still counts as being
    // over the interface.
    EXPECT_EQ(behind.Take() + button.Take(), "");
    EXPECT_TRUE(EventSystem::Get().IsPointerOver());
}

TEST_F(EventSystemTest, DragTakesThePressAwayFromTheButton) {
    SceneObject& list = Add("List", {0, 0}, {400, 400});
    auto& dragger = list.AddComponent<Dragger>();
    auto& button = Add("Button", {0, 0}, {200, 200}, &list).AddComponent<Listener>();
    Press({0, 0});
    // Eight units are too short for a drag; the move to 30 starts one and also counts as its first
    // "drag".
    MoveTo({8, 0});  // a finger trembles
    EXPECT_EQ(dragger.m_Heard, "");
    MoveTo({30, 0});
    MoveTo({40, 0});
    Release({40, 0});
    EXPECT_EQ(dragger.m_Heard, "begin drag drag end ");
    // The button loses its press when the drag begins, so the release makes no click. "enter"
    // comes again after the drag, because the pointer still lies over the button.
    EXPECT_EQ(button.Take(), "enter press lose leave enter ");  // like a finger that was lifted
}

TEST_F(EventSystemTest, SwitchingItOffEndsWhatWasGoingOn) {
    auto& button = Add("Button", {0, 0}, {100, 100}).AddComponent<Listener>();
    Press({0, 0});
    button.Take();
    EventSystem::Get().SetEnabled(false);
    // The button is told in the next frame, not inside SetEnabled.
    Frames(1);
    EXPECT_EQ(button.Take(), "leave lose ");
    Press({0, 0});
    EXPECT_EQ(button.Take(), "");
    EventSystem::Get().SetEnabled(true);
    Release({0, 0});
    // The press fell in the time when the system was off, so the release belongs to nothing and
    // the button just notices the pointer.
    EXPECT_EQ(button.Take(), "enter ");  // it never saw the press
}

TEST_F(EventSystemTest, WhoeverGoesToAnotherWindowLetsGoAndClicksNothing) {
    auto& button = Add("Button", {0, 0}, {100, 100}).AddComponent<Listener>();
    Press({0, 0});
    button.Take();
    m_Engine->SetFocused(false);
    Frames(1);
    EXPECT_EQ(button.Take(), "leave lose ");
    // The input lets go of the pointer too, so coming back to the window doesn't find it still
    // pressed.
    EXPECT_FALSE(Input::Get().IsDown());
}

TEST_F(EventSystemTest, WorksWhileTheGameIsPaused) {
    auto& button = Add("Button", {0, 0}, {100, 100}).AddComponent<Listener>();
    // With the scale at 0 game time stands still, yet a pause menu must still take clicks.
    Time::SetScale(0);
    Press({0, 0});
    Release({0, 0});
    EXPECT_EQ(button.Take(), "enter press release click ");
}

}  // namespace
}  // namespace voyage
