/*
 * Reports taps on the map's event icons and what happens around passports, souvenirs and voyages.
 * The icon methods differ only in event name and counter and share one helper, which counts the
 * tap and then tracks it. The others just pack their arguments and send them.
 */
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

// Checks for the game data first, so a tap without it is neither counted nor sent. Count is called
// once and its result used twice, which keeps Daily_Count and the event value equal.
void SendIconClick(MetricsManager& metrics, const char* event, const char* counter, const std::string& trackingUID) {
    if (!GameDataManager::Exists())
        return;
    const int count = Reporting::Count(counter);
    metrics.Track(event, Json::Object({{"Tracking_UID", trackingUID}, {"Daily_Count", count}}), true, true, false,
                  count);
}

}  // namespace

void MetricsManager::TrackEventIconClicked(const std::string& i_TrackingUID) {
    SendIconClick(*this, "Event Icon Clicked", "EventIconClicked", i_TrackingUID);
}

void MetricsManager::TrackEventIcon2Clicked(const std::string& i_TrackingUID) {
    SendIconClick(*this, "Event Icon2 Clicked", "EventIcon2Clicked", i_TrackingUID);
}

void MetricsManager::TrackEventIcon3Clicked(const std::string& i_TrackingUID) {
    SendIconClick(*this, "Event Icon3 Clicked", "EventIcon3Clicked", i_TrackingUID);
}

// The counter name contains "Icon" but the event name does not. The two strings are independent,
// and changing the counter name would start a separate tally.
void MetricsManager::TrackEventDailyChallengeClicked(const std::string& i_TrackingUID) {
    SendIconClick(*this, "Event Daily Challenge Clicked", "EventDailyChallengeIconClicked", i_TrackingUID);
}

// The caller chooses the whole event name. No counter is involved, and all three flags of Track
// are on.
void MetricsManager::TrackSpecialEventClick(const std::string& i_EventName, const std::string& i_TrackingUID,
                                            const std::string& i_LastAction) {
    Track(i_EventName, Json::Object({{"Tracking_UID", i_TrackingUID}, {"Action", i_LastAction}}), true, true, true, 0);
}

// The timer's text is sent as the Tracking_UID.
void MetricsManager::TrackPromoTimerExpire(const std::string& i_Timer) {
    Send("Promo Timer Expire", Json::Object({{"Tracking_UID", i_Timer}}));
}

void MetricsManager::TrackOpenPassport(const std::string& i_Source) {
    Send("Open: Passport", Json::Object({{"Source", i_Source}}));
}

void MetricsManager::TrackClosePassport(const std::string& i_Source) {
    Send("Close: Passport", Json::Object({{"Source", i_Source}}));
}

// The count comes from the caller and serves as both parameter and event value.
void MetricsManager::TrackCollectSouvenir(const std::string& i_Souvenir, int i_Count) {
    Send("Collect: Souvenir", Json::Object({{"Souvenir", i_Souvenir}, {"Daily_Count", i_Count}}), i_Count);
}

void MetricsManager::TrackUnlockVoyage(const std::string& i_Voyage, int i_SouvenirAmount, const std::string& i_Text) {
    Send("Unlock Voyage",
         Json::Object({{"Voyage", i_Voyage}, {"Quantity", i_SouvenirAmount}, {"Souvenir_Voyage_Text", i_Text}}));
}

}  // namespace voyage
