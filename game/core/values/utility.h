#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/vector.h"
#include "engine/data/date.h"

namespace voyage {

/// Turns durations, amounts and colours into texts and back.
namespace Utility {
/// "7d,0h,0m" or "0h,3m,0s" in seconds. A piece without its letter counts nothing; one whose rest is no whole number is
/// a typing error, and there is no duration.
std::optional<int> GetTimeInSeconds(std::string_view i_Value);
/// What a countdown shows: from a day on the days, begun ones included, then the clock. Empty once it is over.
std::string GetTimeAsString(TimeSpan i_Time);
/// Of a quest or a tile: when it ends, in whole days, or on the last day by the clock.
std::string GetEndsInString(TimeSpan i_Time);
/// `GetTimeAsString` with minutes that go beyond 59.
std::string GetTimeAsStringMinutesSeconds(TimeSpan i_Time, bool i_Short);

std::string GetAmountAsString(int i_Amount);     ///< "1,234,567"
std::string GetAmountAsKMBString(int i_Amount);  ///< "1.5K"
/// About how many letters wide the amount is.
int GetAmountLength(int i_Amount);

/// Puts an entry before a list whose entries end with ";", and keeps so many of the old ones.
std::string AddToCommaList(std::string_view i_Element, std::string_view i_List, int i_MaxElements);
std::string EscapeSpaces(std::string_view i_Value);
/// Each with a ";" behind it.
std::string CreateSemiColonList(const std::vector<std::string>& i_Elements);

/// "RGBA(255, 128, 0, 0.5)"
Color GetColorFromString(std::string_view i_Color);
/// "FF8000", with or without two more digits for the opacity.
Color HexToColor(std::string_view i_Hex);
/// One of the two, the latter behind a "#". Nothing is transparent black.
Color GetColor(std::string_view i_Color);
/// From 0 to 255 each.
Color ConvertColor(float i_R, float i_G, float i_B);
}  // namespace Utility

}  // namespace voyage
