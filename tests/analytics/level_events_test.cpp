/*
 * Plays part of a level and compares the events that winning, quitting and failing write. The
 * fixture sets the coins and clicks three cards, so each test starts with some progress. Shape
 * turns an event's parameters into one line of names and type letters, which pins their order and
 * types but not their values. SourcesLessSinks adds up the reported coin flow, which must match
 * the change in the player's balance.
 */
#include "game/analytics/metrics_manager.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/player/game_data_manager.h"
#include "tests/analytics/sent_events.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

class LevelEventsTest : public BoardTest {
protected:
    LevelEventsTest() {
        Player().SetCoinsValue(START_COINS);
        for (int i = 0; i < 3; ++i) {
            FreeCard(Above(Top())).OnClickCard();
            Seconds(1);
        }
    }

    /// In their order, with a letter for what is no whole number: Text, Fraction, Bool.
    static std::string Shape(const std::string& event) {
        std::string shape;
        const Json parameters = LastParameters(Sink::LIVE_OPERATIONS, event);
        // A double is a number too, so it must be asked for before IsNumber. Whatever is neither
        // text nor number ends as :B, null included. A Score of 5 and a Replayed of true give
        // "Score Replayed:B ".
        for (const auto& [name, value] : parameters.Members())
            shape += name + (value.IsText()                          ? ":T "
                             : value.GetType() == Json::Type::DOUBLE ? ":F "
                             : value.IsNumber()                      ? " "
                                                                     : ":B ");
        return shape;
    }
    // Only the flow "sink" counts as negative: a source of 300 and a sink of 100 give 200.
    static int SourcesLessSinks() {
        int sum = 0;
        for (const Json& event : EventFiles::Read(Sink::ANALYTICS_SDK))
            sum += event["parameters"]["amount"].AsInt() * (event["parameters"]["flow"] == "sink" ? -1 : 1);
        return sum;
    }

    static constexpr int START_COINS = 10'000;
    // These parts are joined into the expected shapes, so each must end with a space and keep the
    // order in which the parameters are sent.
    const std::string COURSE =
        "Number_Of_Moves Number_Of_Cards_Left Number_Of_Board_Cards_Left Number_Of_Streaks Highest_Streak_Length "
        "Average_Streak_Length Number_Of_Blue_Cards_Matched Score ";
    const std::string HELP = "Use_Power_Ups_Qty Use_Boosters_Qty Spend_Extra_Moves_Qty Used_Bank_Slot:B ";
    const std::string BALANCE = "Blue_Card_Settings:T Total_Additional_Cards Low_Balance Low_Balance_Threshold ";
    const std::string SETTINGS =
        "Current_Level Setting_Group_Difficulty:T Setting_Level_Card:T Setting_Friend_Card:F Setting_Specials:T "
        "Setting_Level_Score Setting_Level_Time ";
};

TEST_F(LevelEventsTest, AWonLevelReportsItsStartItsEndAndEveryCoin) {
    m_Data.m_WorldProgression = 18;  // far enough for the bank slot
    m_Board->m_BankSlot->Init();
    m_Board->m_BankSlot->OnClickCard(false);
    // Checked before the win, after which another resource event may be the last one.
    EXPECT_EQ(LastParameters(Sink::ANALYTICS_SDK, "resource")["item_id"], "BankSlot");
    m_Board->CheckWin(true, false);
    Await([this] { return m_Board->IsGameWon(); });
    Frames(2);
    EXPECT_EQ(Shape("Level: Start"),
              "Type:T Time:F Number_Of_Moves Number_Of_Cards_Left Score Replayed:B " + HELP +
                  "Level_Version:T Level_Files:T Daily_Count Level_Count_Number Cost Free_Play_Used:B "
                  "Blue_Card_Settings:T Low_Balance Low_Balance_Threshold " +
                  SETTINGS);
    EXPECT_EQ(Shape("Level: Complete"),
              "Type:T Time:F " + COURSE + "Replayed:B " + HELP + BALANCE +
                  "Stars Star_Completion_Earned:B Star_Time_Earned:B Star_Score_Earned:B Level_Version:T Level_Files:T "
                  "Daily_Count Level_Count_Number Coins_Earned Coins_Spent Free_Play_Used:B " +
                  SETTINGS + "Obstacles_Left:T ");
    // Without this the next check would also pass if no coin had been booked and the balance had
    // not moved.
    EXPECT_NE(SourcesLessSinks(), 0);
    EXPECT_EQ(SourcesLessSinks(), Player().Coins() - START_COINS);
}

TEST_F(LevelEventsTest, QuittingReportsTheCoinsSoFarAndClosesNothing) {
    MetricsManager::Instance()->TrackLevelQuit();
    // Whatever the three cards brought in; the test needs it above zero, or the comparisons below
    // would prove nothing.
    const int earned = Player().Coins() - START_COINS;
    EXPECT_GT(earned, 0);
    EXPECT_EQ(SourcesLessSinks(), earned);
    // Time is a whole number here, while the events for winning and failing send a fraction.
    EXPECT_EQ(Shape("Level: Quit"), "Type:T Time " + COURSE + "Replayed:B " + HELP +
                                        "Level_Version:T Coins_Earned Coins_Spent " + BALANCE + SETTINGS +
                                        "Obstacles_Left:T ");
    // The game has not been ended by quitting: its closing data still says 0, while the running
    // total keeps the coins.
    EXPECT_EQ(GameplayEventManager::Instance()->LastGameEndedData().m_TotalCoins, 0);
    EXPECT_EQ(GameplayEventManager::Instance()->GetTotalCoinsEarned(), earned);
}

TEST_F(LevelEventsTest, ALostChallengeNamesItsSettings) {
    LevelInfos& level = *m_Levels->GetSelectedLevel();
    // The mode is changed only after the cards were played; it is what brings the
    // Setting_Challenge1 parameters into the event.
    level.m_GameMode = LevelInfos::GameMode::Challenge;
    MetricsManager::Instance()->TrackLevelFail();
    // Replayed is a text in this event and a bool in the others.
    EXPECT_EQ(Shape("Level: Fail"),
              "Type:T Time:F " + COURSE + "Replayed:T " + HELP +
                  "Level_Version:T Daily_Count Level_Count_Number Coins_Earned Coins_Spent " + BALANCE + SETTINGS +
                  "Setting_Challenge1_Card:T Setting_Challenge1_Score Setting_Challenge1_Time "
                  "Setting_Challenge1_Sister_NewCard "
                  "Setting_Challenge1_Sister_Obstacle_UAC Setting_Challenge1_Sister_StealCard_UAC Obstacles_Left:T ");
    // Shape shows only that this is a text, so its content is compared here. Kinds with nothing
    // left are listed with 0 instead of being left out.
    EXPECT_EQ(LastParameters(Sink::LIVE_OPERATIONS, "Level: Fail")["Obstacles_Left"].AsText(),
              "Cloud:0 Box:0 Color:0 Windy:0 Stamp:0 Passport:0 Baggage:0 Suit:0 ChangingSuit:0 Calendar:0 Clock:0 "
              "Flipping:0 Vine:0 Oil:0 Flower:0 GoldenCards:0 SilverCards:0");
}

}  // namespace
}  // namespace voyage
