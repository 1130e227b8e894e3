/*
 * Moves a clock along a timeline and, in each frame, lets every track start, hand over or stop its
 * current item. The timeline is read when the object is created, and events that would be needed
 * twice at once are replaced then. Each track remembers its place in m_indexPlaying, which goes
 * forward until Rewind sets it to 0. Stopping therefore has to come before rewinding, because it
 * finds the sounding events through those indexes.
 */
#include "game/audio/containers/audio_tracker.h"

#include <cmath>
#include <stdexcept>
#include <utility>

#include "engine/scene/time.h"
#include "game/audio/audio_event.h"

namespace voyage {
namespace {

bool Overlap(const Timeline::Item& a, const Timeline::Item& b) {
    // Pieces that merely touch do not overlap: 0 to 2 and 2 to 5 can share an event.
    return a.m_TimeTrack < b.m_EndTimeTrack && b.m_TimeTrack < a.m_EndTimeTrack;
}

/// The event of an earlier item that plays the same clip and could stand in, or null.
AudioEvent* FindSameAudioEvent(const std::vector<Timeline::Item>& items, std::size_t index) {
    const AudioEvent& taken = *items[index].m_AudioEvent;
    // Items of one track follow each other in time, so an event already used earlier in it can
    // serve again and spare a duplicate.
    while (index-- > 0)
        if (AudioEvent& event = *items[index].m_AudioEvent; &event != &taken && event.HasClipOf(taken))
            return &event;
    return nullptr;
}

}  // namespace

void AudioTracker::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_IsPlayLoop", m_IsPlayLoop);
    members.Optional("m_BufferAudioEvent", m_Stored.m_BufferAudioEvent);
    members.Field("m_BufferInt", m_Stored.m_BufferInt);
    members.Field("m_BufferFloat", m_Stored.m_BufferFloat);
    members.Field("m_BufferString", m_Stored.m_BufferString);
}

std::string AudioTracker::FindFault() const {
    try {
        // The result is thrown away; only whether reading throws matters here.
        m_Stored.Read();
        return {};
    } catch (const std::runtime_error& fault) {
        return fault.what();
    }
}

void AudioTracker::Created() {
    AudioEventBase::Created();
    // Checked first so that no exception leaves this method. After a fault the timeline keeps its
    // length of 0, and its first step finds it at the end.
    if (FindFault().empty())
        m_Timeline = m_Stored.Read();
    ChangeOverlapAudioEvent();
}

// Earlier tracks keep their events and later ones give way. If items at 0 to 4 on the first track
// and 3 to 6 on the second share an event, the second item gets another.
void AudioTracker::ChangeOverlapAudioEvent() {
    auto& tracks = m_Timeline.m_ListTrack;
    for (auto track = tracks.begin(); track != tracks.end(); ++track)
        for (const Timeline::Item& item : track->m_Items)
            for (auto later = track + 1; later != tracks.end(); ++later)
                Separate(item, *later);
}

void AudioTracker::Separate(const Timeline::Item& item, Timeline::Track& otherTrack) {
    for (std::size_t i = 0; i < otherTrack.m_Items.size(); ++i) {
        Timeline::Item& other = otherTrack.m_Items[i];
        if (other.m_AudioEvent.Get() != item.m_AudioEvent.Get() || !Overlap(item, other))
            continue;
        AudioEvent* same = FindSameAudioEvent(otherTrack.m_Items, i);
        other.m_AudioEvent = same ? same : &item.m_AudioEvent->Duplicate(Object());
    }
}

void AudioTracker::FrameStep() {
    if (m_Pause)
        return;
    // Nothing is added while paused, and Resume renews m_LastTime, so paused time does not count.
    m_Time += static_cast<float>(Time::SinceStart() - m_LastTime);
    m_LastTime = Time::SinceStart();
    // What runs over the end is dropped: a loop of 10 seconds that reaches 10.02 starts again at
    // 0.
    if (m_Time >= m_Timeline.m_TotalLenght) {
        StopCurrentItems();
        Rewind();
        return SetEnabled(m_IsPlayLoop);
    }
    for (Timeline::Track& track : m_Timeline.m_ListTrack)
        if (!track.m_Items.empty())
            Step(track);
}

void AudioTracker::Step(Timeline::Track& track) const {
    const auto placeInClip = [this](const Timeline::Item& item) {
        // For an item that begins at 2 in its clip and at 10 on the track, a time of 10.5 gives
        // 2.5.
        return item.m_TimeClip + std::abs(m_Time - item.m_TimeTrack);
    };
    const Timeline::Item& item = track.m_Items[track.m_indexPlaying];
    AudioEvent& event = *item.m_AudioEvent;
    if (m_Time <= item.m_EndTimeTrack) {
        track.m_IsOver = false;
        // Asks whether the event sounds rather than whether the item was just entered, so a resume
        // or a jump into its middle starts it at the right place too.
        if (item.Has(m_Time) && !event.IsPlaying())
            event.PlayAtTime(nullptr, placeInClip(item));
        return;
    }
    if (track.m_indexPlaying + 1 == track.m_Items.size()) {
        if (!std::exchange(track.m_IsOver, true))  // once: another track may need the event later
            event.Stop();
        return;
    }
    // Goes on by one item a step, so a jump over several takes as many steps to catch up. `item`
    // still refers to the one being left; a successor that is not linked is started by a later
    // step, once its time has come.
    const Timeline::Item& next = track.m_Items[++track.m_indexPlaying];
    // A linked successor on the same event needs only a new position, without a stop and a restart
    // between them.
    if (item.m_IsLinkRight && next.m_AudioEvent.Get() == &event)
        return event.SetTime(placeInClip(next));
    event.Stop();
    if (item.m_IsLinkRight)
        next.m_AudioEvent->PlayAtTime(nullptr, placeInClip(next));
}

void AudioTracker::Play(SceneObject*) {
    // Pause leaves the object enabled, so paused and enabled together mean a resume; otherwise it
    // starts from the beginning.
    if (!m_Pause || !IsEnabled())
        Rewind();
    Resume();
    SetEnabled(true);
}

void AudioTracker::Stop() {
    AudioEventBase::Stop();
    SetEnabled(false);
    SetPaused(false);
    StopCurrentItems();
    Rewind();
}

void AudioTracker::Pause() {
    // The events are stopped outright, not paused; Step starts them again at the place that m_Time
    // gives.
    StopCurrentItems();
    SetPaused(true);
}

void AudioTracker::SetAudioAtTime(float seconds) {
    if (seconds >= m_Timeline.m_TotalLenght)
        return;
    StopCurrentItems();
    Resume();
    m_Time = seconds;
}

AudioEvent* AudioTracker::GetAudioEventfFromTrack(std::size_t track) const {
    const auto& tracks = m_Timeline.m_ListTrack;
    if (track >= tracks.size() || tracks[track].m_Items.empty())
        return nullptr;
    const Timeline::Item& item = tracks[track].m_Items[tracks[track].m_indexPlaying];
    return item.Has(m_Time) && item.m_AudioEvent->IsPlaying() ? item.m_AudioEvent.Get() : nullptr;
}

void AudioTracker::StopCurrentItems() const {
    for (const Timeline::Track& track : m_Timeline.m_ListTrack)
        if (!track.m_Items.empty())
            track.m_Items[track.m_indexPlaying].m_AudioEvent->Stop();
}

void AudioTracker::Rewind() {
    m_Time = 0;
    for (Timeline::Track& track : m_Timeline.m_ListTrack)
        track.m_indexPlaying = 0;
}

void AudioTracker::Resume() {
    SetPaused(false);
    // Otherwise the next step would add all the time since the last one, such as 30 seconds of
    // pause.
    m_LastTime = Time::SinceStart();
}

}  // namespace voyage
