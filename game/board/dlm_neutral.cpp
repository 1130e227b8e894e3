/*
 * Starts and stops the city music by sound id through the AudioManager and looks up mixer groups.
 * The load calls do nothing here, so playing does not depend on them.
 */
#include "engine/sound/mixer.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_handler.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"

namespace voyage {

void DynamicLoadManager::Describe(Members& members) {
    members.Field("m_MenuSoundBanks", m_MenuSoundBanks);
    members.Field("m_GameplaySoundBanks", m_GameplaySoundBanks);
    members.Field("m_AudioMixerGroup", m_AudioMixerGroup);
    members.Field("m_AudioHandler", m_AudioHandler);
}

const MixerGroup* DynamicLoadManager::GetAudioMixerGroup(AudioMixerGroupEnum i_Group) const {
    // A value past the end of the list gives null: with three groups, index 3 already does.
    const auto index = static_cast<std::size_t>(i_Group);
    return index < m_AudioMixerGroup.size() ? m_AudioMixerGroup[index] : nullptr;
}

void DynamicLoadManager::LoadAllMenuSoundBank() {}
void DynamicLoadManager::LoadAllGameplaySoundBank() {}
void DynamicLoadManager::LoadCityMusic() {}

void DynamicLoadManager::StartCityMusic() {
    AudioManager::Instance()->Play(AudioID_Global::mus_city_1);
}

// Stops the airplane music too, although StartCityMusic starts only the city track.
void DynamicLoadManager::StopCityMusic() {
    AudioManager::Instance()->Stop(AudioID_Global::mus_city_1);
    AudioManager::Instance()->Stop(AudioID_Global::mus_airplane);
}

}  // namespace voyage
