#include "game/audio/audio_components.h"

#include "engine/scene/component_types.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_event.h"
#include "game/audio/audio_handler.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/settings/options_manager.h"

namespace voyage {

void RegisterAudioComponents(ComponentTypes& types) {
    types.Add<AudioManager>();
    types.Add<DynamicLoadManager>();
    types.Add<AudioHandler>();
    types.Add<AudioController>();
    types.Add<AudioEvent>();
    types.Add<OptionsManager>();
}

}  // namespace voyage
