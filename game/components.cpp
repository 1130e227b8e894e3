#include "game/components.h"

#include "game/audio/audio_components.h"
#include "game/placeholders.h"

namespace voyage {

void RegisterGameComponents(ComponentTypes& types) {
    RegisterPlaceholders(types);
    RegisterAudioComponents(types);
}

}  // namespace voyage
