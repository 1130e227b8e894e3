#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace voyage {

/// A length of time in ticks of 100 ns; may be negative. Reckoning ends at the longest one, whatever somebody has
/// typed.
class TimeSpan {
public:
    static constexpr std::int64_t TICKS_A_SECOND = 10'000'000;

    constexpr TimeSpan() = default;
    explicit constexpr TimeSpan(std::int64_t ticks) : m_Ticks(ticks) {}
    static TimeSpan FromDays(double days) { return FromSeconds(days * 86400); }
    static TimeSpan FromHours(double hours) { return FromSeconds(hours * 3600); }
    static TimeSpan FromMinutes(double minutes) { return FromSeconds(minutes * 60); }
    static TimeSpan FromSeconds(double seconds);
    static constexpr TimeSpan Largest() { return TimeSpan(INT64_MAX); }

    constexpr std::int64_t Ticks() const { return m_Ticks; }
    double TotalDays() const { return TotalSeconds() / 86400; }
    double TotalSeconds() const { return static_cast<double>(m_Ticks) / TICKS_A_SECOND; }
    double TotalMilliseconds() const { return static_cast<double>(m_Ticks) / (TICKS_A_SECOND / 1000); }
    /// The parts of the span as a clock shows them, cut toward zero.
    int Days() const { return static_cast<int>(WholeSeconds() / 86400); }
    int Hours() const { return static_cast<int>(WholeSeconds() / 3600 % 24); }
    int Minutes() const { return static_cast<int>(WholeSeconds() / 60 % 60); }
    int Seconds() const { return static_cast<int>(WholeSeconds() % 60); }

    /// "1.02:00:00", "-00:00:01.5000000".
    std::string Text() const;
    static std::optional<TimeSpan> Parse(std::string_view text);

    TimeSpan operator-() const { return TimeSpan() - *this; }
    friend TimeSpan operator+(TimeSpan a, TimeSpan b);
    friend TimeSpan operator-(TimeSpan a, TimeSpan b);
    friend constexpr auto operator<=>(TimeSpan, TimeSpan) = default;

private:
    std::int64_t WholeSeconds() const { return m_Ticks / TICKS_A_SECOND; }

    std::int64_t m_Ticks = 0;
};

enum class DateKind { UNSPECIFIED, UTC, LOCAL };

/// A date and time of day from year 1 to 9999, in ticks of 100 ns. The kind is carried along and takes no part in
/// comparing. Reckoning ends at the first and last moment; making a date that doesn't exist throws std::out_of_range.
class DateTime {
public:
    constexpr DateTime() = default;  ///< the smallest: midnight of 1 January of year 1
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
             DateKind kind = DateKind::UNSPECIFIED);
    static DateTime FromTicks(std::int64_t ticks, DateKind kind = DateKind::UNSPECIFIED);
    static DateTime Largest();

    std::int64_t Ticks() const { return m_Ticks; }
    DateKind Kind() const { return m_Kind; }
    DateTime As(DateKind kind) const { return FromTicks(m_Ticks, kind); }  ///< the same reading, called otherwise
    int Year() const;
    int Month() const;
    int Day() const;
    int Weekday() const;  ///< 0 is Sunday
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    TimeSpan TimeOfDay() const;
    DateTime Midnight() const { return *this - TimeOfDay(); }

    /// By the device's time zone. A date of no kind counts as the other one.
    DateTime ToUtc() const;
    DateTime ToLocal() const;

    /// The form of save documents: the kind in the top two bits. A local date travels as its moment in UTC. What is no
    /// date is `DamagedData`.
    std::int64_t Pack() const;
    static DateTime Unpack(std::int64_t packed);

    /// Milliseconds since 1970, of the reading as it stands.
    std::int64_t UnixMilliseconds() const;
    static DateTime FromUnixMilliseconds(std::int64_t milliseconds);  ///< UTC

    /// "MM/dd/yyyy HH:mm" and the like. Of a pattern's letters yyyy, yy, MM, dd, HH, mm and ss are replaced.
    std::string Text(std::string_view pattern = "MM/dd/yyyy HH:mm:ss") const;
    /// Reads exactly this pattern.
    static std::optional<DateTime> Parse(std::string_view text, std::string_view pattern);
    /// Reads dates as people write them: month/day/year, with or without a time, with or without AM and PM; also ISO.
    static std::optional<DateTime> Parse(std::string_view text);

    /// "2017-09-25T08:30:00.0000000Z"
    std::string IsoText() const;
    static std::optional<DateTime> ParseIso(std::string_view text);

    friend DateTime operator+(DateTime date, TimeSpan span);
    friend DateTime operator-(DateTime date, TimeSpan span) { return date + -span; }
    friend TimeSpan operator-(DateTime a, DateTime b) { return TimeSpan(a.m_Ticks - b.m_Ticks); }
    friend bool operator==(DateTime a, DateTime b) { return a.m_Ticks == b.m_Ticks; }
    friend auto operator<=>(DateTime a, DateTime b) { return a.m_Ticks <=> b.m_Ticks; }

private:
    std::int64_t m_Ticks = 0;
    DateKind m_Kind = DateKind::UNSPECIFIED;
};

/// The clock of the device, which its owner may set as he likes.
namespace DeviceClock {
DateTime UtcNow();
DateTime LocalNow();
/// Sets the clock forward or back for the rest of the run.
void Move(TimeSpan span);
/// Stepped time: the clock stands at this moment, plus what it was moved, until the next call.
void Hold(DateTime utc);
}  // namespace DeviceClock

}  // namespace voyage
