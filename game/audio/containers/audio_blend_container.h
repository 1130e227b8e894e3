#pragma once

#include <string>
#include <vector>

#include "engine/animation/curve.h"
#include "game/audio/audio_event_base.h"

namespace voyage {

/// Plays layers of sound whose volumes follow one number, the power, from 0 to 100. Each layer sounds within a range of
/// it, and may rise and fall at the ends of that.
class AudioBlendContainer : public AudioEventBase {
public:
    struct BlendAudioEvent : Record {
        Ref<AudioEventBase> m_AudioEvent;
        float m_StartPower = 0, m_EndPower = 0;
        Curve m_StartCurve, m_EndCurve;  ///< volume over power; each counts between its keys, if it has two

        void Describe(Members& members) override;
    };
    struct AudioEventGroup : Record {
        std::string m_GroupName;
        std::vector<BlendAudioEvent> m_BlendAudioEvents;

        /// Gives each layer an equal share of the power.
        void AjustBlendAudioEvents();
        void Describe(Members& members) override;
    };

    void Describe(Members& members) override;

    void SetPower(float power);

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override { return !m_Layers.empty() && m_IsPlaying && !m_Pause; }
    void Mute(bool i_Mute) override;
    void SetVolume(float i_Factor) override;

protected:
    void Created() override;
    /// Only when somebody else switches the steps on.
    void FrameStep() override { SetPower(m_BlendPower); }

private:
    void UpdateBlendAudioEventVolume(const BlendAudioEvent& layer) const;

    std::vector<AudioEventGroup> m_AudioEventGroupList;
    float m_BlendPower = 0;
    std::vector<BlendAudioEvent> m_Layers;  ///< of all groups, those that have an event
    bool m_IsPlaying = false;
};

}  // namespace voyage
