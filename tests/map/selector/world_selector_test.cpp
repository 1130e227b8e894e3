/*
 * Opens the window in which the player chooses a city and follows its cards through scrolling,
 * locks, links and the opening of a new city. Progress is set up before Open, since the window
 * reads it as it comes up. After that the tests let time pass and look at the middle card, at the
 * parts that are shown and at the requested scene.
 */
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window_manager.h"
#include "game/map/selector/voyage_panel.h"
#include "game/map/selector/world_selector_window.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

class WorldSelectorTest : public MapTest {
protected:
    WorldSelectorTest() {
        LiveOperations::Get().Change("Store.Offer Pack.Enabled", false);
        Frames(2);
    }
    // The two frames let the window build its cards before they are collected. The pointers belong
    // to that window, so they must not be used once it is gone.
    void Open() {
        WindowManager::Instance()->AddWindow(WindowID::WorldSelectorWindow);
        m_Selector = WindowManager::Instance()->GetWindow<WorldSelectorWindow>();
        Frames(2);
        m_Cards = m_Selector->Object().GetAllBelow<VoyagePanel>(true);
    }
    /// It opens by itself at the arrival.
    void CloseDailyReward() {
        WindowManager::Instance()->RemoveWindow(WindowID::DailyRewardCollectPopup);
        Seconds(0.5f);
    }
    static bool IsShown(const VoyagePanel& card, const char* part) { return card.Object().Find(part)->IsActive(); }
    /// The card in the middle of the screen, or -1.
    int Middle() const {
        // Cards are measured by their place in the world, where x = 0 is the middle. While the row
        // is between two cards none may be within 0.1, and the result is -1.
        for (std::size_t i = 0; i < m_Cards.size(); ++i)
            if (std::abs(m_Cards[i]->Object().WorldPosition().x) < 0.1f)
                return static_cast<int>(i);
        return -1;
    }

    Ref<WorldSelectorWindow> m_Selector;
    std::vector<VoyagePanel*> m_Cards;
};

// There are 18 cities and one more card at index 18, which promises the next ones and has no lock.
// Only cards near the middle show their contents: from card 0, card 2 is still filled and card 3
// is not.
TEST_F(WorldSelectorTest, ShowsAllCitiesAndPromisesMore) {
    Open();
    ASSERT_EQ(m_Cards.size(), 19u);
    EXPECT_EQ(Middle(), 0);
    EXPECT_FALSE(IsShown(*m_Cards[0], "m_LockAnimator"));
    EXPECT_TRUE(IsShown(*m_Cards[1], "m_LockAnimator"));
    EXPECT_TRUE(IsShown(*m_Cards[2], "m_LockAnimator"));
    EXPECT_FALSE(IsShown(*m_Cards[3], "m_VoyageGroup"));  // too far away

    m_Selector->GoToIndex(18);
    Frames(2);
    EXPECT_EQ(Middle(), 18);
    EXPECT_TRUE(IsShown(*m_Cards[18], "m_ComingSoonLabel"));
    EXPECT_FALSE(IsShown(*m_Cards[18], "m_LockAnimator"));
    EXPECT_TRUE(IsShown(*m_Cards[17], "m_CityName"));
}

// The row starts at the third card and is released after at most 5.2 seconds. A second later the
// first city is in the middle.
TEST_F(WorldSelectorTest, ANewPlayerIsLedPastTheNextCitiesToTheFirst) {
    m_Levels->SetShowFirstWorld(true);
    Open();
    EXPECT_EQ(Middle(), 2);
    Seconds(5.2f);
    EXPECT_FALSE(m_Selector->IsScrollRectLock());
    Seconds(1);
    EXPECT_EQ(Middle(), 0);
}

TEST_F(WorldSelectorTest, ALinkLeadsToItsCity) {
    Open();
    ApplicationManager::Instance()->SetCustomURL("London");
    // The link is taken while the daily reward is open, but the row moves only once that window is
    // closed. London is the third card, index 2.
    ApplicationManager::Instance()->CheckConsumeDeepLink();
    Frames(2);
    EXPECT_EQ(Middle(), 0);  // he has the daily reward before him
    CloseDailyReward();
    EXPECT_EQ(Middle(), 2);
}

// Six levels are won, so the first city is entered at level 7. The second city is locked, and both
// ways into it give the bubble instead of a new scene.
TEST_F(WorldSelectorTest, OnlyOpenCitiesLetThePlayerIn) {
    Win(World(1), 1, 6);
    m_Data.RefreshProgression();
    Open();
    m_Cards[1]->OnClickPanel();
    EXPECT_TRUE(IsShown(*m_Cards[1], "m_LockToastBubble"));
    Seconds(2);
    m_Cards[1]->OnClickPanel();  // asking again doesn't keep the answer
    // This is 3.1 seconds after the first tap and 1.1 after the second. Had the second tap started
    // the time anew, the bubble would still be there.
    Seconds(1.1f);
    EXPECT_FALSE(IsShown(*m_Cards[1], "m_LockToastBubble"));
    m_Cards[1]->Object().Send("GoToAirport");
    EXPECT_TRUE(IsShown(*m_Cards[1], "m_LockToastBubble"));
    m_Cards[18]->OnClickPanel();
    EXPECT_EQ(TransitionWindow::Request().m_NextScene, SceneID::None);

    m_Cards[0]->OnClickPanel();
    EXPECT_EQ(TransitionWindow::Request().m_NextScene, SceneID::LevelSelector_Paris);
    EXPECT_EQ(TransitionWindow::Request().m_NextWindow, WindowID::VoyageWindow);
    EXPECT_EQ(m_Levels->SelectedLevel(), 7);
}

// A city has 40 levels, so stop 41 is the first level of the second city. The row is locked while
// the opening is played, and a tap at its very beginning requests no scene.
TEST_F(WorldSelectorTest, ACityOpensBeforeTheEyesOfThePlayer) {
    Win(World(1), 1, 40);
    NotesForMap().RefreshProgression();
    NotesForMap().SetNextStop(41, true);
    Open();
    EXPECT_EQ(Middle(), 0);
    EXPECT_TRUE(m_Selector->IsScrollRectLock());
    EXPECT_TRUE(IsShown(*m_Cards[1], "m_LockAnimator"));
    m_Cards[1]->OnClickPanel();
    EXPECT_EQ(TransitionWindow::Request().m_NextScene, SceneID::None);

    Seconds(2.3f);
    m_Cards[1]->OnClickPanel();  // in a hurry, while the lock opens
    // At 2.9 seconds the new city is in the middle without its lock, and by 3.1 the hurried tap
    // has led to it. The daily reward must not come between.
    Seconds(0.6f);
    EXPECT_EQ(Middle(), 1);
    EXPECT_FALSE(IsShown(*m_Cards[1], "m_LockAnimator"));
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::DailyRewardCollectPopup));
    Seconds(0.2f);
    EXPECT_EQ(TransitionWindow::Request().m_NextScene, SceneID::LevelSelector_Rio);
}

// The mark is set before the window opens, as it decides how many cards are made: the first city
// and one that promises more. Instead of an opening, the popup comes and the row is free again.
TEST_F(WorldSelectorTest, BehindTheLastOpenCityThereIsMoreToCome) {
    World(2).m_IsComingSoon = true;
    Win(World(1), 1, 40);
    NotesForMap().RefreshProgression();
    NotesForMap().SetNextStop(41, true);
    Open();
    Seconds(3.2f);
    ASSERT_EQ(m_Cards.size(), 2u);
    EXPECT_TRUE(IsShown(*m_Cards[1], "m_ComingSoonLabel"));
    EXPECT_FALSE(m_Selector->IsScrollRectLock());
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::ComingSoonPopup));
}

}  // namespace
}  // namespace voyage
