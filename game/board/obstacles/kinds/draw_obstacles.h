#pragma once

#include "engine/base/per_run.h"
#include "game/board/obstacles/obstacle.h"

namespace voyage {

// Obstacles that change with every draw.

class ObstacleCalendar : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

class ObstacleCycling : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

/// Its card turns with every draw, but always ends face up: the back that the player sees belongs to the obstacle.
class ObstacleFlipping : public Obstacle {
public:
    bool TurnsItsCard() const override { return true; }
    void HideObstacle(bool i_Hide) override;

protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;

private:
    void ShowSide();
};

/// The bomb that counts the player's draws.
class ObstacleClock : public Obstacle {
public:
    /// One has run down in this level, and no special card saves the player any more.
    static inline PerRun<bool> m_BombWillExplode{false};

    int NumTurnUntilGameOver() const;

protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

}  // namespace voyage
