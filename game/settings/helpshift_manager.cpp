/*
 * Polls the server for the number of unread answers from support and passes the result on as a
 * flag and an event. Each frame either runs down the delay after a return to the game or compares
 * the clock with the next check time. That time lies out of reach until Initialize or the opening
 * of the options sets it.
 */
#include "game/settings/helpshift_manager.h"

#include "engine/scene/time.h"
#include "game/core/values/return_extensions.h"
#include "game/core/windows/window_manager.h"
#include "game/server/server_api.h"
#include "game/server/server_manager.h"
#include "game/settings/support/support_letter.h"
#include "game/settings/support/support_sheet.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {
constexpr float FOCUS_DELAY = 2;
}

void HelpshiftManager::Describe(Members& members) {
    members.State("m_HasUnread", m_HasUnread);
}

void HelpshiftManager::EnterOptionMenu() {
    m_OptionOpen = true;
    // Replaces the time already planned: with a check due at 35, opening the options at 10 moves
    // it to 15.
    NewCheckTime();
}

void HelpshiftManager::ClickHelpshift() {
    ServiceSheet::Open<SupportSheet>(WindowID::SupportSheet);
}

void HelpshiftManager::ApplicationFocused(bool isFocused) {
    if (isFocused)
        m_DelayFocus = FOCUS_DELAY;
}

// By the unscaled clock: a sheet stops the game's, and an answer shall reach the open conversation.
void HelpshiftManager::FrameStep() {
    if (m_DelayFocus > 0)
        m_DelayFocus -= Time::UnscaledDelta();
    else if (Time::UnscaledNow() >= m_NextCheckTime)
        Check();
}

void HelpshiftManager::NewCheckTime() {
    m_NextCheckTime = Time::UnscaledNow() + (m_OptionOpen ? INBOX_CHECK_INTERVAL : CHECK_INTERVAL);
}

void HelpshiftManager::Check() {
    // Set before the early return, so that without a login the next try waits for the interval
    // instead of coming every frame.
    NewCheckTime();
    const auto login = LoginManager::Instance();
    const std::string authorization = login->GetAuthorization();
    if (authorization.empty() || ServerManager::Instance()->BypassServer())
        return;
    const Callback<std::string> onCount(&login->Turn(),
                                        [this](const std::string& count) { didReceiveUnreadMessagesCount(count); });
    // A failed request changes nothing: the last flag stands until a later check succeeds.
    ServerManager::Instance()->Api().m_Support.CountUnread(authorization, onCount, [](const ServerResponse&) {});
    if (!WindowManager::Instance()->GetWindow(WindowID::SupportSheet))  // which sends its letter itself
        SupportLetter::SendAgain();
}

void HelpshiftManager::didReceiveUnreadMessagesCount(std::string count) {
    SetNotificationIcon_CB(ReturnExtensions::ResultToInt(count) >= 1);
}

void HelpshiftManager::SetNotificationIcon_CB(bool i_HasUnread) {
    // Stored before the event is raised, because OptionPopup ignores the event's argument and
    // reads HasUnread instead.
    m_HasUnread = i_HasUnread;
    m_SetNotificationIcon.Raise(i_HasUnread);
}

}  // namespace voyage
