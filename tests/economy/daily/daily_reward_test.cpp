/*
 * Plays visits to the daily reward on a held device clock and checks when it is due, how the
 * streak grows and that each attempt ends with one callback. The same visits are run for all three
 * kinds of reward, and a second test goes through the card popup pick by pick.
 */
#include "game/economy/daily/daily_reward_card_popup.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/social/login_manager.h"
#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

class DailyRewardTest : public StoreTest {
protected:
    DailyRewardTest() {
        LoginManager::Instance()->m_IsFistTimeConnectAfterEconomyUpdate = false;
        Live("Engagement.Daily Reward.Enabled", true);
    }
    // The result tells whether the reward is shown. The callback is counted in either case, so a
    // visit that isn't due must also end.
    bool Attempt() {
        return m_Daily->AttemptToShowDailyReward({m_Daily.Get(), [this](bool) { ++m_Ends; }});
    }

    Ref<DailyRewardManager> m_Daily = DailyRewardManager::Instance();
    int m_Ends = 0;
};

TEST_F(DailyRewardTest, ComesOnceADayAndAMissedDayBreaksTheStreak) {
    using Type = DailyRewardManager::DailyRewardType;
    // Each row has the time of the visit, whether a reward is due and the streak afterwards.
    // Calendar days count, not hours: from 00:00:01 on the 3rd to 23:59 on the 4th is nearly two
    // days and keeps the streak, while 23:59 on the 4th to 00:01 on the 6th skips the 5th and ends
    // it.
    struct {
        DateTime m_Now;
        bool m_IsDue;
        int m_Streak;
    } visits[] = {{{2026, 3, 2, 23, 59}, true, 0},  {{2026, 3, 3, 0, 0, 0}, false, 0}, {{2026, 3, 3, 0, 0, 1}, true, 1},
                  {{2026, 3, 3, 23, 59}, false, 1}, {{2026, 3, 4, 23, 59}, true, 2},   {{2026, 3, 6, 0, 1}, true, 0}};
    for (const Type type : {Type::Collect, Type::Card, Type::Wheel}) {
        m_Daily->ResetData();
        m_Daily->m_DailyRewardType = type;
        for (const auto& [now, isDue, streak] : visits) {
            DeviceClock::Hold(now.As(DateKind::UTC));
            EXPECT_EQ(Attempt(), isDue) << now.Text();
            Seconds(1);
            // Called on visits without a reward too, where the streak must stay as it was.
            m_Daily->CountAsReceived();
            WindowManager::Instance()->RemoveScenePopups();
            Seconds(1);
            EXPECT_EQ(m_Daily->RealConsecutiveDailyReward(), streak) << now.Text();
            // Reads the count and clears it for the next visit, so a late second call would show
            // up there.
            EXPECT_EQ(std::exchange(m_Ends, 0), 1) << now.Text();
        }
    }
}

TEST_F(DailyRewardTest, CardsThatThePlayerCannotUseYetBecomeCoinsAndTheLastPickEndsIt) {
    m_Daily->m_DailyRewardType = DailyRewardManager::DailyRewardType::Card;
    Live("Engagement.Daily Reward.Extra Pick A Card.Pick Cap", 0);
    Live("Engagement.Daily Reward.Extra Pick A Card.Pick Cost", 1);
    for (const char* number : {"1", "2", "3", "4"})
        Live(std::string("Engagement.Daily Reward.Reward ") + number, number[0] == '1' ? "flyby,1" : "");
    ASSERT_TRUE(Attempt());
    Seconds(1);
    auto* popup = WindowManager::Instance()->GetWindow<DailyRewardCardPopup>();
    // Slot 2 comes three times, so cards that were already picked are clicked again. The popup
    // must still close with one callback.
    for (const int slot : {2, 0, 2, 2})
        popup->OnClick_Card(slot);
    Seconds(3);
    EXPECT_EQ(m_Player.Coins(), 10);
    EXPECT_FALSE(Open(WindowID::DailyRewardCardPopup));
    EXPECT_EQ(m_Ends, 1);
}

}  // namespace
}  // namespace voyage
