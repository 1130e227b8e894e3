/*
 * Checks which turn of a repeating list of seasons holds at a given time, and the dates put into
 * its values.
 */
#include "platform/liveops/seasons.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

TEST(SeasonsTest, TurnEveryWeekFromTheDayOfTheFirstStart) {
    const Json seasons = *Json::Parse(R"({"days": 7, "turns": [
        {"variables": {"Name": "a{n} {start}"}}, {"variables": {"Name": "b{n} {pacific} {end}"}}]})");
    const DateTime firstStart(2026, 3, 4, 22, 30);
    // Turns begin at midnight of the first day, not at 22:30. March 11 is 7 days later and gives
    // turn 1; March 18 gives turn 2, which is a again as 2 % 2 = 0. Earlier times count as turn 0.
    const std::pair<DateTime, const char*> cases[] = {
        {{2025, 1, 1}, "a0 03/04/2026 00:00"},
        {{2026, 3, 10, 23, 59}, "a0 03/04/2026 00:00"},
        {{2026, 3, 11}, "b1 03/10/2026 17:00 03/18/2026 00:00"},
        {{2026, 3, 18}, "a2 03/18/2026 00:00"},
    };
    for (const auto& [now, name] : cases)
        EXPECT_EQ(GetSeasonValues(seasons, firstStart, now)["Name"].AsText(), name);

    // An end beyond the last date that can be written is held at that date.
    const Json endless = GetSeasonFacts(Json::Object({{"days", 9'999'999}}), firstStart, {2026, 3, 18});
    EXPECT_EQ(endless["end"], "12/31/9999 23:59");
}

}  // namespace
}  // namespace voyage
