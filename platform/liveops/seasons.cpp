#include "platform/liveops/seasons.h"

#include <algorithm>
#include <utility>

namespace voyage {
namespace {

constexpr const char* DATE = "MM/dd/yyyy HH:mm";
constexpr int HOURS_TO_WEST_COAST = 7;

void Fill(std::string& text, std::string_view mark, const std::string& value) {
    for (auto at = text.find(mark); at != text.npos; at = text.find(mark, at + value.size()))
        text.replace(at, mark.size(), value);
}

}  // namespace

Json GetSeasonValues(const Json& seasons, DateTime firstDay, DateTime now) {
    const auto& turns = seasons["turns"].Items();
    const int days = seasons["days"].AsInt();
    Json values = Json::Object();
    if (turns.empty() || days < 1)
        return values;
    const int turn = std::max((now - firstDay.Midnight()).Days() / days, 0);
    const DateTime start = firstDay.Midnight() + TimeSpan::FromDays(turn * days);
    for (auto [key, value] : turns[turn % turns.size()]["variables"].Members()) {
        if (value.IsText()) {
            std::string text = value.AsText();
            Fill(text, "{n}", std::to_string(turn));
            Fill(text, "{start}", start.Text(DATE));
            Fill(text, "{end}", (start + TimeSpan::FromDays(days)).Text(DATE));
            Fill(text, "{pacific}", (start - TimeSpan::FromHours(HOURS_TO_WEST_COAST)).Text(DATE));
            value = text;
        }
        values.Set(key, std::move(value));
    }
    return values;
}

}  // namespace voyage
