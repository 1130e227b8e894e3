#pragma once

#include <cstdint>

namespace voyage {

/// The only clock that game code reads, in seconds.
namespace Time {
float Delta();          ///< of game time in this frame; 0 while paused
float UnscaledDelta();  ///< the same without the time scale
double Now();           ///< game time since the start
double UnscaledNow();
double SinceStart();  ///< real time since the start; stepped with the frames in tests
float Scale();
void SetScale(float scale);  ///< 0 pauses the game
int FrameCount();
constexpr float FIXED_STEP = 1.0f / 60;
}  // namespace Time

}  // namespace voyage
