/*
 * Drags and flings a scroll view by simulated touches and checks where its content ends up. With
 * content 1000 wide in a view 400 wide, 600 units lie between the normalized positions 0 and 1.
 * Left gives the content's left edge, which is -200 at the start and -800 at the far end.
 */
#include "engine/ui/scroll_view.h"

#include "tests/engine/ui/interface_fixture.h"

namespace voyage {
namespace {

/// A view 400 wide over content 1000 wide.
class ScrollViewTest : public InterfaceTest {
protected:
    // m_View has to stay declared before m_Content, which takes it as parent: members are built in
    // the order of their declaration.
    ScrollViewTest()
        : m_View(Add("View", {0, 0}, {400, 200}).AddComponent<ScrollView>()),
          m_Content(Add("Content", {0, 0}, {1000, 200}, &m_View.Object())) {
        m_View.SetDirections(true, false);
        m_View.SetNormalizedPosition({0, 0});
    }
    float Left() const { return m_Content.WorldPosition().x - 500; }

    ScrollView& m_View;
    SceneObject& m_Content;
};

TEST_F(ScrollViewTest, FollowsTheFingerAndGlidesOn) {
    Vector2 heard{0, 0};
    m_View.m_ValueChanged.Add({&m_View, [&](Vector2 position) { heard = position; }});
    Press({100, 0});
    for (int i = 1; i <= 10; ++i)
        MoveTo({100 - 15.0f * i, 30});
    const float dragged = -200 - Left();
    // Nine of the ten steps of 15 count, 9 * 15 = 135, so the view reports about 135 / 600 =
    // 0.225.
    EXPECT_NEAR(dragged, 135, 0.1);  // the first step only made it a drag
    EXPECT_EQ(m_Content.WorldPosition().y, 0);
    EXPECT_NEAR(heard.x, dragged / 600, 0.001);

    Release({-50, 30});
    Frames(30);
    EXPECT_GT(-200 - Left(), dragged + 50);
    Press({0, 0});  // a finger holds it
    const float held = Left();
    Frames(5);
    Release({0, 0});
    Frames(5);
    EXPECT_EQ(Left(), held);
}

TEST_F(ScrollViewTest, ComesBackFromBeyondItsEnds) {
    Press({0, 0});
    MoveTo({20, 0});
    MoveTo({120, 0});
    EXPECT_GT(Left(), -200);
    EXPECT_LT(Left(), -140);  // gives way less than the finger goes
    Release({120, 0});
    Frames(60);
    EXPECT_NEAR(Left(), -200, 0.01);
    EXPECT_EQ(m_View.Velocity(), Vector2(0, 0));

    m_View.SetVelocity({-5000, 0});
    Frames(120);
    EXPECT_NEAR(m_View.NormalizedPosition().x, 1, 0.001);
}

}  // namespace
}  // namespace voyage
