/*
 * Shapes the volume and pitch of the event on the same object by listening to its callbacks. The
 * shared base keeps the component disabled, and so without frame steps, until a fade runs. The
 * fade-out takes over a stop through the event's hook and must finish that stop itself, while the
 * fade-in and the random pitch only adjust a start that the event carries out.
 */
#include "game/audio/audio_effects.h"

#include <algorithm>
#include <cmath>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_event.h"
#include "game/core/windows/window_manager.h"

namespace voyage {
namespace {

constexpr int MOST_HALVINGS = 20;  // a curve may never come near the volume

bool IsInTransition() {
    return WindowManager::Exists() && WindowManager::Instance()->GetWindow(WindowID::TransitionWindow);
}

float VolumeAt(const Curve& curve, float time) {
    return std::clamp(curve.Evaluate(time), 0.0f, 1.0f);
}

}  // namespace

void AudioFXBase::Created() {
    m_AudioEvent = Object().Get<AudioEvent>();
    SetEnabled(false);
}

// The flag stays set while the sound is paused and only the frame steps cease. On each pause or
// resume the callback passes the same flag in again, so the fade goes on where it stood.
void AudioFXBase::SetFading(bool fades) {
    m_FxEnable = fades;
    SetEnabled(fades && !m_AudioEvent->Paused());
}

void AudioFadeOut::Describe(Members& members) {
    members.Field("m_Curve", m_Curve);
    members.Field("m_VolumePrecision", m_VolumePrecision);
    members.Field("m_ForceStopInTransition", m_ForceStopInTransition);
}

void AudioFadeOut::Created() {
    AudioFXBase::Created();
    // A listener on this hook keeps the event from stopping itself, so each path from here has to
    // lead to Cut or to a new start.
    m_AudioEvent->m_AudioEffectHookStop.Add({this, &AudioFadeOut::EffectHookStopEvent});
    m_AudioEvent->m_AudioPlay.Add({this, &AudioFadeOut::EndFade});
    m_AudioEvent->m_AudioPause.Add({this, &AudioFadeOut::PauseEvent});
}

void AudioFadeOut::EffectHookStopEvent(AudioEventBase*) {
    if (m_FxEnable || (m_ForceStopInTransition && IsInTransition()))
        return Cut();
    m_Timer = FindTime(m_AudioEvent->VolumeFactor());
    SetFading(true);
}

// Halves the span, which needs a curve that falls. If it runs straight from 1 at 0 s to 0 at 1 s
// and the volume is 0.75, the first middle 0.5 gives 0.5, which is too quiet, so late becomes 0.5;
// the next middle 0.25 gives 0.75 and is the answer.
float AudioFadeOut::FindTime(float volume) const {
    float early = 0, late = m_Curve.Length();
    for (int step = 0; step < MOST_HALVINGS; ++step) {
        const float middle = (early + late) / 2;
        const float found = m_Curve.Evaluate(middle);
        if (std::abs(found - volume) <= m_VolumePrecision)
            break;
        (found < volume ? late : early) = middle;
    }
    return (early + late) / 2;
}

void AudioFadeOut::FrameStep() {
    m_Timer += Time::Delta();
    if (!m_AudioEvent->IsPlaying())
        EndFade();
    else if (m_Timer >= m_Curve.Length())
        Cut();
    else
        m_AudioEvent->SetVolume(VolumeAt(m_Curve, m_Timer));
}

void AudioFadeOut::Cut() {
    // Clears the flag first, because StopFromFX raises the pause callback, which would switch the
    // fade on again if the flag were still set.
    EndFade();
    m_AudioEvent->StopFromFX();
}

void AudioFXFadeIn::Describe(Members& members) {
    members.Field("m_Curve", m_Curve);
}

void AudioFXFadeIn::Created() {
    AudioFXBase::Created();
    m_AudioEvent->m_AudioPlay.Add({this, &AudioFXFadeIn::PlayEvent});
    m_AudioEvent->m_AudioStop.Add({this, &AudioFXFadeIn::EndFade});
    m_AudioEvent->m_AudioPause.Add({this, &AudioFXFadeIn::PauseEvent});
}

void AudioFXFadeIn::PlayEvent(AudioEventBase*) {
    m_Timer = 0;
    // The event raises this callback after setting full volume and before starting the source, so
    // nothing is heard before the rise.
    m_AudioEvent->SetVolume(0);
    SetFading(true);
}

void AudioFXFadeIn::FrameStep() {
    if (!m_AudioEvent->IsPlaying())
        return EndFade();
    m_Timer += Time::Delta();
    const bool isOver = m_Timer >= m_Curve.Length();
    m_AudioEvent->SetVolume(isOver ? 1 : VolumeAt(m_Curve, m_Timer));
    SetFading(!isOver);
}

void AudioFXRandomPitch::Describe(Members& members) {
    members.Field("m_RandomPichRangeMin", m_RandomPichRangeMin);
    members.Field("m_RandomPichRangeMax", m_RandomPichRangeMax);
}

void AudioFXRandomPitch::Created() {
    AudioFXBase::Created();
    m_AudioEvent->m_AudioPlay.Add({this, &AudioFXRandomPitch::PlayEvent});
}

void AudioFXRandomPitch::PlayEvent(AudioEventBase*) {
    // The offset counts from the authored pitch, so repeated starts do not add up. With both ends
    // at 0.1, a pitch of 1 becomes 1.1 each time.
    m_AudioEvent->SetPitchOffset(Random::Looks().Float(m_RandomPichRangeMin, m_RandomPichRangeMax));
}

}  // namespace voyage
