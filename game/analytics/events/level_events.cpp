/*
 * Reports the life of a level, from start to fail, quit or completion, along with pauses, low
 * balance and a few smaller events. The helpers take snapshots of the board, score, time and
 * tuning managers and return them as Json groups. The start, fail, quit and completion methods
 * merge the groups they need and pass them to TrackLevel, which adds the settings in force and
 * calls Track. Next to that they log coins and progress for GameAnalytics. Since the values are
 * read live, these methods must run while the level's managers still hold its state.
 */
#include "engine/base/number_text.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/analytics/smartlook_control.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

using Reporting::Add;
// Fixes both which obstacles ObstaclesLeft reports and the order in which they appear in its text.
constexpr ObstacleKind COUNTED_OBSTACLES[] = {ObstacleKind::Cloud,    ObstacleKind::Box,   ObstacleKind::Color,
                                              ObstacleKind::Windy,    ObstacleKind::Stamp, ObstacleKind::Passport,
                                              ObstacleKind::Baggage,  ObstacleKind::Suit,  ObstacleKind::ChangingSuit,
                                              ObstacleKind::Calendar, ObstacleKind::Clock, ObstacleKind::Flipping,
                                              ObstacleKind::Vine,     ObstacleKind::Oil,   ObstacleKind::Flower};

// Joins numbers as a, b, c to "a,b,c": the comma goes in front of each number except the first,
// when the text is still empty. All values in one call must have the same type, or Number cannot
// be deduced. They pass through float, so whole numbers above 16,777,216 may be rounded.
template <class Number>
std::string WithCommas(std::initializer_list<Number> numbers) {
    std::string text;
    for (const Number number : numbers)
        text += (text.empty() ? "" : ",") + WriteNumber(static_cast<float>(number));
    return text;
}

// Gathers the tuning that applies to the player's group at the moment of sending. In
// Setting_Specials the values have no labels, so their order is the only key to them: colour
// clear, thunderbolt, flyby, joker.
Json DealSettings() {
    const auto tuning = TuningManager::Instance();
    const auto group = Player().ATWLevelTuningGroup();
    const TuningSpecial specials = tuning->GetSpecialTuningForGroup(group);
    return Json::Object({{"Current_Level", LevelManager::Instance()->CurrentLevelIndex()},
                         {"Setting_Group_Difficulty", EnumUtils::GetName(group)},
                         {"Setting_Level_Card", tuning->GetLevelTuning().GetCommaSeparatedMatch()},
                         {"Setting_Friend_Card", LeanplumManager::Instance()->m_FriendCardRate},
                         {"Setting_Specials", WithCommas({specials.m_ColorClear, specials.m_ThunderBolt,
                                                          specials.m_FlyBy, specials.m_Joker})}});
}

// Each level reports the score and time needed for its stars. A challenge level repeats both under
// a prefixed name and adds its card and sister settings. The prefix is Setting_Challenge2 for the
// last level and Setting_Challenge1 for other challenge levels, so one event never holds both
// sets.
Json LevelSettings(const LevelInfos& level) {
    Json settings =
        Json::Object({{"Setting_Level_Score", level.m_ScoreForStar}, {"Setting_Level_Time", level.m_TimeForStar}});
    if (!level.IsChallengeLevel())
        return settings;
    const std::string name = level.IsLastLevel() ? "Setting_Challenge2" : "Setting_Challenge1";
    Add(settings,
        Json::Object({{name + "_Card", WithCommas({level.m_BonusCardPercentage, level.m_ObstacleCardPercentage,
                                                   level.m_NumCardToLose, level.m_NumStartingCard})},
                      {name + "_Score", level.m_ScoreForStar},
                      {name + "_Time", level.m_TimeForStar},
                      {name + "_Sister_NewCard", level.m_SisterNewCard},
                      {name + "_Sister_Obstacle_UAC", level.m_SisterObstacleUAC},
                      {name + "_Sister_StealCard_UAC", level.m_SisterStealCardUAC}}));
    return settings;
}

// Builds one line of name and count pairs, such as "Cloud:2 Box:0 ... Flower:0 GoldenCards:1
// SilverCards:0". Kinds with no cards left are still listed with 0. Each pair in the loop ends
// with a blank, which is why GoldenCards needs none in front and SilverCards does.
std::string ObstaclesLeft() {
    const auto board = GameBoardManager::Instance();
    std::string text;
    for (const ObstacleKind obstacle : COUNTED_OBSTACLES)
        text += EnumUtils::GetName(obstacle) + ":" + std::to_string(board->GetCardsOfType(obstacle).size()) + " ";
    return text + "GoldenCards:" + std::to_string(board->GetGoldenCards().size()) +
           " SilverCards:" + std::to_string(board->GetSilverCards().size());
}

// Tells the shared helpers whether the level is beginning or over, since the streak, combo and
// bonus card totals are only reported at the end.
enum class Moment { START, END };

/// What the four events of a level begin with.
Json CourseOfLevel(Moment moment) {
    const auto board = GameBoardManager::Instance();
    const auto score = ScoreManager::Instance();
    const auto levels = LevelManager::Instance();
    // Time and Replayed are defaults that a caller may set again afterwards, so such changes have
    // to come after this call.
    Json parameters = Json::Object({{"Type", levels->IsAirportMode() ? "landmark" : "normal"},
                                    {"Time", TimeManager::Instance()->GameTimer()},
                                    {"Number_Of_Moves", board->CardMove},
                                    {"Number_Of_Cards_Left", static_cast<int>(board->m_CardsOnBoard.size())}});
    if (moment == Moment::END)
        Add(parameters, Json::Object({{"Number_Of_Board_Cards_Left", board->NumCardsLeftOnBoard()},
                                      {"Number_Of_Streaks", score->GetNumberOfStreak()},
                                      {"Highest_Streak_Length", score->GetBiggestCombo()},
                                      {"Average_Streak_Length", score->GetAverageStreakLength()},
                                      {"Number_Of_Blue_Cards_Matched", score->GetNumberOfBlueCards()}}));
    // The bank slot pointer is tested first, so a board without one reports false and is not
    // dereferenced.
    Add(parameters, Json::Object({{"Score", score->GetCurrentScore()},
                                  {"Replayed", levels->Replayed()},
                                  {"Use_Power_Ups_Qty", board->PwrUpUsed},
                                  {"Use_Boosters_Qty", board->BoosterUsed},
                                  {"Spend_Extra_Moves_Qty", board->ExtraMoveUsed},
                                  {"Used_Bank_Slot", board->m_BankSlot && board->m_BankSlot->UsedBankSlot()}}));
    return parameters;
}

// Names the level data in use, so that results can be matched to the tuning they were played with.
Json TuningFiles() {
    const auto remote = LeanplumManager::Instance();
    return Json::Object(
        {{"Level_Version", remote->GetLevelVersion()}, {"Level_Files", remote->GetLatestLeanplumJsonNames()}});
}

// The caller picks the daily count that suits its event. Without a selected level the level count
// is 0.
Json Counts(int today) {
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    return Json::Object({{"Daily_Count", today}, {"Level_Count_Number", level ? level->m_LevelCount : 0}});
}

int CoinsEarned() {
    return GameplayEventManager::Instance()->GetCoinsEarnedSoFar();
}

Json Coins() {
    return Json::Object(
        {{"Coins_Earned", CoinsEarned()}, {"Coins_Spent", GameplayEventManager::Instance()->GetTotalCoinsSpent()}});
}

// The total of additional cards is added only at the end of a level; the settings and the low
// balance group go out in both cases.
Json BlueCardsAndBalance(Moment moment) {
    Json parameters = Json::Object({{"Blue_Card_Settings", LeanplumManager::Instance()->GetAdditionalCardSettings()}});
    if (moment == Moment::END)
        parameters.Set("Total_Additional_Cards", GameBoardManager::Instance()->TotalBonusCardCounter());
    Add(parameters, Reporting::LowBalance());
    return parameters;
}

// Only for a completed level: the first star is taken as earned, and each bool adds 0 or 1. With
// the time star but not the score star the sum is 1 + 1 + 0 = 2, so the result lies between 1 and
// 3.
Json Stars() {
    const bool forTime = TimeManager::Instance()->IsStarUnlocked();
    const bool forScore = ScoreManager::Instance()->IsStarUnlocked();
    return Json::Object({{"Stars", 1 + forTime + forScore},
                         {"Star_Completion_Earned", true},
                         {"Star_Time_Earned", forTime},
                         {"Star_Score_Earned", forScore}});
}

// A true isEarning books coins the player gained, false books coins paid, as for the start cost.
void LogCoins(MetricsManager& metrics, bool isEarning, int amount) {
    metrics.LogGameAnalyticsCoinEvent(isEarning, amount, "Level", LevelManager::Instance()->GetSemanticLevelName());
}

// Called with "start", "fail" or "complete"; a quit is logged as "fail" by way of LogLoss. The
// world name is empty when no world is selected.
void LogProgress(MetricsManager& metrics, const std::string& status) {
    const auto levels = LevelManager::Instance();
    const WorldInfos* world = levels->GetSelectedWorld();
    metrics.LogGameAnalyticsLevelProgress(status, world ? world->m_Name : "",
                                          levels->IsAirportMode() ? "Landmark" : "Normal",
                                          std::to_string(levels->SelectedLevel()), CoinsEarned());
}

// Shared by fail and quit. Coins already earned are booked even though the level was lost, but a
// zero amount is left out; the progress entry is written either way.
void LogLoss(MetricsManager& metrics) {
    if (CoinsEarned() > 0)
        LogCoins(metrics, true, CoinsEarned());
    LogProgress(metrics, "fail");
}

}  // namespace

// Common exit for level events. In the designer world it returns before anything is tracked, but
// this stops only the Track call: the counters, coin and progress logs in the calling methods
// still run. i_Params is a copy, so what is added here does not show up in the caller's object.
void MetricsManager::TrackLevel(const std::string& i_Event, Json i_Params, bool i_Leanplum, bool i_Flurry,
                                double i_Value) {
    if (Reporting::IsInDesignerWorld())
        return;
    Add(i_Params, DealSettings());
    if (const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel())
        Add(i_Params, LevelSettings(*level));
    // At the start there is nothing to report as left over. The board is checked because events
    // such as Low Balance do not otherwise depend on one.
    if (i_Event != "Level: Start" && GameBoardManager::Exists())
        i_Params.Set("Obstacles_Left", ObstaclesLeft());
    Track(i_Event, std::move(i_Params), i_Leanplum, i_Flurry, false, i_Value);
}

// A start cost of 0 is what marks a free play. The cost is booked as spent coins even then, with
// amount 0. The daily start count is both a parameter and the value of the event, and is read as
// it stands, so it must have been raised before this call if it is to include this start.
void MetricsManager::TrackLevelStart() {
    const auto levels = LevelManager::Instance();
    const int today = levels->m_LevelData.m_DailyCountStart;
    const int cost = GameplayEventManager::m_StartCost;
    Json parameters = CourseOfLevel(Moment::START);
    Add(parameters, TuningFiles());
    Add(parameters, Counts(today));
    Add(parameters, Json::Object({{"Cost", cost}, {"Free_Play_Used", cost == 0}}));
    Add(parameters, BlueCardsAndBalance(Moment::START));
    TrackLevel("Level: Start", parameters, true, true, today);

    SmartlookControl::RecordLevelStart(levels->GetSemanticLevelName());
    FacebookManager::Instance()->LogCustomFBEvent(
        "level_start", Json::Object({{"current_level", levels->CurrentLevelIndex()},
                                     {"max_progression", levels->CurrentMaxProgressionCount()}}));
    LogCoins(*this, false, cost);
    LogProgress(*this, "start");
}

void MetricsManager::TrackLevelFail() {
    Reporting::Count("LevelFailTotal");
    const auto levels = LevelManager::Instance();
    const int today = levels->m_LevelData.m_DailyCountFail;
    Json parameters = CourseOfLevel(Moment::END);
    // Has to follow CourseOfLevel, which writes the same key as a bool; this event reports it as
    // text.
    parameters.Set("Replayed", levels->Replayed() ? "Yes" : "No");
    parameters.Set("Level_Version", LeanplumManager::Instance()->GetLevelVersion());
    Add(parameters, Counts(today));
    Add(parameters, Coins());
    Add(parameters, BlueCardsAndBalance(Moment::END));
    TrackLevel("Level: Fail", parameters, true, true, today);
    LogLoss(*this);
}

// Unlike a fail, a quit has no daily count: Counts is not merged and the event value is 0.
void MetricsManager::TrackLevelQuit() {
    Reporting::Count("LevelQuitTotal");
    Json parameters = CourseOfLevel(Moment::END);
    parameters.Set("Time", TimeManager::Instance()->GetCurrentTimeSpan() % 60);
    parameters.Set("Level_Version", LeanplumManager::Instance()->GetLevelVersion());
    Add(parameters, Coins());
    Add(parameters, BlueCardsAndBalance(Moment::END));
    TrackLevel("Level: Quit", parameters, true, true, 0);
    LogLoss(*this);
}

// m_DailyCountCompleted does not include first-time completions, so the two are added: 5 repeats
// and 3 new levels make 8 for the day. A new level then sends "Level: Complete" with value 8 and
// "Level: Complete New" with value 3, both holding Daily_Count 3. A repeated level sends just the
// first, with 8 in both places.
void MetricsManager::TrackLevelCompleted(bool i_IsNewLevel) {
    const LevelData& progress = LevelManager::Instance()->m_LevelData;
    const int newToday = progress.m_DailyCountCompletedNew;
    const int allToday = progress.m_DailyCountCompleted + newToday;
    Json parameters = CourseOfLevel(Moment::END);
    Add(parameters, BlueCardsAndBalance(Moment::END));
    Add(parameters, Stars());
    Add(parameters, TuningFiles());
    Add(parameters, Counts(i_IsNewLevel ? newToday : allToday));
    Add(parameters, Coins());
    parameters.Set("Free_Play_Used", Player().m_IsUsedFreeGame);

    // Unlike LogLoss, this books the coins without testing for zero.
    LogCoins(*this, true, CoinsEarned());
    LogProgress(*this, "complete");
    // The object is copied into TrackLevel, not moved, because the second event below needs it
    // unchanged. Flurry is off for both.
    TrackLevel("Level: Complete", parameters, true, false, allToday);
    if (i_IsNewLevel)
        TrackLevel("Level: Complete New", parameters, true, false, newToday);
}

// Uses TrackLevel so that the deal and level settings, and the obstacles if there is a board, go
// along with the threshold.
void MetricsManager::TrackLowBalance() {
    const int threshold = LeanplumManager::Instance()->GetCalculatedBalanceThreasholdValue();
    TrackLevel("Low Balance", Json::Object({{"Balance_Threshold", threshold}}), true, false, 0);
}

// The caller supplies the whole state, and the event goes straight to Send, so TrackLevel's
// settings and obstacle text are not merged in.
void MetricsManager::TrackPause(const std::string& i_Type, int i_Time, int i_Moves, int i_CardsLeft, int i_Score,
                                bool i_Replayed, int i_PowerUpUsed, int i_ExtraMoveUsed, int i_ExtraTimeUsed,
                                const std::string& i_LevelVersion) {
    Send("Level: Pause", Json::Object({{"Type", i_Type},
                                       {"Time", i_Time},
                                       {"Number_Of_Moves", i_Moves},
                                       {"Number_Of_Cards_Left", i_CardsLeft},
                                       {"Score", i_Score},
                                       {"Replayed", i_Replayed},
                                       {"Use_Power_Ups_Qty", i_PowerUpUsed},
                                       {"Spend_Extra_Moves_Qty", i_ExtraMoveUsed},
                                       {"Spend_Extra_Time_Qty", i_ExtraTimeUsed},
                                       {"Level_Version", i_LevelVersion}}));
}

// The version is filed under Setting_Level_Version here, not under Level_Version as in the other
// level events.
void MetricsManager::TrackFriendCardUsed(const std::string& i_Type, bool i_Replayed, const std::string& i_FriendID,
                                         const std::string& i_LevelVersion) {
    Send("Level: Friend Card Used", Json::Object({{"Type", i_Type},
                                                  {"Replayed", i_Replayed},
                                                  {"FB_Friend_ID", i_FriendID},
                                                  {"Setting_Level_Version", i_LevelVersion}}));
}

void MetricsManager::TrackSpendSkipLevel(int i_AmountOfCoins, int i_AmountOfLevelFail) {
    Send("Level: Skip Level",
         Json::Object(
             {{"Coins_Spent", i_AmountOfCoins}, {"Number_Of_Level_Fails", i_AmountOfLevelFail}, {"Option", "Coins"}}));
}

// i_Replayed is text chosen by the caller and is passed on as it is, unlike the bool in
// TrackPause.
void MetricsManager::TrackTutoComplete(const std::string& i_Name, const std::string& i_Type,
                                       const std::string& i_Replayed) {
    Send("Tutorial: Complete", Json::Object({{"Name", i_Name}, {"Type", i_Type}, {"Replayed", i_Replayed}}));
}

}  // namespace voyage
