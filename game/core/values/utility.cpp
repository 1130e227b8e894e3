/*
 * Stateless conversions between values and text. A duration shows as a count of days from one day
 * on and as a clock below that, with the wording fetched through TextOf. A duration that cannot be
 * read comes back as nullopt, whereas bad hex digits or too few colour parts throw
 * std::invalid_argument. GetColor chooses between the two colour readers, which divide by 255,
 * except for the alpha of an RGBA text, which is taken as written.
 */
#include "game/core/values/utility.h"

#include <algorithm>
#include <charconv>
#include <climits>
#include <cmath>
#include <stdexcept>
#include <vector>

#include "engine/data/json.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/string_extension.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

std::string TwoDigits(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

// Adds one for the day already begun, so 1 day and 5 hours shows as 2.
std::string GetDaysAsString(TimeSpan time) {
    return TextOf(LocID::id_QuestMode_Popup_XDaysRemaining, {std::to_string(time.Days() + 1)});
}

}  // namespace

std::optional<int> Utility::GetTimeInSeconds(std::string_view i_Value) {
    struct Unit {
        char m_Letter;
        int m_Seconds;
    };
    constexpr Unit UNITS[] = {{'d', 86400}, {'h', 3600}, {'m', 60}, {'s', 1}};
    // Summed in 64 bits because a single piece can exceed an int: 25000d is 2,160,000,000 seconds,
    // which the clamp at the end brings down to 2,147,483,647.
    std::int64_t seconds = 0;
    for (std::string piece : StringExtension::Split(StringExtension::ToLower(i_Value), ',')) {
        std::erase(piece, ' ');
        // Takes the first unit in table order whose letter occurs anywhere in the piece, so units
        // need commas between them: 1d,2h gives 86400 + 7200 = 93600, while 1d2h matches d, leaves
        // 12h and gives nullopt.
        const auto unit = std::find_if(std::begin(UNITS), std::end(UNITS),
                                       [&](const Unit& other) { return piece.find(other.m_Letter) != piece.npos; });
        if (unit == std::end(UNITS))
            continue;
        std::erase(piece, unit->m_Letter);
        const auto number = StringExtension::ToInt(piece);
        if (!number)
            return std::nullopt;
        seconds += std::int64_t{*number} * unit->m_Seconds;
    }
    return static_cast<int>(std::clamp<std::int64_t>(seconds, INT_MIN, INT_MAX));
}

std::string Utility::GetTimeAsString(TimeSpan i_Time) {
    if (i_Time.Days() >= 1)
        return GetDaysAsString(i_Time);
    if (i_Time < TimeSpan())
        return {};
    return TextOf(LocID::id_QuestMode_Timer,
                  {std::to_string(i_Time.Hours()), TwoDigits(i_Time.Minutes()), TwoDigits(i_Time.Seconds())});
}

std::string Utility::GetEndsInString(TimeSpan i_Time) {
    // Whole days without the extra one of GetDaysAsString: 1 day and 5 hours gives 1 here.
    if (i_Time.Days() > 0)
        return TextOf(LocID::id_QuestMode_Popup_EndsInXDays, {std::to_string(i_Time.Days())});
    return TextOf(LocID::id_QuestMode_Popup_EndsInTimer,
                  {TwoDigits(i_Time.Hours()), TwoDigits(i_Time.Minutes()), TwoDigits(i_Time.Seconds())});
}

std::string Utility::GetTimeAsStringMinutesSeconds(TimeSpan i_Time, bool i_Short) {
    if (i_Time.Days() >= 1)
        return GetDaysAsString(i_Time);
    if (i_Time < TimeSpan())
        return {};
    // Whole days have left above, so the minutes reach at most 23 * 60 + 59 = 1439.
    return TextOf(i_Short ? LocID::id_QuestMode_Timer_two_arg : LocID::id_QuestMode_TimerMS,
                  {TwoDigits(i_Time.Hours() * 60 + i_Time.Minutes()), TwoDigits(i_Time.Seconds())});
}

std::string Utility::GetAmountAsString(int i_Amount) {
    std::string text = std::to_string(i_Amount);
    // Keeps a comma from landing right behind the minus sign: for -123456 the places are 4 and 1,
    // and the loop stops at 1 with -123,456.
    const int firstDigit = i_Amount < 0 ? 1 : 0;
    for (int place = static_cast<int>(text.size()) - 3; place > firstDigit; place -= 3)
        text.insert(static_cast<std::size_t>(place), 1, ',');
    return text;
}

std::string Utility::GetAmountAsKMBString(int i_Amount) {
    if (i_Amount < 1'000)
        return GetAmountAsString(i_Amount);
    if (i_Amount > 999'999'999)
        return "1B";
    const bool isMillions = i_Amount >= 1'000'000;
    char text[24];
    // The quotient lies between 1 and 1000, so with 7 digits the general format needs no exponent,
    // and it drops trailing zeros: 1500 becomes 1.5K. No terminator is written, hence the use of
    // end.ptr.
    const auto end = std::to_chars(text, std::end(text), static_cast<float>(i_Amount) / (isMillions ? 1e6f : 1e3f),
                                   std::chars_format::general, 7);
    return std::string(text, end.ptr) + (isMillions ? "M" : "K");
}

int Utility::GetAmountLength(int i_Amount) {
    if (i_Amount <= 0)
        return 1;
    const auto amount = static_cast<float>(i_Amount);
    const float digits = std::ceil(std::log10(amount)) + 1;
    const auto separators = std::floor(static_cast<float>(std::log(static_cast<double>(amount)) / std::log(1000.0)));
    // For 1,234,567 this is 8 + 2 - 1 = 9. For 1 it would be 1 + 0 - 1 = 0, which the lower bound
    // lifts to 1.
    return static_cast<int>(std::max(digits + separators - 1, 1.0f));
}

// Empty old entries use up none of i_MaxElements, as they fail the test before the count falls.
// Putting c before a;b; with a maximum of 1 gives c;a; so the result can hold one entry more than
// the maximum.
std::string Utility::AddToCommaList(std::string_view i_Element, std::string_view i_List, int i_MaxElements) {
    std::string list = std::string(i_Element) + ";";
    for (const auto& element : StringExtension::Split(i_List, ';'))
        if (!element.empty() && i_MaxElements-- > 0)
            list += element + ";";
    return list;
}

std::string Utility::EscapeSpaces(std::string_view i_Value) {
    return StringExtension::Replace(i_Value, " ", "%20");
}

std::string Utility::CreateSemiColonList(const std::vector<std::string>& i_Elements) {
    std::string list;
    for (const std::string& element : i_Elements)
        list += element + ";";
    return list;
}

Color Utility::GetColorFromString(std::string_view i_Color) {
    constexpr std::string_view START = "RGBA(";
    std::string text(i_Color);
    std::erase(text, ' ');
    // Also keeps the length in the substr below from wrapping around, as it subtracts START.size()
    // and one more for the closing bracket.
    if (text.size() <= START.size())
        throw std::invalid_argument("\"" + text + "\" is no colour");
    auto parts = StringExtension::Split(text.substr(START.size(), text.size() - START.size() - 1), ',');
    std::erase(parts, "");
    if (parts.size() < 4)
        throw std::invalid_argument("\"" + text + "\" is no colour");
    const auto number = [&](std::size_t i) { return ReturnExtensions::ResultToFloat(parts[i]); };
    return {number(0) / 255, number(1) / 255, number(2) / 255, number(3)};
}

Color Utility::HexToColor(std::string_view i_Hex) {
    const auto channel = [&](std::size_t start) {
        unsigned value = 0;
        // A start beyond the end yields an empty piece instead of std::out_of_range from substr,
        // so a short text fails like a bad digit does.
        const std::string digits(i_Hex.substr(std::min(start, i_Hex.size()), 2));
        const char* end = digits.data() + digits.size();
        const auto read = std::from_chars(digits.data(), end, value, 16);
        if (digits.size() != 2 || read.ec != std::errc() || read.ptr != end)
            throw std::invalid_argument("\"" + std::string(i_Hex) + "\" is no colour");
        return static_cast<float>(value) / 255;
    };
    return {channel(0), channel(2), channel(4), i_Hex.size() == 8 ? channel(6) : 1.0f};
}

Color Utility::GetColor(std::string_view i_Color) {
    // Has to come first, as both readers throw on an empty text.
    if (i_Color.empty())
        return {0, 0, 0, 0};
    return i_Color.starts_with('#') ? HexToColor(i_Color.substr(1)) : GetColorFromString(i_Color);
}

Color Utility::ConvertColor(float i_R, float i_G, float i_B) {
    return {i_R / 255, i_G / 255, i_B / 255, 1};
}

}  // namespace voyage
