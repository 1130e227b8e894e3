#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "engine/data/date.h"

namespace voyage {

/// Notices that wait for their time and then go to the desktop. They wait in the game's memory, so a closed game shows
/// none.
class Notices {
public:
    /// The player's choice on this device; false until he has made one.
    static bool AreNotificationsEnabled();
    static void SetNotificationsEnabled(bool isEnabled);
    /// What a server would address this installation by. Made when it is first asked for.
    static std::string PushToken();

    /// Takes the place of one with the same id. One without a delay is dropped: it is no news any more.
    void SetNotification(std::int32_t id, std::int64_t delayMilliseconds, std::string title, std::string text);
    void CancelNotification(std::int32_t id) { m_Pending.erase(id); }
    void ShowWhatIsDue();

private:
    struct Notice {
        DateTime m_Due;
        std::string m_Title;
        std::string m_Text;
    };
    std::map<std::int32_t, Notice> m_Pending;
};

}  // namespace voyage
