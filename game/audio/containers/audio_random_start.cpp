/*
 * Counts down a wait frame by frame and then starts a single event at the place given to Play.
 * Being enabled means that the wait is running: BeginWait switches it on, FrameStep switches it
 * off as the event starts, and the callback begins the next wait when looping.
 */
#include "game/audio/containers/audio_random_start.h"

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {

void AudioRandomStart::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_Loop", m_Loop);
    members.Field("m_AudioEvent", m_AudioEvent);
    members.Field("m_StartTime", m_StartTime);
    members.Field("m_RandomPart", m_RandomPart);
}

void AudioRandomStart::Play(SceneObject* i_Transform) {
    if (m_Pause) {
        SetPaused(false);
        if (IsSounding())
            m_AudioEvent->Play();
        else
            SetEnabled(true);
        return;
    }
    AudioEventBase::Play();
    m_PlayPosition = i_Transform ? i_Transform : &Object();
    m_SoundStopped = false;
    BeginWait();
}

void AudioRandomStart::BeginWait() {
    // With a start time of 2 and a random part of 5, the wait lies between 2 and 7 seconds.
    m_TimeToStart = m_StartTime + Random::Looks().Float(0, m_RandomPart);
    SetEnabled(true);
}

void AudioRandomStart::FrameStep() {
    m_TimeToStart -= Time::Delta();
    if (m_TimeToStart > 0)
        return;
    // Switched off before the event starts, so that the callback can switch it on again for the
    // next wait.
    SetEnabled(false);
    m_AudioEvent->Play(m_PlayPosition.Get());
    m_AudioEvent->ListenForEnd({this, &AudioRandomStart::CallbackAudioEnded});
}

void AudioRandomStart::CallbackAudioEnded(AudioEventBase* event) {
    event->m_AudioEnded.Remove({this, &AudioRandomStart::CallbackAudioEnded});
    if (m_Loop && !m_SoundStopped)
        BeginWait();
}

void AudioRandomStart::Stop() {
    SetPaused(false);
    AudioEventBase::Stop();
    // Set before the event is stopped, or the end that this causes would begin another wait in a
    // loop.
    m_SoundStopped = true;
    if (IsPlaying())
        m_AudioEvent->Stop();
    SetEnabled(false);
}

// m_TimeToStart is left as it is, so an interrupted wait later goes on with its remainder.
void AudioRandomStart::Pause() {
    if (IsSounding())
        m_AudioEvent->Pause();
    SetPaused(true);
    SetEnabled(false);
}

void AudioRandomStart::Mute(bool i_Mute) {
    AudioEventBase::Mute(i_Mute);
    if (IsSounding())
        m_AudioEvent->Mute(i_Mute);
}

void AudioRandomStart::SetVolume(float i_Factor) {
    if (IsSounding())
        m_AudioEvent->SetVolume(i_Factor);
}

}  // namespace voyage
