/*
 * Works out which season runs at a given time and what values it brings. GetSeasonValues takes the
 * number from GetSeasonFacts to choose a turn, and FillIn puts the facts into its texts.
 */
#include "platform/liveops/seasons.h"

#include <algorithm>

namespace voyage {
namespace {

constexpr const char* DATE = "MM/dd/yyyy HH:mm";
constexpr int HOURS_TO_WEST_COAST = 7;

}  // namespace

Json GetSeasonFacts(const Json& seasons, DateTime firstDay, DateTime now) {
    const int days = seasons["days"].AsInt();
    if (days < 1)
        return Json::Object();
    // With 7 days, a first day of March 1 and now at midnight of March 10, 9 / 7 gives turn 1,
    // from March 8 to March 15. A clock before the first day gives turn 0.
    const int turn = std::max((now - firstDay.Midnight()).Days() / days, 0);
    const DateTime start = firstDay.Midnight() + TimeSpan::FromDays(turn * days);
    const DateTime end = start + TimeSpan::FromDays(days);
    const TimeSpan west = TimeSpan::FromHours(HOURS_TO_WEST_COAST);
    return Json::Object({{"n", turn},
                         {"start", start.Text(DATE)},
                         {"end", end.Text(DATE)},
                         {"pacific", (start - west).Text(DATE)},
                         {"pacificEnd", (end - west).Text(DATE)}});
}

Json GetSeasonValues(const Json& seasons, DateTime firstDay, DateTime now) {
    const auto& turns = seasons["turns"].Items();
    const Json facts = GetSeasonFacts(seasons, firstDay, now);
    Json values = Json::Object();
    if (turns.empty() || !facts.Has("n"))
        return values;
    // The turns repeat: of three, season 4 takes the one at index 1. The test for an empty list
    // above prevents a division by zero.
    for (const auto& [key, value] : turns[facts["n"].AsInt() % turns.size()]["variables"].Members())
        values.Set(key, value.IsText() ? Json(FillIn(value.AsText(), facts)) : value);
    return values;
}

std::string FillIn(std::string text, const Json& facts) {
    for (const auto& [name, fact] : facts.Members()) {
        const std::string mark = "{" + name + "}", value = fact.AsText();
        // The search goes on behind the inserted value, so a value that contains its own mark
        // can't keep the loop running.
        for (auto at = text.find(mark); at != text.npos; at = text.find(mark, at + value.size()))
            text.replace(at, mark.size(), value);
    }
    return text;
}

}  // namespace voyage
