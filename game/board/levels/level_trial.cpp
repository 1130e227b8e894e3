/*
 * Fills a plan for one level from the balance tables and plays it through with PlainLevel. Both
 * constructors copy the layout or challenge into m_Plan and let Tune add the rest; Suppose may
 * then replace the tuning alone. Play leaves the plan as it is, so one trial can be played many
 * times, and GetClearRate counts the wins of such games.
 */
#include "game/board/levels/level_trial.h"

#include <utility>

#include "game/board/levels/tuning_manager.h"
#include "game/economy/boosters/booster_data.h"
#include "game/economy/boosters/power_up_data.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/player_group.h"

namespace voyage {

LevelTrial::LevelTrial(int world, int level, bool isAirport, const LevelCardInfos& layout) : m_Plan(layout) {
    Tune(world, level, isAirport);
}

LevelTrial::LevelTrial(int world, const LevelInfos& challenge) : m_Plan(challenge) {
    Tune(world, challenge.m_Index, false);
}

void LevelTrial::Tune(int world, int level, bool isAirport) {
    const auto manager = TuningManager::Instance();
    TuningGame game;
    game.LoadValues();
    m_Plan.m_Tuning = {manager->GetLevelTuning(world, level, isAirport), game, {}};
    if (const auto* objective =
            LeanplumManager::Instance()->GetAirportChallenge(m_Plan.m_Tuning.Level().m_ChallengeName);
        objective && isAirport)
        m_Plan.m_Objective = *objective;
    m_Plan.m_Zones = manager->Zones();
    m_Plan.m_BonusCards = BonusCards::Load();
    // Pairs compare the world first, so the level counts only within the same world: world 3,
    // level 1 has reached an unlock at world 2, level 20.
    const auto hasReached = [here = std::pair(world, level)](int unlockWorld, int unlockLevel) {
        return here >= std::pair(unlockWorld, unlockLevel);
    };
    m_Plan.m_Specials = {manager->GetSpecialTuningForGroup(PlayerGroup::Group10),
                         hasReached(PowerUpData::DEFUSE_UNLUCK_WORLD, PowerUpData::DEFUSE_UNLUCK_LEVEL),
                         hasReached(PowerUpData::FLYBY_UNLUCK_WORLD, PowerUpData::FLYBY_UNLUCK_LEVEL),
                         hasReached(PowerUpData::JOKER_UNLUCK_WORLD, PowerUpData::JOKER_UNLUCK_LEVEL)};
}

// Changes a copy of the level's record, so the tables keep their own pile. The zones, bonus cards
// and special cards set by Tune stay.
void LevelTrial::Suppose(int houseCards, int attempt) {
    TuningLevel level = m_Plan.m_Tuning.Level();
    level.m_HouseCard = houseCards;
    TuningGame game;
    game.LoadValues();
    m_Plan.m_Tuning = {level, game, {.m_Count = attempt}};
}

LevelTrial::Game LevelTrial::Play(float slips, int mostPurchases) const {
    Dealer dealer;
    PlainLevel level(m_Plan, dealer);
    int purchases = 0;
    PlainLevel::End end = level.PlayToTheEnd(slips);
    // With mostPurchases at 2, a player who runs out three times buys twice, and the third end
    // stands.
    for (; end == PlainLevel::End::OUT_OF_CARDS && purchases < mostPurchases; ++purchases) {
        level.BuyCards(BoosterData::ExtraCard_Amount);
        end = level.PlayToTheEnd(slips);
    }
    return {end, purchases, level.GetTally()};
}

float LevelTrial::GetClearRate(int games) const {
    int won = 0;
    for (int i = 0; i < games; ++i)
        won += Play().m_End == PlainLevel::End::WON;
    return static_cast<float>(won) / static_cast<float>(games);
}

}  // namespace voyage
