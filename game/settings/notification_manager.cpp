/*
 * Plans notices on the device and takes them back, under text ids that are turned into numbers.
 * Changes of focus drive it: leaving the game plans the notice of the next quest, coming back
 * cancels the known ids. The Fire methods work out words and a UTC date and hand them to
 * ScheduleNotificationWithMessage, which turns the date into a delay.
 */
#include "game/settings/notification_manager.h"

#include "engine/data/bytes.h"
#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/settings/notices/notices_sheet.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr double EXPIRATION_DELAY = 5, TEST_DELAY = 3;

std::int32_t NumberOf(const std::string& id) {
    // The same id gives the same number each time, which is how a cancel finds what was planned
    // earlier. The upper half of the checksums turns negative: 0xFFFFFFFF becomes -1.
    return static_cast<std::int32_t>(Crc32(id));
}

}  // namespace

void NotificationManager::OpenAppSettings() {
    ServiceSheet::Open<NoticesSheet>(WindowID::NoticesSheet);
}

void NotificationManager::ApplicationFocused(bool isFocused) {
    // With notices switched off neither branch runs, so nothing is planned and nothing cancelled.
    if (!IsNotificationSettingEnabled())
        return;
    if (isFocused)
        CancelAllLocalNotification();
    else if (QuestManager::Exists() && QuestManager::Instance()->CanAssignNewQuest())
        FireQuestAvailableNotification();
}

void NotificationManager::ScheduleNotificationWithMessage(const std::string& text, const std::string& title,
                                                          DateTime fireDate, const std::string& id) {
    // Milliseconds from now by the server's clock: a date 5 seconds ahead gives 5000. A date
    // already past gives a negative delay, which is passed on as it is.
    const auto delay = static_cast<std::int64_t>((fireDate - ServerTime::UtcNow()).TotalMilliseconds());
    m_Notices.SetNotification(NumberOf(id), delay, title, text);
}

void NotificationManager::CancelScheduledNotification(const std::string& id) {
    m_Notices.CancelNotification(NumberOf(id));
}

void NotificationManager::CancelAllLocalNotification() {
    // A notice planned under a new id has to be added here, or it stays when the player returns.
    for (const char* id : {NOTIFICATION_DAILYREWARDS, NOTIFICATION_QUEST_AVAILABLE, NOTIFICATION_QUEST_ALMOST_EXPIRED,
                           NOTIFICATION_TEST})
        CancelScheduledNotification(id);
    // Lets FireTestNotification work once more.
    testNotificationSent = false;
}

void NotificationManager::FireQuestAvailableNotification() {
    if (!Remote<bool>("Quest.Settings.Enabled") || !QuestManager::Exists())
        return;
    const auto quests = QuestManager::Instance();
    if (!quests->IsUnlocked())
        return;
    // A quest received at 12:00 with a cooldown of 3600 seconds gives a notice for 13:00.
    const DateTime next = quests->LastQuestReceived() + TimeSpan::FromSeconds(quests->GetCooldownTime());
    ScheduleNotificationWithMessage(TextOf(LocID::id_QuestNotif_Desc), TextOf(LocID::id_QuestNotif_Title), next,
                                    NOTIFICATION_QUEST_AVAILABLE);
}

void NotificationManager::FireQuestAlmostExpiredNotification(BaseQuest* quest) {
    const auto quests = QuestManager::Instance();
    if (!quests->m_NotificationExpirationEnabled || !quest)
        return;
    const auto words = [quest](const std::string& key) {
        return StringExtension::Format(LocalizationManager::Instance()->GetStringParse(key), {quest->GetTitle(true)});
    };
    const std::string title = words(quests->m_NotificationExpirationTitleLocalization);
    const std::string text = words(quests->m_NotificationExpirationDescLocalization);
    if (!title.empty() && !text.empty())
        ScheduleNotificationWithMessage(text, title, ServerTime::UtcNow() + TimeSpan::FromSeconds(EXPIRATION_DELAY),
                                        NOTIFICATION_QUEST_ALMOST_EXPIRED);
    // Set even if a text was empty and no notice was planned, but not when the function left early
    // above.
    quest->m_AlmostExpiredNotificationSent = true;
}

void NotificationManager::FireTestNotification() {
    // The exchange returns the old value, so the first call passes and later ones stop here.
    if (std::exchange(testNotificationSent, true))
        return;
    const DateTime fireDate = ServerTime::UtcNow() + TimeSpan::FromSeconds(TEST_DELAY);
    // Both clocks are written in local time, so a difference between device and server can be read
    // off directly.
    ScheduleNotificationWithMessage("This is a test notification: localTime: " + DeviceClock::LocalNow().Text() +
                                        " serverTime: " + ServerTime::UtcNow().ToLocal().Text(),
                                    "TEST NOTIFICATION", fireDate, NOTIFICATION_TEST);
}

}  // namespace voyage
