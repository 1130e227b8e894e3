/*
 * Adds the audio components to the engine's registry of component types, grouped as managers and
 * banks, playable events and containers, effects, and scenery helpers. Each call names a class
 * only as a template argument, so its header has to be included here. A further audio component is
 * registered by including its header and adding a call.
 */
#include "game/audio/audio_components.h"

#include "engine/scene/component_types.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_effects.h"
#include "game/audio/audio_event.h"
#include "game/audio/audio_handler.h"
#include "game/audio/audio_manager.h"
#include "game/audio/containers/audio_blend_container.h"
#include "game/audio/containers/audio_incremental_play.h"
#include "game/audio/containers/audio_offset.h"
#include "game/audio/containers/audio_parameter.h"
#include "game/audio/containers/audio_random.h"
#include "game/audio/containers/audio_random_start.h"
#include "game/audio/containers/audio_sequence.h"
#include "game/audio/containers/audio_tracker.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/audio/scenery/audio_random_loop.h"
#include "game/audio/scenery/audio_sync_with_particles.h"
#include "game/audio/scenery/sound_callback.h"

namespace voyage {

void RegisterAudioComponents(ComponentTypes& types) {
    types.Add<AudioManager>();
    types.Add<DynamicLoadManager>();
    types.Add<AudioHandler>();
    types.Add<AudioController>();

    types.Add<AudioEvent>();
    types.Add<AudioBlendContainer>();
    types.Add<AudioIncrementalPlay>();
    types.Add<AudioOffset>();
    types.Add<AudioParameter>();
    types.Add<AudioRandom>();
    types.Add<AudioRandomStart>();
    types.Add<AudioSequence>();
    types.Add<AudioTracker>();

    // AudioFXBase has no line here: it is only the shared base of these three and changes no sound
    // by itself.
    types.Add<AudioFadeOut>();
    types.Add<AudioFXFadeIn>();
    types.Add<AudioFXRandomPitch>();

    types.Add<AudioParamControl>();
    types.Add<AudioRandomLoop>();
    types.Add<AudioSyncWithParticles>();
    types.Add<SoundCallback>();
}

}  // namespace voyage
