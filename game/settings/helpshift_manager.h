#pragma once

#include <limits>
#include <string>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Opens the sheet of support, and asks the server now and then whether an answer waits there. Lives as long as the
/// game.
class HelpshiftManager : public Singleton<HelpshiftManager, Lifetime::GAME> {
public:
    static constexpr float CHECK_INTERVAL = 30;
    static constexpr float INBOX_CHECK_INTERVAL = 5;  ///< while the settings are open

    /// After every count, and when they have been read: whether there are unread answers.
    Event<bool> m_SetNotificationIcon;

    /// Asks now, and from then on.
    void Initialize() { Check(); }
    void EnterOptionMenu();
    void LeaveOptionMenu() { m_OptionOpen = false; }
    void ClickHelpshift();
    bool HasUnread() const { return m_HasUnread; }
    void didReceiveUnreadMessagesCount(std::string count);
    void SetNotificationIcon_CB(bool i_HasUnread);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void ApplicationPaused(bool isPaused) override { ApplicationFocused(!isPaused); }
    void ApplicationFocused(bool isFocused) override;

private:
    void NewCheckTime();
    void Check();

    double m_NextCheckTime = std::numeric_limits<double>::max();
    float m_DelayFocus = 0;
    bool m_OptionOpen = false;
    bool m_HasUnread = false;
};

}  // namespace voyage
