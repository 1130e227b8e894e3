/*
 * Checks time spans, dates and the device clock. Both value types count ticks of 100 nanoseconds,
 * so 10,000,000 make a second. Results beyond the range stop at its ends instead of wrapping
 * round, while impossible parts or damaged packed values throw and unreadable texts give an empty
 * result.
 */
#include "engine/data/date.h"

#include <cstdlib>
#include <stdexcept>
#include <utility>

#include <gtest/gtest.h>

#include "engine/base/damaged_data.h"

namespace voyage {
namespace {

TEST(TimeSpan, Texts) {
    // 26 hours become 1 day and 2 hours. INT64_MIN has no positive counterpart, so its text cannot
    // be made by simply turning the sign.
    const std::pair<std::int64_t, const char*> cases[] = {{0, "00:00:00"},
                                                          {26LL * 3600 * 10'000'000, "1.02:00:00"},
                                                          {-15'000'000, "-00:00:01.5000000"},
                                                          {INT64_MAX, "10675199.02:48:05.4775807"},
                                                          {INT64_MIN, "-10675199.02:48:05.4775808"}};
    for (const auto& [ticks, text] : cases) {
        EXPECT_EQ(TimeSpan(ticks).Text(), text);
        EXPECT_EQ(TimeSpan::Parse(text), TimeSpan(ticks)) << text;
    }
    EXPECT_EQ(TimeSpan::Parse("1:30:00"), TimeSpan::FromHours(1.5));
    // Hours end at 23, as 24 would be a day, and minutes at 59. The 99999999 days would not fit
    // into 64 bits of ticks.
    for (const char* text : {"", "1", "24:00:00", "1:60:00", "99999999.00:00:00", "01:00:00x"})
        EXPECT_FALSE(TimeSpan::Parse(text)) << text;
    EXPECT_EQ(TimeSpan::FromDays(1e9), TimeSpan::Largest());
    EXPECT_EQ(TimeSpan::Largest() + TimeSpan(1), TimeSpan::Largest());
    EXPECT_EQ(TimeSpan(INT64_MIN) - TimeSpan(1), TimeSpan(INT64_MIN));
}

TEST(DateTime, PartsAndRange) {
    const DateTime date(2020, 2, 29, 23, 59, 58);
    EXPECT_EQ(date.Text("yyyy MM dd HH mm ss"), "2020 02 29 23 59 58");
    // Days count from Sunday as 0, so this Saturday is 6.
    EXPECT_EQ(date.Weekday(), 6);
    EXPECT_EQ((date + TimeSpan::FromSeconds(2)).Text(), "03/01/2020 00:00:00");
    EXPECT_EQ(DateTime().Year(), 1);
    EXPECT_EQ(DateTime::Largest().Text(), "12/31/9999 23:59:59");
    EXPECT_EQ(date + TimeSpan::Largest(), DateTime::Largest());
    EXPECT_EQ(date - TimeSpan::Largest(), DateTime());
    EXPECT_EQ(DateTime::FromUnixMilliseconds(INT64_MAX), DateTime::Largest());
    EXPECT_THROW(DateTime(2021, 2, 29), std::out_of_range);
}

TEST(DateTime, PackedForm) {
    const DateTime date(2020, 1, 1);
    EXPECT_EQ(date.Pack(), 637134336000000000);
    // The kind sits above the ticks: UTC adds 2^62 to the 637134336000000000 of the line before.
    EXPECT_EQ(date.As(DateKind::UTC).Pack(), 5248820354427387904);
    EXPECT_EQ(DateTime().Pack(), 0);
    for (const DateKind kind : {DateKind::UNSPECIFIED, DateKind::UTC, DateKind::LOCAL}) {
        const DateTime read = DateTime::Unpack(date.As(kind).Pack());
        // Equality passes over the kind, so the kind needs its own check.
        EXPECT_EQ(read, date);
        EXPECT_EQ(read.Kind(), kind);
    }
    // The lower 62 bits are all set, which is far more ticks than the year 9999 reaches.
    EXPECT_THROW(DateTime::Unpack(INT64_MAX), DamagedData);
    EXPECT_EQ(DateTime(1970, 1, 1, 0, 0, 1).UnixMilliseconds(), 1000);
    EXPECT_EQ(DateTime::FromUnixMilliseconds(1577836800000), date);
}

TEST(DateTime, ReadsWhatPeopleAndServersWrite) {
    const DateTime date(2017, 9, 25, 20, 30);
    // A year of two digits, 17, means 2017. With an offset the result is in UTC: 22:30 at +02:00
    // is 20:30.
    for (const char* text : {"09/25/2017 20:30", "9/25/2017 8:30 PM", "9/25/17 08:30:00 PM", "2017-09-25T20:30:00.000Z",
                             "2017-09-25T20:30", "2017-09-25T22:30:00.0000000+02:00"})
        EXPECT_EQ(DateTime::Parse(text), date) << text;
    EXPECT_EQ(DateTime::Parse("09/25/2017"), date.Midnight());
    EXPECT_EQ(DateTime::Parse("09/25/2017 20:30", "MM/dd/yyyy HH:mm"), date);
    // With a pattern the digits are counted: MM wants 09, and a lone 9 is refused.
    EXPECT_FALSE(DateTime::Parse("9/25/2017 20:30", "MM/dd/yyyy HH:mm"));
    for (const char* text : {"", "soon", "25/09/2017", "9/25/2017 13:00 PM", "9/25/2017 8:30 PM?"})
        EXPECT_FALSE(DateTime::Parse(text)) << text;

    // 1234567 ticks are 0.1234567 seconds, so all seven decimals must survive the text.
    const DateTime precise = date.As(DateKind::UTC) + TimeSpan(1234567);
    EXPECT_EQ(precise.IsoText(), "2017-09-25T20:30:00.1234567Z");
    EXPECT_EQ(DateTime::ParseIso(precise.IsoText()), precise);
    EXPECT_EQ(DateTime::ParseIso(precise.ToLocal().IsoText()), precise);
}

TEST(DateTime, LocalTimeFollowsATraveller) {
    const DateTime noon = DateTime(2026, 7, 1, 12).As(DateKind::UTC);
    // In these zone texts a positive number lies west of Greenwich. July has summer time in the
    // second zone, so noon is 8 and not 7; JST-9 is nine hours ahead, at 21.
    for (const auto& [zone, hour] : {std::pair("UTC0", 12), {"EST5EDT,M3.2.0,M11.1.0", 8}, {"JST-9", 21}}) {
        // The zone changes while the program runs, so ToLocal must not hold on to one it saw
        // earlier.
        setenv("TZ", zone, 1);
        EXPECT_EQ(noon.ToLocal().Hour(), hour) << zone;
        EXPECT_EQ(noon.ToLocal().ToUtc(), noon) << zone;
    }
    unsetenv("TZ");
}

TEST(DeviceClock, StandsAndMoves) {
    const DateTime start(2020, 1, 1, 12);
    DeviceClock::Hold(start);
    // A held clock still moves when told to: 12:00 plus 25 hours is 13:00 on the next day.
    DeviceClock::Move(TimeSpan::FromHours(25));
    EXPECT_EQ(DeviceClock::UtcNow(), DateTime(2020, 1, 2, 13));
    EXPECT_EQ(DeviceClock::LocalNow().ToUtc(), DeviceClock::UtcNow());
}

}  // namespace
}  // namespace voyage
