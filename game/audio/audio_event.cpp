/*
 * Plays one sound source, either directly or, for an event that allows several sounds at once,
 * through pooled copies of its object. A play request first goes through Prepare, which may resume
 * a paused sound or pass the request to a copy. Otherwise the base runs the linked actions, and
 * the source starts unless a listener on the hook takes over. While it runs, frame steps follow
 * the target and watch for the end. A natural end and a forced stop both switch the source off,
 * tell the listeners and return a copy to the pool.
 */
#include "game/audio/audio_event.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "engine/sound/mixer.h"
#include "engine/sound/sound_source.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {
namespace {
constexpr float EARLY_END = 0.0333f;  // seconds
}

void AudioEvent::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_AllowMultipleAudio", m_AllowMultipleAudio);
    members.Field("m_AudioInstanceMax", m_AudioInstanceMax);
    members.Field("m_AudioInstancePlayMax", m_AudioInstancePlayMax);
    members.Field("m_Volume", m_Volume);
    members.Field("m_Pitch", m_Pitch);
    members.Field("m_Pan", m_Pan);
    members.Method("PoolOnStart", &AudioEvent::PoolOnStart);
}

void AudioEvent::Created() {
    AudioEventBase::Created();
    m_MySource = Object().Get<SoundSource>();
    // The object's name alone decides whether this is a pooled copy, so an authored event that
    // shall use the pool must not have "Clone" in its name.
    m_Clone = Object().Name().find("Clone") != std::string::npos;
    SetEnabled(static_cast<bool>(m_MySource));
    if (m_MySource)
        m_MySource->SetEnabled(false);
}

void AudioEvent::Started() {
    if (m_MySource && !m_MySource->IsPlaying())
        SetEnabled(false);
    if (!IsMaster())
        return;
    // The default of 0 still gives a pool of one copy.
    m_AudioInstanceMax = std::max(1, m_AudioInstanceMax);
    PoolManager::Instance()->AddLoadedPrefabToStaticPool(Object(), m_EventName, m_AudioInstanceMax);
    m_CreatePool = true;
}

void AudioEvent::FrameStep() {
    const SoundClip& clip = m_MySource->Clip();
    // At 44100 samples per second this is 1468 samples, so a clip of 44100 samples counts as ended
    // from position 42632 on. A paused or looping sound does not end here.
    const int early = static_cast<int>(clip.SampleRate() * EARLY_END);
    const bool hasEnded = !m_MySource->IsPlaying() || m_MySource->Position() + early >= clip.SampleCount();
    if (!hasEnded || m_Pause || m_MySource->IsLooping()) {
        Follow();
        return;
    }
    // Switched off before the listeners are told; otherwise a listener that starts this event
    // again would have its new sound switched off.
    SetRunning(false);
    m_AudioEnded.Raise(this);
    StopAndReturnToPool();
}

void AudioEvent::Destroyed() {
    // At shutdown the pool manager may be gone before this event.
    if (m_CreatePool && !PoolManager::IsDestroyed())
        PoolManager::Instance()->RemovePrefabFromStaticPool(m_EventName, &Object());
}

void AudioEvent::Play(SceneObject* i_Transform) {
    if (IsSilentNow() || !Prepare(i_Transform))
        return;
    // The linked actions run even if an effect then takes over the start.
    AudioEventBase::Play(i_Transform);
    if (!Send(m_AudioEffectHookPlay))
        ForcePlay();
}

void AudioEvent::PlayAtTime(SceneObject* i_Transform, float i_StartTime) {
    if (!Prepare(i_Transform))
        return;
    AudioEventBase::PlayAtTime(i_Transform, i_StartTime);
    if (!Send(m_AudioEffectHookPlayAtTime))
        ForcePlayAtTime(i_StartTime);
}

bool AudioEvent::Prepare(SceneObject* i_Transform) {
    // A play request to a paused sound only resumes it: no linked actions run and no new start is
    // reported.
    if (m_Pause) {
        SetPaused(false);
        m_MySource->Resume();
        return false;
    }
    m_TargetTransform = i_Transform ? i_Transform : &Object();
    Follow();
    return !PlayFromPool(*m_TargetTransform);
}

// True means that nothing is left to do here, which includes the case that no copy could be had.
// With a limit of 2 and two copies in use it answers false, and the event plays on its own source.
bool AudioEvent::PlayFromPool(SceneObject& target) {
    if (!IsMaster())
        return false;
    const Ref<PoolManager> pool = PoolManager::Instance();
    if (m_AudioInstancePlayMax != -1 && pool->GetUsePoolObjectsCount(m_EventName) >= m_AudioInstancePlayMax)
        return false;
    const auto take = [&] { return pool->GetObjectForType(m_EventName, target.WorldPosition(), target.Turn(), true); };
    Ref<SceneObject> copy = take();
    if (SceneObject* latest = copy ? nullptr : pool->GetUsePoolFirstObject(m_EventName)) {
        // Stopping a copy by force returns it to the pool, so that the second attempt can take it.
        latest->Get<AudioEvent>()->ForceStop();
        copy = take();
    }
    if (!copy)
        return true;
    auto& event = *copy->Get<AudioEvent>();
    event.Mute(m_MySource && m_MySource->IsMuted());
    // The copies were made before the bank's sources got their groups.
    if (m_MySource)
        event.m_MySource->SetOutput(m_MySource->Output());
    copy->SetParent(&Object(), true);
    // A copy is no master, so this call reaches its own source instead of the pool again.
    event.Play(&target);
    return true;
}

void AudioEvent::ForcePlay() {
    StartSource(m_AudioPlay);
}

void AudioEvent::ForcePlayAtTime(float i_StartTime) {
    StartSource(m_AudioPlayAtTime);
    SetTime(i_StartTime);
}

void AudioEvent::StartSource(const AudioCallback& listeners) {
    if (!m_MySource)
        return;
    // Volume and pitch are reset before the listeners are called, so that a fade-in or a random
    // pitch can still change them. The source plays last and starts with their values.
    SetVolume(1);
    m_MySource->SetPitch(m_Pitch);
    m_MySource->SetPan(m_Pan);
    SetRunning(true);
    listeners.Raise(this);
    m_MySource->Play();
}

void AudioEvent::Stop() {
    AudioEventBase::Stop();
    // Each copy in use gets a Stop of its own, so that its effects can fade it out.
    if (!m_Clone && IsLooping())
        StopAllSounds();
    if (!SendAudioStop())
        ForceStop();
}

void AudioEvent::ForceStop() {
    StopFromFX();
    if (!m_Clone && IsLooping())
        StopAllSounds();
}

void AudioEvent::StopFromFX() {
    if (m_MySource) {
        SetPaused(false);
        SetRunning(false);
        // Raised also when an effect has delayed the stop, so listeners hear of the end after the
        // fade, not at the request.
        m_AudioEnded.Raise(this);
    }
    StopAndReturnToPool();
}

void AudioEvent::StopAllSounds() {
    if (IsMaster())
        for (SceneObject* copy : PoolManager::Instance()->GetUsePoolObject(m_EventName))
            copy->Get<AudioEvent>()->Stop();
}

void AudioEvent::StopAndReturnToPool() {
    if (m_Clone)
        PoolManager::Instance()->PoolObject(&Object());
}

// Registered by name in Describe. It leaves the event silent and without frame steps until it is
// played.
void AudioEvent::PoolOnStart() {
    SetRunning(false);
}

void AudioEvent::Pause() {
    if (!m_MySource || !m_MySource->IsPlaying())
        return;
    m_MySource->Pause();
    SetPaused(true);
}

// A paused sound still counts as playing, whatever its source reports.
bool AudioEvent::IsPlaying() const {
    return m_MySource && (m_MySource->IsPlaying() || m_Pause);
}
bool AudioEvent::IsLooping() const {
    return m_MySource && m_MySource->IsLooping();
}

void AudioEvent::Mute(bool i_Mute) {
    AudioEventBase::Mute(i_Mute);
    if (m_MySource)
        m_MySource->SetMuted(i_Mute);
    SetVolume(i_Mute ? 0 : 1);
    if (!IsMaster())
        return;
    // PlayFromPool puts the copies it starts below this object, which is why they are found among
    // its children.
    for (int i = 0; i < Object().ChildCount(); ++i)
        if (auto* copy = Object().Child(i).Get<AudioEvent>())
            copy->Mute(i_Mute);
}

// An authored volume of 0.8 and a factor of 0.5 give 0.4. While muted the source stays at 0, but
// the factor is remembered all the same.
void AudioEvent::SetVolume(float i_Factor) {
    m_VolumeFactor = i_Factor;
    if (m_MySource)
        m_MySource->SetVolume(Volume() * i_Factor);
}

void AudioEvent::SetTime(float i_Seconds) {
    if (m_MySource)
        m_MySource->SetTime(i_Seconds);
}

void AudioEvent::SetPitchOffset(float offset) {
    if (m_MySource)
        m_MySource->SetPitch(m_Pitch + offset);
}

// Asks the objects for their sources, because m_MySource is not set until Created has run.
bool AudioEvent::HasClipOf(const AudioEvent& other) const {
    const SoundSource *mine = Object().Get<SoundSource>(), *theirs = other.Object().Get<SoundSource>();
    return mine && theirs && mine->Clip() == theirs->Clip();
}

AudioEvent& AudioEvent::Duplicate(SceneObject& parent) const {
    AudioEvent& copy = *Instantiate(Object(), &parent).Get<AudioEvent>();
    // Clears what Created may have taken from the object's name, so that the duplicate is not
    // handed to a pool when it ends.
    copy.m_Clone = false;
    return copy;
}

void AudioEvent::PrintOutput() const {
    if (const MixerGroup* group = m_MySource ? m_MySource->Output() : nullptr)
        Log::Info(Object().Name() + " " + group->m_Name);
}

void AudioEvent::SetRunning(bool runs) {
    SetEnabled(runs);
    if (m_MySource)
        m_MySource->SetEnabled(runs);
}

// With no target, or with its own object as target, the position is left alone.
void AudioEvent::Follow() {
    if (m_TargetTransform && m_TargetTransform.Get() != &Object())
        Object().SetWorldPosition(m_TargetTransform->WorldPosition());
}

}  // namespace voyage
