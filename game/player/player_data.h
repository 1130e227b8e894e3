#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/data/date.h"
#include "engine/scene/members.h"
#include "game/player/coin_counter.h"
#include "game/player/coin_ledger.h"
#include "game/player/player_group.h"

namespace voyage {

/// One purchase in the store.
struct TransactionInfo {
    DateTime m_Date;
    std::string m_ID;  ///< of the product
    float m_Price = 0;
};

/// All purchases of the player.
struct Transactions {
    float m_TotalRevenue = 0;
    int m_TotalTransaction = 0;
    std::vector<TransactionInfo> m_TransactionsInfo;
};

/// The player's purse and settings, and the counters by which cards are dealt kindly or not. Part of the save document;
/// further ones are made for friends, to read their public saves into.
class PlayerData : public Record {
public:
    PlayerData();
    void Describe(Members& members) override;

    // Coins
    int Coins() const { return m_Coins; }
    /// How the game gives coins and takes them (below 0). The shown balance runs to the new one, with refresh at once,
    /// else with the next change that asks for it. Whoever has a source to name also writes to the ledger.
    void RefreshCoinsValue(int i_Value, const std::string& i_Source, const std::string& i_Item, int i_Quantity = 1,
                           bool i_Refresh = true, const std::string& i_UID = {});
    /// They are on their way to the purse, or to be shown by an open window.
    bool HasUnseenCoins() const { return m_UnseenCoins != 0; }
    /// Those too whose change never came, because the player has left the level or the coins on their way.
    void ShowUnseenCoins();
    /// These two are for customer support and change the shown balance at once.
    void SetCoinsValue(int i_Value);
    void AddCoinsValue(int i_Value);
    void AddCoinsChangeInfo(const std::string& i_Origin, int i_Amount);
    const std::vector<CoinsChangeInfo>& CoinsInfos() const { return m_CoinsInfos.Changes(); }
    /// Moves the shown balance on; every frame.
    void Update();
    /// The coins hardly pay for another level.
    bool CurrentLowBalanceStatus() const;
    bool CheckIfNeedsLowBalanceUpdate() const;

    // Free games and free spins of the prize wheel. With a source the change is reported.
    int FreeGames() const { return m_FreeGames; }
    void SetFreeGamesValue(int i_Value);
    void AddFreeGamesValue(int i_Value);
    void ChangeFreeGamesNumber(int i_Value, const std::string& i_Source, const std::string& i_UID = {});
    int FreeSpins() const { return m_FreeSpins; }
    void ChangeFreeSpinsNumber(int i_Value, const std::string& i_Source, const std::string& i_UID = {});

    // Purchases
    void AddTransaction(const std::string& i_ID, float i_Price, int i_Coins);
    const Transactions& MyTransactions() const { return m_Transactions; }
    float GetHighestPurchase() const { return m_HighestPurchase; }
    float GetAverageLastPurchases(int i_Count) const;
    float GetRevenues(int i_Days) const;
    std::string GetLastTransactionDate() const;  ///< "null" without any

    void CountExtraMove();  ///< a purchase of extra cards

    /// By the friend's id on the game server.
    bool HasSentCoinsToUserInLastDays(const std::string& i_UserID, int i_Days) const;
    /// Remote rewards are given once. They are told apart by their tracking ids.
    void PromoRewardReceived(const std::string& i_UID);
    bool IsPromoRewardReceived(const std::string& i_UID) const;

    // Sound; setting them also mutes.
    bool MusicActive() const { return m_MusicActive; }
    void SetMusicActive(bool i_IsActive);
    bool SFXActive() const { return m_SFXActive; }
    void SetSFXActive(bool i_IsActive);

    // The player's group for dealing cards follows from how often he has tried.
    void SetATWTuning(bool i_Win);
    void CalculateATWTuningGroup();
    void ForceATWTuningGroup(PlayerGroup i_Group) { m_ATWLevelTuningGroup = i_Group; }
    int ATWLevelTuning() const { return m_ATWLevelTuning; }
    const std::string& ATWLevelName() const { return m_ATWLevelName; }
    PlayerGroup ATWLevelTuningGroup() const { return m_ATWLevelTuningGroup; }

    /// The state of a new player; the coins are given by `IntializeAfterLoad`.
    void Reset();
    void IntializeAfterLoad();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json, bool i_IsFriend = false);
    void DeserializeV2(const Json& i_Json, bool i_IsFriend = false);
    /// Takes repeated entries out of the ledger of a stored section.
    static void CleanupPlayerDataCoinInfoJsonFromDuplicates(Json& i_PlayerData);

    int m_FrameIndex = 0;
    int m_DeckIndex = 0;
    /// What the player wants to look at later in the journal, or -1.
    int m_LastUnlockedDeckIndex = -1;
    int m_LastUnlockedFrameIndex = -1;
    bool m_IsUsedFreeGame = false;
    bool m_IsUsedFreeSpin = false;
    bool m_FirstTimeShare = true;  ///< he has not shared the game yet
    bool m_StarterPackBought = false;
    bool m_LastLowBalanceStatus = false;  ///< low coins were reported
    int m_ExtraMoveEverUsed = 0;          ///< extra cards bought within a day
    int m_ATWLevelAttempt = 1;            ///< since the last win
    std::string m_LastPushNotifDeviceToken;
    /// When each friend was last asked for coins, and sent some; by his id on the game server.
    std::map<std::string, DateTime> m_AskForCoinsEventLastTime;
    std::map<std::string, DateTime> m_SendCoinsEventLastTime;
    int m_Tickets = 0;  ///< of the time before coins; converted once
    int m_CoinsGivenForTicket = 0;
    int m_TicketsToCoinsConversionRate = 100;

    // Since the last load
    int m_StartingCoins = 0;
    DateTime m_SessionStartTime;
    int m_SessionTotalPlayed = 0;

private:
    void ShowCoinsAtOnce();
    void BeginSession();
    void CheckDailyCap();
    void ReportSpending(int amount, const std::string& source, const std::string& item, int quantity) const;

    int m_Coins = -1;  ///< -1: the first ones are still to be given
    int m_FreeGames = 0;
    int m_FreeSpins = 0;
    CoinCounter m_Counter;
    int m_UnseenCoins = 0;  ///< won, but the next change is to show them
    CoinLedger m_CoinsInfos;
    Transactions m_Transactions;
    float m_HighestPurchase = 0;
    DateTime m_LastDailyCapReset;
    std::vector<std::string> m_PromoUID;
    bool m_MusicActive = true;
    bool m_SFXActive = true;
    bool m_IsMergeChecked = false;
    int m_ATWLevelTuning = 1;
    std::string m_ATWLevelName;
    PlayerGroup m_ATWLevelTuningGroup = PlayerGroup::Group10;
};

}  // namespace voyage
