/*
 * Checks in which popups given rewards appear, and when the giver is called back. Give() queues
 * rewards with a callback that writes the caller's name into m_Story; Story() then closes one
 * popup after the other and writes down what each showed. Both write into the same string, so its
 * order is the order in which the player and the callers would notice things.
 */
#include "game/economy/rewards/reward_manager.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_view.h"
#include "game/player/game_data_manager.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

class RewardManagerTest : public MapTest {
protected:
    RewardManagerTest() { Time::SetScale(0); }

    void Give(const char* rewards, bool isTogether, const char* caller) {
        // The callback keeps only the pointer to the caller's name, so the text has to outlive the
        // popups; the tests pass literals.
        m_Rewards->GiveRewards(Reward::ParseReward(rewards, false),
                               {m_Rewards.Get(), [this, caller] { m_Story += std::string(caller) + " "; }}, isTogether);
    }
    /// Closes popup after popup, and tells what they showed and who was called back.
    std::string Story() {
        const auto windows = WindowManager::Instance();
        // Half a second lets the first popup come, and the longer wait after each closing lets the
        // next one follow. The loop ends as soon as no window is open.
        for (Seconds(0.5f); windows->GetWindowCount() > 0; Seconds(1.5f)) {
            EXPECT_EQ(windows->GetWindowCount(), 1);
            const WindowID id = windows->GetActiveWindowIDs().back();
            // The common popup is told by its rewards alone; another one, such as that for a new
            // deck, puts its name first.
            if (id != WindowID::RewardReceivedPopup)
                m_Story += EnumUtils::GetName(id);
            for (const RewardView* view : windows->GetWindow(id)->Object().GetAllBelow<RewardView>())
                m_Story += view->GetReward().StringifyReward();
            m_Story += " ";
            windows->GetWindow(id)->OnBackButton();
        }
        return std::exchange(m_Story, {});
    }

    Ref<RewardManager> m_Rewards = RewardManager::Instance();
    std::string m_Story;
};

TEST_F(RewardManagerTest, ShowsEachKindOnceAndThenCallsBack) {
    // One by one, 100 and 50 coins still make a single popup of 150. Together, all kinds share a
    // popup, but each new deck gets one of its own afterwards. Amounts of 0 and -1 open nothing,
    // yet the caller is called back.
    const std::tuple<const char*, bool, const char*> cases[] = {
        {"coin,100;joker,1;coin,50", false, "coin,150; joker,1; done "},
        {"coin,100;deck,1,2;joker,2", true,
         "coin,100;deck,1;deck,2;joker,2; NewDeckEarnedPopup NewDeckEarnedPopup done "},
        {"frame,0;frame,0", false, "NewFrameEarnedPopup done "},
        {"coin,0;joker,-1", true, "done "},
    };
    for (const auto& [rewards, isTogether, story] : cases) {
        Give(rewards, isTogether, "done");
        EXPECT_EQ(Story(), story);
    }
}

TEST_F(RewardManagerTest, ThePurseShowsTheCoinsThoughNobodyWaitsForThemAnyMore) {
    int shown = 0;
    GameDataManager::Instance()->m_CoinsChangeCallback.Add({m_Rewards.Get(), [&](int coins) { shown = coins; }});
    Player().SetCoinsValue(0);
    Player().RefreshCoinsValue(100, "", "", 1, false);
    m_Rewards->GiveRewards({{Reward::REWARD_TYPE::coin, 0, 100}});
    Story();
    // The constructor has stopped scaled time; it has to run again before the shown coins are
    // expected to reach 100.
    Time::SetScale(1);
    Seconds(3);
    EXPECT_EQ(shown, 100);
}

TEST_F(RewardManagerTest, LaterCallersWaitTheirTurnAndLoseNothing) {
    Give("coin,100", true, "first");
    Give("coin,5;joker,1", true, "second");
    Give("joker,2", true, "third");
    // What arrives while the first popup is due is gathered into one: 1 + 2 jokers are shown as 3,
    // and both callers hear after it, in their order.
    EXPECT_EQ(Story(), "coin,100; first coin,5;joker,3; second third ");
}

TEST_F(RewardManagerTest, ShowsNobodyWhatAnotherPlayerHasWon) {
    Give("coin,100;joker,1", false, "done");
    // The popup of the coins still comes, but the joker and the callback that were waiting behind
    // it are dropped.
    GameDataManager::Instance()->ResetGame();
    EXPECT_EQ(Story(), "coin,100; ");
}

TEST_F(RewardManagerTest, WaitsUntilTheCurtainIsOpen) {
    const auto windows = WindowManager::Instance();
    windows->AddWindow(WindowID::TransitionWindow);
    Give("coin,100", true, "done");
    EXPECT_FALSE(windows->GetWindow(WindowID::RewardReceivedPopup));
    windows->RemoveWindow(WindowID::TransitionWindow);
    Seconds(3);
    EXPECT_EQ(Story(), "coin,100; done ");
}

}  // namespace
}  // namespace voyage
