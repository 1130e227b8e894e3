/*
 * Registers the device's push token with the game server. IsDue is asked at every late step; once
 * it agrees, LateStep marks the attempt and sends the token. Success stores the token in the
 * player's data, which ends the sending, while failure only clears the mark so that a later step
 * can try again.
 */
#include "game/settings/notices/push_notification_registration_manager.h"

#include "engine/scene/time.h"
#include "game/player/game_data_manager.h"
#include "game/server/server_api.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"
#include "platform/device/notices.h"

namespace voyage {

void PushNotificationRegistrationManager::Started() {
    m_AndroidDeviceToken = Notices::PushToken();
}

bool PushNotificationRegistrationManager::IsDue() const {
    const auto game = GameDataManager::Instance();
    const auto server = ServerManager::Instance();
    // The order matters: the player's data is read only once the document is loaded. After an
    // attempt at time 100 that failed, the next can go out once the clock is past 160.
    return game->IsDocumentLoaded() && game->PlayerData().m_LastPushNotifDeviceToken != m_AndroidDeviceToken &&
           server->IsInitialized() && !server->BypassServer() && !m_sendingDeviceToken &&
           (!m_lastSendAttemptTime || Time::Now() - *m_lastSendAttemptTime > RETRY_SEND_PUSH_TOKEN_DELAY) &&
           LoginManager::Instance()->GetKestraToken();
}

void PushNotificationRegistrationManager::LateStep() {
    if (!IsDue())
        return;
    m_lastSendAttemptTime = Time::Now();
    // Set before the request, so that a callback which comes at once is not overwritten
    // afterwards.
    m_sendingDeviceToken = true;
    const auto login = LoginManager::Instance();
    RegisterToken body;
    body.token = m_AndroidDeviceToken;
    body.platform = "android";
    ServerManager::Instance()->Api().m_Notifications.RegisterNotifications(
        body, login->GetAuthorization(), Callback<>(this, [this, user = login->GetUserID()] { OnRegistered(user); }),
        Callback<ServerResponse>(this, [this](const ServerResponse&) { m_sendingDeviceToken = false; }));
}

void PushNotificationRegistrationManager::OnRegistered(const std::string& user) {
    m_sendingDeviceToken = false;
    if (user == LoginManager::Instance()->GetUserID())  // else the game in memory is another player's by now
        Player().m_LastPushNotifDeviceToken = m_AndroidDeviceToken;
}

}  // namespace voyage
