/*
 * Plays a timed list of events. FrameStep adds the frame time to m_Timer and moves m_CurrentIndex
 * past each entry whose offset has come. The list must be sorted by offset, because the walk ends
 * at the first entry that is still ahead. Once m_TimeMax is reached, a looping container begins a
 * new pass and any other one stops.
 */
#include "game/audio/containers/audio_offset.h"

#include <algorithm>

#include "engine/scene/time.h"

namespace voyage {

void AudioOffset::AudioEventCollection::Describe(Members& members) {
    members.Optional("m_AudioEvent", m_AudioEvent);
    members.Field("m_TimeOffset", m_TimeOffset);
}

void AudioOffset::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_TimeMax", m_TimeMax);
    members.Field("m_AudioEventList", m_AudioEventList);
    members.Field("m_Looping", m_Looping);
}

std::vector<AudioEventBase*> AudioOffset::PlayingEvents() const {
    std::vector<AudioEventBase*> events;
    for (const AudioEventCollection& entry : m_AudioEventList)
        if (AudioEventBase* event = entry.m_AudioEvent.Get();
            event && event->IsPlaying() && std::ranges::count(events, event) == 0)
            events.push_back(event);
    return events;
}

// After a pause, index and timer stay as they were. Without one, the pass begins anew, even if it
// was already running.
void AudioOffset::Play(SceneObject*) {
    AudioEventBase::Play();
    SetEnabled(true);
    if (!m_Pause)
        return BeginPass();
    SetPaused(false);
    for (AudioEventBase* event : PlayingEvents())
        event->Play();
}

// Time beyond m_TimeMax is dropped: a pass that ends at 10.02 of 10 seconds is followed by one
// that starts at 0.
void AudioOffset::BeginPass() {
    m_CurrentIndex = 0;
    m_Timer = 0;
}

void AudioOffset::FrameStep() {
    m_Timer += Time::Delta();
    // One frame can start several entries: at 0.6 seconds, those at 0, 0.5 and 0.55 are all due.
    // An entry whose event still plays is passed over and not tried again in this pass.
    for (; m_CurrentIndex < m_AudioEventList.size(); ++m_CurrentIndex) {
        const AudioEventCollection& entry = m_AudioEventList[m_CurrentIndex];
        if (m_Timer < entry.m_TimeOffset)
            return;
        if (entry.m_AudioEvent && !entry.m_AudioEvent->IsPlaying())
            entry.m_AudioEvent->Play();
    }
    if (m_Timer < m_TimeMax)
        return;
    if (m_Looping)
        BeginPass();
    else
        Stop();
}

void AudioOffset::Stop() {
    AudioEventBase::Stop();
    for (AudioEventBase* event : PlayingEvents())
        event->Stop();
    SetPaused(false);
    SetEnabled(false);
    // Raised last, so that listeners find the container already stopped and may start it again.
    m_AudioEnded.Raise(this);
}

void AudioOffset::Pause() {
    for (AudioEventBase* event : PlayingEvents())
        event->Pause();
    SetEnabled(false);
    SetPaused(true);
}

void AudioOffset::Mute(bool i_Mute) {
    AudioEventBase::Mute(i_Mute);
    // Goes to every listed event, not just the playing ones, so that those due later in the pass
    // are muted too.
    for (const AudioEventCollection& entry : m_AudioEventList)
        if (entry.m_AudioEvent)
            entry.m_AudioEvent->Mute(i_Mute);
}

void AudioOffset::SetVolume(float i_Factor) {
    for (AudioEventBase* event : PlayingEvents())
        event->SetVolume(i_Factor);
}

}  // namespace voyage
