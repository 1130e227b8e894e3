#pragma once

#include "engine/base/service.h"

namespace voyage {

/// Keeps the times that `Time` tells. The engine moves it on once a frame.
class Clock : public Service<Clock> {
public:
    explicit Clock(bool isStepped) : m_IsStepped(isStepped) {}

    /// Begins a frame of that length; 0 takes 1/60 s when stepped, else what has really passed.
    void BeginFrame(float seconds);
    /// Whether game time has reached another fixed step.
    bool TakeFixedStep();

    double SinceStart() const;
    /// From here on time passes by itself.
    void LeaveSteps();

    float m_Delta = 0;
    float m_UnscaledDelta = 0;
    float m_Scale = 1;
    double m_Now = 0;
    double m_UnscaledNow = 0;
    int m_FrameCount = 0;
    bool m_IsPaused = false;  ///< the application: it gets no game time

private:
    /// Seconds that never go back, and go on while the machine sleeps.
    static double RealNow();

    bool m_IsStepped;
    double m_FixedNow = 0;
    double m_Start = RealNow();
    double m_FrameStart = m_Start;
};

}  // namespace voyage
