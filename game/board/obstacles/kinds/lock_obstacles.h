/*
 * Locks on a card that go by suit or colour. The two suit obstacles share sounds and a delay
 * through ObstacleBaseSuit, whose OnChanged their overrides must call themselves; the colour lock
 * stands apart.
 */
#pragma once

#include "game/board/obstacles/obstacle.h"
#include "game/board/rules/obstacles/lock_rules.h"

namespace voyage {

/// Base of the locks that want suits.
class ObstacleBaseSuit : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;
    // Read from the rule at each call, so within OnChanged it gives the locks after the change.
    // The rule must be a LockRule.
    const LockRule::Locks& Closed() const { return RuleAs<LockRule>().Closed(); }
};

class ObstacleSuit : public ObstacleBaseSuit {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

class ObstacleChangingSuit : public ObstacleBaseSuit {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

class ObstacleColor : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
};

}  // namespace voyage
