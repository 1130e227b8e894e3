#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/core/managers/singleton.h"

namespace voyage {

class LevelData;
class PlayerData;
class Reward;
struct LP_PackData;
struct ProductRecord;
struct PurchaseRecord;
struct QuestRecord;
enum class InterstitialSource;
enum class LP_PackID;
enum class VideoSource;

/// Through this the game reports what the player does, where he is and who he is. It decides which service hears of an
/// event, and adds what every event says of the player. Some events also raise counters of the saved game, whether or
/// not any service listens. Lives as long as the game; the bodies of the named events lie in events/, a file a group.
class MetricsManager : public Singleton<MetricsManager> {
public:
    enum class State { Null, Load, Play, Map, PostLevel, Inbox, PreLevel, Passport, Store, Video };
    enum class Rating { HIGH, LOW, None };
    static constexpr std::size_t EVENT_HISTORIC_MAX_COUNT = 25;

    /// Sends an event to live operations, to the analytics bridge or to both; in a designer's world to nobody. With
    /// `i_Track` the saved game remembers the parameter "Tracking_UID".
    void Track(const std::string& i_Event, Json i_Params, bool i_Leanplum, bool i_Flurry, bool i_Track, double i_Value);
    /// As most events go: to both, and not remembered.
    void Send(const std::string& event, Json parameters = {}, double value = 0);
    /// `Track` in every world, and with no parameters but the given ones. Without any it is only remembered.
    void BaseTrack(const std::string& i_Event, const Json& i_Params, bool i_Leanplum, bool i_Flurry, double i_Value);
    const std::string& LastEvent() const { return m_LastEvent; }
    DateTime LastEventTime() const { return m_LastEventTime; }
    /// The names of the last events, the oldest first.
    const std::vector<std::string>& GetEventHistoric() const { return m_EventHistoric; }

    // Where the player is
    /// `Null` goes back one step.
    void AdvanceState(State i_State);
    void PauseState(bool i_Pause);
    std::string GetStateAsString() const;
    /// Names of the counters of visits; empty for a state without.
    static std::string GetDailyToken(State i_State);
    static std::string GetSessionToken(State i_State);

    // Who the player is
    void SetUserAttribute();
    /// From the profile as the social network gives it.
    void SetUserFacebookAttribute(const Json& i_FBInfos);
    void SetRatingAttribute(Rating i_Rating, std::optional<bool> i_AskAgain = {}, std::optional<DateTime> i_Date = {});
    void SetUserAppAttribute();
    void SetUserCurrentAppVers();
    void TrackRedeemedCode(const std::string& i_Code);
    void GenerateRandomNumber();
    void PopulateDayAndMonthValues();

    // Level and board
    void TrackLevel(const std::string& i_Event, Json i_Params, bool i_Leanplum, bool i_Flurry, double i_Value);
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
    void TrackPurchase(const std::string& i_Event, bool i_Track, float i_Value, int i_Sandbox, int i_Quantity,
                       const std::string& i_Source, const std::string& i_Price, const std::string& i_PackBundle,
                       const std::string& i_AppleID, const std::string& i_AndroidID, const std::string& i_TrackingUID,
                       const PurchaseRecord* i_Purchase);
    void TrackPurchaseEvents(const std::string& i_Event, bool i_Track, float i_Value, int i_Sandbox, int i_Quantity,
                             const std::string& i_Source, const std::string& i_Price, const std::string& i_PackBundle,
                             const std::string& i_AppleID, const std::string& i_AndroidID,
                             const std::string& i_TrackingUID, int i_Count);
    void TrackPurchaseFailed(const std::string& i_Reason, const std::string& i_Source);
    void TrackOpenStore(const std::string& i_Source);
    void TrackCloseStore(const std::string& i_Source, bool i_PurchaseOccured);
    void TrackOfferPackView(const LP_PackData& i_Data, const std::string& i_SalePrice, LP_PackID i_PackID);
    void TrackOfferPackClose(const LP_PackData& i_Data, const std::string& i_SalePrice, LP_PackID i_PackID,
                             bool i_Purchase);
    void TrackIAMOfferPackClick(const std::string& i_TrackingUID, const std::string& i_ProductID,
                                const std::string& i_Price, const std::string& i_Bundle);
    void TrackIAMItemPurchase(const std::string& i_Pack, int i_Amount, int i_Price, const std::string& i_TrackingUID,
                              int i_Discount);

    // Advertisements. Nothing is sent for the source `None`.
    /// These two add the source and its views of the day to the parameters of an event.
    static void TrackVideo(Json& i_Data, VideoSource i_LastSource);
    static void TrackInterstitial(Json& i_Data, InterstitialSource i_LastSource);
    void TrackVideoRequested(VideoSource i_LastSource);
    void TrackVideoStarted(VideoSource i_LastSource, const std::string& i_AdNetworks);
    void TrackVideoNoAd(VideoSource i_LastSource, const std::string& i_AdNetworks);
    void TrackVideoCompleted(VideoSource i_LastSource, const std::string& i_AdNetworks);
    void TrackVideoRewarded(VideoSource i_LastSource, const std::string& i_AdNetworks, const Reward& i_Reward,
                            bool i_NoVideo);
    void TrackVideoFail(VideoSource i_LastSource, const std::string& i_AdNetworks);
    void TrackVideoViewLimitReached(VideoSource i_LastSource, const std::string& i_AdNetworks, int i_Limit);
    void TrackVideoViewGlobalLimitReached(VideoSource i_LastSource, const std::string& i_AdNetworks, int i_Limit);
    void TrackVideoBoostEarned(const Reward& i_Reward, const std::string& i_Rewards);
    void TrackInterstitialRequested(InterstitialSource i_LastSource);
    void TrackIntestitialShowed(InterstitialSource i_LastSource, const std::string& i_AdNetworks);
    void TrackInterstitialClicked(InterstitialSource i_LastSource, const std::string& i_AdNetworks);
    void TrackInterstitialClosed(InterstitialSource i_LastSource, const std::string& i_AdNetworks);
    void TrackInterstitialNoAd(InterstitialSource i_LastSource, const std::string& i_AdNetworks);
    void TrackInterstitialViewLimitReached(InterstitialSource i_LastSource, const std::string& i_AdNetworks,
                                           int i_Limit);
    void TrackInterstitialViewGlobalLimitReached(InterstitialSource i_LastSource, const std::string& i_AdNetworks,
                                                 int i_Limit);

    // Quests. An override that is not empty is reported in the place of the quest's type.
    void TrackQuest(const QuestRecord& i_Quest, const std::string& i_TrackType, Json i_TrackParams,
                    const std::string& i_OverrideQuestType);
    void TrackQuestStarted(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType);
    void TrackQuestStartedWithProgress(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType);
    void TrackQuestCompleted(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType);
    void TrackQuestCollected(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType);
    void TrackQuestFailed(const QuestRecord& i_Quest, const std::string& i_OverrideQuestType);
    void TrackQuestSkipped(const QuestRecord& i_Quest);
    void TrackSpecialQuestReward(const std::string& i_Source, const std::string& i_Reward);

    // Special events and the journal
    void TrackEventIconClicked(const std::string& i_TrackingUID);
    void TrackEventIcon2Clicked(const std::string& i_TrackingUID);
    void TrackEventIcon3Clicked(const std::string& i_TrackingUID);
    void TrackEventDailyChallengeClicked(const std::string& i_TrackingUID);
    void TrackSpecialEventClick(const std::string& i_EventName, const std::string& i_TrackingUID,
                                const std::string& i_LastAction);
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

    // For the analytics SDK alone, in every world
    void LogGameAnalyticsCoinEvent(bool i_IsEarning, int i_Amount, const std::string& i_Resource,
                                   const std::string& i_ItemId);
    void LogGameAnalyticsLevelProgress(const std::string& i_GameStatus, const std::string& i_CityName,
                                       const std::string& i_LevelType, const std::string& i_LevelNumber,
                                       int i_TotalCoins);
    void LogGameAnalyticsPurchaseEvent(const ProductRecord& i_Info, const std::string& i_CartType);

    // Balances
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

    // Rewards
    void TrackReward(const std::string& i_Source, const std::string& i_MsgID, const std::string& i_UID,
                     const Reward& i_Reward);
    void TrackDailyRewardStart(const Reward& i_Reward, std::int64_t i_ReadyTime);
    /// Also tells the analytics SDK of the coins.
    void TrackDailyRewardCollect(const Reward& i_Reward);
    void TrackCollectDailyRewardCard(const std::string& i_Reward, const std::string& i_RewardSetting,
                                     const std::string& i_RewardChances, bool i_IsExtra);
    void TrackPriceWheelOpened();
    void TrackPriceWheelClosed();
    /// From then on the spin no longer counts as a free one.
    void TrackPriceWheelSpinComplete(const std::string& i_TrackingUID, const Reward& i_Reward, int i_nthSpin);
    void TrackTravelBonusStart();
    void TrackTravelBonusReady();
    void TrackTravelBonusCollect();

    // The social network
    void TrackFacebookLogin(const std::string& i_EntryPoint, int i_FirstConnectReward);
    void TrackFacebookSync(const std::string& i_Result);
    void TrackFacebookInviteFriends(int i_Sent, const std::string& i_Source);
    void TrackFacebookFriend(int i_FriendAmount, const std::string& i_Source);
    void TrackFacebookInviteFriendPromptView(int i_FriendAmount);
    /// With the two records of the friend's save; null as long as one has not been read.
    void TrackFriendData(const std::string& i_Event, const PlayerData* i_Player, const LevelData* i_Levels,
                         bool i_Leanplum, bool i_Flurry);
    void TrackShare(const std::string& i_EntryPoint, const std::string& i_Result, const std::string& i_Channel);

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    std::string m_LastEvent;
    DateTime m_LastEventTime;
    std::vector<std::string> m_EventHistoric;
    State m_CurrentState = State::Null;
    State m_LastState = State::Null;

    // of this launch, so that messages can aim at a share of the players or at a day
    int m_RandomNumber = 0;  ///< 1 to 100
    int m_DayOfWeek = 0;
    int m_DayOfMonth = 0;
    int m_CurrentMonth = 0;
};

}  // namespace voyage
