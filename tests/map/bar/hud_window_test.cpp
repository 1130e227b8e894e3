/*
 * Checks which parts of the map's top bar are visible, and when. Each test sets remote variables
 * or level progress, lets some frames pass so that the change arrives, puts the HUD into a state
 * through Go and reads the active flags of its scene objects. Clock and frames are driven by the
 * tests, so the times at which a sale or an unlocking shows can be checked exactly.
 */
#include "game/map/bar/hud_window.h"

#include "engine/scene/scene_object.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using State = HUDManager::TopMenuState;
using Buttons = HUDWindow::Buttons;

// Prepares the remote variables before a test opens the window, with frames after each step for it
// to take effect.
class HUDWindowTest : public LevelTest {
protected:
    HUDWindowTest() {
        LeanplumManager::Instance();  // with the remote variables
        Frames(3);
        LiveOperations::Get().Change("Video Rewards.Enabled", false);  // the dot for a film would start the application
        Frames(2);
    }
    // Sets the state first and fetches the window afterwards. The reference stays useful for later
    // checks, as the tests on sales and landmarks keep it while things change.
    HUDWindow& Go(State state) {
        HUDManager::Instance()->SetGameState(state);
        return *WindowManager::Instance()->GetWindow<HUDWindow>();
    }
};

TEST_F(HUDWindowTest, EveryMapHasItsOwnTools) {
    LiveOperations::Get().Change("Engagement.Event.Hud Icon.Enabled", true);
    LiveOperations::Get().Change("Engagement.Event.Daily Challenge HUD.Enabled", false);
    Frames(2);
    const auto tutorials = TutorialManager::Instance();
    // Both lessons are entered by hand and marked as done before any button is read, so that
    // unfinished lessons do not decide what is shown.
    for (const TutorialId lesson : {TutorialId::CONVERT_COINS, TutorialId::TRAVEL_BONUS}) {
        tutorials->m_Tutorials.emplace_back().m_Id = lesson;
        tutorials->SetTutorialDone(lesson, true);
    }
    struct Case {
        State m_State;
        bool m_IsAtLandmark;
        std::vector<Buttons> m_Shown;
    };
    // The first case names its type because the list takes its element type from it. The last two
    // differ only in the landmark, which removes the travel bonus.
    for (const Case& c : {Case{State::None, false, {Buttons::Coins}},
                          {State::WorldSelection,
                           false,
                           {Buttons::OfferPack, Buttons::Coins, Buttons::TravelBonus, Buttons::Event, Buttons::Wheel}},
                          {State::LevelSection,
                           false,
                           {Buttons::OfferPack, Buttons::Voyage, Buttons::Coins, Buttons::TravelBonus,
                            Buttons::AirportChallengeBack, Buttons::Event, Buttons::Wheel}},
                          {State::LevelSection,
                           true,
                           {Buttons::OfferPack, Buttons::Voyage, Buttons::Coins, Buttons::AirportChallengeBack,
                            Buttons::Event, Buttons::Wheel}}}) {
        // The mode is set before the state, so the window is already at the landmark when it
        // changes.
        m_Levels->SetIsAirportMode(c.m_IsAtLandmark);
        const HUDWindow& hud = Go(c.m_State);
        std::vector<Buttons> shown;
        // Relies on the buttons being numbered from 0 up to Wheel. A button placed after Wheel
        // would go unnoticed, and the expected lists have to follow the order of the enum.
        for (int i = 0; i <= static_cast<int>(Buttons::Wheel); ++i) {
            const auto button = static_cast<Buttons>(i);
            const bool isSwitched = button != Buttons::Passport && button != Buttons::Option &&
                                    button != Buttons::AirportChallenge;  // the others come and go with their panel
            if (isSwitched && hud.GetButtonTransform(button).IsActiveSelf())
                shown.push_back(button);
        }
        EXPECT_EQ(shown, c.m_Shown) << static_cast<int>(c.m_State) << c.m_IsAtLandmark;
    }
    // Airport mode is still on from the last case, so the travel bonus itself is there although
    // its button is hidden.
    EXPECT_TRUE(Go(State::LevelSection).GetTravelBonus());
}

TEST_F(HUDWindowTest, ASaleBeginsAndEndsAlsoOnAnOpenMap) {
    // The window is fetched once and never reopened, so each change below has to reach it while it
    // is open.
    const HUDWindow& hud = Go(State::LevelSection);
    const auto hasTag = [&] {
        Frames(2);
        return hud.Object().Find("m_SalesGO")->IsActiveSelf();
    };
    DeviceClock::Hold(DateTime(2026, 3, 14, 12, 0, 0, DateKind::UTC));
    LiveOperations& remote = LiveOperations::Get();
    remote.Change("Store.Config.HUD Sale Tag Enabled", true);
    remote.Change("Store.Config.HUD Sale Tag Timer", "2h");
    // Noon UTC is 05:00 in the time of the start values. A start at 05:00 counts at once and 05:01
    // is still to come. With two hours to run, 03:01 ends at 05:01 and is on, while 03:00 ends at
    // this very minute and is off. An unreadable start means no sale.
    for (const auto& [start, isOn] : {std::pair("03/14/2026 05:00", true),  // seven hours behind
                                      {"03/14/2026 05:01", false},
                                      {"03/14/2026 03:01", true},
                                      {"03/14/2026 03:00", false},
                                      {"soon", false}}) {
        remote.Change("Store.Config.HUD Sale Tag Start", start);
        EXPECT_EQ(hasTag(), isOn) << start;
    }
    // The start is still "soon" from the last case, yet the tag appears: without a timer the start
    // does not matter.
    remote.Change("Store.Config.HUD Sale Tag Show Timer", false);
    EXPECT_TRUE(hasTag());
}

TEST_F(HUDWindowTest, TheFirstLandmarkOpensBeforeTheEyesOfThePlayer) {
    LiveOperations::Get().Change("Levels.Landmark Levels.Enabled", true);
    Frames(2);
    Win(World(1), 1, 40);
    World(1).m_IsAirportActive = true;
    m_Data.RefreshProgression();
    // Stops here if the setup has not opened a landmark, since nothing below would mean anything
    // then.
    ASSERT_TRUE(m_Levels->IsAnyAirportUnlocked());
    m_Levels->SetJustUnlockedFirstAirport(true);

    HUDWindow& hud = Go(State::WorldSelection);
    const SceneObject& button = *hud.Object().Find("m_AirportChallengeButtonEnabled");
    const SceneObject& closed = *hud.Object().Find("m_AirportChallengeButtonDisabled");
    int shown = 0;
    // True says that the unlocking is being shown now; the callback then reports its end.
    EXPECT_TRUE(hud.CheckForFirstAirportChallengeUnlock({&hud, [&] { ++shown; }}));
    // The old button must still stand after 240 frames and be replaced by frame 300, so the player
    // sees the change happen.
    Frames(4 * 60);
    EXPECT_FALSE(button.IsActiveSelf());
    EXPECT_TRUE(closed.IsActiveSelf());
    Frames(60);
    EXPECT_TRUE(button.IsActiveSelf());
    EXPECT_FALSE(closed.IsActiveSelf());
    EXPECT_EQ(shown, 1);
    // The unlocking is shown once. A second question gets false, and an empty callback is enough
    // for it.
    EXPECT_FALSE(hud.CheckForFirstAirportChallengeUnlock({}));
}

}  // namespace
}  // namespace voyage
