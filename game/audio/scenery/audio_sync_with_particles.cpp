/*
 * Plays a sound once per round of a particle system by watching the round's time from frame to
 * frame.
 */
#include "game/audio/scenery/audio_sync_with_particles.h"

#include "engine/draw/world/particle_system.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"

namespace voyage {

void AudioSyncWithParticles::Describe(Members& members) {
    members.Field("m_Event", m_Event);
}

void AudioSyncWithParticles::Created() {
    m_System = Object().Get<ParticleSystem>();
}

void AudioSyncWithParticles::FrameStep() {
    if (!m_System)
        return;
    const float time = m_System->RoundTime();
    // Time running backwards marks a new round. With times 0, 0.1, 1.9 and 0.05 the sound plays at
    // 0.1 and again at 0.05.
    if (time < m_LastAnimTime)
        m_HasPlayed = false;
    if (time > 0 && !m_HasPlayed) {
        m_HasPlayed = true;
        AudioManager::Instance()->Play(m_Event);
    }
    m_LastAnimTime = time;
}

}  // namespace voyage
