/*
 * Builds the date from fixed English names and number patterns, so the language of the game has no
 * influence.
 */
#include "game/core/values/long_date.h"

namespace voyage {

std::string LongDateText(DateTime date) {
    constexpr const char* DAYS[] = {"Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"};
    constexpr const char* MONTHS[] = {"January", "February", "March",     "April",   "May",      "June",
                                      "July",    "August",   "September", "October", "November", "December"};
    // Weekday() indexes DAYS directly, with Sunday as 0, while months count from 1.
    return DAYS[date.Weekday()] + date.Text(", dd ") + MONTHS[date.Month() - 1] + date.Text(" yyyy HH:mm:ss");
}

}  // namespace voyage
