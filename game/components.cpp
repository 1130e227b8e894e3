#include "game/components.h"

#include "game/core/core_components.h"
#include "game/placeholders.h"

namespace voyage {

void RegisterGameComponents(ComponentTypes& types) {
    RegisterCoreComponents(types);
    RegisterPlaceholders(types);
}

}  // namespace voyage
