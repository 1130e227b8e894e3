/*
 * Looks once a second whether the wheel's button and its timer should be seen, and hides or
 * refreshes them.
 */
#include "game/economy/daily/wheel/button_wheel.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/economy/daily/wheel/wheel_values.h"

namespace voyage {

void ButtonWheel::Describe(Members& members) {
    members.Field("m_Visual", m_Visual);
    members.Field("m_TimerBg", m_TimerBg);
    members.Field("m_TimerTxt", m_TimerTxt);
}

void ButtonWheel::FrameStep() {
    // The wait starts at 0, so the first frame already looks.
    if ((m_WaitTime -= Time::Delta()) > 0)
        return;
    m_WaitTime = 1;
    const std::string icon = "Engagement.Prize Wheel.Hud Icon.";
    const TimeSpan left = RemotePeriod(icon + "Start Time", icon + "Use Install Time", icon + "Countdown Timer")
                              .Left(ServerTime::UtcNow());
    // The button needs all three: the icon switched on, a wheel available and time left in the
    // period.
    m_Visual->SetActive(WheelValue<bool>("Hud Icon.Enabled") && LeanplumManager::Instance()->PrizeWheelAvailable() &&
                        left > TimeSpan());
    m_TimerBg->SetActive(WheelValue<bool>("Hud Icon.Display Timer"));
    if (m_TimerBg->IsActive())
        m_TimerTxt->SetText(Utility::GetTimeAsString(left));
}

}  // namespace voyage
