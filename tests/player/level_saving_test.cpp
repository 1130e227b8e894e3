/*
 * Checks the form in which level progress is saved and how current, old and incomplete documents
 * are read. Some tests call the reading methods of LevelData directly. Others go through Load,
 * which wraps the progress into a whole saved game, so that its AppVersion takes part in deciding
 * on migrations. Two members of the progress note that the migrations are done, and Serialize
 * writes them as true. The last test reads a document into a LevelData of its own, as for a
 * friend.
 */
#include "engine/data/json.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

class LevelSavingTest : public LevelTest {
protected:
    static Json Read(const std::string& text) { return Json::Parse(text).value(); }
    /// Reads a document that this version of the game has written.
    static void Load(const char* version, const Json& progression) {
        LeanplumManager::Instance();  // the weeks of events are counted from a day of the document
        SavedGame().Deserialize(
            Json::Object({{"SaveVersion", 2}, {"AppVersion", version}, {"ProgressionData", progression}}));
    }
    /// World 1 with so many levels won, in the form that documents had before migrations were noted.
    static Json FirstWorld(int levels, const char* suffix = "") {
        Json world = Json::Object();
        for (int number = 1; number <= levels; ++number)
            world.Set("Level_" + std::to_string(number) + suffix, Read(R"({"CompletionStar":true})"));
        // Lacks the two HasUnlockLevelVersion members, which is what lets the migrations run for
        // the version that Load names.
        return Json::Object({{"World_1", world}});
    }
};

TEST_F(LevelSavingTest, WritesWhatThePlayerHas) {
    World(2).FindLevel(3, true)->UnlockStar(StarFlag::CompletionStar);
    World(2).FindLevel(3, true)->SetScoreTime(1200, 45);
    World(2).FindLevel(12, false)->OnGameStarted();
    World(2).m_CollectionItem.m_ItemsInfo[1].m_IsUnlocked = true;
    World(5).FindLevel(1, false)->OnGameFailed();  // no win, so the world is left out
    // Levels without results are left out. A BestTime of 2147483647 means that there is none yet.
    // Names count from 1, so the souvenir at index 1 becomes Sticker_2. One landmark level won is
    // enough for the city to be written.
    EXPECT_EQ(m_Data.Serialize().Write(),
              R"({"World_2":{"Level_12":{"BestScore":0,"BestTime":2147483647,"CompletionStar":false,"TimeStar":false,)"
              R"("ScoreStar":false,"LevelCount":1,"TotalCountFail":0,"RateStatus":2},)"
              R"("Level_3_airport":{"BestScore":1200,"BestTime":45,"CompletionStar":true,"TimeStar":false,)"
              R"("ScoreStar":false,"LevelCount":0,"TotalCountFail":0,"RateStatus":2},"Sticker_2":true,)"
              R"("WorldRewardCollected":0,"AirportRewardIndex":-1,"LastSeenStarAmount":0,"NewSouvenir":-1,)"
              R"("TokenHasVisitedNormalLevels":false,"TokenHasVisitedAirportLevels":false},)"
              R"("LastCompletedTime":0,"DailyCountStart":0,"DailyCountFail":0,"DailyCountCompleted":0,)"
              R"("DailyCountCompletedNew":0,"HasUnlockLevelVersion_2_0_5":true,"HasUnlockLevelVersion_2_1_0":true})");
}

TEST_F(LevelSavingTest, WrittenReadAndWrittenAgainIsTheSame) {
    m_Data.UnlockGame(1, 2);
    World(1).FindLevel(9, false)->SetScoreTime(5000, 61);
    World(3).SetSouvenirState(WorldInfos::COLLECT_STATE::Souvenir2State);
    World(3).m_AirportRewardsRowIndex = 2;
    const std::string text = m_Data.Serialize().Write();
    // Empties the data first, so that what is compared has come from the text and not from memory.
    m_Data.Reset();
    Load("2.1.0", Read(text));
    EXPECT_TRUE(m_Data.Serialize().Write() == text);
    // The text holds no world progression; it is worked out again from the levels when a document
    // is loaded.
    EXPECT_EQ(m_Data.m_WorldProgression, 17);
}

TEST_F(LevelSavingTest, TakesOverTheResultsOfAnotherWorld) {
    Win(World(1), 1, 3);
    World(1).FindLevel(2, false)->SetScoreTime(700, 30);
    World(2).CopySavedData(World(1));
    EXPECT_EQ(World(2).GetCurrentStarAmount(false), 3);
    EXPECT_EQ(World(2).FindLevel(2, false)->m_BestTime, 30);
}

TEST_F(LevelSavingTest, ReadsOldDocuments) {
    // This star is absent from the document and has to be gone afterwards: reading replaces the
    // progress and does not add to it.
    World(2).FindLevel(1, false)->UnlockStar(StarFlag::CompletionStar);
    // Objects and their texts both occur.
    m_Data.DeserializeV1(R"({"World_1":"{\"Level_1\":{\"BestScore\":1234.9,\"CompletionStar\":true},\"Level_2\":)"
                         R"(\"{\\\"CompletionStar\\\":true}\"}","Unknown":5})");
    // Fractions are cut off, so 1234.9 becomes 1234, and a time that the document lacks is read as
    // none. Levels 1 and 2 are both won, the second from a text inside a text, so level 3 is next.
    // The unknown member is passed over.
    EXPECT_EQ(World(1).FindLevel(1, false)->m_BestScore, 1234);
    EXPECT_EQ(World(1).FindLevel(1, false)->m_BestTime, LevelInfos::NO_TIME);
    EXPECT_EQ(World(1).GetLevelProgression(false), 3);
    EXPECT_EQ(World(2).GetCurrentStarAmount(false), 0);
}

TEST_F(LevelSavingTest, WhatCannotBeReadFailsTheLoad) {
    // Half a document, a value that is no object, a list for a world and a number for a level:
    // each has to throw instead of leaving the player with empty progress.
    EXPECT_THROW(m_Data.DeserializeV1("{\"World_1\":"), std::runtime_error);
    EXPECT_THROW(m_Data.DeserializeV2(Json()), std::runtime_error);
    EXPECT_THROW(m_Data.DeserializeV2(Read(R"({"World_1":[]})")), std::runtime_error);
    EXPECT_THROW(m_Data.DeserializeV2(Read(R"({"World_1":{"Level_1":5}})")), std::runtime_error);
}

TEST_F(LevelSavingTest, SouvenirsFollowFromTheStars) {
    // The document names no souvenir, so the one found afterwards was unlocked by its ten stars.
    Load("2.1.0", FirstWorld(10));
    EXPECT_EQ(World(1).GetAmountOfSouvenirUnlocked(), 1);
}

TEST_F(LevelSavingTest, WhoLeftACityOfNineteenLevelsHasCompletedIt) {
    // Nineteen levels are less than half of today's 40, so a document of 2.1.0 stays in the first
    // city. For 2.0.0 the same 19 count as the whole city and open the second, while 18 do not.
    Load("2.1.0", FirstWorld(19));
    EXPECT_EQ(m_Data.m_WorldProgression, 1);
    Load("2.0.0", FirstWorld(18));
    EXPECT_EQ(m_Data.m_WorldProgression, 1);
    Load("2.0.0", FirstWorld(19));
    EXPECT_EQ(m_Data.m_WorldProgression, 2);

    // It happens once.
    Json migrated = FirstWorld(19);
    // With the migrations noted as done, the old version alone no longer completes the city.
    migrated.Set("HasUnlockLevelVersion_2_0_5", true);
    migrated.Set("HasUnlockLevelVersion_2_1_0", true);
    Load("2.0.0", migrated);
    EXPECT_EQ(m_Data.m_WorldProgression, 1);
}

TEST_F(LevelSavingTest, LandmarksOfOldDocumentsBeginAgain) {
    // The border lies between these two versions: 2.0.3 keeps its landmark levels, 2.0.2 loses
    // them. What is won after that counts as usual.
    Load("2.0.3", FirstWorld(3, "_airport"));
    EXPECT_EQ(World(1).HighestLandmarkLevelCompleted(), 3);
    Load("2.0.2", FirstWorld(3, "_airport"));
    EXPECT_EQ(World(1).HighestLandmarkLevelCompleted(), 0);
    Win(World(1), 1, 1, true);
    m_Data.RefreshProgression();
    EXPECT_EQ(World(1).HighestLandmarkLevelCompleted(), 1);
}

TEST_F(LevelSavingTest, MigratedDocumentsKeepTheirLandmarksWhateverVersionTheyName) {
    for (const char* version : {"1.0.0", ""}) {
        Win(World(1), 1, 3, true);
        // Serialize notes the migrations as done, and this outweighs the version, be it an old one
        // or empty.
        Load(version, m_Data.Serialize());
        EXPECT_EQ(World(1).HighestLandmarkLevelCompleted(), 3) << version;
    }
}

TEST_F(LevelSavingTest, WhatTheContentLacksIsCarriedAlong) {
    m_Data.UnlockGame(1, 2);
    const Json saved = m_Data.Serialize();
    const std::vector<WorldInfos> worlds = m_Data.m_WorldInfos;
    // The cities behind the second move up by one, so World(number) is right just for the first
    // until the list is restored. The first city also loses its levels and most of its landmark
    // levels.
    std::erase_if(m_Data.m_WorldInfos, [](const WorldInfos& world) { return world.m_Index == 2; });
    World(1).m_LevelsInfos.clear();
    World(1).m_AirportLevelsInfos.resize(3);
    Load("2.1.0", saved);
    // Written while the content is reduced. It still has to hold the results that had no level or
    // city to go to, or the comparison after the second load would fail.
    const Json savedWithout = m_Data.Serialize();
    m_Data.m_WorldInfos = worlds;
    Load("2.1.0", savedWithout);
    EXPECT_TRUE(m_Data.Serialize() == saved);

    // What is carried along belongs to the player, so a reset has to drop it; otherwise the next
    // player would inherit it.
    m_Data.Reset();
    EXPECT_FALSE(m_Data.Serialize().Has("World_2"));
}

TEST_F(LevelSavingTest, AFriendHasTheLevelsThatHeWon) {
    Win(World(1), 1, 40);
    Win(World(3), 1, 39);
    World(3).FindLevel(39, false)->SetScoreTime(777, 50);
    // Started but not won, so the friend does not get this level and its score is asked for below
    // as 0.
    World(3).FindLevel(40, false)->OnGameStarted();
    World(3).m_CollectionItem.m_ItemsInfo.at(2).m_IsUnlocked = true;
    World(3).m_Rewards.at(2) = {Reward(Reward::REWARD_TYPE::deck, 5)};
    World(3).m_AirportRewardsRowIndex = 2;
    const Json saved = m_Data.Serialize();
    m_Data.Reset();

    LevelData mate;
    mate.FBDeserialize(saved);
    mate.RefreshProgression();
    // A friend has just the worlds of his document, here the first and the third. Index 1 is
    // therefore World 3, and World() with its fixed places would not fit.
    ASSERT_EQ(mate.m_WorldInfos.size(), 2u);
    EXPECT_TRUE(mate.m_WorldInfos[0].IsWorldCompleted());
    EXPECT_FALSE(mate.m_WorldInfos[1].IsWorldCompleted());  // though each that he has is won
    // All 39 levels in his list are won, and progression stays at the last one instead of pointing
    // past the end.
    EXPECT_EQ(mate.m_WorldInfos[1].GetLevelProgression(false), 39);
    EXPECT_EQ(mate.GetTotalRewardAmount(Reward::REWARD_TYPE::deck, 3), 1);
    EXPECT_EQ(mate.GetScoreForSpecificLevel(3, 39, false), 777);
    EXPECT_EQ(mate.GetScoreForSpecificLevel(3, 40, false), 0);
    EXPECT_EQ(mate.GetScoreForSpecificLevel(2, 1, false), 0);
    // The player's own progress was reset above and must not pick up anything of the friend's.
    EXPECT_EQ(m_Data.GetTotalStarAmount(-1), 0);
}

}  // namespace
}  // namespace voyage
