/*
 * Gives store tests a player with no coins, a clock that stands still until it is moved, and short
 * ways to change live values and to pay. The shop's two callbacks write into m_Outcomes, so a test
 * can compare a whole series of purchases as one string.
 */
#pragma once

#include "engine/scene/scene_object.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/shop_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"
#include "platform/store/local_store.h"
#include "tests/map/map_fixture.h"

namespace voyage {

/// A player without coins, and a store that has sent its shelf.
class StoreTest : public MapTest {
protected:
    StoreTest() {
        DeviceClock::Hold({2026, 3, 2, 10, 0, 0, DateKind::UTC});
        m_Player.SetCoinsValue(0);
        m_Shop->OnPurchaseSuccess.Add({m_Shop.Get(), [this] { m_Outcomes += "+"; }});
        m_Shop->OnPurchaseFailed.Add({m_Shop.Get(), [this] { m_Outcomes += "-"; }});
        Frames(3);
    }

    void Live(const std::string& key, Json value) {
        LiveOperations::Get().Change(key, std::move(value));
        // A few frames, so that the change has arrived before the test goes on.
        Frames(3);
    }
    // Null while the window is not open, which tests use as the answer to whether it is.
    static Window* Open(WindowID id) { return WindowManager::Instance()->GetWindow(id); }
    void Pay() {
        // A failed assertion leaves only Pay(); the calling test goes on.
        ASSERT_TRUE(Open(WindowID::StoreSheet));
        Open(WindowID::StoreSheet)->Call("OnClickPay");
        Seconds(1);
    }

    PlayerData& m_Player = Player();
    Ref<ShopManager> m_Shop = ShopManager::Instance();
    std::string m_Outcomes;  ///< a + for each success, a - for each failure
};

}  // namespace voyage
