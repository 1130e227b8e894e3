#include "game/analytics/metrics_manager.h"

#include "engine/base/log.h"
#include "game/core/run/server_time.h"

namespace voyage {

void MetricsManager::Note(const std::string& event, const Json& values) {
    m_LastEvent = event;
    m_LastEventTime = ServerTime::UtcNow();
    Log::Info("event: " + event + (values.IsObject() ? " " + values.Write() : ""));
}

void MetricsManager::Track(const std::string& i_Event, const Json& i_Params, bool, bool, bool, double) {
    Note(i_Event, i_Params);
}

void MetricsManager::AdvanceState(State) {}
void MetricsManager::PauseState(bool) {}
void MetricsManager::SetUserAttribute() {}

void MetricsManager::TrackLevel(const std::string& i_Event, const Json& i_Params, bool, bool, double) {
    Note(i_Event, i_Params);
}
void MetricsManager::TrackLevelStart() {
    Note("Level: Start");
}
void MetricsManager::TrackLevelFail() {
    Note("Level: Fail");
}
void MetricsManager::TrackLevelQuit() {
    Note("Level: Quit");
}
void MetricsManager::TrackLevelCompleted(bool) {
    Note("Level: Complete");
}
void MetricsManager::TrackLowBalance() {
    Note("Low Balance");
}
void MetricsManager::TrackPause(const std::string&, int, int, int, int, bool, int, int, int, const std::string&) {
    Note("Level: Pause");
}
void MetricsManager::TrackFriendCardUsed(const std::string&, bool, const std::string&, const std::string&) {
    Note("Level: Friend Card Used");
}
void MetricsManager::TrackSpendSkipLevel(int, int) {
    Note("Level: Skip Level");
}
void MetricsManager::TrackTutoComplete(const std::string&, const std::string&, const std::string&) {
    Note("Tutorial: Complete");
}
void MetricsManager::TrackPurchaseFailed(const std::string&, const std::string&) {
    Note("Purchase: Failed");
}
void MetricsManager::TrackOpenStore(const std::string&) {
    Note("Store: Open");
}
void MetricsManager::TrackCloseStore(const std::string&, bool) {
    Note("Store: Close");
}
void MetricsManager::TrackIAMItemPurchase(const std::string&, int, int, const std::string&, int) {
    Note("IAM Item Purchase");
}
void MetricsManager::TrackEventIconClicked(const std::string&) {
    Note("Event Icon Clicked");
}
void MetricsManager::TrackEventIcon2Clicked(const std::string&) {
    Note("Event Icon2 Clicked");
}
void MetricsManager::TrackEventIcon3Clicked(const std::string&) {
    Note("Event Icon3 Clicked");
}
void MetricsManager::TrackEventDailyChallengeClicked(const std::string&) {
    Note("Event Daily Challenge Clicked");
}
void MetricsManager::TrackPriceWheelOpened() {
    Note("Spin: View");
}
void MetricsManager::TrackPriceWheelClosed() {
    Note("Spin: Close");
}
void MetricsManager::TrackPromoTimerExpire(const std::string&) {
    Note("Promo Timer Expire");
}
void MetricsManager::TrackOpenPassport(const std::string&) {
    Note("Passport: Open");
}
void MetricsManager::TrackClosePassport(const std::string&) {
    Note("Passport: Close");
}
void MetricsManager::TrackCollectSouvenir(const std::string&, int) {
    Note("Collect Souvenir");
}
void MetricsManager::TrackUnlockVoyage(const std::string&, int, const std::string&) {
    Note("Unlock Voyage");
}
void MetricsManager::TrackError(const std::string&, const std::string&, bool, const std::string&, double) {
    Note("Error");
}
void MetricsManager::TrackSaveError(const std::string&) {
    Note("SaveGame: Failed");
}
void MetricsManager::TrackBundleError(const std::string&, const std::string&) {
    Note("Bundle Error");
}
void MetricsManager::TrackAppQuit() {
    Note("BF: App Exit");
}
void MetricsManager::TrackAppUpdated(int, int, const std::string&, const std::string&) {
    Note("App Updated");
}
void MetricsManager::TrackLoadScreen(const std::string& i_Screen, int, int) {
    Note("Load: " + i_Screen);
}
void MetricsManager::TrackSetting(const std::string& i_Setting, bool) {
    Note("Settings: " + i_Setting);
}
void MetricsManager::TrackCloseInbox() {
    Note("Inbox: Close");
}
void MetricsManager::TrackSurveyClick(bool) {
    Note("Survey Click");
}
void MetricsManager::LogGameAnalyticsCoinEvent(bool, int, const std::string& i_Resource, const std::string&) {
    Note("Coins: " + i_Resource);
}
void MetricsManager::LogGameAnalyticsLevelProgress(const std::string& i_GameStatus, const std::string&,
                                                   const std::string&, const std::string&, int) {
    Note("Progression: " + i_GameStatus);
}
void MetricsManager::TrackCollectItem(const std::string& i_Item, const std::string&, int, const std::string&) {
    Note("Collect: " + i_Item);
}
void MetricsManager::TrackCollectFreeGame(const std::string&, int, const std::string&) {
    Note("Collect: Free Game");
}
void MetricsManager::TrackCollectFreeSpin(const std::string&, int, const std::string&) {
    Note("Collect: Free Spin");
}
void MetricsManager::TrackCollectPowerup(const std::string&, const std::string&, int, int, int, int,
                                         const std::string&) {
    Note("Collect: Power Ups");
}
void MetricsManager::TrackCollectBooster(const std::string&, const std::string&, int, int, int, int, int,
                                         const std::string&) {
    Note("Collect: Boosters");
}
void MetricsManager::TrackUseFreeGame(const std::string&, int) {
    Note("Use Free Game");
}
void MetricsManager::TrackUseFreeSpin(const std::string&, int) {
    Note("Use Free Spin");
}
void MetricsManager::TrackUseAll(const std::string&, int, const std::string&) {
    Note("Use: All");
}
void MetricsManager::TrackUse(const std::string& i_Event, const std::string&, int, const std::string&, int) {
    Note("Use " + i_Event);
}
void MetricsManager::TrackUseBooster(const std::string& i_Event, const std::string&, int, const std::string&, int) {
    Note("Use: Booster " + i_Event);
}
void MetricsManager::TrackSpend(const std::string& i_Event, const std::string&, int, const std::string&, int) {
    Note("Spend: " + i_Event);
}
void MetricsManager::TrackSpendAll(const std::string&, const std::string&, int, int, int, int, int, int, int, int,
                                   int) {
    Note("Spend: All");
}
void MetricsManager::TrackSpendItem(const std::string& i_Event, const std::string&, int, int, const std::string&, int) {
    Note("Spend: " + i_Event);
}
void MetricsManager::TrackReward(const std::string&, const std::string&, const std::string&, const Reward&) {
    Note("Reward");
}
void MetricsManager::TrackTravelBonusStart() {
    Note("Travel Bonus: Start");
}
void MetricsManager::TrackFacebookLogin(const std::string&, int) {
    Note("Facebook: Login");
}
void MetricsManager::TrackFacebookSync(const std::string&) {
    Note("Facebook: Sync");
}
void MetricsManager::TrackShare(const std::string&, const std::string&, const std::string&) {
    Note("Native Share Click");
}

}  // namespace voyage
