/*
 * Leads each request for a sound to the event that plays it. One map goes from a sound id to its
 * bank, the other from a bank to its handler, which looks the event up in its controller. Handlers
 * fill both maps through Register and clear them through Unregister, so a request for a sound of
 * no registered bank finds null and has no effect. Muting and snapshots do not touch the banks but
 * go straight to the mixer.
 */
#include "game/audio/audio_manager.h"

#include "engine/scene/scene_object.h"
#include "engine/sound/sound_player.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_event_base.h"
#include "game/audio/audio_handler.h"

namespace voyage {
namespace {

constexpr float SILENT = -80;
constexpr float FULL = 0;

// Unmuting writes FULL and not the value from before the mute, so any other level set on the
// parameter is replaced.
void MuteParameter(const std::string& name, bool mute) {
    SoundPlayer::Get().GetMixer().SetParameter(name, mute ? SILENT : FULL);
}

}  // namespace

// Only the mixer names are described. The two maps are built at run time, as handlers register.
void AudioManager::Describe(Members& members) {
    members.Field("m_SFXVolumeParameter", m_SFXVolumeParameter);
    members.Field("m_MusicVolumeParameter", m_MusicVolumeParameter);
    members.Field("m_Music_city1_VolumeParameter", m_Music_city1_VolumeParameter);
    members.Field("m_Music_city2_VolumeParameter", m_Music_city2_VolumeParameter);
    members.Field("m_MainSnapshot", m_MainSnapshot);
}

AudioEventBase* AudioManager::Find(AudioID_Global id) const {
    const auto bank = m_UnifyAudioID.find(id);
    return bank == m_UnifyAudioID.end() ? nullptr : Find(bank->second, id);
}

// Skips the id map, so it also reaches a sound whose id belongs to another bank. The Ref is tested
// as well, since an entry may be there without a handler.
AudioEventBase* AudioManager::Find(AudioBankID bank, AudioID_Global id) const {
    const auto handler = m_AudioHandler.find(bank);
    return handler == m_AudioHandler.end() || !handler->second ? nullptr : handler->second->Find(id);
}

void AudioManager::Play(SoundEvent i_SoundEvent, SceneObject* i_Transform, bool i_Force, float i_Delay) {
    // With a delay nothing is looked up yet. Whether the sound is known, or already playing, is
    // decided when the wait is over.
    if (i_Delay > 0) {
        StartRoutine(PlayDelayed({i_SoundEvent.m_ID, i_Transform, i_Force, i_Delay}));
        return;
    }
    AudioEventBase* event = Find(i_SoundEvent.m_ID);
    if (event && (i_Force || !event->IsPlaying()))
        event->Play(i_Transform);
}

// Takes the data by value, so that the routine has its own copy while it is suspended. The call to
// Play leaves out the delay, which is then 0, so the sound does not wait a second time.
Routine AudioManager::PlayDelayed(PlayDelayedData data) {
    co_await Seconds(data.m_Delay);
    Play(data.m_SoundEvent, data.m_Transform.Get(), data.m_Force);
}

// Unlike Play, this does not ask whether the sound is already playing; the event gets the call
// either way.
void AudioManager::PlayAtTime(SoundEvent i_SoundEvent, SceneObject* i_Transform, float i_StartTime) {
    if (AudioEventBase* event = Find(i_SoundEvent.m_ID))
        event->PlayAtTime(i_Transform, i_StartTime);
}

void AudioManager::Stop(SoundEvent i_SoundEvent) {
    if (AudioEventBase* event = Find(i_SoundEvent.m_ID))
        event->Stop();
}

void AudioManager::Pause(SoundEvent i_SoundEvent) {
    if (AudioEventBase* event = Find(i_SoundEvent.m_ID))
        event->Pause();
}

bool AudioManager::IsPlaying(SoundEvent i_SoundEvent) const {
    const AudioEventBase* event = Find(i_SoundEvent.m_ID);
    return event && event->IsPlaying();
}

bool AudioManager::IsLooping(SoundEvent i_SoundEvent) const {
    const AudioEventBase* event = Find(i_SoundEvent.m_ID);
    return event && event->IsLooping();
}

void AudioManager::PrintOutput(SoundEvent i_SoundEvent) const {
    if (const AudioEventBase* event = Find(i_SoundEvent.m_ID))
        event->PrintOutput();
}

// Has neither the check for a playing sound nor a delay, so each call reaches the event.
void AudioManager::Play(AudioBankID i_Bank, SoundEvent i_SoundEvent, SceneObject* i_Transform) {
    if (AudioEventBase* event = Find(i_Bank, i_SoundEvent.m_ID))
        event->Play(i_Transform);
}

void AudioManager::PlayAtTime(AudioBankID i_Bank, SoundEvent i_SoundEvent, SceneObject* i_Transform,
                              float i_StartTime) {
    if (AudioEventBase* event = Find(i_Bank, i_SoundEvent.m_ID))
        event->PlayAtTime(i_Transform, i_StartTime);
}

void AudioManager::Stop(AudioBankID i_Bank, SoundEvent i_SoundEvent) {
    if (AudioEventBase* event = Find(i_Bank, i_SoundEvent.m_ID))
        event->Stop();
}

void AudioManager::Pause(AudioBankID i_Bank, SoundEvent i_SoundEvent) {
    if (AudioEventBase* event = Find(i_Bank, i_SoundEvent.m_ID))
        event->Pause();
}

bool AudioManager::IsPlaying(AudioBankID i_Bank, SoundEvent i_SoundEvent) const {
    const AudioEventBase* event = Find(i_Bank, i_SoundEvent.m_ID);
    return event && event->IsPlaying();
}

bool AudioManager::IsLooping(AudioBankID i_Bank, SoundEvent i_SoundEvent) const {
    const AudioEventBase* event = Find(i_Bank, i_SoundEvent.m_ID);
    return event && event->IsLooping();
}

// The city parameters are separate from the general music one, so all three must change together
// or city music would not follow.
void AudioManager::MuteMusic(bool i_Mute) {
    MuteParameter(m_MusicVolumeParameter, i_Mute);
    MuteParameter(m_Music_city1_VolumeParameter, i_Mute);
    MuteParameter(m_Music_city2_VolumeParameter, i_Mute);
}

void AudioManager::MuteSFX(bool i_Mute) {
    MuteParameter(m_SFXVolumeParameter, i_Mute);
}
void AudioManager::MuteAll(bool i_Mute) {
    MuteParameter("volume", i_Mute);
}

void AudioManager::SetSnapshot(const std::string& i_Snapshot, float i_Transition) {
    SoundPlayer::Get().GetMixer().SetSnapshot(i_Snapshot, i_Transition);
}

// Goes back to m_MainSnapshot; there is no stack of earlier snapshots.
void AudioManager::RemoveSnapshot(float i_Transition) {
    SetSnapshot(m_MainSnapshot, i_Transition);
}

// The handler must have its controller by now, because its events are read here. A name without a
// bank id is ignored, and so is a bank that is already registered.
void AudioManager::Register(const std::string& i_BankName, AudioHandler& i_AudioHandler) {
    const AudioBankID bank = GetBankID(i_BankName);
    if (bank == AudioBankID::NONE || !m_AudioHandler.try_emplace(bank, &i_AudioHandler).second)
        return;
    // The first bank keeps an id. If two banks both hold a sound, a search by id alone leads to
    // the one registered earlier, and the other is reached only by naming its bank.
    for (const auto& [id, event] : i_AudioHandler.Controller()->AudioEvents())
        m_UnifyAudioID.try_emplace(id, bank);
}

void AudioManager::Unregister(const std::string& i_BankName) {
    const AudioBankID bank = GetBankID(i_BankName);
    // Ids that lead to other banks stay. An unknown name gives NONE, which Register never stores,
    // so nothing is removed.
    std::erase_if(m_UnifyAudioID, [bank](const auto& sound) { return sound.second == bank; });
    m_AudioHandler.erase(bank);
}

}  // namespace voyage
