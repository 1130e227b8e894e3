#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/liveops/tuning/airport_challenge.h"
#include "game/liveops/tuning/sort_tier.h"
#include "game/liveops/tuning/tier_table.h"
#include "game/liveops/tuning/tuning_airport_rewards.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/liveops/tuning/tuning_daily_reward.h"
#include "game/liveops/tuning/tuning_gain.h"
#include "game/liveops/tuning/tuning_travel_bonus.h"

namespace voyage {

class LiveOperations;
class RemoteVariables;
struct TuningFile;

/// Keeps the balance of the game in force: one file for each table, delivered by the live-operations service or else
/// the one that came with the game. Holds what goes by the tier of a level; the other tables go to the managers that
/// they are for. Lives as long as the manager that owns it.
class TuningTables {
public:
    /// Reads what may have changed. A delivered file that is missing or damaged changes nothing.
    void Refresh(const RemoteVariables& variables, const LiveOperations& service);
    /// For the content check: the delivered files that can't be used, and why. Puts the others in force.
    std::vector<std::string> FindFaults(const RemoteVariables& variables, const LiveOperations& service);

    /// A tier without prices of its own has those of the one before it, and what comes before all has those of the
    /// first.
    TuningCost GetCost(const std::string& tier) const;
    TuningGain GetGain(const std::string& tier) const;
    // These three go by the first number of the tier.
    TuningDailyReward GetDailyReward(const std::string& tier) const;
    TuningAirportRewards GetAirportRewards(const std::string& tier) const;
    TuningTravelBonus GetTravelBonus(const std::string& tier) const;
    const AirportChallenge* GetAirportChallenge(const std::string& name) const;

    void SetCosts(const TierTable<TuningCost>& costs);
    TierTable<TuningGain> m_Gains;
    TierTable<TuningDailyReward> m_DailyRewards;
    TierTable<TuningAirportRewards> m_AirportRewards;
    TierTable<TuningTravelBonus> m_TravelBonuses;
    std::vector<AirportChallenge> m_AirportChallenges;

    /// Texts of the files that the service delivered, by their variable.
    std::map<std::string, std::string> m_DeliveredTexts;

private:
    enum class Source { PACKAGE, SERVICE };
    struct CostTier {
        SortTier m_Tier;
        TuningCost m_Cost;
    };

    bool UseDelivered(const TuningFile& file, const std::string& path, const std::optional<std::string>& text);
    void UsePackaged(const TuningFile& file);

    std::vector<CostTier> m_Costs;            ///< in the order of the tiers
    std::map<std::string, Source> m_Sources;  ///< of the tables in force, by their variable
};

}  // namespace voyage
