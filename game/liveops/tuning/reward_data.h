#pragma once

#include <string>

namespace voyage {

/// A reward as remote variables offer it, with the chance of drawing it.
struct RewardData {
    std::string m_Type;  ///< a word of `Reward::REWARD_TYPE`, exactly
    int m_Param = 0;     ///< the amount, or which deck or frame
    float m_Prob = 0;
    std::string m_UID;
};

}  // namespace voyage
