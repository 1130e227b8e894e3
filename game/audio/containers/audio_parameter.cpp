/*
 * Moves mixer parameters along curves over time. Play enables the component and sets the clock to
 * zero, FrameStep writes a value for each curve that has not ended, and Stop disables it again.
 * Nothing resets the parameters, so each keeps the value written last.
 */
#include "game/audio/containers/audio_parameter.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/scene/time.h"
#include "engine/sound/sound_player.h"

namespace voyage {

void AudioParameter::ModifiableAudioParameter::Describe(Members& members) {
    members.Field("m_Name", m_Name);
    members.Field("m_Curve", m_Curve);
    members.Field("m_MinValue", m_MinValue);
    members.Field("m_MaxValue", m_MaxValue);
}

void AudioParameter::GetParamMinMaxValues(ModifiableAudioParameter& parameter) {
    static const std::map<std::string, Vector2> RANGES{
        {"pit", {0.01f, 10}}, {"vol", {-80, 20}}, {"thr", {-80, 0}}, {"rat", {0.2f, 10}}};
    // Only the part before the first underscore counts, so "vol_x" gets -80 to 20. Without an
    // underscore the whole name is compared. An unknown prefix leaves the limits as they are.
    const auto range = RANGES.find(parameter.m_Name.substr(0, parameter.m_Name.find('_')));
    if (range == RANGES.end())
        return;
    parameter.m_MinValue = range->second.x;
    parameter.m_MaxValue = range->second.y;
}

void AudioParameter::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_AudioMixer", m_AudioMixer);
    members.Field("m_ModifiableAudioParameters", m_ModifiableAudioParameters);
}

void AudioParameter::Play(SceneObject*) {
    AudioEventBase::Play();
    SetEnabled(true);
    // After a pause the clock goes on from where it stood.
    if (m_Pause)
        SetPaused(false);
    else
        m_Time = 0;
}

void AudioParameter::FrameStep() {
    if (m_Pause || !m_AudioMixer)
        return;
    m_Time += Time::Delta();
    for (const ModifiableAudioParameter& parameter : m_ModifiableAudioParameters) {
        if (m_Time >= parameter.m_Curve.Length())
            continue;
        // The curve gives a share of the range: 0.5 between -80 and 20 is written as -30. The
        // clamp keeps a curve that overshoots within the limits.
        const float part = std::clamp(parameter.m_Curve.Evaluate(m_Time), 0.0f, 1.0f);
        SoundPlayer::Get().GetMixer().SetParameter(parameter.m_Name,
                                                   std::lerp(parameter.m_MinValue, parameter.m_MaxValue, part));
    }
}

// The steps do not end with the last curve; this call switches them off.
void AudioParameter::Stop() {
    SetEnabled(false);
    AudioEventBase::Stop();
}

}  // namespace voyage
