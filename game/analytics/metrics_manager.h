#pragma once

#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/core/managers/singleton.h"

namespace voyage {

class Reward;

/// Through this the game reports what the player does. There is no analytics service yet: each event goes to the
/// log file, and nothing else happens.
class MetricsManager : public Singleton<MetricsManager> {
public:
    enum class State { Null, Load, Play, Map, PostLevel, Inbox, PreLevel, Passport, Store, Video };

    /// Sends an event with its values to the live-operations service, the analytics service or both.
    void Track(const std::string& i_Event, const Json& i_Params, bool i_Leanplum, bool i_Flurry, bool i_Track,
               double i_Value);
    const std::string& LastEvent() const { return m_LastEvent; }
    DateTime LastEventTime() const { return m_LastEventTime; }

    void AdvanceState(State i_State);
    void PauseState(bool i_Pause);
    void SetUserAttribute();

    // Level and board
    void TrackLevel(const std::string& i_Event, const Json& i_Params, bool i_Leanplum, bool i_Flurry, double i_Value);
    void TrackLevelStart();
    void TrackLevelFail();
    void TrackLevelQuit();
    void TrackLevelCompleted(bool i_IsNewLevel);
    void TrackLowBalance();
    void TrackPause(const std::string& i_Type, int i_Time, int i_Moves, int i_CardsLeft, int i_Score, bool i_Replayed,
                    int i_PowerUpUsed, int i_ExtraMoveUsed, int i_ExtraTimeUsed, const std::string& i_LevelVersion);
    void TrackFriendCardUsed(const std::string& i_Type, bool i_Replayed, const std::string& i_FriendID,
                             const std::string& i_LevelVersion);
    void TrackSpendSkipLevel(int i_AmountOfCoins, int i_AmountOfLevelFail);
    void TrackTutoComplete(const std::string& i_Name, const std::string& i_Type, const std::string& i_Replayed);

    // Store
    void TrackPurchaseFailed(const std::string& i_Reason, const std::string& i_Source);
    void TrackOpenStore(const std::string& i_Source);
    void TrackCloseStore(const std::string& i_Source, bool i_PurchaseOccured);
    void TrackIAMItemPurchase(const std::string& i_Pack, int i_Amount, int i_Price, const std::string& i_TrackingUID,
                              int i_Discount);

    // Special events and the journal
    void TrackEventIconClicked(const std::string& i_TrackingUID);
    void TrackEventIcon2Clicked(const std::string& i_TrackingUID);
    void TrackEventIcon3Clicked(const std::string& i_TrackingUID);
    void TrackEventDailyChallengeClicked(const std::string& i_TrackingUID);
    void TrackPriceWheelOpened();
    void TrackPriceWheelClosed();
    void TrackPromoTimerExpire(const std::string& i_Timer);
    void TrackOpenPassport(const std::string& i_Source);
    void TrackClosePassport(const std::string& i_Source);
    void TrackCollectSouvenir(const std::string& i_Souvenir, int i_Count);
    void TrackUnlockVoyage(const std::string& i_Voyage, int i_SouvenirAmount, const std::string& i_Text);

    // Application, settings, errors
    void TrackError(const std::string& i_Type, const std::string& i_Description, bool i_Displayed,
                    const std::string& i_Source, double i_Value);
    void TrackSaveError(const std::string& i_ExceptionID);
    void TrackBundleError(const std::string& i_Error, const std::string& i_Bundle);
    void TrackAppQuit();
    void TrackAppUpdated(int i_OldVersion, int i_NewVersion, const std::string& i_OldBuild,
                         const std::string& i_NewBuild);
    void TrackLoadScreen(const std::string& i_Screen, int i_DailyCount, int i_SessionCount);
    void TrackSetting(const std::string& i_Setting, bool i_Active);
    void TrackCloseInbox();
    void TrackSurveyClick(bool i_FreenBack);

    // Balances and rewards
    void LogGameAnalyticsCoinEvent(bool i_IsEarning, int i_Amount, const std::string& i_Resource,
                                   const std::string& i_ItemId);
    void LogGameAnalyticsLevelProgress(const std::string& i_GameStatus, const std::string& i_CityName,
                                       const std::string& i_LevelType, const std::string& i_LevelNumber,
                                       int i_TotalCoins);
    void TrackCollectItem(const std::string& i_Item, const std::string& i_Source, int i_Quantity,
                          const std::string& i_UID);
    void TrackCollectFreeGame(const std::string& i_Source, int i_Quantity, const std::string& i_UID);
    void TrackCollectFreeSpin(const std::string& i_Source, int i_Quantity, const std::string& i_UID);
    void TrackCollectPowerup(const std::string& i_Source, const std::string& i_Item, int i_Quantity, int i_Joker,
                             int i_Thunder, int i_Flyby, const std::string& i_UID);
    void TrackCollectBooster(const std::string& i_Source, const std::string& i_Item, int i_Quantity, int i_Foretelling,
                             int i_ExtraTime, int i_ExtraCard, int i_ScoreMultiplier, const std::string& i_UID);
    void TrackUseFreeGame(const std::string& i_Source, int i_Quantity);
    void TrackUseFreeSpin(const std::string& i_Source, int i_Quantity);
    void TrackUseAll(const std::string& i_Item, int i_Qty, const std::string& i_Source);
    void TrackUse(const std::string& i_Event, const std::string& i_Item, int i_Quantity, const std::string& i_Source,
                  int i_NumberOfMove);
    void TrackUseBooster(const std::string& i_Event, const std::string& i_Item, int i_Quantity,
                         const std::string& i_Source, int i_NumberOfMove);
    void TrackSpend(const std::string& i_Event, const std::string& i_Item, int i_Quantity, const std::string& i_Source,
                    int i_NumberOfMove);
    void TrackSpendAll(const std::string& i_Source, const std::string& i_Item, int i_Quantity, int i_CoinSpent,
                       int i_Joker, int i_Thunder, int i_Flyby, int i_Foretelling, int i_Time, int i_Card, int i_Score);
    void TrackSpendItem(const std::string& i_Event, const std::string& i_PowerUp, int i_Quantity, int i_CoinSpent,
                        const std::string& i_Source, int i_Moves);
    void TrackReward(const std::string& i_Source, const std::string& i_MsgID, const std::string& i_UID,
                     const Reward& i_Reward);
    void TrackTravelBonusStart();

    // The social network
    void TrackFacebookLogin(const std::string& i_EntryPoint, int i_FirstConnectReward);
    void TrackFacebookSync(const std::string& i_Result);
    void TrackShare(const std::string& i_EntryPoint, const std::string& i_Result, const std::string& i_Channel);

private:
    void Note(const std::string& event, const Json& values = {});

    std::string m_LastEvent;
    DateTime m_LastEventTime;
};

}  // namespace voyage
