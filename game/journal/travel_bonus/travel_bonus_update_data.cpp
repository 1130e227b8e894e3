/*
 * Works out afresh, from how far each world is completed and from the remote tuning, how many
 * coins the meter gains for good and which cities are listed as sources.
 */
#include "game/journal/travel_bonus/travel_bonus_update_data.h"

#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_travel_bonus.h"
#include "game/player/clamped_sum.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// The tier of the world's last level of that kind picks the tuning; a world without one gets the
// default values.
TuningTravelBonus TuningOf(const WorldInfos& world, bool isAirport) {
    const LevelInfos* last = world.GetLastLevelInfos(isAirport);
    return last ? LeanplumManager::Instance()->GetTuningTravelBonus(last->m_Tier) : TuningTravelBonus();
}

}  // namespace

void TravelBonusUpdateData::UpdatePermanentIncrease() {
    m_PermanentIncrease = 0;
    m_BonusSources.clear();
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        const TuningTravelBonus city = TuningOf(world, false), landmark = TuningOf(world, true);
        int coins = world.IsWorldCompleted() ? city.m_CityCompletionBonus : 0;
        if (world.IsFullyCompleted(false))
            coins = ClampedSum(coins, city.m_CityStarBonus);
        if (world.IsAirportCompleted())
            coins = ClampedSum(coins, landmark.m_AirportCompletionBonus);
        // Coins of a world that isn't completed still count in the total, but it is not listed.
        if (world.IsWorldCompleted() && coins > 0)
            m_BonusSources.push_back({world.GetTravelBonusName(), coins});
        if (world.IsFullyCompleted(true))
            coins = ClampedSum(coins, landmark.m_AirportStarBonus);
        m_PermanentIncrease = ClampedSum(m_PermanentIncrease, coins);
    }
}

}  // namespace voyage
