/*
 * Holds the device clock at fixed UTC instants and checks what live content makes of it: the
 * period of an event, the week of a game and whether an announcement is open. Values go in through
 * LiveOperations, and a few frames then run so that the manager can take them over before it is
 * asked. The week tests instead write the stored first start or load a saved game, then read the
 * facts. The clock has to be held before each question, since the answers are relative to it.
 */
#include "engine/data/preferences.h"
#include "game/liveops/tuning/reward_data.h"
#include "game/player/game_data_manager.h"
#include "game/player/new_game.h"
#include "platform/liveops/live_operations.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

class LiveEventsTest : public MapTest {
protected:
    void Set(const std::vector<std::pair<std::string, Json>>& values) {
        for (const auto& [key, value] : values)
            LiveOperations::Get().Change(key, value);
        // Changes are only taken over while frames run, so all values are sent first and then
        // arrive together.
        Frames(3);
    }

    Ref<LeanplumManager> m_Live = LeanplumManager::Instance();
};

TEST_F(LiveEventsTest, ACountdownRunsFromADateInPacificTimeOrFromTheInstallation) {
    const DateTime now(2026, 3, 2, 8, 0, 0, DateKind::UTC);
    DeviceClock::Hold(now);
    const std::string icon = "Engagement.Event.Hud Icon2.";
    Set({{icon + "Start Time", "03/01/2026 08:30"}, {icon + "Countdown Timer", "1d,12h,0m"}});
    // Seven hours are added to the written date, so 08:30 becomes 15:30 UTC. With the install flag
    // the start is the held time itself, and the written date is ignored.
    for (const auto& [isFromInstallation, start] : {std::pair(false, DateTime(2026, 3, 1, 15, 30)), {true, now}}) {
        Set({{icon + "Use Install Time", isFromInstallation}});
        const Period period = RemotePeriod(icon + "Start Time", icon + "Use Install Time", icon + "Countdown Timer");
        EXPECT_EQ(period.m_Start, start);
        // One day and twelve hours make 36 hours, whichever start was chosen.
        EXPECT_EQ(period.m_End - start, TimeSpan::FromHours(36));
    }
}

TEST_F(LiveEventsTest, WeeksBeginAtOnceThoughTheClockRanFastAtTheFirstStart) {
    // The stored first start lies a year after the held clock. Week 0 must still begin on 2 March,
    // not wait for 2027.
    Preferences::Get().Set("LiveOperationsFirstStart", DateTime(2027, 3, 2).IsoText());
    // The days run forward within one game: day 8 is still in the first seven days, day 9 opens
    // week 1.
    for (const auto& [day, week] : {std::pair(2, 0), {8, 0}, {9, 1}}) {
        DeviceClock::Hold({2026, 3, day, 8, 0, 0, DateKind::UTC});
        EXPECT_EQ(LiveOperations::Get().GetFacts()["n"], Json(week));
        EXPECT_EQ(LiveOperations::Get().GetFacts()["start"].AsText(), week ? "03/09/2026 00:00" : "03/02/2026 00:00");
    }
}

TEST_F(LiveEventsTest, AGameHasTheSameWeekOnAllDevices) {
    DeviceClock::Hold({2026, 3, 20, 8, 0, 0, DateKind::UTC});
    Preferences::Get().Set("LiveOperationsFirstStart", DateTime(2026, 3, 19).IsoText());
    // The day in the save wins over the device's own 19 March: 18 days since 2 March are two full
    // weeks. A first day still to come gives week 0, not a negative one.
    for (const auto& [firstDay, week] : {std::pair(DateTime(2026, 3, 2), 2), {DateTime(2027, 3, 2), 0}}) {
        SavedGame().Deserialize(Json::Object({{"SaveVersion", 2}, {"FirstDay", firstDay.Pack()}}));
        EXPECT_EQ(LiveOperations::Get().GetFacts()["n"], Json(week));
    }
}

TEST_F(LiveEventsTest, ANewGameDoesNotGoOnInTheWeekOfThePlayerBefore) {
    DeviceClock::Hold({2026, 3, 20, 8, 0, 0, DateKind::UTC});
    Preferences::Get().Set("LiveOperationsFirstStart", DateTime(2026, 3, 19).IsoText());
    SavedGame().Deserialize(Json::Object({{"SaveVersion", 2}, {"FirstDay", DateTime(2026, 3, 2).Pack()}}));
    // The loaded save alone would give week 2, as in the test above, so the 0 shows that its first
    // day was dropped.
    StartNewGame();
    EXPECT_EQ(LiveOperations::Get().GetFacts()["n"], Json(0));
}

TEST_F(LiveEventsTest, RewardsOfOneTextShareItsChance) {
    // The chance of 40 is split between joker and coin, 20 each. With three flybys at 20 the sum
    // is 100, so each of the five choices gets 0.2.
    for (const std::string n : {"1", "2", "3", "4"})
        Set({{"Engagement.Daily Reward.Reward " + n, n == "1" ? "joker,1;coin,5" : "flyby,1"},
             {"Engagement.Daily Reward.Reward " + n + " Chance", n == "1" ? 40 : 20}});
    const auto choices = m_Live->GetDailyRewardData(false);
    ASSERT_EQ(choices.size(), 5u);
    EXPECT_EQ(choices[1].m_Type, "coin");
    for (const RewardData& choice : choices)
        EXPECT_FLOAT_EQ(choice.m_Prob, 0.2f);
}

TEST_F(LiveEventsTest, AnAnnouncementIsOpenUntilItEndsOrIsTaken) {
    // 10:00 UTC is 03:00 in the time of the end dates, so 02:59 has just passed and 03:01 is a
    // minute away.
    DeviceClock::Hold({2026, 3, 2, 10, 0, 0, DateKind::UTC});
    const std::string slot = "Engagement.Announcements.EVENT_01.";
    Set({{slot + "Reward Bundle", "joker,1;coin,5"},
         {slot + "Tracking UID", "spring"},
         {slot + "Show End Time", true},
         {slot + "End Time", "03/02/2026 02:59"}});
    m_Live->m_EngagementLayout = {"event_01"};
    EXPECT_EQ(m_Live->GetPromoReward("Event_01")->size(), 1u);  // jokers are still locked
    EXPECT_FALSE(m_Live->GetPromoReward("event_09"));

    EXPECT_FALSE(m_Live->HasSpecialEvent());
    Set({{slot + "End Time", "03/02/2026 03:01"}});
    // Set again because the frames run by Set let the manager read its variables anew, which may
    // replace the layout.
    m_Live->m_EngagementLayout = {"event_01"};
    EXPECT_TRUE(m_Live->HasSpecialEvent());
    // A reward counts as taken under its tracking UID, not under the name of its slot.
    Player().PromoRewardReceived("spring");
    EXPECT_FALSE(m_Live->HasSpecialEvent());
}

}  // namespace
}  // namespace voyage
