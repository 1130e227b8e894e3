#pragma once

#include <string>
#include <vector>

#include "game/liveops/tuning/lp_pack_data.h"

namespace voyage {

class Json;

/// A pack's promise of rewards for so many days, or one day of it that waits in the inbox.
struct AnnuityData {
    /// "Day 2 of 7"
    std::string GetInboxMessage() const;
    Json Serialize() const;
    /// Throws when it is damaged.
    static AnnuityData Deserialize(const Json& i_Data);

    int m_ID = 0;
    std::vector<Reward> m_DailyRewards;
    int m_RemainingDays = 0;  ///< of a day that waits: itself included
    int m_TotalDays = 0;
    LP_PackID m_PackID = LP_PackID::None;
};

}  // namespace voyage
