#pragma once

#include "game/board/rules/objectives/level_challenge_base.h"

namespace voyage {

/// So many cards without a draw. Clouds, wind, boxes and colour locks neither count nor break the streak.
class StreakChallenge : public LevelChallengeBase {
public:
    explicit StreakChallenge(int amount) : m_TargetStreakAmount(amount) {}

    int Steps() const override { return m_TargetStreakAmount; }
    int ProgressAfter(int progress, const PlayedCard& card) const override;
    std::string GetDescription() const override;

private:
    int m_TargetStreakAmount;
};

}  // namespace voyage
