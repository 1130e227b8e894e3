/*
 * Builds small trees of scene objects and compares their computed rectangles with numbers worked
 * out by hand. AddRow makes a parent that fits its content, and the layout tests hang two children
 * under it. Corner turns a local corner into view units, so that places under different parents
 * can be compared. The last test looks up visible objects by name or path instead.
 */
#include "engine/ui/interface_objects.h"
#include "engine/ui/layout_element.h"
#include "engine/ui/row.h"
#include "tests/engine/ui/interface_fixture.h"

namespace voyage {
namespace {

class InterfaceLayoutTest : public InterfaceTest {
protected:
    template <class T>
    T& AddRow(Vector2 place) {
        SceneObject& object = Add("Row", place, {0, 0});
        LayoutRect layout = object.Layout();
        layout.m_FitsContent = true;
        object.SetLayout(layout);
        T& row = object.AddComponent<T>();
        row.SetGap(10);
        // Reads left, top, right, bottom: the left 20 widens the row below from 160 to 180, and 1
        // above plus 3 below raise it from 40 to 44.
        row.SetMargin({20, 1, 0, 3});
        return row;
    }
    /// Its lower left corner in view units.
    static Vector2 Corner(const SceneObject& object) {
        const Rect rect = object.LocalRect();
        return ToView(object)({rect.x, rect.y});
    }
};

TEST_F(InterfaceLayoutTest, RowFollowsItsChildren) {
    SceneObject& row = AddRow<Row>({0, 0}).Object();
    SceneObject& first = Add("First", {7, 7}, {100, 40}, &row);
    SceneObject& second = Add("Second", {0, 0}, {50, 20}, &row);
    EXPECT_EQ(row.LocalRect(), (Rect{-90, -22, 180, 44}));
    EXPECT_EQ(Corner(first), Vector2(-70, -19));
    EXPECT_EQ(Corner(second), Vector2(40, -9));  // in the middle of the line

    first.SetActive(false);
    // Without the first child the width is 20 + 50 = 70, so the line starts at -35 + 20 = -15.
    EXPECT_EQ(Corner(second), Vector2(-15, -9));
    first.SetActive(true);
    first.AddComponent<LayoutElement>().SetLeastSize({120, 0});
    EXPECT_EQ(row.LocalRect().width, 200);
    first.Get<LayoutElement>()->SetIgnored(true);
    EXPECT_EQ(row.LocalRect().width, 70);
}

TEST_F(InterfaceLayoutTest, ColumnGoesDown) {
    SceneObject& column = AddRow<Column>({0, 0}).Object();
    SceneObject& first = Add("First", {0, 0}, {100, 40}, &column);
    SceneObject& second = Add("Second", {0, 0}, {50, 20}, &column);
    // Here the heights add up, 1 + 40 + 10 + 20 + 3 = 74, and the widest child sets the width, 20
    // + 100.
    EXPECT_EQ(column.LocalRect(), (Rect{-60, -37, 120, 74}));
    EXPECT_EQ(Corner(first), Vector2(-40, -4));
    EXPECT_EQ(Corner(second), Vector2(-15, -34));
}

TEST_F(InterfaceLayoutTest, ListsWhatCanBeSeenAndWhere) {
    SceneObject& window = Add("Window(Clone)", {100, 0}, {200, 100});
    window.SetScale({2, 2, 1});
    SceneObject& button = Add("Help", {10, 0}, {20, 40}, &window);
    button.SetTurn({0, 0, 90});
    Add("Other", {0, 0}, {10, 10}).SetOpacity(0);
    SceneObject& later = Add("Help", {0, 0}, {10, 10});

    auto found = FindVisible("Help");
    ASSERT_EQ(found.size(), 2u);
    EXPECT_EQ(found[0].m_Object, &later);
    found = FindVisible("Window/Help");
    ASSERT_EQ(found.size(), 1u);
    // The quarter turn makes 20 by 40 into 40 by 20 and the window's scale doubles that to 80
    // wide. The centre lies at 100 + 2 * 10 = 120, so the left edge is at 80.
    EXPECT_NEAR(found[0].m_Place.x, 80, 0.001);
    EXPECT_NEAR(found[0].m_Place.width, 80, 0.001);
    EXPECT_TRUE(FindVisible("Other").empty());
    EXPECT_EQ(FromView(window, {120, 10}), Vector2(10, 5));
}

}  // namespace
}  // namespace voyage
