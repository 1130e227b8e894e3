/*
 * Spins the prize wheel with chances set so that the winner is known beforehand, then compares the
 * coins won with the field that stopped under the pointer. Prizes are live settings, and the
 * fixture starts with every chance at zero, so each test raises those it wants to win. The rest
 * covers free spins inside a chain of rewards and the jackpot bonus for friends.
 */
#include <algorithm>

#include "game/economy/daily/prize_game_manager.h"
#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"
#include "game/economy/daily/wheel/daily_reward_wheel_reward.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/rewards/reward_view.h"
#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

class WheelTest : public StoreTest {
protected:
    void Prize(int number, const std::string& name, Json value) {
        Live("Engagement.Prize Wheel.Prizes.Prize " + std::to_string(number) + " " + name, std::move(value));
    }
    static DailyRewardWheelPopup& OpenWheel() {
        PrizeGameManager::Instance()->ShowPrizeWheel({});
        return *WindowManager::Instance()->GetWindow<DailyRewardWheelPopup>();
    }
    /// The pointer is at the top.
    static int AmountUnderPointer(const DailyRewardWheelPopup& wheel) {
        const auto views = wheel.Object().Find("m_Wheel")->GetAllBelow<RewardView>();
        return std::ranges::max(views, {}, [](RewardView* view) { return view->Object().WorldPosition().y; })
            ->GetReward()
            .m_Ammount;
    }
    // Returns the coins after one paid spin. It costs all 2500, so what is left is the prize
    // alone.
    int Spin(DailyRewardWheelPopup& wheel, float longFrame = 0) {
        m_Player.SetCoinsValue(2500);
        wheel.OnClickSpinAgainWithCoins();
        // The second click falls into a running spin and must neither pay nor spin again.
        wheel.OnClickSpinAgainWithCoins();
        Seconds(3);
        // One frame of the given length in the middle of the turn, to see that a jump in time
        // doesn't stop the wheel on another field.
        m_Engine->Frame(longFrame);
        Seconds(4);
        EXPECT_FALSE(wheel.IsBusy());
        return m_Player.Coins();
    }

    // Prize n pays n coins, so the number of coins names the field.
    WheelTest() {
        for (int number = 1; number <= 8; ++number) {
            Prize(number, "Reward Bundle", "Coin," + std::to_string(number));
            for (const char* table : {"Chance", "Chance ReSpin", "Chance Threshold Hit"})
                Prize(number, table, 0);
        }
    }
};

TEST_F(WheelTest, TheFieldUnderThePointerIsThePrizeAlsoAfterALongFrame) {
    for (int number = 1; number <= 8; ++number)
        for (const float longFrame : {0.f, 3.f}) {
            Prize(number, "Chance", 1);
            DailyRewardWheelPopup& wheel = OpenWheel();
            Seconds(1);
            EXPECT_EQ(Spin(wheel, longFrame), number);
            EXPECT_EQ(AmountUnderPointer(wheel), number);
            WindowManager::Instance()->RemoveScenePopups();
            Prize(number, "Chance", 0);
        }
}

TEST_F(WheelTest, LaterSpinsHaveTheirOwnChancesUnlessTheyAreFree) {
    // Each table has one clear favourite: the first spin gives 2, the second 3 and the third 4.
    Prize(2, "Chance", 1000000);
    Prize(3, "Chance ReSpin", 1000000);
    Prize(4, "Chance Threshold Hit", 1000000);
    DailyRewardWheelPopup& wheel = OpenWheel();
    Seconds(1);
    for (const int prize : {2, 3, 4})
        EXPECT_EQ(Spin(wheel), prize);
    m_Player.ChangeFreeSpinsNumber(1, {});
    wheel.OnClickSpinAgainForFree();
    // The free spin draws from the first table again and adds 2 to the 4 coins left. No frame has
    // passed, so the prize is paid at the click and not when the wheel stops.
    EXPECT_EQ(m_Player.Coins(), 4 + 2);
}

TEST_F(WheelTest, WhatFollowsARewardWaitsUntilItsFreeSpinHasBeenPlayed) {
    // The spin wins another free spin, so the chain goes on after the first one is played.
    Prize(1, "Reward Bundle", "FreeSpin,1");
    Prize(1, "Chance", 1000000);
    m_Player.ChangeFreeSpinsNumber(1, {});
    const auto rewards = RewardManager::Instance();
    bool isDone = false;
    rewards->GiveRewards({{Reward::REWARD_TYPE::freespin, 0, 1}}, {rewards.Get(), [&isDone] { isDone = true; }});
    // Closes the popup of the reward just received and returns the wheel that is open then.
    const auto takeReward = [] {
        Open(WindowID::RewardReceivedPopup)->OnBackButton();
        return WindowManager::Instance()->GetWindow<DailyRewardWheelPopup>();
    };
    Seconds(1);
    DailyRewardWheelPopup* wheel = takeReward();
    Seconds(1);
    wheel->OnClickSpinAgainForFree();
    Seconds(7);
    EXPECT_EQ(takeReward(), wheel);  // it has won another
    Seconds(1);
    // A free spin is left, so the callback has to wait until the wheel is closed.
    EXPECT_FALSE(isDone);
    wheel->OnClickClose();
    Seconds(1);
    EXPECT_TRUE(isDone);
}

TEST(JackpotBonusTest, FurtherFriendsAddLessAndLess) {
    // The sum is 1 + 4 x 0.1 + 0.08 + 0.06 + 0.04 + 3 x 0.03 = 1.67: from the fifth friend on each
    // adds 0.02 less, down to 0.03.
    EXPECT_NEAR((JackpotBonus{.1f, .02f, .03f, 5}.Multiplier(10)), 1.67f, 1e-4f);
}

}  // namespace
}  // namespace voyage
