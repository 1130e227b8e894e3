/*
 * Tests the clock that takes its start from the server and then follows the engine's frames, and
 * the conversions between server, local and remote times.
 */
#include "game/core/run/server_time.h"

#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using ServerTimeTest = GameTest;

const DateTime SERVER(2017, 9, 25, 8, 30);

TEST_F(ServerTimeTest, RunsOnFromTheServersClock) {
    DeviceClock::Hold({2020, 1, 1, 12, 0, 0, DateKind::UTC});
    // Until Initialize() is called, the device's clock is what counts.
    EXPECT_EQ(ServerTime::UtcNow(), DeviceClock::UtcNow());
    ServerTime::Initialize(static_cast<double>(SERVER.UnixMilliseconds()));
    // Setting the device three days ahead must not show: 600 frames add just 10 seconds.
    DeviceClock::Move(TimeSpan::FromDays(3));
    Frames(60 * 10);
    EXPECT_NEAR((ServerTime::UtcNow() - SERVER).TotalSeconds(), 10, 0.01);

    const DateTime device = DeviceClock::LocalNow();
    EXPECT_EQ(ServerTime::ConvertServerTimeToLocal(ServerTime::UtcNow()), device);
    EXPECT_EQ(ServerTime::ConvertLocalToServerTime(device), ServerTime::UtcNow());
    DeviceClock::Move(TimeSpan::FromDays(-3));
}

TEST_F(ServerTimeTest, RemoteDatesAreSevenHoursBehindAllYear) {
    // ConvertToPST adds seven hours, in winter too, and stops at the largest date instead of
    // overflowing. ConvertToPSTRealOne takes seven away.
    EXPECT_EQ(ServerTime::ConvertToPST({2017, 12, 31, 20}), DateTime(2018, 1, 1, 3));
    EXPECT_EQ(ServerTime::ConvertToPST({9999, 12, 31, 23, 59}), DateTime::Largest());  // "never"
    EXPECT_EQ(ServerTime::ConvertToPSTRealOne({2017, 1, 1, 3}), DateTime(2016, 12, 31, 20));
}

}  // namespace
}  // namespace voyage
