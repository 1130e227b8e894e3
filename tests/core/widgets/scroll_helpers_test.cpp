/*
 * Tests the components that bring scrolled pages to rest in the middle, and the one that lets a
 * slightly moved finger still click. The fixture lays three pages side by side in a content three
 * times as wide as its view, which scrolls sideways only, and sets up a ScrollRectHelper on it.
 * The tests press, move and release or call the helper directly, then run frames until the glide
 * has ended and look which page lies in the middle.
 */
#include "engine/scene/member_list.h"
#include "engine/ui/scroll_view.h"
#include "game/components.h"
#include "game/core/widgets/button_scroll_helper.h"
#include "game/core/widgets/event_button.h"
#include "game/core/widgets/scroll_rect_center_item.h"
#include "game/core/widgets/scroll_rect_helper.h"
#include "tests/engine/ui/interface_fixture.h"

namespace voyage {
namespace {

class Clicks : public Component {
public:
    // Publishing the method by name is what lets a button call it through the text "Count".
    void Describe(Members& members) override { members.Method("Count", &Clicks::Count); }
    int m_Count = 0;

private:
    void Count() { ++m_Count; }
};

/// Three pages, each as wide as the view.
class ScrollHelpersTest : public InterfaceTest {
protected:
    ScrollHelpersTest()
        : m_View(Add("View", {0, 0}, {400, 200})), m_Content(Add("Content", {0, 0}, {1200, 200}, &m_View)) {
        RegisterGameComponents(m_Engine->Types());
        for (const float place : {-400, 0, 400})
            Add("Page", {place, 0}, {400, 200}, &m_Content);
        auto& scrollView = m_View.AddComponent<ScrollView>();
        scrollView.SetDirections(true, false);
        m_Pages = &m_View.AddComponent<ScrollRectHelper>();
        // Setup comes last, when the pages and the ScrollView are in place.
        m_Pages->Setup();
    }
    /// Which page lies in the middle, or -1.
    int Shown() const {
        // The comparison is exact, so a page that is still gliding doesn't count and the result
        // also tells that it has arrived.
        for (int i = 0; i < m_Content.ChildCount(); ++i)
            if (m_Content.Child(i).WorldPosition() == Vector3(0))
                return i;
        return -1;
    }
    // The finger starts in the middle of the screen and moves in ten equal steps: -260 goes by way
    // of -26 and -52.
    void Drag(float way) {
        Press({0, 0});
        for (int i = 1; i <= 10; ++i)
            MoveTo({way * static_cast<float>(i) / 10, 0});
        // Holding still before the release takes the speed away, so that the distance alone
        // decides.
        Frames(10);  // no fling
        Release({way, 0});
    }

    SceneObject& m_View;
    SceneObject& m_Content;
    Ref<ScrollRectHelper> m_Pages;
};

TEST_F(ScrollHelpersTest, AfterADragTheNextPageGlidesIntoTheMiddle) {
    std::vector<std::pair<int, int>> changes;
    int arrivals = 0;
    m_Pages->m_OnPanelChanged.Add({m_Pages.Get(), [&](int from, int to) { changes.emplace_back(from, to); }});
    m_Pages->m_OnRepositionComplete.Add({m_Pages.Get(), [&] { ++arrivals; }});
    // 260 is more than half a page of 400, so the next page comes. The 150 back are less than
    // half, and page 1 returns: a second arrival, but no second change.
    Drag(-260);
    EXPECT_EQ(Shown(), -1);
    Frames(120);
    EXPECT_EQ(Shown(), 1);
    Drag(150);
    Frames(120);
    EXPECT_EQ(Shown(), 1);
    EXPECT_EQ(changes, (std::vector{std::pair(0, 1)}));
    EXPECT_EQ(arrivals, 2);
}

TEST_F(ScrollHelpersTest, PagesTurnByCalls) {
    // Each turn starts from the page the one before it left. Going back stops at the first page
    // while going on wraps from the last to the first, and page numbers outside 0 to 2 are
    // ignored.
    const std::pair<std::function<void()>, int> turns[] = {
        {[&] { m_Pages->GoToPrevious(); }, 0},      {[&] { m_Pages->SetPanel(2, true); }, 2},
        {[&] { m_Pages->SetPanel(3, true); }, 2},   {[&] { m_Pages->GoToPrevious(); }, 1},
        {[&] { m_Pages->SetPanel(-1, false); }, 1}, {[&] { m_Pages->GoToNext(); }, 2},
        {[&] { m_Pages->GoToNext(); }, 0},          {[&] { Input::Get().Scroll(-1); }, 1}};
    for (const auto& [turn, shown] : turns) {
        turn();
        Frames(150);
        EXPECT_EQ(Shown(), shown);
        EXPECT_EQ(m_Pages->CurrentPanel(), shown);
    }
    // Three seconds are 180 frames: after 170 nothing has moved yet, and after 340 the next page
    // has turned and come to rest.
    m_Pages->EnableAutoScroll(true, 3);
    Frames(170);
    EXPECT_EQ(Shown(), 1);
    Frames(170);
    EXPECT_EQ(Shown(), 2);
}

TEST_F(ScrollHelpersTest, ATapNearAnEdgeOfTheViewTurnsThePage) {
    // The view now reaches from -50 to 350, and a tap is judged by the view's edges and not the
    // screen's: 320 turns forward, -20 back, and 200 does nothing. As the middle has moved too,
    // the test asks for CurrentPanel() and not Shown().
    m_View.SetPosition({150, 0, 0});
    *static_cast<bool*>(MemberList(*m_Pages).Find("m_EnableNextPrevious")->m_Value) = true;
    for (const auto& [place, page] : {std::pair(30, 0), {320, 1}, {200, 1}, {320, 2}, {-20, 1}}) {
        Press({place, 0});
        Release({place, 0});
        Frames(150);
        EXPECT_EQ(m_Pages->CurrentPanel(), page) << place;
    }
}

TEST_F(ScrollHelpersTest, AGlideThatIsHiddenArrivesWhenItIsShownAgain) {
    int arrivals = 0;
    m_Pages->m_OnRepositionComplete.Add({m_Pages.Get(), [&] { ++arrivals; }});
    m_Pages->SetPanel(1, false);
    Frames(5);
    // Hiding the view stops the glide halfway without an arrival. Once shown again, the page is in
    // place within two frames and the arrival is told once.
    m_View.SetActive(false);
    Frames(5);
    EXPECT_EQ(arrivals, 0);
    m_View.SetActive(true);
    Frames(2);
    EXPECT_EQ(Shown(), 1);
    EXPECT_EQ(arrivals, 1);
}

TEST_F(ScrollHelpersTest, ThePlainerHelperCentresAnItemToo) {
    // The other helper has to go first, or both would move the same content.
    Destroy(*m_Pages);
    SceneObject& items = Add("Items", {0, 0}, {1200, 200}, &m_Content);
    // Each page leaves the content as it gets its new parent, so the next one becomes child 0.
    // Items was added last and is the one that remains.
    while (m_Content.ChildCount() > 1)
        m_Content.Child(0).SetParent(&items);
    const auto& centre = m_View.AddComponent<ScrollRect_CenterItem>();
    Frames(100);
    Drag(-340);
    Frames(60);
    EXPECT_EQ(centre.GetCurrentItem(), 1);
    EXPECT_EQ(items.Child(1).WorldPosition(), Vector3(0));
}

TEST_F(ScrollHelpersTest, AFingerThatSlipsStillClicks) {
    m_View.AddComponent<ButtonScrollHelper>();
    // The button lies on page 0, right where Drag() presses.
    SceneObject& object = Add("Button", {0, 0}, {100, 100}, &m_Content.Child(0));
    const auto& clicks = object.AddComponent<Clicks>();
    object.AddComponent<EventButton>().AddClick({object, "Count"});
    // The counts add up over the rows: a slip of 20 still clicks, while 60 is a real drag and
    // leaves the count at 2.
    for (const auto& [way, count] : {std::pair(0, 1), {20, 2}, {60, 2}}) {
        Drag(static_cast<float>(way));
        EXPECT_EQ(clicks.m_Count, count) << way;
        // Brings the button back under the finger for the next row.
        m_Pages->SetPanel(0, true);
    }
}

}  // namespace
}  // namespace voyage
