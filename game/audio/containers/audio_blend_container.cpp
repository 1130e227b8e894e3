/*
 * Keeps layers of sound in step with one blend power. Created gathers the layers of all groups
 * into one list, and SetPower goes through it to start, stop and set the volume of each layer by
 * its range and curves. That happens only while the container plays and is not muted; otherwise
 * the power is just stored, and Play or unmuting applies it later.
 */
#include "game/audio/containers/audio_blend_container.h"

#include <algorithm>

namespace voyage {
namespace {

constexpr float MAX_POWER = 100;

// Both ends count, so at power 50 the layers 0 to 50 and 50 to 100 both sound.
bool IsInRange(float value, float least, float most) {
    return least <= value && value <= most;
}

// The time of a key stands for power here. A curve with any other number of keys than two is not
// used.
bool Covers(const Curve& curve, float power) {
    const auto& keys = curve.Keys();
    return keys.size() == 2 && IsInRange(power, keys[0].m_Time, keys[1].m_Time);
}

}  // namespace

void AudioBlendContainer::BlendAudioEvent::Describe(Members& members) {
    members.Optional("m_AudioEvent", m_AudioEvent);
    members.Field("m_StartPower", m_StartPower);
    members.Field("m_EndPower", m_EndPower);
    members.Field("m_StartCurve", m_StartCurve);
    members.Field("m_EndCurve", m_EndCurve);
}

void AudioBlendContainer::AudioEventGroup::Describe(Members& members) {
    members.Field("m_GroupName", m_GroupName);
    members.Field("m_BlendAudioEvents", m_BlendAudioEvents);
}

// With four layers the ranges are 0 to 25, 25 to 50, 50 to 75 and 75 to 100. Raising done between
// the two lines makes the end of one layer the start of the next. An empty group never gets to the
// division.
void AudioBlendContainer::AudioEventGroup::AjustBlendAudioEvents() {
    const auto count = static_cast<float>(m_BlendAudioEvents.size());
    float done = 0;
    for (BlendAudioEvent& layer : m_BlendAudioEvents) {
        layer.m_StartPower = done / count * MAX_POWER;
        layer.m_EndPower = ++done / count * MAX_POWER;
    }
}

void AudioBlendContainer::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_AudioEventGroupList", m_AudioEventGroupList);
    members.Field("m_BlendPower", m_BlendPower);
    members.Method("SetPower", &AudioBlendContainer::SetPower);
}

// Layers without an event are dropped, so the other methods can follow m_AudioEvent without a
// test. These are copies: later changes to the groups do not reach them.
void AudioBlendContainer::Created() {
    AudioEventBase::Created();
    for (const AudioEventGroup& group : m_AudioEventGroupList)
        for (const BlendAudioEvent& layer : group.m_BlendAudioEvents)
            if (layer.m_AudioEvent)
                m_Layers.push_back(layer);
}

void AudioBlendContainer::Play(SceneObject*) {
    if (m_Pause) {
        SetPaused(false);
        for (const BlendAudioEvent& layer : m_Layers)
            if (layer.m_AudioEvent->Paused())
                layer.m_AudioEvent->Play();
        // The power may have changed during the pause, so it is applied again. A container that
        // was paused before it ever played goes on to a normal start instead.
        if (m_IsPlaying)
            return SetPower(m_BlendPower);
    }
    if (!m_IsPlaying) {
        // Must be set before SetPower, which leaves the layers alone while it is false.
        m_IsPlaying = true;
        SetPower(m_BlendPower);
    }
    AudioEventBase::Play();
}

void AudioBlendContainer::SetPower(float power) {
    m_BlendPower = std::clamp(power, 0.0f, MAX_POWER);
    if (m_IsPlaying && !m_Mute)
        for (const BlendAudioEvent& layer : m_Layers)
            UpdateBlendAudioEventVolume(layer);
}

void AudioBlendContainer::UpdateBlendAudioEventVolume(const BlendAudioEvent& layer) const {
    AudioEventBase& event = *layer.m_AudioEvent;
    if (!IsInRange(m_BlendPower, layer.m_StartPower, layer.m_EndPower)) {
        event.SetVolume(0);
        if (event.IsPlaying())
            event.Stop();
        return;
    }
    if (!event.IsPlaying())
        event.Play();
    // The end curve wins where both cover the power. For a layer from 20 to 100 with start keys at
    // 20 and 40 and end keys at 80 and 100, power 30 follows the start curve, 60 gives volume 1
    // and 90 follows the end curve.
    if (Covers(layer.m_EndCurve, m_BlendPower))
        event.SetVolume(layer.m_EndCurve.Evaluate(m_BlendPower));
    else if (Covers(layer.m_StartCurve, m_BlendPower))
        event.SetVolume(layer.m_StartCurve.Evaluate(m_BlendPower));
    else
        event.SetVolume(1);
}

void AudioBlendContainer::Stop() {
    m_IsPlaying = false;
    AudioEventBase::Stop();
    for (const BlendAudioEvent& layer : m_Layers)
        if (layer.m_AudioEvent->IsPlaying())
            layer.m_AudioEvent->Stop();
}

void AudioBlendContainer::Pause() {
    // Without layers there is nothing to resume, so the container is not marked as paused.
    if (m_Layers.empty())
        return;
    for (const BlendAudioEvent& layer : m_Layers)
        layer.m_AudioEvent->Pause();
    SetPaused(true);
}

void AudioBlendContainer::Mute(bool i_Mute) {
    AudioEventBase::Mute(i_Mute);
    // Catches up with changes of the power that were only stored during the mute.
    if (!i_Mute)
        SetPower(m_BlendPower);
}

// Gives all layers the same factor, whatever the power. The next SetPower in unmuted play sets the
// blended volumes again.
void AudioBlendContainer::SetVolume(float i_Factor) {
    for (const BlendAudioEvent& layer : m_Layers)
        layer.m_AudioEvent->SetVolume(i_Factor);
}

}  // namespace voyage
