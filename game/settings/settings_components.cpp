#include "game/settings/settings_components.h"

#include "engine/scene/component_types.h"
#include "game/settings/gdpr1.h"

namespace voyage {

void RegisterSettingsComponents(ComponentTypes& types) {
    types.Add<gdpr1>();
    types.Add<GDPRDeleteObjectIfNonGDPRRegion>();
}

}  // namespace voyage
