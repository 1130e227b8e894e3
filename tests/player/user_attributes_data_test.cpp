/*
 * Checks the named counters of UserAttributesData while the clock is held at noon UTC on a chosen
 * day. Counts per day and streaks follow the date at the moment they are read, so a test moves the
 * clock and then asks for the value, with no call to announce the new day.
 */
#include "game/player/user_attributes_data.h"

#include "engine/data/json.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class UserAttributesDataTest : public GameTest {
protected:
    static void GoToDay(int day) { DeviceClock::Hold(DateTime(2026, 3, day, 12, 0, 0, DateKind::UTC)); }
};

TEST_F(UserAttributesDataTest, CountsOfADayBeginAnew) {
    GoToDay(10);
    UserAttributesData attributes;
    attributes.IncrementValue("VideoTotalViewsPerDayCount", 2);
    attributes.IncrementValue("LevelStartTotal", 3);
    attributes.SetValue("TokenMapSessionCount", 4);
    EXPECT_EQ(attributes.GetValue("VideoTotalViewsPerDayCount"), 2);
    GoToDay(11);
    EXPECT_EQ(attributes.GetValue("VideoTotalViewsPerDayCount"), 0);
    attributes.IncrementValue("VideoTotalViewsPerDayCount", 1);
    attributes.ResetDailyCount();
    EXPECT_EQ(attributes.GetValue("VideoTotalViewsPerDayCount"), 0);
    EXPECT_EQ(attributes.GetValue("LevelStartTotal"), 3);
    EXPECT_EQ(attributes.GetValue("TokenMapSessionCount"), 4);

    // Both readers get the same saved state. After DeserializeV1, which takes it as text, the
    // session count is still 4, while DeserializeV2 leaves it at 0.
    const Json saved = attributes.Serialize();
    attributes.DeserializeV1(saved.Write());
    EXPECT_EQ(attributes.GetValue("TokenMapSessionCount"), 4);
    attributes.DeserializeV2(saved);
    EXPECT_EQ(attributes.GetValue("TokenMapSessionCount"), 0);
}

TEST_F(UserAttributesDataTest, TheStreakCountsDaysInARow) {
    GoToDay(10);
    UserAttributesData attributes;
    // Day 13 is missing: the streak falls from 3 to 1 on day 14, and the longest stays 3 because
    // the new run reaches just 2.
    struct {
        int m_Day, m_Streak, m_Longest;
    } days[] = {{10, 1, 1}, {11, 2, 2}, {12, 3, 3}, {14, 1, 3}, {15, 2, 3}};
    for (const auto& [day, streak, longest] : days) {
        GoToDay(day);
        EXPECT_EQ(attributes.GetValue("TokenDailyChallengeStreakCount"), streak) << day;
        EXPECT_EQ(attributes.GetValue("TokenDailyChallengeStreakMaxCount"), longest) << day;
    }
}

TEST_F(UserAttributesDataTest, UnknownNamesCountNothing) {
    UserAttributesData attributes;
    // An unknown name gets no entry, so it reads as 0 and is absent from the saved data.
    attributes.IncrementValue("NoSuchCount", 1);
    EXPECT_EQ(attributes.GetValue("NoSuchCount"), 0);
    EXPECT_FALSE(attributes.Serialize().Has("NoSuchCount"));
}

}  // namespace
}  // namespace voyage
