/*
 * Keeps time by pairing a server date with the seconds since the game's start at which it arrived;
 * now is that date plus the seconds passed since. Initialize sets the pair, and the functions that
 * need the present ask UtcNow, which falls back on the device's clock without a pair or while the
 * engine is quitting.
 */
#include "game/core/run/server_time.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/base/per_run.h"
#include "engine/engine.h"
#include "engine/scene/time.h"
#include "game/core/managers/message_manager.h"

namespace voyage {
namespace {

struct Anchor {
    DateTime m_ServerDate;
    double m_TimeOpened;  ///< seconds since the start of the game
};
PerRun<std::optional<Anchor>> anchor;

const TimeSpan WEST_COAST = TimeSpan::FromHours(7);
/// More than an answer of the server takes.
const TimeSpan LEAST_SET_BACK = TimeSpan::FromMinutes(1);

}  // namespace

void ServerTime::Initialize(double i_TimeStampMiliseconds) {
    // Must be taken before the anchor changes, as UtcNow() answers by the new one afterwards.
    const DateTime before = UtcNow();
    const auto ticks = std::llround(i_TimeStampMiliseconds * TimeSpan::TICKS_A_SECOND / 1000);
    anchor = Anchor{DateTime::FromUnixMilliseconds(0) + TimeSpan(ticks), Time::SinceStart()};
    // Only a step back of a minute or more is announced; a step forward never is.
    if (before - UtcNow() >= LEAST_SET_BACK)
        MessageManager::Broadcast(SET_BACK_MESSAGE);
}

DateTime ServerTime::UtcNow() {
    if (!*anchor || Engine::Get().IsQuitting())
        return DeviceClock::UtcNow();
    return (*anchor)->m_ServerDate + TimeSpan::FromSeconds(Time::SinceStart() - (*anchor)->m_TimeOpened);
}

DateTime ServerTime::NoLaterThanNow(DateTime i_Date) {
    return std::min(i_Date, UtcNow());
}

DateTime ServerTime::PullBackEnd(DateTime i_Begin, DateTime i_End) {
    // If now is 10:00, a span from 12:00 to 13:00 began two hours ahead, so its end moves to 11:00
    // and it still lasts an hour. A begin in the past takes nothing off.
    return i_End < i_Begin ? i_End : i_End - (i_Begin - NoLaterThanNow(i_Begin));
}

bool ServerTime::IsLocalTimeNight() {
    const int hour = DeviceClock::LocalNow().Hour();
    return hour >= 19 || hour < 6;
}

DateTime ServerTime::ConvertToPST(DateTime i_Date) {
    // Capped before adding, so that the largest date stays the largest instead of running over.
    return std::min(i_Date, DateTime::Largest() - WEST_COAST) + WEST_COAST;
}
DateTime ServerTime::ConvertToPSTRealOne(DateTime i_Date) {
    return i_Date - WEST_COAST;
}

DateTime ServerTime::ConvertLocalToServerTime(DateTime i_Date) {
    return i_Date + (UtcNow() - DeviceClock::LocalNow());
}
DateTime ServerTime::ConvertServerTimeToLocal(DateTime i_Date) {
    return i_Date + (DeviceClock::LocalNow() - UtcNow());
}

}  // namespace voyage
