/*
 * Holds what playable events have in common: linked actions, the mute and pause flags, and the
 * callbacks that report a start or stop or let others take it over. The play and stop methods here
 * start and stop no sound of their own; they run the linked actions, so an override has to call
 * them to keep those working. The actions reach other sounds by id through the audio manager.
 */
#include "game/audio/audio_event_base.h"

#include <algorithm>

#include "game/audio/audio_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const AudioEventBase::ActionType*) {
    using enum AudioEventBase::ActionType;
    static const std::vector<EnumerationWord> words{
        {"NONE", NONE}, {"Play", Play}, {"PlayAtTime", PlayAtTime}, {"Stop", Stop}, {"Pause", Pause}};
    return words;
}

void AudioEventBase::ActionInfo::Describe(Members& members) {
    members.Field("m_If", m_If);
    members.Field("m_Then", m_Then);
    members.Field("m_AudioEvent", m_AudioEvent);
}

// Does nothing if m_Then is NONE. The start time is passed on only for PlayAtTime, so a linked
// Play ignores it.
void AudioEventBase::ActionInfo::Action(ActionType i_Action, float startTime) const {
    if (i_Action != m_If)
        return;
    const Ref<AudioManager> manager = AudioManager::Instance();
    if (m_Then == ActionType::Play)
        manager->Play(m_AudioEvent);
    else if (m_Then == ActionType::PlayAtTime)
        manager->PlayAtTime(m_AudioEvent, nullptr, startTime);
    else if (m_Then == ActionType::Stop)
        manager->Stop(m_AudioEvent);
    else if (m_Then == ActionType::Pause)
        manager->Pause(m_AudioEvent);
}

void AudioEventBase::Describe(Members& members) {
    members.Field("m_EventName", m_EventName);
    members.Field("m_ActionList", m_ActionList);
    members.Field("m_IsPlayingAtNight", m_IsPlayingAtNight);
    members.Field("m_Mute", m_Mute);
    members.State("m_Pause", m_Pause);
}

void AudioEventBase::Play(SceneObject*) {
    UpdateAction(ActionType::Play);
}
void AudioEventBase::PlayAtTime(SceneObject*, float startTime) {
    UpdateAction(ActionType::PlayAtTime, startTime);
}
void AudioEventBase::Stop() {
    UpdateAction(ActionType::Stop);
}

// Unmuting only clears the flag here; an override has to bring the volume back.
void AudioEventBase::Mute(bool i_Mute) {
    m_Mute = i_Mute;
    if (i_Mute)
        SetVolume(0);
}

void AudioEventBase::SetPaused(bool paused) {
    // Set before the callback, since effects read the new state in it. The callback is raised even
    // if the state stays the same.
    m_Pause = paused;
    m_AudioPause.Raise(this);
}

void AudioEventBase::ListenForEnd(const Callback<AudioEventBase*>& listener) {
    m_AudioEnded.Remove(listener);
    m_AudioEnded.Add(listener);
}

void AudioEventBase::UpdateAction(ActionType i_Action, float startTime) const {
    std::for_each(m_ActionList.rbegin(), m_ActionList.rend(),
                  [&](const ActionInfo& action) { action.Action(i_Action, startTime); });
}

bool AudioEventBase::Send(const AudioCallback& hook) {
    // Read before the call, so that a listener which removes itself meanwhile still counts as
    // having taken over.
    const bool isTaken = !hook.IsEmpty();
    hook.Raise(this);
    return isTaken;
}

bool AudioEventBase::SendAudioStop() {
    // Ordinary listeners come first: a running fade-in ends here before a fade-out on the hook
    // begins, so they do not both set the volume.
    m_AudioStop.Raise(this);
    return Send(m_AudioEffectHookStop);
}

bool AudioEventBase::IsSilentNow() const {
    if (m_IsPlayingAtNight)
        return false;
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    // Without a selected level no sound is held back.
    return level && level->IsNightLevel();
}

}  // namespace voyage
