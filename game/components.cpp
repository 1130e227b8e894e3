#include "game/components.h"

#include "game/placeholders.h"

namespace voyage {

void RegisterGameComponents(ComponentTypes& types) {
    RegisterPlaceholders(types);
}

}  // namespace voyage
