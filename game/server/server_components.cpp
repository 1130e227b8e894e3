#include "game/server/server_components.h"

#include "engine/scene/component_types.h"
#include "game/server/internet_reachability_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"

namespace voyage {

void RegisterServerComponents(ComponentTypes& types) {
    types.Add<InternetReachabilityManager>();
    types.Add<LoginManager>();
    types.Add<ServerController>();
    types.Add<ServerManager>();
}

}  // namespace voyage
