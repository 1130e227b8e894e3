/*
 * Gives dates, time spans and lists their form in the save object. The `Keep` methods here choose
 * their direction by whether there is a saved section, while lists have a separate method for
 * each. A missing key leaves a date or span unchanged, whereas text that is there but cannot be
 * parsed is replaced by a fallback.
 */
#include "game/quests/kinds/quest_fields.h"

#include <algorithm>

#include "game/core/run/server_time.h"

namespace voyage {
namespace {

/// Far more than any quest asks for; a damaged count must not keep the game searching.
constexpr int LONGEST_LIST = 10'000;

}  // namespace

void QuestFields::KeepPacked(std::string_view key, DateTime& date) {
    if (m_Saved)
        m_Saved->Read(key, date);
    else
        Write(key, date.Pack());
}

// The largest date serves as a marker, so it is recognised by its text before any parsing and
// comes back exactly, without relying on whole seconds to reproduce it.
void QuestFields::KeepAsText(std::string_view key, DateTime& date) {
    if (!IsReading())
        Write(key, date.Text());
    else if (const Json* saved = Find(key))
        date = saved->AsText() == DateTime::Largest().Text()
                   ? DateTime::Largest()
                   : DateTime::Parse(saved->AsText()).value_or(ServerTime::UtcNow());
}

void QuestFields::KeepAsText(std::string_view key, TimeSpan& span) {
    if (!IsReading())
        Write(key, span.Text());
    else if (const Json* saved = Find(key))
        span = TimeSpan::Parse(saved->AsText()).value_or(TimeSpan());
}

void QuestFields::WriteList(std::string_view countKey, const std::string& itemKey, const std::vector<Json>& items) {
    Write(countKey, static_cast<int>(items.size()));
    for (std::size_t i = 0; i < items.size(); ++i)
        Write(itemKey + std::to_string(i), items[i]);
}

// A missing or negative count gives an empty list. With a count of 3 and the second item missing,
// the first and third are returned, closed up in order.
std::vector<Json> QuestFields::ReadList(std::string_view countKey, const std::string& itemKey) {
    int count = 0;
    Keep(countKey, count);
    std::vector<Json> items;
    for (int i = 0; i < std::min(count, LONGEST_LIST); ++i)
        if (const Json* item = Find(itemKey + std::to_string(i)))
            items.push_back(*item);
    return items;
}

}  // namespace voyage
