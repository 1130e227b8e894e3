/*
 * Reports what the player collects, uses and spends. Small helpers build the groups of parameters
 * that several events share, which keeps their key names the same across events; the methods join
 * these groups, add what is particular to one event and pass the result to Send. Balances come
 * from the caller and are sent as given, while the current level and, for one event, the move
 * count are read from the live managers.
 */
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/board/table/game_board_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

using Reporting::Add;

// Works on its own copy and returns it, so callers can pass a const object or a temporary and hand
// the result straight to Send. What happens with an empty uid is left to AddIfAny.
Json WithUID(Json parameters, const std::string& uid) {
    Reporting::AddIfAny(parameters, "Tracking_UID", uid);
    return parameters;
}

// Source comes before item here, whereas Use takes the item first and the source third. Both are
// strings, so swapped arguments would compile and end up under the wrong keys.
Json Change(const std::string& source, const std::string& item, int quantity) {
    return Json::Object({{"Source", source}, {"Item", item}, {"Quantity", quantity}});
}

// Carries the same three keys as Change plus the move count.
Json Use(const std::string& item, int quantity, const std::string& source, int moves) {
    return Json::Object({{"Item", item}, {"Quantity", quantity}, {"Source", source}, {"Number_Of_Moves", moves}});
}

// The balances are told apart by position alone, so callers must keep the order joker, thunder,
// flyby.
Json PowerUps(int joker, int thunder, int flyby) {
    return Json::Object({{"Balance_Power_Up_Joker", joker},
                         {"Balance_Power_Up_ThunderBolt", thunder},
                         {"Balance_Power_Up_FlyBy", flyby}});
}

// Four plain ints again: the order is foretelling, time, card, score, and a mix-up would go
// unnoticed by the compiler.
Json Boosters(int foretelling, int time, int card, int score) {
    return Json::Object({{"Balance_Booster_Foretelling", foretelling},
                         {"Balance_Booster_Time", time},
                         {"Balance_Booster_Card", card},
                         {"Balance_Booster_Score", score}});
}

}  // namespace

// The item is part of the event name, not a parameter. The level is the one current at the time of
// the call, so LevelManager has to be there by then.
void MetricsManager::TrackCollectItem(const std::string& i_Item, const std::string& i_Source, int i_Quantity,
                                      const std::string& i_UID) {
    const Json parameters = Json::Object({{"Source", i_Source},
                                          {"Quantity", i_Quantity},
                                          {"Current_Level", LevelManager::Instance()->CurrentLevelIndex()}});
    Send("Collect: " + i_Item, WithUID(parameters, i_UID));
}

void MetricsManager::TrackCollectFreeGame(const std::string& i_Source, int i_Quantity, const std::string& i_UID) {
    Send("Collect: Free Game", WithUID(Json::Object({{"Source", i_Source}, {"Quantity", i_Quantity}}), i_UID));
}

void MetricsManager::TrackCollectFreeSpin(const std::string& i_Source, int i_Quantity, const std::string& i_UID) {
    Send("Collect: Free Spin", WithUID(Json::Object({{"Source", i_Source}, {"Quantity", i_Quantity}}), i_UID));
}

// i_Quantity is not added to the three balances here; the caller decides whether they are from
// before or after the gain.
void MetricsManager::TrackCollectPowerup(const std::string& i_Source, const std::string& i_Item, int i_Quantity,
                                         int i_Joker, int i_Thunder, int i_Flyby, const std::string& i_UID) {
    Json parameters = Change(i_Source, i_Item, i_Quantity);
    Add(parameters, PowerUps(i_Joker, i_Thunder, i_Flyby));
    Send("Collect: Power Ups", WithUID(parameters, i_UID));
}

void MetricsManager::TrackCollectBooster(const std::string& i_Source, const std::string& i_Item, int i_Quantity,
                                         int i_Foretelling, int i_ExtraTime, int i_ExtraCard, int i_ScoreMultiplier,
                                         const std::string& i_UID) {
    Json parameters = Change(i_Source, i_Item, i_Quantity);
    Add(parameters, Boosters(i_Foretelling, i_ExtraTime, i_ExtraCard, i_ScoreMultiplier));
    Send("Collect: Boosters", WithUID(parameters, i_UID));
}

void MetricsManager::TrackUseFreeGame(const std::string& i_Source, int i_Quantity) {
    Send("Use Free Game", Json::Object({{"Quantity", i_Quantity}, {"Source", i_Source}}));
}

void MetricsManager::TrackUseFreeSpin(const std::string& i_Source, int i_Quantity) {
    Send("Use Free Spin", Json::Object({{"Quantity", i_Quantity}, {"Source", i_Source}}));
}

// May be called away from a table: without a GameBoardManager the move count is 0. The other use
// events get their count from the caller.
void MetricsManager::TrackUseAll(const std::string& i_Item, int i_Qty, const std::string& i_Source) {
    Send("Use: All",
         Use(i_Item, i_Qty, i_Source, GameBoardManager::Exists() ? GameBoardManager::Instance()->CardMove : 0));
}

// The name is joined with a blank and no colon, so "Joker" gives "Use Joker", while
// TrackUseBooster would give "Use: Booster Joker".
void MetricsManager::TrackUse(const std::string& i_Event, const std::string& i_Item, int i_Quantity,
                              const std::string& i_Source, int i_NumberOfMove) {
    Send("Use " + i_Event, Use(i_Item, i_Quantity, i_Source, i_NumberOfMove));
}

void MetricsManager::TrackUseBooster(const std::string& i_Event, const std::string& i_Item, int i_Quantity,
                                     const std::string& i_Source, int i_NumberOfMove) {
    Send("Use: Booster " + i_Event, Use(i_Item, i_Quantity, i_Source, i_NumberOfMove));
}

void MetricsManager::TrackSpend(const std::string& i_Event, const std::string& i_Item, int i_Quantity,
                                const std::string& i_Source, int i_NumberOfMove) {
    Send("Spend: " + i_Event, Use(i_Item, i_Quantity, i_Source, i_NumberOfMove));
}

// Puts a whole purchase and all seven balances into one event. The merged groups have no key in
// common, so the order of the Add calls cannot make one value replace another.
void MetricsManager::TrackSpendAll(const std::string& i_Source, const std::string& i_Item, int i_Quantity,
                                   int i_CoinSpent, int i_Joker, int i_Thunder, int i_Flyby, int i_Foretelling,
                                   int i_Time, int i_Card, int i_Score) {
    Json parameters = Change(i_Source, i_Item, i_Quantity);
    parameters.Set("Coins_Spent", i_CoinSpent);
    parameters.Set("Current_Level", LevelManager::Instance()->CurrentLevelIndex());
    Add(parameters, PowerUps(i_Joker, i_Thunder, i_Flyby));
    Add(parameters, Boosters(i_Foretelling, i_Time, i_Card, i_Score));
    Send("Spend: All", parameters);
}

// Writes its keys out because Use has no place for the coins. The name is built as in TrackSpend,
// so the same i_Event yields the same event name, here with Coins_Spent added.
void MetricsManager::TrackSpendItem(const std::string& i_Event, const std::string& i_PowerUp, int i_Quantity,
                                    int i_CoinSpent, const std::string& i_Source, int i_Moves) {
    Send("Spend: " + i_Event, Json::Object({{"Item", i_PowerUp},
                                            {"Quantity", i_Quantity},
                                            {"Coins_Spent", i_CoinSpent},
                                            {"Source", i_Source},
                                            {"Number_Of_Moves", i_Moves}}));
}

}  // namespace voyage
