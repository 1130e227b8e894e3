#pragma once

#include <map>
#include <string>

#include "game/audio/audio_ids.h"
#include "game/core/managers/singleton.h"

namespace voyage {

class AudioEventBase;
class AudioHandler;

/// The one way to play, stop and ask for sounds. Callers name a sound by its id or its name; the manager knows which of
/// the loaded banks owns it, and a sound of no loaded bank is silent. It also switches music and effects off and on,
/// and outlives every scene.
class AudioManager : public Singleton<AudioManager, Lifetime::GAME> {
public:
    void Describe(Members& members) override;

    /// Does nothing while the sound plays, unless it is forced. The sound is where the object is, if there is one.
    void Play(SoundEvent i_SoundEvent, SceneObject* i_Transform = nullptr, bool i_Force = false, float i_Delay = 0);
    /// From some seconds into the sound.
    void PlayAtTime(SoundEvent i_SoundEvent, SceneObject* i_Transform = nullptr, float i_StartTime = 0);
    void Stop(SoundEvent i_SoundEvent);
    void Pause(SoundEvent i_SoundEvent);
    bool IsPlaying(SoundEvent i_SoundEvent) const;
    bool IsLooping(SoundEvent i_SoundEvent) const;
    /// Logs the mixer group that the sound comes out of.
    void PrintOutput(SoundEvent i_SoundEvent) const;

    /// The sound as this bank has it, whichever bank owns the id.
    void Play(AudioBankID i_Bank, SoundEvent i_SoundEvent, SceneObject* i_Transform = nullptr);
    void PlayAtTime(AudioBankID i_Bank, SoundEvent i_SoundEvent, SceneObject* i_Transform = nullptr,
                    float i_StartTime = 0);
    void Stop(AudioBankID i_Bank, SoundEvent i_SoundEvent);
    void Pause(AudioBankID i_Bank, SoundEvent i_SoundEvent);
    bool IsPlaying(AudioBankID i_Bank, SoundEvent i_SoundEvent) const;
    bool IsLooping(AudioBankID i_Bank, SoundEvent i_SoundEvent) const;

    void MuteMusic(bool i_Mute);
    void MuteSFX(bool i_Mute);
    void MuteAll(bool i_Mute);
    /// City music has one volume wherever the player looks.
    void SetVolume_City1(float) {}
    void SetVolume_City2(float) {}
    /// Goes over to another state of the mixer; an unknown one changes nothing.
    void SetSnapshot(const std::string& i_Snapshot, float i_Transition);
    void RemoveSnapshot(float i_Transition);

    /// An id that another bank owns stays there. A second bank of the same name is ignored.
    void Register(const std::string& i_BankName, AudioHandler& i_AudioHandler);
    void Unregister(const std::string& i_BankName);

private:
    struct PlayDelayedData {
        AudioID_Global m_SoundEvent;
        Ref<SceneObject> m_Transform;
        bool m_Force;
        float m_Delay;
    };
    Routine PlayDelayed(PlayDelayedData data);

    /// Null when the sound cannot be heard now.
    AudioEventBase* Find(AudioID_Global id) const;
    AudioEventBase* Find(AudioBankID bank, AudioID_Global id) const;

    std::string m_SFXVolumeParameter;
    std::string m_MusicVolumeParameter;
    std::string m_Music_city1_VolumeParameter;
    std::string m_Music_city2_VolumeParameter;
    std::string m_MainSnapshot = "Main";
    std::map<AudioBankID, Ref<AudioHandler>> m_AudioHandler;
    std::map<AudioID_Global, AudioBankID> m_UnifyAudioID;
};

}  // namespace voyage
