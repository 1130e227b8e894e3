/*
 * Tests periods that include their start but not their end, using a table of moments on both sides
 * of the borders.
 */
#include "game/core/values/period.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

TEST(PeriodTest, IsOnFromItsStartUntilBeforeItsEnd) {
    const DateTime start(2026, 3, 2), end(2026, 3, 4), never = DateTime::Largest();
    // A single tick is the smallest step, so it shows on which side of a border a moment falls.
    const TimeSpan tick(1), day = TimeSpan::FromDays(1);
    // A missing start or end leaves that side open. Without an end the time left runs up to the
    // largest date, which also means that no change is to come.
    const struct {
        Period m_Period;
        DateTime m_Now;
        TimeSpan m_Left;
        DateTime m_NextChange;
    } cases[] = {{{start, end}, start - tick, {}, start},
                 {{start, end}, start, day + day, end},
                 {{start, end}, end - tick, tick, end},
                 {{start, end}, end, {}, never},
                 {Period::Lasting(start, day), start, day, start + day},
                 {{.m_End = end}, start, day + day, end},
                 {{start}, end, never - end, never},
                 {{}, end, never - end, never}};
    for (const auto& [period, now, left, nextChange] : cases) {
        SCOPED_TRACE(period.m_Start.Text() + " - " + period.m_End.Text() + " at " + now.Text());
        // A period is on exactly when some time is left, so the table needs no column for it.
        EXPECT_EQ(period.IsOn(now), left > TimeSpan());
        EXPECT_EQ(period.Left(now).Ticks(), left.Ticks());
        EXPECT_EQ(period.NextChange(now), nextChange);
    }
}

}  // namespace
}  // namespace voyage
