/*
 * Sends the device's push token record as a JSON body, under the player's authorization.
 */
#include "game/server/api/notifications_api.h"

#include "engine/content/record_json.h"
#include "engine/data/json.h"

namespace voyage {

void NotificationsApi::RegisterNotifications(RegisterToken i_TokenInfo, const std::string& i_Authorization,
                                             ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    // The registration belongs to an account, so the authorization is checked before anything is
    // sent.
    Require(i_Authorization, "authorization", "RegisterNotifications");
    m_ApiClient.CallApi("/register-notifications", "POST", {}, WriteRecord(i_TokenInfo).Write(),
                        {{"Authorization", i_Authorization}}, OnStatus(i_SuccessCallback, i_ErrorCallback));
}

}  // namespace voyage
