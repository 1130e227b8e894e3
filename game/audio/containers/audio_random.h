#pragma once

#include <optional>
#include <vector>

#include "game/audio/audio_event_base.h"

namespace voyage {

/// Plays one of several events, picked anew each time. One that still sounds from an earlier time goes on, but only the
/// latest is stopped, paused and asked about. Without a list, its candidates are the events of its children, all alike.
class AudioRandom : public AudioEventBase {
public:
    enum class RandomType {
        FullRandom,  ///< by weight
        NoRepeat,    ///< the same, but not the latest while that has not reported its end
        Shuffle      ///< each once, then each once again
    };

    void Describe(Members& members) override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override { return m_CurrentPlayedAudio && m_CurrentPlayedAudio->IsPlaying(); }
    void SetVolume(float i_Factor) override;

protected:
    void Created() override;

private:
    struct AudioEventCollection : Record {
        Ref<AudioEventBase> m_AudioEvent;
        float m_Weight = 100;

        void Describe(Members& members) override;
    };

    void PrepareShuttlebuffer();
    // Each answers with a place in the list.
    std::size_t PickShuffled();
    std::size_t PickByWeight() const;
    void CallbackAudioEnded(AudioEventBase* event);

    std::vector<AudioEventCollection> m_AudioEventList;
    RandomType m_RandomType = RandomType::FullRandom;
    Ref<AudioEventBase> m_CurrentPlayedAudio;
    std::vector<std::size_t> m_RandomShuttle;
    std::size_t m_RandomShuttleIndex = 0;
};

const std::vector<EnumerationWord>& WordsOf(const AudioRandom::RandomType*);

}  // namespace voyage
