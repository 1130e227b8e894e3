/*
 * Binds method names to fixed sounds, so that a caller who knows just a name can start or stop
 * one. Two templates do the work, and Describe creates one instance of them for each sound it
 * names.
 */
#include "game/audio/scenery/sound_callback.h"

#include "game/audio/audio_manager.h"

namespace voyage {

using enum AudioID_Global;

// The body can stay in this source file because its instances are made here, in Describe.
template <AudioID_Global SOUND>
void SoundCallback::Play() {
    AudioManager::Instance()->Play(SOUND);
}

template <AudioID_Global SOUND>
void SoundCallback::Stop() {
    // Destroyed calls this too, perhaps after the manager has gone.
    if (AudioManager::Exists())
        AudioManager::Instance()->Stop(SOUND);
}

void SoundCallback::Describe(Members& members) {
    members.Method("PlayFerryBoat", &SoundCallback::Play<sfx_FerryBoat>);
    members.Method("PlaySailBoat", &SoundCallback::Play<sfx_SailBoat>);
    members.Method("StopFerryBoat", &SoundCallback::Stop<sfx_FerryBoat>);
    members.Method("StopSailBoat", &SoundCallback::Stop<sfx_SailBoat>);
    members.Method("PlayBigBenSound", &SoundCallback::Play<sfx_BigBen_bell>);
    members.Method("PlayBirds", &SoundCallback::Play<sfx_BirdsParis_Fly>);
    members.Method("PlaySeagull", &SoundCallback::Play<sfx_Seagull>);
    members.Method("PlayMacaw", &SoundCallback::Play<sfx_McawBird>);

    members.Method("PlayFlyBySound", &SoundCallback::Play<pu_flyby>);
    members.Method("PlayColorClearSound", &SoundCallback::Play<pu_flyby>);
    members.Method("PlayPositiveAction", &SoundCallback::Play<anim_positive_action>);
    members.Method("PlayPositiveActionWooshIN", &SoundCallback::Play<anim_actionwhoosh_IN>);
    members.Method("PlayPositiveActionWooshOUT", &SoundCallback::Play<anim_actionwhoosh_OUT>);
    members.Method("PlayNegativeAction", &SoundCallback::Play<NONE>);
    // The negative action shares both whooshes with the positive one.
    members.Method("PlayNegativeActionWooshIN", &SoundCallback::Play<anim_actionwhoosh_IN>);
    members.Method("PlayNegativeActionWooshOUT", &SoundCallback::Play<anim_actionwhoosh_OUT>);
}

// Calls Stop whether or not a boat was started. The other sounds are left to play to their end.
void SoundCallback::Destroyed() {
    Stop<sfx_FerryBoat>();
    Stop<sfx_SailBoat>();
}

}  // namespace voyage
