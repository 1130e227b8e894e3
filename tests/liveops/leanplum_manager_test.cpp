/*
 * Checks when the manager puts changed variables in force and when it reloads the game after an
 * absence. A listener counts the manager's change messages, and the tests compare that count
 * before and after moving the clock, the frames or the scene. Every scene is replaced by an empty
 * one, so only its name matters.
 */
#include "game/liveops/leanplum_manager.h"

#include <gmock/gmock.h>

#include "engine/scene/scenes.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/message_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "platform/liveops/live_operations.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class LeanplumManagerTest : public GameTest {
protected:
    LeanplumManagerTest() {
        Scenes::SetSource([this](std::string_view) { return m_EmptyScene.get(); });
        // Registered before the first frames run, so that the first taking over of variables is
        // counted too. The tests therefore start with m_Changes at 1.
        MessageManager::AddListener(LeanplumManager::VARIABLES_CHANGED_MESSAGE,
                                    MessageCallback<>(m_Manager.Get(), [this] { ++m_Changes; }));
        Frames(3);
    }
    void GoTo(const char* scene) {
        Scenes::Load(scene);
        Frames(1);
    }

    std::unique_ptr<SceneObject> m_EmptyScene = SceneObject::MakeTemplate("scene");
    Ref<LeanplumManager> m_Manager = LeanplumManager::Instance();
    int m_Changes = 0;
};

TEST_F(LeanplumManagerTest, ChangesWaitUntilTheLevelIsOver) {
    EXPECT_EQ(m_Changes, 1);
    GoTo("Gameplay");
    m_Engine->Frame(200);  // the refresh delay is over
    LiveOperations::Get().Change("Engagement.Announcements.Layout", "offer_02, event_03,");
    LiveOperations::Get().Change("Difficulty.Friend Card.Friend Card Rate", 25);
    Frames(3);
    // In a level the count stays at 1 although the delay has passed and two values have changed.
    EXPECT_EQ(m_Changes, 1);
    EXPECT_FALSE(m_Manager->IsDownloadInProgress());

    GoTo("LevelSelector_Paris");
    m_Manager->CheckContentUpdate();
    Frames(3);
    // Both changes arrive with a single message.
    EXPECT_EQ(m_Changes, 2);
    // Spaces around the names are dropped, and the comma at the end adds no empty name.
    EXPECT_THAT(m_Manager->m_EngagementLayout, ElementsAre("offer_02", "event_03"));
    // The service sends percent, the manager keeps a fraction: 25 becomes 0.25.
    EXPECT_FLOAT_EQ(m_Manager->m_FriendCardRate, 0.25f);
}

TEST_F(LeanplumManagerTest, AsksForNewsOnceWhenTheServicesDayEnds) {
    const auto changesAfter = [&](DateTime now) {
        DeviceClock::Hold(now);
        m_Engine->Frame(200);  // the refresh delay is over
        // Read after the long frame, so only messages from the three short frames are counted.
        const int before = m_Changes;
        Frames(3);
        return m_Changes - before;
    };
    // The result is ignored: this call only brings the manager up to date for the day on which the
    // next ones build.
    changesAfter({2031, 5, 6, 1, 0, 0, DateKind::UTC});
    EXPECT_EQ(changesAfter({2031, 5, 6, 16, 59, 0, DateKind::UTC}), 0);
    // The day changes at 17:00 UTC. 16:59 is still the old day, and 16:00 on the next date belongs
    // to the one just begun.
    EXPECT_EQ(changesAfter({2031, 5, 6, 17, 0, 0, DateKind::UTC}), 1);
    EXPECT_EQ(changesAfter({2031, 5, 7, 16, 0, 0, DateKind::UTC}), 0);
}

TEST_F(LeanplumManagerTest, ReloadsAfterALongAbsenceWhenNothingBlocks) {
    // A reference, so it shows what the request holds at each later check.
    const auto& closed = TransitionWindow::Request().m_WindowsToRemove;
    const auto leaveFor = [&](int minutes) {
        m_Engine->SetFocused(false);
        DeviceClock::Move(TimeSpan::FromMinutes(minutes));
        m_Engine->SetFocused(true);
        Frames(90);
    };
    const auto windows = WindowManager::Instance();
    windows->AddWindow(WindowID::ComingSoonPopup);
    // One minute short of the 30 that count as a long absence.
    leaveFor(29);
    EXPECT_THAT(closed, IsEmpty());

    windows->AddWindow(WindowID::ConfirmationPopup);
    // Long enough, but the confirmation popup holds the reload back. It is put off, not dropped:
    // once that popup is gone, it follows without another absence.
    leaveFor(30);
    EXPECT_THAT(closed, IsEmpty());
    windows->RemoveWindows(WindowID::ConfirmationPopup);
    Frames(90);
    EXPECT_THAT(closed, ElementsAre(WindowID::ComingSoonPopup));
}

}  // namespace
}  // namespace voyage
