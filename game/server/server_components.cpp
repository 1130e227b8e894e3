/*
 * Makes the server's managers, the network check and the login with its window known to the
 * engine's component types in one step.
 */
#include "game/server/server_components.h"

#include "engine/scene/component_types.h"
#include "game/server/check_network.h"
#include "game/server/internet_reachability_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_event_manager.h"
#include "game/server/server_events_refresh_controller.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"
#include "game/social/login_window.h"

namespace voyage {

// The types are passed as template arguments, so a further one needs its header included above.
void RegisterServerComponents(ComponentTypes& types) {
    types.Add<CheckNetwork>();
    types.Add<InternetReachabilityManager>();
    types.Add<LoginManager>();
    types.Add<LoginWindow>();
    types.Add<ServerController>();
    types.Add<ServerEventManager>();
    types.Add<ServerEventsRefreshController>();
    types.Add<ServerManager>();
}

}  // namespace voyage
