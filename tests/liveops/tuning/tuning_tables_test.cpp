/*
 * Covers the balance tables from three sides. The first test builds cost tables in memory and
 * looks up tiers that have no entry. TuningFilesTest writes its own content and sends paths as the
 * service would, to see which file ends up in force. BalanceTest runs on the shipped content and
 * checks that each level and city has usable values.
 */
#include "game/liveops/tuning/tuning_tables.h"

#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_readers.h"
#include "game/player/level_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/core/game_fixture.h"
#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

using Prices = std::vector<std::pair<const char*, int>>;

TEST(TuningTablesTest, PricesOfATierWithoutItsOwn) {
    const Prices cities{{"3", 30}, {"1", 10}, {"2.5", 25}}, parts{{"2.1", 21}, {"1.5", 15}, {"1.1", 11}},
        many{{"10", 100}, {"2", 20}, {"2.1", 21}};
    // A tier takes the nearest entry below it, so "2.7" gets 2.5 and "1.3" gets 1.1, not 1.5. "2"
    // gets 2.5, which shares its whole number, rather than the lower 1. Below all entries the
    // lowest serves, and an empty table gives 0. Tiers compare as numbers: for "9" the entry "10"
    // is too high, though as text it would sort first.
    const std::tuple<Prices, const char*, int> cases[] = {
        {cities, "2.5", 25}, {cities, "2.7", 25}, {cities, "0.4", 10}, {cities, "9", 30}, {cities, "2", 25},
        {cities, "", 10},    {parts, "2.3", 21},  {parts, "1.3", 11},  {many, "9", 21},   {{}, "1", 0}};
    for (const auto& [prices, tier, price] : cases) {
        TierTable<TuningCost> table;
        for (const auto& [name, play] : prices) {
            auto& entry = table.m_Tiers.emplace_back();
            entry.m_Tier = name;
            entry.m_Value.m_Play = play;
        }
        TuningTables tables;
        tables.SetCosts(table);
        EXPECT_EQ(tables.GetCost(tier).m_Play, price) << tier;
    }
}

/// A game whose content is only what the test writes: in the package a game costs 100, in delivered files 200 and 300.
class TuningFilesTest : private ContentFiles, public EngineTest {
protected:
    // ContentFiles stands first among the bases, so it is built before the engine and destroyed
    // after it.
    TuningFilesTest() : EngineTest(EngineOptions()) {
        RegisterGameComponents(m_Engine->Types());
        // No variables are shipped, so the path of the cost table comes only from what a test
        // sends.
        Write("liveops/variables.json", "{}");
        Write("tuning/Leanplum/CostsTuning.json", PriceTable("1", 100));
        Write("liveops/files/new prices.json", PriceTable("1", 200));
        Write("liveops/files/newer.json", PriceTable("1", 300));
        // Without its opening brace the table is no longer valid JSON. Each file has its own
        // price, so a wrong result tells which file was read.
        Write("liveops/files/broken.json", PriceTable("1", 400).substr(1));
        Write("liveops/files/no_tier.json", PriceTable("a", 500));
        Write("liveops/files/empty.json", "");
        Write("liveops/files/no_root.json", "{}");
        // A good table, but outside the folder for delivered files. A price of 600 would mean that
        // "../" had led out of it.
        Write("liveops/outside.json", PriceTable("1", 600));
    }
    static std::string PriceTable(const std::string& tier, int price) {
        return R"({"m_Tiers": [{"m_Tier": ")" + tier + R"(", "m_Cost": {"m_Play": )" + std::to_string(price) + "}}]}";
    }
    /// What a game costs after the service has sent this path.
    int PriceWith(const char* path) {
        // Fetched before the change, so that the manager exists when the path arrives.
        const auto manager = LeanplumManager::Instance();
        LiveOperations::Get().Change("Economy.Costs", path);
        Frames(3);
        // A file that cannot be used must also end the download, or the game would go on waiting
        // for it.
        EXPECT_FALSE(manager->IsDownloadInProgress());
        return manager->GetTuningCost("1").m_Play;
    }
    static constexpr const char* UNUSABLE[] = {"broken.json",  "no_tier.json", "empty.json",
                                               "no_root.json", "missing.json", "../outside.json"};
};

TEST_F(TuningFilesTest, PackagedTableInPlaceOfAnUnusableOne) {
    for (const char* path : UNUSABLE)
        EXPECT_EQ(PriceWith(path), 100) << path;
}

TEST_F(TuningFilesTest, UnusableFilesChangeNothing) {
    EXPECT_EQ(PriceWith("new prices.json"), 200);
    // The last good table stays in force, so the price is still 200 and does not fall back to the
    // packaged 100.
    for (const char* path : UNUSABLE)
        EXPECT_EQ(PriceWith(path), 200) << path;
    EXPECT_EQ(PriceWith("newer.json"), 300);
    EXPECT_EQ(PriceWith(""), 100);  // taken back
}

class BalanceTest : public GameTest {
protected:
    BalanceTest() {
        // The manager puts the balance into the level data during these frames. Without them the
        // levels would still lack it.
        LeanplumManager::Instance();
        Frames(3);
    }
    // Bound before the constructor body runs. As a reference it still shows the values filled in
    // afterwards.
    std::vector<WorldInfos>& m_Worlds = LevelManager::Instance()->m_LevelData.m_WorldInfos;
};

TEST_F(BalanceTest, NoLevelGetsAPileThatIsTooLarge) {
    // The number fits an int, so parsing accepts it, and the reader itself has to refuse it.
    const auto table = Json::Parse(R"({"m_Name": "Paris", "m_Levels": [{"m_HouseCard": 2000000000}]})");
    TuningTables tables;
    EXPECT_THROW(TuningReaders::ReadNormalLevels(*table, tables), std::runtime_error);
}

TEST_F(BalanceTest, EveryLevelIsTuned) {
    const auto manager = LeanplumManager::Instance();
    for (const WorldInfos& world : m_Worlds)
        for (const bool isAirport : {false, true})
            for (const LevelInfos& level : world.GetLevelInfos(isAirport)) {
                const std::string where =
                    world.m_Name + (isAirport ? " landmark " : " ") + std::to_string(level.m_Index);
                // The dot matters: without it, a tier of city 10 would pass for city 1.
                EXPECT_TRUE(level.m_Tier.starts_with(std::to_string(world.m_Index) + ".")) << where;
                EXPECT_GT(level.m_ScoreForStar, 0) << where;
                EXPECT_GT(level.m_TimeForStar, 0) << where;
                EXPECT_GT(manager->GetTuningCost(level.m_Tier).m_Play, 0) << where;
                EXPECT_GT(manager->GetTuningGain(level.m_Tier).m_MatchBase, 0) << where;
                // A level may have no challenge, but a name that is given must lead to one.
                EXPECT_TRUE(level.m_ChallengeName.empty() || manager->GetAirportChallenge(level.m_ChallengeName))
                    << where;
            }
}

TEST_F(BalanceTest, EveryCityGivesItsRewards) {
    const auto manager = LeanplumManager::Instance();
    for (const WorldInfos& world : m_Worlds) {
        const std::string tier = std::to_string(world.m_Index) + ".1";
        EXPECT_GT(manager->GetTuningDailyRewards(tier).m_Bonus, 0) << tier;
        EXPECT_GT(manager->GetTuningTravelBonus(tier).m_CityStarBonus, 0) << tier;
        EXPECT_EQ(manager->GetTuningAirportRewards(tier).m_Rewards.size(), 5u) << tier;
        // ASSERT ends the test here, so the loop below only runs over a complete list.
        ASSERT_EQ(world.m_Rewards.size(), 6u) << tier;
        for (const auto& souvenir : world.m_Rewards)
            EXPECT_NE(souvenir.front().m_RewardType, Reward::REWARD_TYPE::none) << tier;
    }
}

}  // namespace
}  // namespace voyage
