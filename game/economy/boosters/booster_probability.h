#pragma once

#include <vector>

#include "game/economy/rewards/reward.h"

namespace voyage {

/// One of the things that a video before a level may bring, with its weight in the draw.
struct BoosterProbability {
    std::vector<Reward> m_Rewards;
    int m_Chance = 0;
};

}  // namespace voyage
