#include "game/map/bar/event_icons.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/kochava_manager.h"
#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void TimedIcon::Describe(Members& members) {
    members.Field("m_Visual", m_Visual);
    members.Field("m_TimerTxt", m_TimerTxt);
    members.Field("m_EventBtnIcon", m_EventBtnIcon);
    members.Field("m_TimerBackground", m_TimerBackground);
}

void TimedIcon::Started() {
    MessageManager::AddListener<>(LeanplumManager::VARIABLES_CHANGED_MESSAGE, {this, &TimedIcon::ReadValues});
    ReadValues();
}

void TimedIcon::ReadValues() {
    m_Visual->SetActive(false);
    m_ShowTimerText = GetFlag("Display Timer");
    const bool isOn = GetFlag("Enabled") && ReadTimes();
    SetEnabled(isOn);
    if (!isOn)
        return;
    m_Visual->SetActive(IsInsideItsTime());
    InboxManager::Instance()->DownloadImage(Remote<std::string>(m_Prefix + "Image"),
                                            {this, &TimedIcon::OnEventIconLoaded});
}

void TimedIcon::OnEventIconLoaded(Sprite i_Picture) {
    if (i_Picture)
        m_EventBtnIcon->SetSprite(i_Picture);
}

bool TimedIcon::IsInsideItsTime() const {
    const DateTime now = ServerTime::UtcNow();
    return m_StartTime <= now && now <= m_EndTime;
}

bool TimedIcon::GetFlag(const char* name) const {
    return Remote<bool>(m_Prefix + name);
}

std::optional<DateTime> TimedIcon::GetDate(const char* name) const {
    const auto text = Remote<std::string>(m_Prefix + name);
    const auto date = DateTime::Parse(text, "MM/dd/yyyy HH:mm");
    return date ? std::optional(ServerTime::ConvertToPST(*date)) : std::nullopt;
}

bool ButtonEvent::ReadTimes() {
    const auto start = GetDate("Start Time");
    if (!start)
        return false;
    m_StartTime =
        GetFlag("Use Install Time") ? ServerTime::ConvertToPST(KochavaManager::Instance()->InstallDate()) : *start;
    m_EndTime = ServerTime::ConvertToPST(ServerTime::UtcNow() + GetTimeLeft());
    return true;
}

void ButtonEvent::FrameStep() {
    if (!IsInsideItsTime())
        return m_Visual->SetActive(false);
    m_TimerBackground->SetActive(m_ShowTimerText);
    if (!m_ShowTimerText)
        return;
    m_Visual->SetActive(true);
    m_TimerTxt->SetText(Utility::GetTimeAsString(m_EndTime - ServerTime::UtcNow()));
}

TimeSpan ButtonEvent::GetTimeLeft() const {
    return LeanplumManager::Instance()->GetHudIconTimeLeft();
}
TimeSpan ButtonEvent2::GetTimeLeft() const {
    return LeanplumManager::Instance()->GetHudIcon2TimeLeft();
}
TimeSpan ButtonEvent3::GetTimeLeft() const {
    return LeanplumManager::Instance()->GetHudIcon3TimeLeft();
}

void ButtonDailyChallenge::Describe(Members& members) {
    TimedIcon::Describe(members);
    members.Field("m_StreakBackground", m_StreakBackground);
    members.Field("m_StreakTxt", m_StreakTxt);
}

void ButtonDailyChallenge::ReadValues() {
    m_DailyTimerEnabled = GetFlag("Daily Timer Enabled");
    m_ShowStreakCounterText = GetFlag("Display Streak Counter");
    m_StreakBackground->SetActive(false);
    TimedIcon::ReadValues();
}

bool ButtonDailyChallenge::ReadTimes() {
    const auto start = GetDate("Start Time"), end = GetDate("End Time");
    if (!start || !end)
        return false;
    m_StartTime = *start;
    m_EndTime = *end;
    return true;
}

void ButtonDailyChallenge::FrameStep() {
    const bool showsTimer = m_ShowTimerText && (m_DailyTimerEnabled || IsInsideItsTime());
    m_TimerBackground->SetActive(showsTimer);
    m_StreakBackground->SetActive(m_ShowStreakCounterText);
    if (showsTimer || m_ShowStreakCounterText)
        m_Visual->SetActive(true);
    if (showsTimer)
        m_TimerTxt->SetText(GetCalculatedTimerText());
    if (m_ShowStreakCounterText)
        m_StreakTxt->SetText(GetStreakCounterText());
}

std::string ButtonDailyChallenge::GetCalculatedTimerText() const {
    if (!m_DailyTimerEnabled)
        return Utility::GetTimeAsString(m_EndTime - ServerTime::UtcNow());
    return Utility::GetTimeAsString(TimeSpan::FromDays(1) - DeviceClock::LocalNow().TimeOfDay());
}

std::string ButtonDailyChallenge::GetStreakCounterText() {
    UserAttributesData& attributes = SavedGame().m_UserAttributesData;
    return "Streak " + std::to_string(attributes.GetValue("TokenDailyChallengeStreakCount"));
}

}  // namespace voyage
