/*
 * Obstacle puts events to the rule, asks DelayOfRemoval if the obstacle is done, and then calls
 * OnChanged. The overrides here add sounds, effects and timing to what the rule has decided.
 */
#pragma once

#include "game/board/obstacles/obstacle.h"

namespace voyage {

// Obstacles that hide their card, and the flowers and stamps that take some of them away.

class ObstacleBox : public Obstacle {
public:
    std::string GetFXName() const override;

protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

class ObstacleBaggage : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;

private:
    // The count at the last change, by which OnChanged tells bags that leave from bags that
    // return.
    int m_BagsShown = 0;
};

class ObstacleVine : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;
};

class ObstacleFlower : public Obstacle {};

class ObstaclePassport : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;
};

class ObstacleStamp : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

}  // namespace voyage
