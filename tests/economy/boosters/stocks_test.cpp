/*
 * Checks the stocks of power-ups and boosters without any window: how numbers change, what the
 * journey unlocks, and how saved sections are read and written. Uses are also counted on the game
 * board manager, so some tests read their result there and not from the stock.
 */
#include <set>

#include "engine/data/json.h"
#include "game/board/table/game_board_manager.h"
#include "game/economy/boosters/booster_data.h"
#include "game/economy/boosters/power_up_data.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using BoosterType = BoosterData::BoosterType;
using PowerUpType = PowerUpData::PowerUpType;

class StocksTest : public LevelTest {};

TEST_F(StocksTest, PowerUpsNeverGoBelowNothing) {
    PowerUpData powerUps;
    int changes = 0;
    powerUps.m_PowerUpDataChanged.Add({m_Levels.Get(), [&] { ++changes; }});
    // Fetched for its own sake ahead of the changes, since the use is counted on this instance.
    GameBoardManager::Instance();
    powerUps.ChangePowerUpNumber(PowerUpType::Joker, 1, "coin_spend");
    // Takes three from a stock of one: it stops at 0, and the use is counted as 1. The gain before
    // it is not a use, though both report a change.
    powerUps.ChangePowerUpNumber(PowerUpType::Joker, -3, "in_level");
    EXPECT_EQ(powerUps.GetPowerUpNumber(PowerUpType::Joker), 0);
    EXPECT_EQ(changes, 2);
    EXPECT_EQ(GameBoardManager::Instance()->PwrUpUsed, 1);
}

TEST_F(StocksTest, PowerUpsAppearOnTheJourney) {
    const PowerUpData powerUps;
    // Sets the progress and then tests each type against the set, so a type unlocked too early
    // fails as well as one that is missing. None is in no set and must stay locked.
    const auto check = [&](int world, int level, std::set<PowerUpType> unlocked) {
        m_Data.m_WorldProgression = world;
        World(world).SetLevelProgression(level);
        for (const auto type :
             {PowerUpType::None, PowerUpType::Joker, PowerUpType::Defuse, PowerUpType::FlyBy, PowerUpType::BankSlot})
            EXPECT_EQ(powerUps.IsPowerUpUnlocked(type), unlocked.contains(type))
                << world << "." << level << " " << static_cast<int>(type);
    };
    check(1, 3, {});
    check(1, 4, {PowerUpType::Joker});
    check(1, 40, {PowerUpType::Joker, PowerUpType::Defuse});
    // Level 1 is lower than the 4 that unlocked the joker, but the world counts first: what the
    // first world unlocked stays unlocked.
    check(2, 1, {PowerUpType::Joker, PowerUpType::Defuse, PowerUpType::BankSlot});
    check(2, 11, {PowerUpType::Joker, PowerUpType::Defuse, PowerUpType::BankSlot, PowerUpType::FlyBy});
}

TEST_F(StocksTest, BoostersForTheNextLevel) {
    BoosterData boosters;
    boosters.SetActive(BoosterType::ExtraCard, true);
    boosters.SetActive(BoosterType::Foretelling, true);
    // The list follows the order of the types and not the order of activation.
    EXPECT_EQ(boosters.GetActivatedBoostersList(), (std::vector{BoosterType::Foretelling, BoosterType::ExtraCard}));
    const auto board = GameBoardManager::Instance();
    boosters.ChangeBoosterNumber(BoosterType::ExtraTime, -1, "pre_level");
    boosters.ChangeBoosterNumber(BoosterType::ExtraCard, -1, "pre_level");
    // Two boosters were used, but this counter is for extra time alone.
    EXPECT_EQ(board->ExtraTimeUsed, 1);
}

TEST_F(StocksTest, SectionsKeepWhatTheyLack) {
    BoosterData boosters;
    // The older format comes as text, and its 1.9 is cut to 1.
    boosters.DeserializeV1(R"({"BoosterForetelling":1.9,"BoosterExtraTime":2})");
    // Names only one booster. The others keep their numbers, so Foretelling is still 1 afterwards.
    boosters.DeserializeV2(Json::Object({{"BoosterExtraTime", 3}}));
    EXPECT_EQ(boosters.Serialize().Write(),
              R"({"BoosterForetelling":1,"BoosterScoreMultiplier":0,"BoosterExtraTime":3,"BoosterExtraCard":0})");
    PowerUpData powerUps;
    powerUps.DeserializeV2(Json::Object({{"PowerUpFlyBy", 4}}));
    EXPECT_EQ(powerUps.Serialize().Write(),
              R"({"PowerUpJoker":0,"PowerUpDefuse":0,"PowerUpFlyBy":4,"PowerUpBankSlot":0})");
    powerUps.Reset();
    EXPECT_FALSE(powerUps.HasPowerUp(PowerUpType::FlyBy));
}

}  // namespace
}  // namespace voyage
