/*
 * Holds notices by id until ShowWhatIsDue, which has to be called again and again, finds their
 * time come and hands them to Device; the player's choice and the push token are kept in
 * Preferences.
 */
#include "platform/device/notices.h"

#include "engine/data/bytes.h"
#include "engine/data/preferences.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr const char* ENABLED = "NotificationsEnabled";
constexpr const char* PUSH_TOKEN = "PushToken";

}  // namespace

bool Notices::AreNotificationsEnabled() {
    return Preferences::Get().GetInt(ENABLED) == 1;
}

void Notices::SetNotificationsEnabled(bool isEnabled) {
    Preferences::Get().Set(ENABLED, isEnabled ? 1 : 0);
}

std::string Notices::PushToken() {
    Preferences& preferences = Preferences::Get();
    // Sixteen random bytes become 32 hex digits, stored so that later calls return the same token.
    if (!preferences.Has(PUSH_TOKEN))
        preferences.Set(PUSH_TOKEN, ToHex(SecureBytes(16)));
    return preferences.GetText(PUSH_TOKEN);
}

void Notices::SetNotification(std::int32_t id, std::int64_t delayMilliseconds, std::string title, std::string text) {
    CancelNotification(id);
    if (delayMilliseconds <= 0)
        return;
    const DateTime due = DeviceClock::UtcNow() + TimeSpan::FromSeconds(static_cast<double>(delayMilliseconds) / 1000);
    m_Pending[id] = {due, std::move(title), std::move(text)};
}

void Notices::ShowWhatIsDue() {
    std::erase_if(m_Pending, [](const auto& entry) {
        const Notice& notice = entry.second;
        const bool isDue = notice.m_Due <= DeviceClock::UtcNow();
        // A due notice goes even when notices are switched off, so switching them on later doesn't
        // bring up old ones.
        if (isDue && AreNotificationsEnabled())
            Device::Get().ShowNotice(notice.m_Title, notice.m_Text);
        return isDue;
    });
}

}  // namespace voyage
