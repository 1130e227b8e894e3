#pragma once

#include "engine/animation/curve.h"
#include "engine/scene/component.h"

namespace voyage {

class AudioEvent;
class AudioEventBase;

/// Base of what changes how the sound on the same object begins and ends. It listens to the event, which does not know
/// of it, and gets frame steps only while it fades.
class AudioFXBase : public Component {
protected:
    void Created() override;
    void SetFading(bool fades);
    /// A paused sound holds its fade.
    void PauseEvent(AudioEventBase*) { SetFading(m_FxEnable); }
    void EndFade(AudioEventBase* = nullptr) { SetFading(false); }

    Ref<AudioEvent> m_AudioEvent;
    bool m_FxEnable = false;  ///< a fade is under way
};

/// Turns a stop into a fade, from the volume that the sound has at that moment. A second stop cuts it short, and a new
/// start ends it.
class AudioFadeOut : public AudioFXBase {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override;

private:
    void EffectHookStopEvent(AudioEventBase*);
    /// The moment at which the curve has about that volume.
    float FindTime(float volume) const;
    void Cut();

    Curve m_Curve{{{0, 1}, {1, 0}}};  ///< volume over seconds
    float m_VolumePrecision = 0.05f;
    bool m_ForceStopInTransition = false;  ///< no fade while the scene changes
    float m_Timer = 0;                     ///< on the curve
};

/// Lets a sound rise from silence, unless it starts in the middle.
class AudioFXFadeIn : public AudioFXBase {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override;

private:
    void PlayEvent(AudioEventBase*);

    Curve m_Curve{{{0, 0}, {1, 1}}};  ///< volume over seconds
    float m_Timer = 0;
};

/// Makes each start a little higher or lower.
class AudioFXRandomPitch : public AudioFXBase {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void PlayEvent(AudioEventBase*);

    float m_RandomPichRangeMin = 0.1f, m_RandomPichRangeMax = 0.1f;
};

}  // namespace voyage
