/*
 * Advances game time once a frame and hands it out in fixed steps. BeginFrame settles the length
 * of the frame and adds it to the unscaled and the scaled time; TakeFixedStep then lets fixed time
 * catch up with the scaled one. The functions in Time read the shared Clock.
 */
#include "engine/scene/time.h"

#include <algorithm>
#include <ctime>

#include "engine/scene/clock.h"

namespace voyage {
namespace {
/// After a standstill, by a sleeping machine or a moved window, the game goes on where it was.
constexpr float LONGEST_FRAME = 0.25f;
/// Rounding must not cost a fixed step.
constexpr double FIXED_STEP_TOLERANCE = 1e-6;
}  // namespace

double Clock::RealNow() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9;
}

void Clock::BeginFrame(float seconds) {
    const double now = RealNow();
    // 0 asks the clock to find the length itself. A length passed in is taken as it is, without
    // the limit.
    if (seconds == 0 && m_IsStepped)
        seconds = Time::FIXED_STEP;
    else if (seconds == 0)
        seconds = std::min(static_cast<float>(now - m_FrameStart), LONGEST_FRAME);
    m_FrameStart = now;

    ++m_FrameCount;
    m_UnscaledDelta = seconds;
    m_UnscaledNow += seconds;
    m_Delta = m_IsPaused ? 0 : seconds * m_Scale;
    m_Now += m_Delta;
}

bool Clock::TakeFixedStep() {
    // Meant to be asked until it says no: after a first frame of 0.05 s it says yes three times.
    // The tolerance saves the third step, as three rounded steps can add up to slightly more than
    // 0.05.
    if (m_FixedNow + Time::FIXED_STEP > m_Now + FIXED_STEP_TOLERANCE)
        return false;
    m_FixedNow += Time::FIXED_STEP;
    return true;
}

double Clock::SinceStart() const {
    return m_IsStepped ? m_UnscaledNow : RealNow() - m_Start;
}

void Clock::LeaveSteps() {
    m_IsStepped = false;
    m_FrameStart = RealNow();
    // Set back by the time already stepped, so SinceStart goes on from there without a jump.
    m_Start = m_FrameStart - m_UnscaledNow;
}

float Time::Delta() {
    return Clock::Get().m_Delta;
}
float Time::UnscaledDelta() {
    return Clock::Get().m_UnscaledDelta;
}
double Time::Now() {
    return Clock::Get().m_Now;
}
double Time::UnscaledNow() {
    return Clock::Get().m_UnscaledNow;
}
double Time::SinceStart() {
    return Clock::Get().SinceStart();
}
float Time::Scale() {
    return Clock::Get().m_Scale;
}
void Time::SetScale(float scale) {
    Clock::Get().m_Scale = scale;
}
int Time::FrameCount() {
    return Clock::Get().m_FrameCount;
}

}  // namespace voyage
