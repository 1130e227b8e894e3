#pragma once

#include "engine/data/date.h"

namespace voyage {

/// The game's now: the server's clock, carried on by the time that has really passed, so that setting the device's
/// clock moves nothing. Until the server has answered it is the device's time.
namespace ServerTime {
/// Of the message bus: the clock has been set back. Whoever remembers moments pulls back those that lie ahead now.
constexpr const char* SET_BACK_MESSAGE = "ServerTime_SetBack";

/// Milliseconds since 1970.
void Initialize(double i_TimeStampMiliseconds);
DateTime UtcNow();
/// For a stored moment from which something is counted. One that lies ahead was noted by a clock that ran fast, and is
/// taken for now, so that nobody waits until that day has come.
DateTime NoLaterThanNow(DateTime i_Date);
/// For the stored end of something that began at such a moment: it lasts as long as it would have. An earlier end, or
/// none, is left alone.
DateTime PullBackEnd(DateTime i_Begin, DateTime i_End);

/// By the device's clock, from 19 to 6 o'clock.
bool IsLocalTimeNight();

/// Remote dates are written in the time of the west coast, always seven hours behind. This turns one of them into UTC;
/// what ends with the year 9999 never ends.
DateTime ConvertToPST(DateTime i_Date);
/// And this one back.
DateTime ConvertToPSTRealOne(DateTime i_Date);

DateTime ConvertLocalToServerTime(DateTime i_Date);
DateTime ConvertServerTimeToLocal(DateTime i_Date);
}  // namespace ServerTime

}  // namespace voyage
