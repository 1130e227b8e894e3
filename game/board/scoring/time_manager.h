#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// The clock of the running level, which decides on the time star. It runs from the player's first action on, as long
/// as nothing holds it and no popup lies over the table; whatever holds it also keeps the player's hands off the cards.
/// It stands, too, while he is in another window. It belongs to the gameplay scene.
class TimeManager : public Singleton<TimeManager> {
public:
    enum class PauseLocation { Init, Tutorial, AcePower, Popup, LoseView, FeedCards, ClearCard };

    Event<> m_TimeChanged;  ///< every whole second of play

    /// For a new level. True when it used up a booster, which is to be saved.
    bool Init();
    /// At each action of the player; the first one starts the clock.
    void StartGame();
    void GameEnd() { m_GameEnded = true; }
    /// A move has become possible again.
    void RestartGame() { m_GameEnded = false; }

    void Pause(PauseLocation i_Location);
    void Unpause(PauseLocation i_Location);
    void UnpauseDelayed(PauseLocation i_Location, float i_Delay);
    bool IsPaused() const { return !m_Pauses.empty(); }
    /// Paused, or a popup lies over the table, or the player is away: he loses no time that he cannot use.
    bool IsHeld() const;

    float GameTimer() const { return m_GameTimer; }                  ///< seconds of play
    int GetTimeCount() const { return m_TimeForStar - m_LastTick; }  ///< seconds left for the star, or below 0
    int GetCurrentTimeSpan() const { return std::max(GetTimeCount(), 0); }
    std::string GetCurrentTime() const;  ///< "1:35"
    bool IsStarUnlocked() const { return m_GameTimer <= static_cast<float>(m_TimeForStar); }
    /// The time star is lost.
    void ForceTimeOver();
    /// Shows another time until the next second.
    void SetCurrentTime(int i_Seconds);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void ApplicationFocused(bool isFocused) override { m_IsAway = !isFocused; }

private:
    Routine UnpauseLater(PauseLocation location, float delay);

    std::vector<PauseLocation> m_Pauses;
    bool m_GameStarted = false;
    bool m_GameEnded = false;
    bool m_IsAway = false;
    int m_TimeForStar = 0;
    int m_LastTick = 0;
    float m_GameTimer = 0;
};

}  // namespace voyage
