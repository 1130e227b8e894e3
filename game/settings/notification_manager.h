#pragma once

#include <string>

#include "game/core/managers/singleton.h"
#include "platform/device/notices.h"

namespace voyage {

class BaseQuest;

/// Plans a notice of the next quest when the player turns away from the game, and takes all back when he returns. Lives
/// as long as the game.
class NotificationManager : public Singleton<NotificationManager, Lifetime::GAME> {
public:
    static constexpr const char* NOTIFICATION_DAILYREWARDS = "DailyRewards";
    static constexpr const char* NOTIFICATION_QUEST_AVAILABLE = "QuestAvailable";
    static constexpr const char* NOTIFICATION_QUEST_ALMOST_EXPIRED = "QuestAlmostExpired";
    static constexpr const char* NOTIFICATION_TEST = "TestNotification";

    bool RegisterPushNotifAskedThisSession = false;

    bool IsNotificationSettingEnabled() const { return Notices::AreNotificationsEnabled(); }
    /// Opens the sheet in which the player allows notices.
    void OpenAppSettings();

    /// The date is UTC: the local clock may jump before it comes.
    void ScheduleNotificationWithMessage(const std::string& text, const std::string& title, DateTime fireDate,
                                         const std::string& id);
    void CancelScheduledNotification(const std::string& id);
    void CancelAllLocalNotification();

    void FireQuestAvailableNotification();
    void FireQuestAlmostExpiredNotification(BaseQuest* quest);
    /// For developers; once until all are cancelled.
    void FireTestNotification();

protected:
    void FrameStep() override { m_Notices.ShowWhatIsDue(); }
    void ApplicationFocused(bool isFocused) override;

private:
    Notices m_Notices;
    bool testNotificationSent = false;
};

}  // namespace voyage
