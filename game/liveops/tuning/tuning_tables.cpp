/*
 * Answers what a level's tier costs, pays and brings. Costs are kept sorted so that a gap can
 * borrow from the tier before it; the other tier tables need a match and give default values
 * without one. Apart from challenges, results are copies that outlast a refresh.
 */
#include "game/liveops/tuning/tuning_tables.h"

#include <algorithm>

namespace voyage {
namespace {

template <class T>
T FindOrMake(const TierTable<T>& table, std::string_view tier) {
    const T* found = table.Find(tier);
    return found ? *found : T();
}

// "3.12" becomes "3"; a tier without a dot stays whole, since substr then takes everything.
std::string_view City(std::string_view tier) {
    return tier.substr(0, tier.find('.'));
}

}  // namespace

void TuningTables::SetCosts(const TierTable<TuningCost>& costs) {
    std::vector<CostTier> sorted;
    for (const auto& tier : costs.m_Tiers) {
        CostTier cost{SortTier(tier.m_Tier), tier.m_Value};
        const auto isNotAfter = [&](const CostTier& other) { return other.m_Tier.CompareTo(cost.m_Tier) <= 0; };
        // Searches from the back for the last tier that isn't after the new one; base() points
        // just behind it. With 1.1 and 1.3 present, 1.2 goes before 1.3. Equal tiers keep their
        // order in the file.
        const auto place = std::find_if(sorted.rbegin(), sorted.rend(), isNotAfter);
        sorted.insert(place.base(), std::move(cost));
    }
    m_Costs = std::move(sorted);
}

TuningCost TuningTables::GetCost(const std::string& tier) const {
    const auto isSame = [&](const CostTier& cost) { return cost.m_Tier.StringNumbers == tier; };
    // From the back, so the last of several equal tiers wins.
    if (const auto exact = std::find_if(m_Costs.rbegin(), m_Costs.rend(), isSame); exact != m_Costs.rend())
        return exact->m_Cost;
    if (m_Costs.empty())
        return {};
    if (tier.empty())
        return m_Costs.front().m_Cost;
    const SortTier wanted(tier);
    const auto isAfter = [&](const CostTier& cost) { return cost.m_Tier.CompareTo(wanted) > 0; };
    const auto next = std::find_if(m_Costs.begin(), m_Costs.end(), isAfter);
    // With tiers 1.1 and 1.5, a wanted 1.3 finds 1.5 and takes the one before it, 1.1. Past the
    // last tier, next is the end and the last one is taken.
    return next == m_Costs.begin() ? next->m_Cost : std::prev(next)->m_Cost;
}

TuningGain TuningTables::GetGain(const std::string& tier) const {
    return FindOrMake(m_Gains, tier);
}
TuningDailyReward TuningTables::GetDailyReward(const std::string& tier) const {
    return FindOrMake(m_DailyRewards, City(tier));
}
TuningAirportRewards TuningTables::GetAirportRewards(const std::string& tier) const {
    return FindOrMake(m_AirportRewards, City(tier));
}
TuningTravelBonus TuningTables::GetTravelBonus(const std::string& tier) const {
    return FindOrMake(m_TravelBonuses, City(tier));
}

// The last challenge of that name wins; an unknown name gives null. The pointer leads into the
// table and holds only until the challenges are read again.
const AirportChallenge* TuningTables::GetAirportChallenge(const std::string& name) const {
    const auto found = std::find_if(m_AirportChallenges.rbegin(), m_AirportChallenges.rend(),
                                    [&](const AirportChallenge& challenge) { return challenge.m_Name == name; });
    return found == m_AirportChallenges.rend() ? nullptr : &*found;
}

}  // namespace voyage
