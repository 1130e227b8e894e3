#pragma once

#include <string>
#include <vector>

#include "engine/animation/curve.h"
#include "game/audio/audio_event_base.h"

namespace voyage {

struct MixerGroup;

/// Makes no sound, but moves exposed parameters of the mixer along curves. Each keeps the last value that it was given.
class AudioParameter : public AudioEventBase {
public:
    struct ModifiableAudioParameter : Record {
        std::string m_Name;
        Curve m_Curve{{{0, 0}, {1, 1}}};  ///< over seconds; 0 stands for the least value, 1 for the most
        float m_MinValue = 0, m_MaxValue = 0;

        void Describe(Members& members) override;
    };

    /// Gives it the usual range of its kind, which its name begins with: "vol_", "pit_", "thr_" or "rat_".
    static void GetParamMinMaxValues(ModifiableAudioParameter& parameter);

    void Describe(Members& members) override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override { SetPaused(true); }
    bool IsPlaying() const override { return IsEnabled() && !m_Pause; }

protected:
    void FrameStep() override;

private:
    const MixerGroup* m_AudioMixer = nullptr;  ///< any group of the mixer; without one nothing is moved
    std::vector<ModifiableAudioParameter> m_ModifiableAudioParameters;
    float m_Time = 0;
};

}  // namespace voyage
