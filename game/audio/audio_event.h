#pragma once

#include "game/audio/audio_event_base.h"

namespace voyage {

class SoundSource;

/// One sound: plays the source on its own object, and reports its end a thirtieth of a second early, so that a
/// following sound joins it. With `m_AllowMultipleAudio` it may sound several times at once: each time plays on a
/// pooled copy of the event, and only when no more copies may be used, on the event itself.
class AudioEvent : public AudioEventBase {
public:
    void Describe(Members& members) override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void PlayAtTime(SceneObject* i_Transform = nullptr, float i_StartTime = 0) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override;
    bool IsLooping() const override;
    void Mute(bool i_Mute) override;
    void SetVolume(float i_Factor) override;
    void SetTime(float i_Seconds) override;
    void PrintOutput() const override;

    /// These pass by the effects that may have taken over the beginning or the end.
    void ForcePlay();
    void ForcePlayAtTime(float i_StartTime = 0);
    void ForceStop();
    /// The end of a stop that an effect has taken over.
    void StopFromFX();
    /// What `SetVolume` has made of the volume since the sound began. A fade goes on from here.
    float VolumeFactor() const { return m_VolumeFactor; }
    /// Until the next start.
    void SetPitchOffset(float offset);
    /// Whether both play the same recording.
    bool HasClipOf(const AudioEvent& other) const;
    /// A second event like this one, which belongs to no pool.
    AudioEvent& Duplicate(SceneObject& parent) const;

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;
    void Destroyed() override;

private:
    bool IsMaster() const { return m_AllowMultipleAudio && !m_Clone; }
    float Volume() const { return m_Mute ? 0 : m_Volume; }
    /// Answers false when there is nothing left to start here.
    bool Prepare(SceneObject* i_Transform);
    bool PlayFromPool(SceneObject& target);
    void StartSource(const AudioCallback& listeners);
    void SetRunning(bool runs);
    void Follow();
    void StopAllSounds();
    void StopAndReturnToPool();
    void PoolOnStart();

    Ref<SoundSource> m_MySource;
    Ref<SceneObject> m_TargetTransform;
    bool m_AllowMultipleAudio = false;
    int m_AudioInstanceMax = 0;
    int m_AudioInstancePlayMax = -1;  ///< copies that may sound at once; -1 is no limit
    float m_Volume = 1;
    float m_VolumeFactor = 1;
    float m_Pitch = 1;
    float m_Pan = 0;
    bool m_Clone = false;
    bool m_CreatePool = false;
};

}  // namespace voyage
