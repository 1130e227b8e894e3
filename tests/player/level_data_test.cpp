/*
 * Checks the game's real worlds for consistency, and then what follows from won levels: the next
 * level and city, sums of stars and rewards, daily counts and unlocks by the server. The tests win
 * levels through the fixture or set members directly. Where a derived state is wanted, they call
 * RefreshProgression, UpdateComingSoon or UpdateItemsState before they look at it. Indexes in
 * m_WorldInfos start at 0 while cities are numbered from 1, which World() bridges.
 */
#include "engine/draw/sprite.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

class LevelDataTest : public LevelTest {};

TEST_F(LevelDataTest, ContentIsWhole) {
    ASSERT_EQ(m_Data.m_WorldInfos.size(), 18u);
    int number = 0;
    for (const WorldInfos& world : m_Data.m_WorldInfos) {
        SCOPED_TRACE(world.m_Name);
        // Numbers run from 1 without a gap and in the order of the list; World(number) relies on
        // this when it takes the entry at number - 1.
        EXPECT_EQ(world.m_Index, ++number);
        // The name in the content has to be spelled like the City that the asset bundles use for
        // this number; a misspelt one would turn into None.
        EXPECT_EQ(AssetBundleUtility::GetAssetBundleCity(number, false),
                  EnumUtils::GetValueOrDefault(world.m_Name, AssetBundleUtility::City::None));
        for (const std::string& name : {world.GetName(false), world.GetName(true), world.GetTravelBonusName()})
            EXPECT_FALSE(name.empty());
        ASSERT_EQ(world.LevelCount(false), WorldInfos::LEVEL_PER_WORLD);
        ASSERT_EQ(world.LevelCount(true), WorldInfos::LEVEL_PER_AIRPORT);
        for (const bool isAirport : {false, true})
            for (int i = 0; i < world.LevelCount(isAirport); ++i) {
                const LevelInfos& level = world.GetLevelInfos(isAirport)[i];
                EXPECT_EQ(level.m_Index, i + 1);
                // Columns, sisters and obstacles come together or not at all: a level that has
                // just one of them fails one of these three checks.
                EXPECT_EQ(level.IsChallengeLevel(), !level.m_Columns.empty());
                EXPECT_EQ(level.IsChallengeLevel(), level.m_SisterCharactersFlag != 0);
                EXPECT_EQ(level.IsChallengeLevel(), !level.m_PossibleGameboardObstaclesList.empty());
            }
        const CollectionItem& collection = world.m_CollectionItem;
        EXPECT_TRUE(Sprite::Named(collection.m_CityPicture));
        ASSERT_EQ(collection.m_ItemsInfo.size(), 6u);
        int stars = 0;
        for (const ItemInfo& item : collection.m_ItemsInfo) {
            // The thresholds have to rise strictly, beginning above 0, so no two souvenirs open at
            // the same number of stars. The last threshold is compared below with what the city
            // can give.
            EXPECT_GT(item.m_UnlockAt, stars);
            stars = item.m_UnlockAt;
            EXPECT_TRUE(Sprite::Named(item.m_ItemPassport));
            EXPECT_TRUE(Sprite::Named(item.m_ItemWorldSelector));
        }
        EXPECT_LE(stars, world.GetMaxStarAmount(false));
    }
}

TEST_F(LevelDataTest, TheNextLevelFollowsTheLastOneWon) {
    m_Data.RefreshProgression();
    // Progression names what is to be played next, so it is 1 and not 0 for a new player.
    EXPECT_EQ(m_Data.m_WorldProgression, 1);
    EXPECT_EQ(World(1).GetLevelProgression(false), 1);

    Win(World(1), 1, 7);
    // Just the last level is won. The gap of 39 levels before it does not hold the progression
    // back, and it stays at 40 because there is no level 41.
    Win(World(2), 40, 40);
    m_Data.RefreshProgression();
    EXPECT_EQ(World(1).GetLevelProgression(false), 8);
    EXPECT_EQ(World(2).GetLevelProgression(false), 40);
}

TEST_F(LevelDataTest, ACompletedCityOpensTheNext) {
    Win(World(1), 1, 39);
    // RefreshProgression returns true just for the call that opens a city: not after 39 of 40
    // levels, and not again once the city is open.
    EXPECT_FALSE(m_Data.RefreshProgression());
    EXPECT_FALSE(World(2).IsWorldUnlocked());
    Win(World(1), 40, 40);
    EXPECT_TRUE(m_Data.RefreshProgression());
    EXPECT_TRUE(World(2).IsWorldUnlocked());
    EXPECT_EQ(m_Data.m_WorldProgression, 2);
    EXPECT_FALSE(m_Data.RefreshProgression());

    // Whoever was further on once stays there.
    World(5).FindLevel(1, false)->UnlockStar(StarFlag::ScoreStar);
    m_Data.RefreshProgression();
    EXPECT_EQ(m_Data.m_WorldProgression, 5);
}

TEST_F(LevelDataTest, SouvenirsOfACityBehindAClosedOneAreNoNews) {
    Win(World(4), 1, 40);
    World(4).UpdateItemsState();
    const auto countNews = [&] {
        // Has to run after a switch has changed and before the rewards are counted, since it
        // carries the switches over to the worlds.
        m_Data.UpdateComingSoon();
        SavedGame().UpdateRewardsAvailable(false);
        return SavedGame().RewardsAvailable();
    };
    EXPECT_GT(countNews(), 0);
    // Closing the third city closes the fourth behind it too, so the souvenirs won there no longer
    // count as news.
    LiveOperations::Get().Change("Worlds.3 - London Is Active", false);
    EXPECT_EQ(countNews(), 0);
}

TEST_F(LevelDataTest, LandmarksOpenInTheMiddleOfTheirCity) {
    const int needed = Remote<int>("Levels.Landmark Levels.Normal Levels Needed To Unlock");
    WorldInfos& rio = World(2);
    // Progression is the next level, one more than the number won. If 20 were needed, a
    // progression of 20 would mean 19 wins, and 21 would be the first to open the landmarks.
    rio.SetLevelProgression(needed);
    EXPECT_FALSE(rio.IsAirportUnlocked());
    rio.SetLevelProgression(needed + 1);
    EXPECT_TRUE(rio.IsAirportUnlocked());
    // A city that is coming soon keeps its landmarks closed even with all 40 levels won.
    rio.m_IsComingSoon = true;
    Win(rio, 1, 40);
    EXPECT_FALSE(rio.IsAirportUnlocked());
}

TEST_F(LevelDataTest, TheFirstCityIsAlwaysOpen) {
    m_Data.UpdateComingSoon();
    // Unlike the third city, the first one ignores its switch, and the second stays open behind
    // it.
    LiveOperations::Get().Change("Worlds.1 - Paris Is Active", false);
    m_Data.UpdateComingSoon();
    EXPECT_FALSE(World(1).m_IsComingSoon);
    EXPECT_FALSE(World(2).m_IsComingSoon);
}

TEST_F(LevelDataTest, CountsTheLevelsOfADay) {
    const DateTime evening(2017, 3, 12, 23, 59, 0, DateKind::UTC);
    const auto start = [&](DateTime now) {
        ServerTime::Initialize(static_cast<double>(now.UnixMilliseconds()));
        m_Data.OnGameStart();
        return m_Data.m_DailyCountStart;
    };
    // Starts at 23:59:00, then at 00:00:00, which still adds to the same day, then at 00:00:02.
    // The last one clears the counts of fails and wins and is itself the first start of the new
    // day.
    EXPECT_EQ(start(evening), 1);
    m_Data.OnGameFail();
    m_Data.OnGameCompleted(true);
    EXPECT_EQ(start(evening + TimeSpan::FromSeconds(60)), 2);  // midnight itself still belongs to the day
    EXPECT_EQ(m_Data.m_DailyCountFail + m_Data.m_DailyCountCompletedNew, 2);
    EXPECT_EQ(start(evening + TimeSpan::FromSeconds(62)), 1);
    EXPECT_EQ(m_Data.m_DailyCountFail + m_Data.m_DailyCountCompletedNew, 0);
}

TEST_F(LevelDataTest, SumsCountWhatIsOpen) {
    for (WorldInfos& world : m_Data.m_WorldInfos) {
        world.m_IsComingSoon = world.m_Index > 3;
        world.m_IsAirportActive = false;
    }
    Win(World(1), 1, 30);
    Win(World(4), 1, 40);
    // Three open cities of 40 levels make 120, and 30 wins are a quarter of them. The 40 wins in
    // the closed fourth city are left out. With three stars a level the most is 360. The value
    // 0.25 is exact as a float, so plain equality will do.
    EXPECT_EQ(m_Data.GetStarPerc(StarFlag::CompletionStar), 0.25f);
    EXPECT_EQ(m_Data.GetTotalStarAmount(-1), 30);
    EXPECT_EQ(m_Data.GetTotalStarAmount(2), 0);
    EXPECT_EQ(LevelData::GetMaxStarAmount(), 360);

    // The first decks and frames need no souvenir.
    EXPECT_EQ(m_Data.GetTotalRewardAmount(Reward::REWARD_TYPE::frame, -1), 4);
    EXPECT_EQ(m_Data.GetTotalRewardAmount(Reward::REWARD_TYPE::deck, -1), 3);
    // The reward belongs to the second souvenir. The 30 stars open two souvenirs once
    // UpdateItemsState has run, so the decks go from 3 to 4.
    World(1).m_Rewards[1][0] = Reward(Reward::REWARD_TYPE::deck, 7, 0);
    World(1).UpdateItemsState();
    EXPECT_EQ(m_Data.GetTotalSouvenirAmount(-1), 2);
    EXPECT_EQ(m_Data.GetTotalRewardAmount(Reward::REWARD_TYPE::deck, -1), 4);
}

TEST_F(LevelDataTest, ServerEventsUnlockWhatExists) {
    // The server counts worlds from 0, so 2 is World(3). The city before it is completed along
    // with it, but gets no landmark levels.
    m_Data.UnlockWorld(2, 5, true);
    EXPECT_TRUE(World(2).IsWorldCompleted());
    EXPECT_TRUE(World(3).IsWorldCompleted());
    EXPECT_EQ(World(3).HighestLandmarkLevelCompleted(), 5);
    EXPECT_EQ(World(2).HighestLandmarkLevelCompleted(), 0);

    m_Data.SetLevelInfo(3, 0, false, false, true, false);
    EXPECT_TRUE(World(4).m_LevelsInfos[0].IsStarUnlocked(StarFlag::TimeStar));
    const std::string before = m_Data.Serialize().Write();
    // The first values outside on either side: worlds run from 0 to 17 and levels from 0 to 39.
    // The saved text has to stay the same after these calls.
    for (const int nowhere : {-1, 18}) {
        m_Data.UnlockWorld(nowhere);
        m_Data.UnlockWorld(nowhere, 5, false);
        m_Data.SetLevelInfo(nowhere, 0, false, true, true, true);
        m_Data.SetLevelInfo(3, nowhere == -1 ? -1 : 40, false, true, true, true);
    }
    EXPECT_EQ(m_Data.Serialize().Write(), before);
}

}  // namespace
}  // namespace voyage
