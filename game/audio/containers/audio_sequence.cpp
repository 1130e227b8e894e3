/*
 * Chains events by listening for the end of the current one and starting its successor from that
 * callback. The part and the index together say where the sequence stands, and NONE means that it
 * is not playing. Stop breaks the chain and moves to the extro, whose last item ends the whole.
 */
#include "game/audio/containers/audio_sequence.h"

#include <utility>

#include "engine/scene/scene_object.h"

namespace voyage {

void AudioSequence::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Optional("m_SequenceIntro", m_SequenceIntro);
    members.Optional("m_SequenceLoop", m_SequenceLoop);
    members.Optional("m_SequenceExtro", m_SequenceExtro);
}

const AudioSequence::Items& AudioSequence::ItemsOf(SequenceType type) const {
    // Whatever is neither INTRO nor LOOP gets the extro, NONE included.
    return type == SequenceType::INTRO  ? m_SequenceIntro
           : type == SequenceType::LOOP ? m_SequenceLoop
                                        : m_SequenceExtro;
}

void AudioSequence::Play(SceneObject* i_Transform) {
    if (m_Pause) {
        SetPaused(false);
        if (m_CurrentSequenceItem)
            m_CurrentSequenceItem->Play();
        return;
    }
    AudioEventBase::Play(i_Transform);
    if (i_Transform)
        Object().SetWorldPosition(i_Transform->WorldPosition());
    // The listener is removed first, so that stopping the old item is not taken as a cue to play
    // the next.
    if (const auto running = LetGo())
        running->Stop();
    for (const SequenceType type : {SequenceType::INTRO, SequenceType::LOOP, SequenceType::EXTRO})
        if (!ItemsOf(type).empty())
            return PlayAudio(type);
}

void AudioSequence::PlayAudio(SequenceType type, std::size_t index) {
    m_CurrentType = type;
    m_CurrentIndex = index;
    m_CurrentSequenceItem = ItemsOf(type)[index];
    m_CurrentSequenceItem->Play(&Object());
    m_CurrentSequenceItem->ListenForEnd({this, &AudioSequence::SoundEnded});
}

// With two intro items and one loop item the order is intro 0, intro 1, loop 0, loop 0 and so on.
// The extro is entered only from Stop or when Play finds the other parts empty; without loop
// items, the intro's end is the end of the sequence.
void AudioSequence::SoundEnded(AudioEventBase*) {
    LetGo();
    if (m_CurrentIndex + 1 < ItemsOf(m_CurrentType).size())
        PlayAudio(m_CurrentType, m_CurrentIndex + 1);
    else if (m_CurrentType != SequenceType::EXTRO && !m_SequenceLoop.empty())
        PlayAudio(SequenceType::LOOP);
    else
        End();
}

Ref<AudioEventBase> AudioSequence::LetGo() {
    if (m_CurrentSequenceItem)
        m_CurrentSequenceItem->m_AudioEnded.Remove({this, &AudioSequence::SoundEnded});
    return std::exchange(m_CurrentSequenceItem, nullptr);
}

void AudioSequence::End() {
    // Reset before the event is raised, so a listener already sees the sequence as not playing and
    // may start it again without its new state being overwritten.
    m_CurrentType = SequenceType::NONE;
    m_AudioEnded.Raise(this);
}

void AudioSequence::Stop() {
    SetPaused(false);
    AudioEventBase::Stop();
    // Kept in a local, since LetGo empties the member and the item is still needed below.
    const auto running = LetGo();
    if (running)
        running->Stop();
    if (!m_SequenceExtro.empty())
        return PlayAudio(SequenceType::EXTRO);
    if (running && running->IsPlaying())
        running->Stop();  // without an end of its own, a sequence waits for no fade
    End();
}

void AudioSequence::Pause() {
    if (!IsPlaying())
        return;
    m_CurrentSequenceItem->Pause();
    SetPaused(true);
}

void AudioSequence::SetVolume(float i_Factor) {
    if (m_CurrentSequenceItem)
        m_CurrentSequenceItem->SetVolume(i_Factor);
}

}  // namespace voyage
