/*
 * Reckons with dates as counts of ticks since midnight of 1 January of year 1. The standard
 * library's calendar turns days into year, month and day and back, and the C library supplies the
 * time zone. Sums of spans stop at the longest span and sums with dates at the first or last
 * moment, so later code need not look for overflow. The device clock combines the system's time or
 * a held moment with a shift that lasts.
 */
#include "engine/data/date.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>
#include <optional>
#include <stdexcept>

#include "engine/base/damaged_data.h"
#include "engine/base/per_run.h"

namespace voyage {
namespace {

constexpr std::int64_t TICKS_A_DAY = 86400 * TimeSpan::TICKS_A_SECOND;
// The years 1 to 9999 have 3652059 days; this is the last tick of the last one.
constexpr std::int64_t LARGEST_DATE = 3652059 * TICKS_A_DAY - 1;
// 719162 days lie between 1 January of year 1 and 1 January 1970, where Unix time and std::chrono
// begin.
constexpr std::int64_t UNIX_START = 719162 * TICKS_A_DAY;

std::int64_t DaysOf(int year, int month, int day) {
    const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(static_cast<unsigned>(month)),
                                           std::chrono::day(static_cast<unsigned>(day))};
    // The calendar refuses days such as 29 February 2023, but its own years reach beyond 1 to
    // 9999.
    if (year < 1 || year > 9999 || !date.ok())
        throw std::out_of_range("there is no such date");
    return std::chrono::sys_days(date).time_since_epoch().count() + UNIX_START / TICKS_A_DAY;
}

std::chrono::year_month_day DateOf(std::int64_t ticks) {
    const auto days = static_cast<int>(ticks / TICKS_A_DAY - UNIX_START / TICKS_A_DAY);
    return std::chrono::sys_days(std::chrono::days(days));
}

/// What the device's time zone adds to UTC, at a moment given in UTC or in local time.
TimeSpan ZoneOffset(std::int64_t ticks, bool isLocal) {
    tzset();  // the player may have travelled
    std::time_t seconds = (ticks - UNIX_START) / TimeSpan::TICKS_A_SECOND;
    std::tm parts{};
    if (isLocal) {
        // Only splits the reading into fields. mktime then takes them for local time and finds the
        // real moment; -1 lets it decide whether summer time was in force.
        gmtime_r(&seconds, &parts);
        parts.tm_isdst = -1;
        std::tm local = parts;
        seconds = std::mktime(&local);
    }
    // The offset is the one at that moment, not today's, so summer and winter dates differ.
    localtime_r(&seconds, &parts);
    return TimeSpan(parts.tm_gmtoff * TimeSpan::TICKS_A_SECOND);
}

TimeSpan Longest(bool isNegative) {
    return TimeSpan(isNegative ? INT64_MIN : INT64_MAX);
}

// UtcNow adds this to the running clock and to a held moment alike.
PerRun<TimeSpan> moved;
PerRun<std::optional<DateTime>> held;

}  // namespace

TimeSpan TimeSpan::FromSeconds(double seconds) {
    const double ticks = std::round(seconds * TICKS_A_SECOND);
    // INT64_MAX rounds up to 2^63 as a double, so "less than" keeps the cast in range. NaN fails
    // the comparison too and becomes the longest span.
    if (std::abs(ticks) < static_cast<double>(INT64_MAX))
        return TimeSpan(static_cast<std::int64_t>(ticks));
    return Longest(ticks < 0);
}

TimeSpan operator+(TimeSpan a, TimeSpan b) {
    std::int64_t sum;
    // A sum overflows only if both have the same sign, so the first one tells the direction.
    return __builtin_add_overflow(a.m_Ticks, b.m_Ticks, &sum) ? Longest(a.m_Ticks < 0) : TimeSpan(sum);
}

TimeSpan operator-(TimeSpan a, TimeSpan b) {
    std::int64_t difference;
    // Here the signs differ, and the first one still decides; negating the smallest span gives the
    // largest.
    return __builtin_sub_overflow(a.m_Ticks, b.m_Ticks, &difference) ? Longest(a.m_Ticks < 0) : TimeSpan(difference);
}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, DateKind kind)
    : m_Ticks(DaysOf(year, month, day) * TICKS_A_DAY +
              ((hour * 60LL + minute) * 60 + second) * TimeSpan::TICKS_A_SECOND),
      m_Kind(kind) {
    if (hour < 0 || hour > 23 || minute < 0 || minute > 59 || second < 0 || second > 59)
        throw std::out_of_range("there is no such time of day");
}

DateTime DateTime::FromTicks(std::int64_t ticks, DateKind kind) {
    if (ticks < 0 || ticks > LARGEST_DATE)
        throw std::out_of_range("the date lies outside the years 1 to 9999");
    DateTime date;
    date.m_Ticks = ticks;
    date.m_Kind = kind;
    return date;
}

DateTime DateTime::Largest() {
    return FromTicks(LARGEST_DATE);
}

int DateTime::Year() const {
    return static_cast<int>(DateOf(m_Ticks).year());
}
int DateTime::Month() const {
    return static_cast<int>(static_cast<unsigned>(DateOf(m_Ticks).month()));
}
int DateTime::Day() const {
    return static_cast<int>(static_cast<unsigned>(DateOf(m_Ticks).day()));
}
int DateTime::Weekday() const {
    // Day 0, 1 January of year 1, was a Monday, hence the 1.
    return static_cast<int>((m_Ticks / TICKS_A_DAY + 1) % 7);
}
TimeSpan DateTime::TimeOfDay() const {
    return TimeSpan(m_Ticks % TICKS_A_DAY);
}

DateTime DateTime::ToUtc() const {
    // The shift keeps the old kind, so As has to rename the result.
    return m_Kind == DateKind::UTC ? *this : (*this - ZoneOffset(m_Ticks, true)).As(DateKind::UTC);
}

DateTime DateTime::ToLocal() const {
    return m_Kind == DateKind::LOCAL ? *this : (*this + ZoneOffset(m_Ticks, false)).As(DateKind::LOCAL);
}

std::int64_t DateTime::Pack() const {
    const auto ticks = static_cast<std::uint64_t>(m_Kind == DateKind::LOCAL ? ToUtc().m_Ticks : m_Ticks);
    // The kind's number goes into bits 62 and 63: UTC is 1, LOCAL 2. The largest date stays below
    // 2^62. Stored dates depend on the order of the enum.
    return static_cast<std::int64_t>(ticks | static_cast<std::uint64_t>(m_Kind) << 62);
}

DateTime DateTime::Unpack(std::int64_t packed) {
    const auto bits = static_cast<std::uint64_t>(packed);
    // The complement is taken before the shift, which leaves a mask of the lower 62 bits.
    const auto ticks = static_cast<std::int64_t>(bits & ~std::uint64_t{0} >> 2);
    // Checked here because FromTicks would throw out_of_range, not DamagedData.
    if (ticks > LARGEST_DATE)
        throw DamagedData("a stored date lies outside the years 1 to 9999");
    // The stored ticks of a local date are UTC, so it comes back in the zone the device has now.
    if (bits >> 63)
        return FromTicks(ticks, DateKind::UTC).ToLocal();
    return FromTicks(ticks, bits >> 62 ? DateKind::UTC : DateKind::UNSPECIFIED);
}

std::int64_t DateTime::UnixMilliseconds() const {
    return (m_Ticks - UNIX_START) / (TimeSpan::TICKS_A_SECOND / 1000);
}

DateTime DateTime::FromUnixMilliseconds(std::int64_t milliseconds) {
    constexpr std::int64_t TICKS = TimeSpan::TICKS_A_SECOND / 1000, MOST = LARGEST_DATE / TICKS;
    // Limited before multiplying, which could overflow; the addition then limits the result to
    // valid dates.
    return FromTicks(UNIX_START, DateKind::UTC) + TimeSpan(std::clamp(milliseconds, -MOST, MOST) * TICKS);
}

DateTime operator+(DateTime date, TimeSpan span) {
    // The sum stops at the longest span before it is cut to the range of dates, so even
    // TimeSpan::Largest() leads to the last moment and does not wrap around.
    const std::int64_t ticks = (TimeSpan(date.m_Ticks) + span).Ticks();
    return DateTime::FromTicks(std::clamp<std::int64_t>(ticks, 0, LARGEST_DATE), date.m_Kind);
}

DateTime DeviceClock::UtcNow() {
    const std::optional<DateTime>& stopped = held;
    const auto since1970 = std::chrono::system_clock::now().time_since_epoch();
    // The ratio counts in units of 100 ns, which are ticks.
    const auto ticks =
        std::chrono::duration_cast<std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>>(since1970);
    return stopped.value_or(DateTime::FromTicks(UNIX_START + ticks.count(), DateKind::UTC)) + moved;
}

DateTime DeviceClock::LocalNow() {
    return UtcNow().ToLocal();
}
void DeviceClock::Move(TimeSpan span) {
    // Moves add up: an hour forward and an hour back cancel out.
    moved = moved + span;
}
void DeviceClock::Hold(DateTime utc) {
    // Only the label changes; the reading is taken as UTC whatever its kind was. The shift made by
    // Move stays.
    held = utc.As(DateKind::UTC);
}

}  // namespace voyage
