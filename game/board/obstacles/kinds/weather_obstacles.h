#pragma once

#include "game/board/obstacles/obstacle.h"

namespace voyage {

// What hangs over a card from above.

class ObstacleCloud : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

/// The board moves the winds one after the other, and an undo puts them back.
class ObstacleWindy : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

class ObstacleStorm : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;
};

/// The board darkens all else as long as one is on.
class ObstacleSpotlight : public Obstacle {
public:
    void HideObstacle(bool i_Hide) override;
    void UnRegister() override;

protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

}  // namespace voyage
