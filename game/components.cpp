#include "game/components.h"

#include "game/audio/audio_components.h"
#include "game/core/core_components.h"
#include "game/placeholders.h"

namespace voyage {

void RegisterGameComponents(ComponentTypes& types) {
    RegisterAudioComponents(types);
    RegisterCoreComponents(types);
    RegisterPlaceholders(types);
}

}  // namespace voyage
