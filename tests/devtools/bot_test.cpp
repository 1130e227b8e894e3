/*
 * Checks the two data classes behind the bot: the route it walks, parsed from a line of text, and
 * the statistics it gathers from its attempts. The route is stepped through and written out as a
 * string, while the statistics are fed record by record and compared as JSON.
 */
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "game/devtools/bot/bot_data.h"
#include "game/devtools/bot/stats_manager.h"

namespace voyage {
namespace {

TEST(BotDataTest, WalksCityThenLandmarkThenNextCityAndAround) {
    // The text counts from 1 and the indexes from 0, so "3-4" becomes 2 and 3 and "L15" becomes
    // 14. The walk follows the order of the cities, not of the text: Paris comes before London,
    // and its plain levels before its landmark.
    BotData data = BotData::Parse("London:L2 Paris:L15,3-4");
    std::string way;
    for (int i = 0; i < 5; ++i) {
        // The step has to be taken in a statement of its own, because the next one reads the
        // fields it changes.
        way += data.SelectNextLevel() == BotData::Step::Around ? "again " : "";
        way += std::to_string(data.m_CurrentWorldIndex) + (data.m_IsInAirportMode ? "L" : "-") +
               std::to_string(data.m_CurrentLevelIndex) + " ";
    }
    EXPECT_EQ(way, "0-2 0-3 0L14 2L1 again 0-2 ");
    EXPECT_EQ(BotData::Parse("").SelectNextLevel(), BotData::Step::NoLevel);
    for (const char* wrong :
         {"Atlantis", "1", "Paris,Rio", "Paris:", "Paris:41", "Paris:L16", "Paris:0", "Paris:5-3", "Paris:x"})
        EXPECT_THROW(BotData::Parse(wrong), std::invalid_argument) << wrong;
}

TEST(StatDataTest, CountsOnlyAttemptsWithAScoreAsPlayed) {
    // In group 0 two of three attempts have a score, so sums are divided by 2: (100 + 201) / 2
    // gives 150, all the time 60 / 2 gives 30, and coins -15 / 2 give -7, cut towards zero. The
    // best time of 10 comes from the attempt without a score.
    StatData data;
    const auto add = [&](int world, int level, int group, int score, float time, bool isWon, int houseCards) {
        data.AddRecord({.m_WorldID = world,
                        .m_LevelID = level,
                        .m_DifficultyLevel = group,
                        .m_Time = time,
                        .m_Score = score,
                        .m_GameWon = isWon,
                        .m_Restart = 1,
                        .m_HouseCards = houseCards,
                        .m_CoinsVariation = -5});
    };
    add(5, 45, 0, 100, 30, true, 4);
    add(5, 45, 0, 201, 20, false, 9);
    add(5, 45, 0, 0, 10, false, 9);
    add(5, 45, 9, 600, 60, true, 1);
    add(5, 2, 0, 0, 0, true, 0);    // a win of the total only
    add(1, 0, 0, 0, 0, true, 0);    // in a city where nothing was played
    add(18, 0, 0, 1, 1, true, 0);   // in no city
    add(5, 45, 10, 1, 1, true, 0);  // in no group

    const Json total = data.CreateJson()["General"];
    EXPECT_EQ(total["GamesWon"], Json(3));
    EXPECT_EQ(total["GamesPlayed"], Json(3));
    EXPECT_EQ(total["Restart"], Json(5));
    EXPECT_EQ(total["World"].Count(), 1u);
    // Level 2 was won but never played, so it has no entry here, though its win and restart are in
    // the total.
    const Json& levels = total["World"]["World-Rio"]["Cities"];
    EXPECT_EQ(levels.Count(), 1u);
    EXPECT_EQ(levels["City-45"]["Difficulty"]["Difficulty-0"], *Json::Parse(R"({
        "AverageScore": 150, "AverageTime": 30, "BestScore": 201, "BestTime": 10, "AverageCoinsVariation": -7,
        "AverageCoinsEarned": 0, "AverageHouseCardsReaminingOnWin": 4, "AverageBoardCardsReaminingOnWin": 0,
        "GamesWon": 1, "GamesPlayed": 2, "WinRatio": 50, "Restart": 3})"));
    EXPECT_EQ(levels["City-45"]["General"]["AverageScore"], Json(300));
    // House cards are averaged over wins alone: (4 + 1) / 2 is cut to 2.
    EXPECT_EQ(levels["City-45"]["General"]["AverageHouseCardsReaminingOnWin"], Json(2));
}

}  // namespace
}  // namespace voyage
