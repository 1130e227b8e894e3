/*
 * Keeps each icon in step with its group of remote values. ReadValues caches the period and asks
 * for the picture, at the start and again on each message that the variables changed; FrameStep
 * then uses the cached period every frame to show the icon and its countdown. The daily challenge
 * goes the same way, but overrides where the period comes from and what the timer counts to, and
 * adds a streak counter.
 */
#include "game/map/bar/event_icons.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void ButtonEvent::Describe(Members& members) {
    members.Field("m_Visual", m_Visual);
    members.Field("m_TimerTxt", m_TimerTxt);
    members.Field("m_EventBtnIcon", m_EventBtnIcon);
    members.Field("m_TimerBackground", m_TimerBackground);
}

void ButtonEvent::Started() {
    MessageManager::AddListener<>(LeanplumManager::VARIABLES_CHANGED_MESSAGE, {this, &ButtonEvent::ReadValues});
    ReadValues();
}

// Virtual, and the listener's member pointer still reaches the override, so the daily challenge
// refreshes its own flags on the same message.
void ButtonEvent::ReadValues() {
    m_Period = ReadPeriod();
    m_TimerBackground->SetActive(GetFlag("Display Timer"));
    InboxManager::Instance()->DownloadImage(Remote<std::string>(m_Prefix + "Image"),
                                            {this, &ButtonEvent::OnEventIconLoaded});
}

// An empty picture leaves the sprite that is already there.
void ButtonEvent::OnEventIconLoaded(Sprite i_Picture) {
    if (i_Picture)
        m_EventBtnIcon->SetSprite(i_Picture);
}

// The prefix ends in a dot: for the group "Hud Icon", the name "Enabled" reads
// "Engagement.Event.Hud Icon.Enabled".
bool ButtonEvent::GetFlag(const char* name) const {
    return Remote<bool>(m_Prefix + name);
}

Period ButtonEvent::ReadPeriod() const {
    return RemotePeriod(m_Prefix + "Start Time", m_Prefix + "Use Install Time", m_Prefix + "Countdown Timer");
}

void ButtonEvent::FrameStep() {
    const DateTime now = ServerTime::UtcNow();
    // The flag is read anew each frame, while the period is the one ReadValues cached.
    m_Visual->SetActive(GetFlag("Enabled") && m_Period.IsOn(now));
    if (m_TimerBackground->IsActive())
        m_TimerTxt->SetText(GetTimerText(m_Period.Left(now)));
}

std::string ButtonEvent::GetTimerText(TimeSpan left) const {
    return Utility::GetTimeAsString(left);
}

void ButtonDailyChallenge::Describe(Members& members) {
    ButtonEvent::Describe(members);
    members.Field("m_StreakBackground", m_StreakBackground);
    members.Field("m_StreakTxt", m_StreakTxt);
}

void ButtonDailyChallenge::ReadValues() {
    ButtonEvent::ReadValues();
    m_DailyTimerEnabled = GetFlag("Daily Timer Enabled");
    m_ShowStreakCounterText = GetFlag("Display Streak Counter");
}

Period ButtonDailyChallenge::ReadPeriod() const {
    return {RemoteMoment(m_Prefix + "Start Time"), RemoteMoment(m_Prefix + "End Time")};
}

void ButtonDailyChallenge::FrameStep() {
    ButtonEvent::FrameStep();
    // Must follow the base step, which sets m_Visual for this frame; before it, the streak would
    // lag a frame behind the icon.
    m_StreakBackground->SetActive(m_ShowStreakCounterText && m_Visual->IsActiveSelf());
    m_StreakTxt->SetText(GetStreakCounterText());
}

std::string ButtonDailyChallenge::GetTimerText(TimeSpan left) const {
    // With the daily timer, 21:30 on the device's clock gives 24:00 - 21:30 = 2:30 left, whatever
    // the period says.
    return ButtonEvent::GetTimerText(m_DailyTimerEnabled ? TimeSpan::FromDays(1) - DeviceClock::LocalNow().TimeOfDay()
                                                         : left);
}

std::string ButtonDailyChallenge::GetStreakCounterText() {
    UserAttributesData& attributes = SavedGame().m_UserAttributesData;
    return "Streak " + std::to_string(attributes.GetValue("TokenDailyChallengeStreakCount"));
}

}  // namespace voyage
