/*
 * Tests the queue that opens popups one after another. An entry has a turn, an owner and a call
 * that opens it; it waits until a map window is there and no other popup is open, and then the
 * turn decides, not the time of arrival. The fixture switches two live features off first, so that
 * the top popup is one a test asked for.
 */
#include "game/core/application/popup_queue.h"

#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

using Turn = PopupQueue::Turn;

class PopupQueueTest : public MapTest {
protected:
    PopupQueueTest() {
        for (const char* news : {"Store.Offer Pack.Enabled", "Engagement.Daily Reward.Enabled"})
            LiveOperations::Get().Change(news, false);
        Frames(2);
    }
    // Without an owner of its own an entry belongs to the queue, and so stays valid as long as the
    // queue lives.
    void Wait(Turn turn, WindowID popup, Linked* owner = nullptr) {
        const auto open = [popup] { WindowManager::Instance()->AddWindow(popup); };
        m_Queue->Add(turn, {owner ? owner : m_Queue.Get(), open});
    }
    static WindowID Popup() { return WindowManager::Instance()->GetTopPopup(); }
    void Close() {
        WindowManager::Instance()->GetWindow(Popup())->Close(true);
        Frames(2);
    }

    Ref<PopupQueue> m_Queue = PopupQueue::Instance();
};

TEST_F(PopupQueueTest, OneThingOpensAtATimeOnAMapAndInItsTurn) {
    Wait(Turn::Message, WindowID::HelpPopup);
    Wait(Turn::Question, WindowID::AboutPopup);
    Frames(2);
    EXPECT_EQ(Popup(), WindowID::None);  // there is no map yet
    WindowManager::Instance()->AddWindow(WindowID::WorldSelectorWindow);
    Frames(2);
    EXPECT_EQ(Popup(), WindowID::AboutPopup);
    // Link comes in last and doesn't disturb the open popup, but it still goes before Message,
    // which has waited since the start.
    Wait(Turn::Link, WindowID::OptionPopup);
    Frames(2);
    EXPECT_EQ(Popup(), WindowID::AboutPopup);
    Close();
    EXPECT_EQ(Popup(), WindowID::OptionPopup);
    Close();
    EXPECT_EQ(Popup(), WindowID::HelpPopup);
    // An open popup still keeps the queue busy, even when nothing waits behind it.
    EXPECT_FALSE(m_Queue->IsIdle());
    Close();
    EXPECT_TRUE(m_Queue->IsIdle());
}

TEST_F(PopupQueueTest, NothingComesThatHasLostItsOwnerOrItsPlayer) {
    const auto windows = WindowManager::Instance();
    windows->AddWindow(WindowID::HelpPopup);
    // The entry belongs to the help window, so closing that window before a map appears drops it.
    Wait(Turn::Question, WindowID::AboutPopup, windows->GetWindow(WindowID::HelpPopup));
    Close();
    windows->AddWindow(WindowID::WorldSelectorWindow);
    Frames(2);
    EXPECT_EQ(Popup(), WindowID::None);
    windows->AddWindow(WindowID::HelpPopup);
    Wait(Turn::Question, WindowID::AboutPopup);
    // Here the owner lives on; it is the reset that clears the entry while the help popup holds it
    // back.
    GameDataManager::Instance()->ResetGame();
    Close();
    EXPECT_EQ(Popup(), WindowID::None);
}

}  // namespace
}  // namespace voyage
