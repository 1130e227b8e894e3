/*
 * Works out when a message's offer or countdown ends, as a start plus a length. The install time
 * goes before the current time, and both before the written start, the only one converted from
 * Pacific time.
 */
#include "game/liveops/messages/message_period.h"

#include "engine/data/json.h"
#include "game/analytics/kochava_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/utility.h"

namespace voyage {

Period ReadMessagePeriod(const Json& message, const std::string& group, bool isPacificTime) {
    const auto isOn = [&](const char* name) { return ReturnExtensions::ResultToBool(message[group + name]); };
    // Groups without this switch, such as the promo's "Timer.", go on to the start.
    if (message.Has(group + "Enable Timer") && !isOn("Enable Timer"))
        return {};
    auto start = DateTime::Parse(message[group + "Timer Start Time"].AsText());
    if (isOn("Use Install Time as Start Time"))
        start = KochavaManager::Instance()->InstallDate();
    else if (isOn("Use Current Time as Start Time"))
        start = ServerTime::UtcNow();
    else if (start && isPacificTime)
        start = ServerTime::ConvertToPST(*start);
    if (!start)
        return {.m_End = {}};
    const auto seconds = Utility::GetTimeInSeconds(message[group + "Countdown Timer"].AsText());
    // An unreadable length counts as 0, so the end falls on the start.
    return {.m_End = *start + TimeSpan::FromSeconds(seconds.value_or(0))};
}

}  // namespace voyage
