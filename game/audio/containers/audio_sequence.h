#pragma once

#include <vector>

#include "game/audio/audio_event_base.h"

namespace voyage {

/// Plays events one after the other: a beginning, a middle again and again, and, once it is stopped, an end.
class AudioSequence : public AudioEventBase {
public:
    void Describe(Members& members) override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override { return m_CurrentType != SequenceType::NONE; }
    void SetVolume(float i_Factor) override;

private:
    enum class SequenceType { NONE, INTRO, LOOP, EXTRO };
    using Items = std::vector<Ref<AudioEventBase>>;

    const Items& ItemsOf(SequenceType type) const;
    void PlayAudio(SequenceType type, std::size_t index = 0);
    void SoundEnded(AudioEventBase*);
    /// Listens no longer to the current item, and answers with it.
    Ref<AudioEventBase> LetGo();
    void End();

    Items m_SequenceIntro, m_SequenceLoop, m_SequenceExtro;
    Ref<AudioEventBase> m_CurrentSequenceItem;
    SequenceType m_CurrentType = SequenceType::NONE;
    std::size_t m_CurrentIndex = 0;
};

}  // namespace voyage
