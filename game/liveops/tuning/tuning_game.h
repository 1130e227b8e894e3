#pragma once

#include <string>

namespace voyage {

/// Settings of the deal that hold for all levels. The values are those of the remote variables when they were last
/// loaded.
struct TuningGame {
    int m_StartingRandomOffsetTrigger = 0;
    int m_IncreaseRandomOffsetTrigger = 0;
    std::string m_RandomOffsetTriggerAmount;
    int m_ATWLevelCardInflation = 0;
    int m_AvoidMatchHouseEnhancementPerc = 0;
    int m_AvoidMatchLevelEnhancementPerc = 0;
    bool m_ATWTargetCardOffsetReduction = false;

    void LoadValues();
};

}  // namespace voyage
