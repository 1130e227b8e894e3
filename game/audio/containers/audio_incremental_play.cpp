/*
 * Steps through a sequence of events, one for each Play. m_CurrentIndex is the item to play next,
 * while m_CurrentSequenceItem is the one started last. Play starts both countdowns afresh and
 * enables the component if a timer is in use; FrameStep then runs them down, moves the index back
 * and disables the component when it is done.
 */
#include "game/audio/containers/audio_incremental_play.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {

void AudioIncrementalPlay::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_Sequence", m_Sequence);
    members.Field("m_TimeBeforeDecrement", m_TimeBeforeDecrement);
    members.Field("m_TimeBeforeReset", m_TimeBeforeReset);
    members.Field("m_UseDecrementTimer", m_UseDecrementTimer);
    members.Field("m_UseResetTimer", m_UseResetTimer);
}

void AudioIncrementalPlay::Play(SceneObject* i_Transform) {
    if (m_Pause) {
        for (const Ref<AudioEventBase>& item : m_Sequence)
            if (item->IsPlaying())
                item->Play();
        SetPaused(false);
        // Resuming does not move the index or refill the countdowns, so they go on from where the
        // pause left them.
        return RunTimers();
    }
    AudioEventBase::Play();
    // The index arithmetic below needs at least one item, as size() - 1 would wrap around at zero.
    if (m_Sequence.empty())
        return;
    // A looping item would otherwise go on beneath the next one; others may sound to their end.
    StopLoopingItem();
    m_CurrentSequenceItem = m_Sequence[m_CurrentIndex];
    m_CurrentSequenceItem->Play(i_Transform ? i_Transform : &Object());
    // With three items the index goes 0, 1, 2 and then stays at 2.
    m_CurrentIndex = std::min(m_CurrentIndex + 1, m_Sequence.size() - 1);
    m_WorkTimeBeforeDecrement = m_TimeBeforeDecrement;
    m_WorkTimeBeforeReset = m_TimeBeforeReset;
    RunTimers();
}

void AudioIncrementalPlay::StopLoopingItem() const {
    if (m_CurrentSequenceItem && m_CurrentSequenceItem->IsLooping() && m_CurrentSequenceItem->IsPlaying())
        m_CurrentSequenceItem->Stop();
}

void AudioIncrementalPlay::FrameStep() {
    m_WorkTimeBeforeDecrement -= Time::Delta();
    m_WorkTimeBeforeReset -= Time::Delta();
    // If the index is 2 and the time is 2 seconds, it falls to 1 after 2 seconds and to 0 after 4,
    // where the steps end. The test for zero keeps the unsigned index from wrapping.
    if (m_UseDecrementTimer && m_WorkTimeBeforeDecrement <= 0) {
        m_WorkTimeBeforeDecrement = m_TimeBeforeDecrement;
        if (m_CurrentIndex > 0)
            --m_CurrentIndex;
        if (m_CurrentIndex == 0)
            return SetEnabled(false);
    }
    if (m_UseResetTimer && m_WorkTimeBeforeReset <= 0) {
        m_CurrentIndex = 0;
        SetEnabled(false);
        StopLoopingItem();
        m_CurrentSequenceItem = nullptr;
    }
}

void AudioIncrementalPlay::Stop() {
    m_CurrentIndex = 0;
    SetPaused(false);
    SetEnabled(false);
    AudioEventBase::Stop();
    // A null item means that nothing was started since the last stop or reset. Otherwise the whole
    // sequence is searched, as earlier items may still be sounding.
    if (m_CurrentSequenceItem)
        for (const Ref<AudioEventBase>& item : m_Sequence)
            if (item->IsPlaying())
                item->Stop();
    m_CurrentSequenceItem = nullptr;
}

bool AudioIncrementalPlay::IsPlaying() const {
    return IsEnabled() || m_Pause ||
           std::ranges::any_of(m_Sequence, [](const auto& item) { return item->IsPlaying(); });
}

void AudioIncrementalPlay::Pause() {
    if (!IsPlaying())
        return;
    for (const Ref<AudioEventBase>& item : m_Sequence)
        if (item->IsPlaying())
            item->Pause();
    SetPaused(true);
    // Freezes the countdowns, since only FrameStep lowers them.
    SetEnabled(false);
}

// Reaches only the item started last, not earlier ones that still sound.
void AudioIncrementalPlay::SetVolume(float i_Factor) {
    if (m_CurrentSequenceItem)
        m_CurrentSequenceItem->SetVolume(i_Factor);
}

}  // namespace voyage
