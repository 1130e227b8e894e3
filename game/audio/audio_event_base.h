#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/audio/audio_ids.h"

namespace voyage {

/// Base of everything that a bank can play under one name. It tells others when it begins, stops and ends, lets effects
/// take over its beginning and end, and can make other sounds play or stop along with it.
class AudioEventBase : public Component {
public:
    using AudioCallback = Event<AudioEventBase*>;

    enum class ActionType { NONE, Play, PlayAtTime, Stop, Pause };

    /// If this event does one thing, another sound shall do something too.
    struct ActionInfo : Record {
        ActionType m_If = ActionType::NONE;
        ActionType m_Then = ActionType::NONE;
        AudioID_Global m_AudioEvent = AudioID_Global::NONE;

        void Describe(Members& members) override;
        void Action(ActionType i_Action, float startTime) const;
    };

    void Describe(Members& members) override;

    /// The sound is where the object is; without one it stays where it is authored.
    virtual void Play(SceneObject* i_Transform = nullptr);
    virtual void PlayAtTime(SceneObject* i_Transform = nullptr, float startTime = 0);
    virtual void Stop();
    virtual void Pause() {}
    virtual bool IsPlaying() const { return false; }
    virtual bool IsLooping() const { return false; }
    virtual void Mute(bool i_Mute);
    virtual void SetVolume(float) {}
    virtual void SetTime(float) {}
    virtual void PrintOutput() const {}

    const std::string& EventName() const { return m_EventName; }
    bool Paused() const { return m_Pause; }
    void SetPaused(bool paused);
    /// The listener hears of the end once, however often it asks.
    void ListenForEnd(const Callback<AudioEventBase*>& listener);

    AudioCallback m_AudioEnded;
    AudioCallback m_AudioPlay;  ///< just before the sound starts
    AudioCallback m_AudioPlayAtTime;
    AudioCallback m_AudioStop;
    AudioCallback m_AudioPause;
    /// Whoever listens here starts or ends the sound in the event's place.
    AudioCallback m_AudioEffectHookPlay;
    AudioCallback m_AudioEffectHookPlayAtTime;
    AudioCallback m_AudioEffectHookStop;

protected:
    /// An event gets frame steps only while it has something to time.
    void Created() override { SetEnabled(false); }
    /// From the last action to the first.
    void UpdateAction(ActionType i_Action, float startTime = 0) const;
    /// Whether anybody took it over.
    bool Send(const AudioCallback& hook);
    bool SendAudioStop();
    /// Some sounds, like birds, are not for levels at night.
    bool IsSilentNow() const;

    std::string m_EventName;
    std::vector<ActionInfo> m_ActionList;
    bool m_IsPlayingAtNight = true;
    bool m_Mute = false;
    bool m_Pause = false;
};

const std::vector<EnumerationWord>& WordsOf(const AudioEventBase::ActionType*);

}  // namespace voyage
