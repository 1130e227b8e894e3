#pragma once

#include <optional>
#include <string>

#include "game/core/managers/singleton.h"

namespace voyage {

/// Tells the game server this installation's push token, whenever the saved game holds another one. Lives as long as
/// the game.
class PushNotificationRegistrationManager : public Singleton<PushNotificationRegistrationManager, Lifetime::GAME> {
public:
    static constexpr float RETRY_SEND_PUSH_TOKEN_DELAY = 60;

protected:
    void Started() override;
    void LateStep() override;

private:
    bool IsDue() const;
    void OnRegistered(const std::string& user);

    std::string m_AndroidDeviceToken;
    std::optional<double> m_lastSendAttemptTime;
    bool m_sendingDeviceToken = false;
};

}  // namespace voyage
