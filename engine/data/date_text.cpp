/*
 * Turns spans and dates into text and back. Reading goes through a small reader that remembers the
 * first misfit, so the parsers run straight through and ask once at the end whether the whole text
 * fitted. The fields are gathered in a plain struct, and the constructor of DateTime decides
 * whether such a date exists. Patterns for writing and reading share one table, so both know the
 * same letters. Text that cannot be read gives an empty optional, not an exception.
 */
#include <charconv>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>

#include "engine/data/date.h"

namespace voyage {
namespace {

/// Takes a text apart from the left. After the first piece that does not fit, nothing fits any more.
class Reader {
public:
    explicit Reader(std::string_view text) : m_Rest(text) {}

    bool Has(std::string_view word) {
        // A miss takes nothing and leaves the reader usable, so callers can try one word after
        // another.
        if (!m_Fits || !m_Rest.starts_with(word))
            return false;
        m_Rest.remove_prefix(word.size());
        return true;
    }
    // Has is false once something did not fit, so a later match cannot repair an earlier miss.
    void Expect(std::string_view word) { m_Fits = Has(word); }
    // Takes as many digits as it finds, up to `most`; too few make the reader fail. Without digits
    // the number is 0. `most` must stay small enough for an int; the largest used here is 8.
    int Number(std::size_t fewest, std::size_t most) {
        std::size_t count = 0;
        while (count < most && count < m_Rest.size() && m_Rest[count] >= '0' && m_Rest[count] <= '9')
            ++count;
        int number = 0;
        std::from_chars(m_Rest.data(), m_Rest.data() + count, number);
        m_Fits = m_Fits && count >= fewest;
        m_Rest.remove_prefix(count);
        return number;
    }
    int Number(std::size_t digits) { return Number(digits, digits); }
    /// Up to seven digits after a point; none when there is no point.
    std::int64_t Fraction() {
        std::int64_t ticks = 0;
        if (Has(".")) {
            const std::size_t before = m_Rest.size();
            ticks = Number(1, 7);
            // Fills up to seven digits, as a tick is a ten-millionth of a second: ".5" reads 5 and
            // becomes 5000000.
            for (std::size_t digits = before - m_Rest.size(); digits < 7; ++digits)
                ticks *= 10;
            while (!m_Rest.empty() && m_Rest.front() >= '0' && m_Rest.front() <= '9')  // finer than a tick
                m_Rest.remove_prefix(1);
        }
        return ticks;
    }
    // Text left over counts as a misfit too.
    bool IsDone() const { return m_Fits && m_Rest.empty(); }
    std::string_view Rest() const { return m_Rest; }

private:
    std::string_view m_Rest;
    bool m_Fits = true;
};

template <class... Numbers>
std::string Print(const char* format, Numbers... numbers) {
    char text[64];
    // Longer output would be cut at 63 characters, so this is for short formats.
    std::snprintf(text, sizeof(text), format, numbers...);
    return text;
}

struct Parts {
    // What a text or pattern leaves out keeps these values: a time alone falls on 1 January of
    // year 1.
    int m_Year = 1, m_Month = 1, m_Day = 1, m_Hour = 0, m_Minute = 0, m_Second = 0;

    std::optional<DateTime> Make() const {
        try {
            return DateTime(m_Year, m_Month, m_Day, m_Hour, m_Minute, m_Second);
        } catch (const std::out_of_range&) {
            return {};
        }
    }
};

int FullYear(int twoDigits) {
    // 29 becomes 2029, 30 becomes 1930.
    return twoDigits + (twoDigits < 30 ? 2000 : 1900);
}

struct PatternPart {
    std::string_view m_Letters;
    int Parts::*m_Part;
};
// "yyyy" has to stand before "yy", since the first match wins. Case matters: MM is the month, mm
// the minute.
constexpr PatternPart PATTERN_PARTS[] = {{"yyyy", &Parts::m_Year}, {"yy", &Parts::m_Year}, {"MM", &Parts::m_Month},
                                         {"dd", &Parts::m_Day},    {"HH", &Parts::m_Hour}, {"mm", &Parts::m_Minute},
                                         {"ss", &Parts::m_Second}};

const PatternPart* PartAt(std::string_view pattern) {
    for (const auto& part : PATTERN_PARTS)
        if (pattern.starts_with(part.m_Letters))
            return &part;
    return nullptr;
}

std::string_view Trimmed(std::string_view text) {
    while (text.starts_with(' '))
        text.remove_prefix(1);
    while (text.ends_with(' '))
        text.remove_suffix(1);
    return text;
}

}  // namespace

std::string TimeSpan::Text() const {
    // Divided before the sign is dropped, because the smallest span has no positive counterpart in
    // 64 bits.
    const auto seconds = std::abs(m_Ticks / TICKS_A_SECOND), fraction = std::abs(m_Ticks % TICKS_A_SECOND);
    // The sign is written apart, since half a second below zero has 0 whole seconds. -15000000
    // ticks give "-00:00:01.5000000".
    std::string text = m_Ticks < 0 ? "-" : "";
    if (seconds >= 86400)
        text += std::to_string(seconds / 86400) + ".";
    text += Print("%02d:%02d:%02d", static_cast<int>(seconds / 3600 % 24), static_cast<int>(seconds / 60 % 60),
                  static_cast<int>(seconds % 60));
    return fraction ? text + Print(".%07d", static_cast<int>(fraction)) : text;
}

std::optional<TimeSpan> TimeSpan::Parse(std::string_view text) {
    Reader reader(Trimmed(text));
    const bool isNegative = reader.Has("-");
    // The first number may be days or hours; only a point behind it tells. "1.02:00:00" is one day
    // and two hours, while "26:00" is refused below because hours end at 23.
    std::int64_t days = 0, hours = reader.Number(1, 8);
    if (reader.Has(".")) {
        days = hours;
        hours = reader.Number(1, 2);
    }
    reader.Expect(":");
    const int minutes = reader.Number(1, 2);
    const int seconds = reader.Has(":") ? reader.Number(1, 2) : 0;
    const std::int64_t fraction = reader.Fraction();
    std::int64_t ticks;
    // Eight digits of days fit easily in seconds, but not always in ticks. Hence the checked
    // multiplication and addition, which refuse the text and do not stop at the longest span.
    const std::int64_t whole = ((days * 24 + hours) * 60 + minutes) * 60 + seconds;
    if (!reader.IsDone() || hours > 23 || minutes > 59 || seconds > 59 ||
        __builtin_mul_overflow(isNegative ? -whole : whole, TICKS_A_SECOND, &ticks) ||
        __builtin_add_overflow(ticks, isNegative ? -fraction : fraction, &ticks))
        return {};
    return TimeSpan(ticks);
}

std::string DateTime::Text(std::string_view pattern) const {
    const Parts parts{Year(), Month(), Day(), Hour(), Minute(), Second()};
    std::string text;
    while (!pattern.empty()) {
        const PatternPart* part = PartAt(pattern);
        if (part && part->m_Letters.size() == 4)
            text += Print("%04d", parts.*part->m_Part);
        else if (part)
            text += Print("%02d", parts.*part->m_Part % 100);
        else
            text += pattern.front();
        // A character that begins no part was copied as it is, so only that one is passed.
        pattern.remove_prefix(part ? part->m_Letters.size() : 1);
    }
    return text;
}

std::optional<DateTime> DateTime::Parse(std::string_view text, std::string_view pattern) {
    Reader reader(text);
    Parts parts;
    while (!pattern.empty()) {
        const PatternPart* part = PartAt(pattern);
        if (part) {
            // Takes exactly as many digits as the pattern has letters: "MM" reads "09" but refuses
            // "9/".
            const int number = reader.Number(part->m_Letters.size());
            parts.*part->m_Part = part->m_Letters == "yy" ? FullYear(number) : number;
        } else
            reader.Expect(pattern.substr(0, 1));
        pattern.remove_prefix(part ? part->m_Letters.size() : 1);
    }
    return reader.IsDone() ? parts.Make() : std::nullopt;
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    text = Trimmed(text);
    // A dash in fifth place means that a four-digit year comes first, so the text is ISO.
    if (text.size() > 4 && text[4] == '-')
        return ParseIso(text);
    Reader reader(text);
    Parts parts;
    parts.m_Month = reader.Number(1, 2);
    reader.Expect("/");
    parts.m_Day = reader.Number(1, 2);
    reader.Expect("/");
    // The digits are counted, as the number alone does not tell: "17" means 2017, but "0017" the
    // year 17.
    const std::size_t before = reader.Rest().size();
    parts.m_Year = reader.Number(2, 4);
    if (before - reader.Rest().size() == 2)
        parts.m_Year = FullYear(parts.m_Year);
    if (reader.Has(" ")) {
        parts.m_Hour = reader.Number(1, 2);
        reader.Expect(":");
        parts.m_Minute = reader.Number(2);
        if (reader.Has(":"))
            parts.m_Second = reader.Number(2);
        // Both stay false on a 24-hour clock, and the hour is then taken as it is.
        const bool isMorning = reader.Has(" AM"), isEvening = reader.Has(" PM");
        if (isMorning || isEvening) {
            if (parts.m_Hour < 1 || parts.m_Hour > 12)
                return {};
            // Twelve comes before one on such a clock: 12 AM is 0, 12 PM is 12 and 3 PM is 15.
            parts.m_Hour = parts.m_Hour % 12 + (isEvening ? 12 : 0);
        }
    }
    return reader.IsDone() ? parts.Make() : std::nullopt;
}

std::string DateTime::IsoText() const {
    std::string text =
        Text("yyyy-MM-ddTHH:mm:ss") + Print(".%07d", static_cast<int>(m_Ticks % TimeSpan::TICKS_A_SECOND));
    if (m_Kind == DateKind::UTC)
        return text + "Z";
    if (m_Kind == DateKind::UNSPECIFIED)
        return text;
    // The difference between the two readings is the zone's offset at that date.
    const TimeSpan zone = *this - ToUtc();
    // The sign comes from the whole span, because an offset of minus 30 minutes has 0 hours. Minus
    // 3:30 gives "-03:30".
    return text + (zone < TimeSpan() ? "-" : "+") +
           Print("%02d:%02d", std::abs(zone.Hours()), std::abs(zone.Minutes()));
}

std::optional<DateTime> DateTime::ParseIso(std::string_view text) {
    Reader reader(text);
    Parts parts;
    parts.m_Year = reader.Number(4);
    reader.Expect("-");
    parts.m_Month = reader.Number(2);
    reader.Expect("-");
    parts.m_Day = reader.Number(2);
    std::int64_t fraction = 0;
    // The time may be missing; the date then means midnight.
    if (reader.Has("T") || reader.Has(" ")) {
        parts.m_Hour = reader.Number(2);
        reader.Expect(":");
        parts.m_Minute = reader.Number(2);
        if (reader.Has(":"))
            parts.m_Second = reader.Number(2);
        fraction = reader.Fraction();
    }
    const bool isUtc = reader.Has("Z");
    const bool isAhead = !isUtc && reader.Has("+"), isBehind = !isUtc && reader.Has("-");
    std::int64_t zone = 0;
    if (isAhead || isBehind) {
        zone = reader.Number(2) * 3600;
        // The colon is optional, so the result is not looked at: "+0200" and "+02:00" are the
        // same.
        reader.Has(":");
        // Ahead of UTC counts as positive and is subtracted below: 10:00+02:00 is 08:00 UTC.
        zone = (zone + reader.Number(2) * 60) * TimeSpan::TICKS_A_SECOND * (isAhead ? 1 : -1);
    }
    const auto date = reader.IsDone() ? parts.Make() : std::nullopt;
    if (!date)
        return {};
    const std::int64_t ticks = date->Ticks() + fraction - zone;
    // The offset can push a date at either end out of the range, for which FromTicks would throw.
    if (ticks < 0 || ticks > Largest().Ticks())
        return {};
    // With an offset the moment is known and kept as UTC; the offset itself is not kept. Without
    // one the kind stays open.
    return FromTicks(ticks, isUtc || isAhead || isBehind ? DateKind::UTC : DateKind::UNSPECIFIED);
}

}  // namespace voyage
