/*
 * Gathers the families of server calls in one object, so that a caller picks a family and then a
 * call, as `save_calls.cpp` does with `m_SaveGame`.
 */
#pragma once

#include "game/server/api/account_api.h"
#include "game/server/api/customer_support_api.h"
#include "game/server/api/debug_api.h"
#include "game/server/api/event_bus_v2_api.h"
#include "game/server/api/login_api.h"
#include "game/server/api/notifications_api.h"
#include "game/server/api/save_game_api.h"
#include "game/server/api/support_api.h"
#include "game/server/api/utility_api.h"

namespace voyage {

/// The game server's calls, family by family, through one client.
struct ServerApi {
    explicit ServerApi(const std::string& secret) : m_Client(secret) {}

    // Has to stay the first member: members are initialised in the order of their declaration, and
    // each family below is handed this client.
    ApiClient m_Client;
    AccountApi m_Account{m_Client};
    CustomerSupportApi m_CustomerSupport{m_Client};
    DebugApi m_Debug{m_Client};
    EventBusV2Api m_EventBusV2{m_Client};
    LoginApi m_Login{m_Client};
    NotificationsApi m_Notifications{m_Client};
    SaveGameApi m_SaveGame{m_Client};
    SupportApi m_Support{m_Client};
    UtilityApi m_Utility{m_Client};
};

}  // namespace voyage
