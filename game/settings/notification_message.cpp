#include "game/settings/notification_message.h"

#include "game/liveops/leanplum_manager.h"
#include "game/settings/notification_manager.h"

namespace voyage {

void NotificationMessage::OnClickButton1() {
    OnMessageDone();
    LeanplumManager::Instance()->OpenSettingMenu();
}

void NotificationMessage::OnClickButton2() {
    OnMessageDone();
    NotificationManager::Instance()->RegisterPushNotifAskedThisSession = true;
}

}  // namespace voyage
