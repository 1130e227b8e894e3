/*
 * Checks how the travel bonus grows with the clock, what boosters do to it and what collecting
 * pays. The tests hold the device clock and move it by hand, so hours pass without a frame. The
 * amount is worked out from the clock at a refresh, which is why Coins refreshes before it reads.
 */
#include "game/core/managers/message_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/liveops/tuning/tuning_travel_bonus.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

using Booster = TravelBonusManager::Booster;

/// An empty meter that takes an hour for 5,000 coins; doubling lasts an hour, hurrying two.
class TravelBonusTest : public MapTest {
protected:
    TravelBonusTest() {
        // Holds the clock at m_Now before anything is timed. ResetData comes last so that the
        // meter starts empty under the values just set.
        Wait(0);
        Set("Replenish.Max", 5000);
        Set("Replenish.Duration", "1h,0m");
        Set("Booster.Double.Duration", "1h,0m");
        Set("Booster.Timer Reduce.Duration", "2h,0m");
        m_Bonus->ResetData();
    }
    void Set(const std::string& key, const Json& value) {
        LiveOperations::Get().Change("Economy.Travel Bonus." + key, value);
        Frames(3);
        MessageManager::Broadcast(LeanplumManager::VARIABLES_CHANGED_MESSAGE);
    }
    /// Without a frame, as if the game were closed.
    void Wait(double minutes) { DeviceClock::Hold(m_Now = m_Now + TimeSpan::FromMinutes(minutes)); }
    int Coins() {
        m_Bonus->RefreshTravelBonusData();
        return m_Bonus->TravelBonusData().m_Bonus;
    }
    double MinutesLeft() { return m_Bonus->GetTimeLeftToCollect().TotalSeconds() / 60; }

    DateTime m_Now{2026, 3, 2, 10, 0, 0, DateKind::UTC};
    Ref<TravelBonusManager> m_Bonus = TravelBonusManager::Instance();
};

TEST_F(TravelBonusTest, FillsWithTime) {
    struct Case {
        int m_Rate, m_Minutes, m_Coins, m_MinutesLeft;
    };
    // At 100 % half an hour gives half of 5,000, and longer waits stop at the maximum. A clock set
    // back gives nothing and asks for the whole hour again. At 50 % the hour still ends the wait,
    // with just 2,500, and at 200 % the meter is full after half an hour.
    for (const auto& [rate, minutes, coins, left] : {Case{100, 30, 2500, 30},
                                                     {100, 600, 5000, 0},
                                                     {100, -30, 0, 60},
                                                     {50, 60, 2500, 0},
                                                     {200, 30, 5000, 0},
                                                     {0, 60, 0, 0}}) {
        SCOPED_TRACE(std::to_string(rate) + " % after " + std::to_string(minutes));
        Set("Replenish.Rate", rate);
        m_Bonus->ResetData();
        Wait(minutes);
        EXPECT_EQ(Coins(), coins);
        EXPECT_EQ(MinutesLeft(), left);
    }
}

TEST_F(TravelBonusTest, BoosterAndFilmEachDoubleThePayout) {
    PlayerData& player = Player();
    player.SetCoinsValue(0);
    m_Bonus->AddBooster(Booster::Full);  // before any refresh
    m_Bonus->AddBooster(Booster::Double);
    // The second one adds an hour instead of doubling again. The payout is 5,000 * 2 * 2 = 20,000,
    // from one booster and the film, and the doubling ends after 120 minutes.
    m_Bonus->AddBooster(Booster::Double);
    m_Bonus->CollectBonus(true, false);
    EXPECT_EQ(player.Coins(), 20000);
    EXPECT_EQ(Coins(), 0);
    Wait(119);
    EXPECT_EQ(Coins(), 10000);
    Wait(1);
    EXPECT_EQ(Coins(), 5000);
}

TEST_F(TravelBonusTest, AFullOneThatIsWonBesideAFullOneIsNotLost) {
    PlayerData& player = Player();
    player.SetCoinsValue(0);
    int shown = 0;
    GameDataManager::Instance()->m_CoinsChangeCallback.Add({m_Bonus.Get(), [&](int coins) { shown = coins; }});
    Wait(90);
    // The meter is full after 90 minutes, so the old 5,000 are paid out and the booster fills it
    // again.
    m_Bonus->AddBooster(Booster::Full);
    Seconds(5);
    EXPECT_EQ(player.Coins(), 5000);
    EXPECT_EQ(shown, 5000);
    EXPECT_EQ(Coins(), 5000);
}

TEST_F(TravelBonusTest, KeepsItsShareWhenTheHurryEnds) {
    m_Bonus->AddBooster(Booster::TimeReduce);
    EXPECT_EQ(Coins(), 5000);
    Wait(105);
    m_Bonus->CollectBonus(false, false);
    // The hurry has 15 of its 120 minutes left and fills at double speed, which makes half the
    // meter. The other half takes 30 minutes at the normal pace. Another 30 minutes on, 15 of them
    // hurried, the meter stands at 50 % + 25 %, so 3,750.
    EXPECT_EQ(MinutesLeft(), 15 + 30);  // the first half of it in a hurry
    m_Bonus->DeserializeV2(m_Bonus->Serialize());
    Wait(15 + 15);
    Frames(1);
    EXPECT_EQ(MinutesLeft(), 15);
    EXPECT_EQ(Coins(), 3750);
}

TEST_F(TravelBonusTest, ABoosterLastsNoLongerForAClockThatRanFast) {
    Wait(1'000'000);
    m_Bonus->AddBooster(Booster::Double);
    const Json saved = m_Bonus->Serialize();
    Wait(-1'000'000);
    // The saved end lies a million minutes ahead of the corrected clock. Loading must cut it down
    // to the booster's own hour.
    m_Bonus->DeserializeV2(saved);
    EXPECT_TRUE(m_Bonus->CheckForActiveBooster(Booster::Double));
    Wait(60);
    EXPECT_FALSE(m_Bonus->CheckForActiveBooster(Booster::Double));
}

TEST_F(TravelBonusTest, EachCityIsNamedWithItsOwnCoins) {
    Win(World(1), 1, World(1).LevelCount(false));
    m_Data.UnlockAllLevels(&World(2), true, 0, false);
    const auto tuningOf = [&](int world) {
        return LeanplumManager::Instance()->GetTuningTravelBonus(World(world).GetLastLevelInfos(false)->m_Tier);
    };
    const int paris = tuningOf(1).m_CityCompletionBonus;
    const int rio = tuningOf(2).m_CityCompletionBonus + tuningOf(2).m_CityStarBonus;
    // A full meter plus both cities. Paris was won without the star bonus, while Rio brings both
    // of its bonuses; the meter's own 5,000 are not listed as a source.
    m_Bonus->ForceTimeLeft(0);
    EXPECT_EQ(Coins(), 5000 + paris + rio);
    const auto& sources = m_Bonus->TravelBonusData().m_BonusSources;
    ASSERT_EQ(sources.size(), 2u);
    EXPECT_EQ(sources[0].m_CoinAmount, paris);
    EXPECT_EQ(sources[1].m_WorldName, "Rio");
    EXPECT_EQ(sources[1].m_CoinAmount, rio);
}

}  // namespace
}  // namespace voyage
