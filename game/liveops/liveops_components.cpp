#include "game/liveops/liveops_components.h"

#include "engine/scene/component_types.h"
#include "game/liveops/leanplum_manager.h"

namespace voyage {

void RegisterLiveOperationsComponents(ComponentTypes& types) {
    types.Add<LeanplumManager>();
}

}  // namespace voyage
