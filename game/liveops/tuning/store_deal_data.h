#pragma once

#include <string>
#include <vector>

#include "game/economy/rewards/reward.h"

namespace voyage {

/// What remote variables say of one of the two deals at the top of the store. The store fills it.
struct StoreDealData {
    bool m_IsEnabled = false;
    std::string m_ImageURL;
    bool m_ImageTemplateOverride = false;  ///< the picture stands in place of the list of rewards
    std::string m_PackBundle;
    std::vector<Reward> m_Rewards;  ///< the same, read
    std::string m_TrackingUID;
    float m_CoinsMultiplier = 0;  ///< above 1 the smaller amount is shown crossed out
    std::string m_PriceProductIDAndroid;
    std::string m_PriceProductIDApple;
    std::string m_Title;
    std::string m_RibbonText;
    std::string m_RibbonColor;
};

}  // namespace voyage
