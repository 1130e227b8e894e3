#pragma once

#include <string>

#include "engine/base/callback.h"
#include "game/core/singleton.h"

namespace voyage {

/// The clock of the running level, which decides on the time star. It stands still yet.
class TimeManager : public Singleton<TimeManager> {
public:
    enum class PauseLocation { Init, Tutorial, AcePower, Popup, LoseView, FeedCards };

    Event<> m_TimeChanged;  ///< every whole second of play

    /// True when it used up a booster, which is to be saved.
    bool Init() { return false; }
    /// At each action of the player; the first one starts the clock.
    void StartGame() {}
    void GameEnd() {}
    /// A move has become possible again.
    void RestartGame() {}

    void Pause(PauseLocation /*i_Location*/) {}
    void Unpause(PauseLocation /*i_Location*/) {}
    void UnpauseDelayed(PauseLocation /*i_Location*/, float /*i_Delay*/) {}
    bool IsPaused() const { return false; }

    float GameTimer() const { return 0; }         ///< seconds of play
    int GetTimeCount() const { return 0; }        ///< seconds left for the star; below 0 when it is too late
    int GetCurrentTimeSpan() const { return 0; }  ///< the same, never below 0
    std::string GetCurrentTime() const { return "0:00"; }
    bool IsStarUnlocked() const { return false; }
    void ForceTimeOver() {}
    void SetCurrentTime(int /*i_Seconds*/) {}
};

}  // namespace voyage
