#pragma once

#include "game/core/managers/singleton.h"

namespace voyage {

/// Notices while the game is closed. They don't exist yet.
class NotificationManager : public Singleton<NotificationManager> {
public:
    bool RegisterPushNotifAskedThisSession = false;

    bool IsNotificationSettingEnabled() const { return false; }
    /// Opens the sheet in which the player allows notices.
    void OpenAppSettings() {}
};

}  // namespace voyage
