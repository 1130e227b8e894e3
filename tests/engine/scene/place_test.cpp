/*
 * Checks where scene objects end up: through parents and motions, after a change of parent, and by
 * a layout that follows the view size. Expected values are worked out by hand and compared through
 * IsNear, because turns leave small rounding errors.
 */
#include <glm/ext/vector_relational.hpp>
#include <glm/mat4x4.hpp>

#include "engine/scene/scenes.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

testing::AssertionResult IsNear(const Vector3& a, const Vector3& b) {
    if (glm::all(glm::equal(a, b, 1e-3f)))
        return testing::AssertionSuccess();
    return testing::AssertionFailure() << a.x << ' ' << a.y << ' ' << a.z << " is not " << b.x << ' ' << b.y << ' '
                                       << b.z;
}

using PlaceTest = EngineTest;

TEST_F(PlaceTest, FollowsParentsAndAnimations) {
    SceneObject& parent = SceneObject::Make("parent");
    SceneObject& child = SceneObject::Make("child", &parent);
    child.SetPosition({1, 0, 0});
    parent.SetPosition({10, 0, 0});
    parent.SetTurn({0, 0, 90});
    parent.SetScale({2, 2, 2});
    // The child's (1, 0, 0) is scaled to (2, 0, 0), turned by 90 degrees to (0, 2, 0) and then
    // moved by the parent's 10.
    EXPECT_TRUE(IsNear(child.WorldPosition(), {10, 2, 0}));

    Motion motion;
    motion.m_Move = {0, 5, 0};
    parent.SetMotion(motion);
    child.SetMotion(motion);
    // WorldPosition includes the parent's motion, 2 + 5 = 7, but not the child's own. The matrix
    // includes both: the child's (0, 5, 0) is doubled and turned to (-10, 0, 0), which brings x
    // from 10 to 0.
    EXPECT_TRUE(IsNear(child.WorldPosition(), {10, 7, 0}));
    EXPECT_TRUE(IsNear(child.WorldMatrix()[3], {0, 7, 0}));
    child.SetWorldPosition({10, 9, 0});
    // The way back: the parent stands at (10, 5, 0) with its motion, which leaves (0, 4, 0);
    // turned back and halved, that is (2, 0, 0).
    EXPECT_TRUE(IsNear(child.Position(), {2, 0, 0}));
}

TEST_F(PlaceTest, StaysInTheWorldWhenAsked) {
    SceneObject& parent = SceneObject::Make("parent");
    parent.SetPosition({1, 2, 3});
    parent.SetTurn({10, 20, 30});
    // An equal scale on all axes keeps shear out of the child's matrix, which position, turn and
    // scale couldn't express.
    parent.SetScale({2, 2, 2});
    SceneObject& object = SceneObject::Make("object");
    object.SetPosition({4, 5, 6});
    object.SetTurn({-40, 50, 60});
    const glm::mat4 before = object.WorldMatrix();
    object.SetParent(&parent, true);
    for (int column = 0; column < 4; ++column)
        EXPECT_TRUE(IsNear(object.WorldMatrix()[column], before[column]));
    EXPECT_TRUE(IsNear(object.Scale(), {0.5f, 0.5f, 0.5f}));
    object.SetParent(nullptr, true);
    EXPECT_TRUE(IsNear(object.Turn(), {-40, 50, 60}));
}

TEST_F(PlaceTest, FollowsTheLayout) {
    Scenes::SetViewSize({1024, 768});
    SceneObject& window = SceneObject::Make("window");
    LayoutRect layout{.m_AnchorMin = {0, 0}, .m_AnchorMax = {1, 1}, .m_Size = {-24, -68}};
    window.SetLayout(layout);
    // Anchors at 0 and 1 span the whole view, and the size is added to that span: 1024 - 24 = 1000
    // and 768 - 68 = 700, centred on the pivot.
    EXPECT_EQ(window.LocalRect(), (Rect{-500, -350, 1000, 700}));

    SceneObject& corner = SceneObject::Make("corner", &window);
    corner.SetLayout(
        {.m_AnchorMin = {1, 1}, .m_AnchorMax = {1, 1}, .m_Pivot = {1, 0}, .m_Place = {-10, -20}, .m_Size = {30, 40}});
    EXPECT_EQ(corner.LocalRect(), (Rect{-30, 0, 30, 40}));
    // The anchor is the window's corner (500, 350), and the place (-10, -20) is added to it.
    // Setting the position to 480 is turned back into a place of 480 - 500 = -20.
    EXPECT_TRUE(IsNear(corner.Position(), {490, 330, 0}));
    corner.SetPosition({480, 330, 0});
    EXPECT_EQ(corner.Layout().m_Place, Vector2(-20, -20));

    Scenes::SetViewSize({1024, 576});
    // The window is now 576 - 68 = 508 high, so its corner lies at y = 254, and 254 - 20 = 234.
    EXPECT_TRUE(IsNear(corner.Position(), {480, 234, 0}));
    EXPECT_TRUE(IsNear(corner.WorldPosition(), {480, 234, 0}));
}

}  // namespace
}  // namespace voyage
