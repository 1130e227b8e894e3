#pragma once

#include "game/server/api/api_client.h"
#include "game/server/api/api_models.h"

namespace voyage {

/// Tells the game server where push messages reach this device.
class NotificationsApi {
public:
    explicit NotificationsApi(const ApiClient& client) : m_ApiClient(client) {}

    void RegisterNotifications(RegisterToken i_TokenInfo, const std::string& i_Authorization,
                               ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;

private:
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
