#include "game/settings/notification_message.h"

#include "game/liveops/leanplum_manager.h"
#include "game/settings/notification_manager.h"

namespace voyage {

/// He may have allowed them on another page of the options, and now comes back to the inbox.
void NotificationMessage::Enabled() {
    if (NotificationManager::Instance()->IsNotificationSettingEnabled())
        OnMessageDone();
}

void NotificationMessage::OnClickButton1() {
    OnMessageDone();
    LeanplumManager::Instance()->OpenSettingMenu();
}

void NotificationMessage::OnClickButton2() {
    OnMessageDone();
    NotificationManager::Instance()->RegisterPushNotifAskedThisSession = true;
}

}  // namespace voyage
