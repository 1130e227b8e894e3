/*
 * Reports what coins were spent on, keeps the list of purchases with its totals, and counts extra
 * cards bought within a day. ReportSpending only reads the game's state and is called by
 * RefreshCoinsValue once the purse has changed. AddTransaction appends, so the newest purchase
 * stands last, on which the average and the last date rely. CheckDailyCap runs both when a session
 * begins and before an extra move is counted.
 */
#include <algorithm>

#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/long_date.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

struct SpentItem {
    const char* m_Item;
    const char* m_Event;
};
// An item that isn't listed here is reported by TrackSpendAll alone; one listed twice would be
// reported twice.
constexpr SpentItem SPENT_ITEMS[] = {{"Joker", "Power Up Joker"},
                                     {"FlyBy", "Power Up Flyby"},
                                     {"Defuse", "Power Up Thunderbolt"},
                                     {"BankSlot", "Power BankSlot"},
                                     {"ExtraTime", "Booster Extra Time"},
                                     {"Foretelling", "Booster Foretelling"},
                                     {"ScoreMultiplier", "Booster Score Multiplier"},
                                     {"ExtraCard", "Booster Extra Card"},
                                     {"extra_move", "Extra Moves"}};

}  // namespace

void PlayerData::ReportSpending(int amount, const std::string& source, const std::string& item, int quantity) const {
    const GameInfos& infos = SavedGame();
    const auto powerUps = [&](PowerUpData::PowerUpType type) { return infos.m_PowerUpData.GetPowerUpNumber(type); };
    const auto boosters = [&](BoosterData::BoosterType type) { return infos.m_BoosterData.GetBoosterNumber(type); };
    using PowerUp = PowerUpData::PowerUpType;
    using Booster = BoosterData::BoosterType;
    const auto metrics = MetricsManager::Instance();
    // Defuse stands before FlyBy here, unlike in the table above; a swap would compile and mix up
    // the two stocks.
    metrics->TrackSpendAll(source, item, quantity, amount, powerUps(PowerUp::Joker), powerUps(PowerUp::Defuse),
                           powerUps(PowerUp::FlyBy), boosters(Booster::Foretelling), boosters(Booster::ExtraTime),
                           boosters(Booster::ExtraCard), boosters(Booster::ScoreMultiplier));
    for (const SpentItem& spent : SPENT_ITEMS)
        if (item == spent.m_Item)
            metrics->TrackSpendItem(spent.m_Event, item, item == "extra_move" ? 1 : quantity, amount, source,
                                    GameBoardManager::Exists() ? GameBoardManager::Instance()->CardMove : 0);
}

void PlayerData::AddTransaction(const std::string& i_ID, float i_Price, int i_Coins) {
    m_Transactions.m_TotalTransaction = ClampedSum(m_Transactions.m_TotalTransaction, 1);
    m_Transactions.m_TotalRevenue += i_Price;
    m_Transactions.m_TransactionsInfo.push_back({ServerTime::UtcNow(), i_ID, i_Price});
    m_HighestPurchase = std::max(m_HighestPurchase, i_Price);
    // Notes the coins but doesn't give them; the balance in the entry is m_Coins at this moment.
    AddCoinsChangeInfo("STORE PURCHASE", i_Coins);
}

void PlayerData::CountExtraMove() {
    // Comes first, because a day that has run out sets the count to 0 and would take this purchase
    // with it.
    CheckDailyCap();
    m_ExtraMoveEverUsed = ClampedSum(m_ExtraMoveEverUsed, 1);
}

void PlayerData::CheckDailyCap() {
    const DateTime now = ServerTime::UtcNow();
    // A saved date in the future would otherwise put off the next reset by more than a day.
    m_LastDailyCapReset = ServerTime::NoLaterThanNow(m_LastDailyCapReset);
    // The day runs from the last reset, not from midnight: after one at 10:00 the count stays
    // until 10:00 the next day, and if the check then comes at 15:00, the new day starts at 15:00.
    if (m_LastDailyCapReset + TimeSpan::FromDays(1) <= now) {
        m_LastDailyCapReset = now;
        m_ExtraMoveEverUsed = 0;
    }
}

float PlayerData::GetAverageLastPurchases(int i_Count) const {
    const auto& purchases = m_Transactions.m_TransactionsInfo;
    // Prices 2, 4 and 9 with a count of 2 give (9 + 4) / 2 = 6.5; a count of 5 averages all three,
    // and one of 0 or less gives 0.
    const int count = std::min(i_Count, static_cast<int>(purchases.size()));
    float sum = 0;
    for (int i = 0; i < count; ++i)
        sum += purchases[purchases.size() - 1 - i].m_Price;
    return count > 0 ? sum / static_cast<float>(count) : 0;
}

float PlayerData::GetRevenues(int i_Days) const {
    const DateTime start = ServerTime::UtcNow() - TimeSpan::FromDays(i_Days);
    float sum = 0;
    for (const TransactionInfo& purchase : m_Transactions.m_TransactionsInfo)
        if (purchase.m_Date >= start)
            sum += purchase.m_Price;
    return sum;
}

std::string PlayerData::GetLastTransactionDate() const {
    const auto& purchases = m_Transactions.m_TransactionsInfo;
    return purchases.empty() ? "null" : LongDateText(purchases.back().m_Date);
}

}  // namespace voyage
