#pragma once

#include "game/analytics/metrics_manager.h"
#include "game/core/windows/window.h"
#include "game/map/bar/hud_manager.h"

namespace voyage {

/// Base of the windows over the maps. Whenever the player arrives on one, it shows him what waits there, one after the
/// other: the reward of the day, an offer, the end of an event, the way to the first landmark.
class ArrivalWindow : public Window {
public:
    void OnShowDailyEnd(bool i_ForceClose);
    void OnCheckOfferPackEnd() { m_IsCheckOfferPackDone = true; }
    void OnDynamicMeterEndedPopup(bool /*i_ForceClose*/) { m_IsDynamicMeterDone = true; }
    void OnSpecialQuestEndedPopup();
    void OnFirstAirportChallengeUnlockEnded() { m_FirstAirportChallengeUnlockDone = true; }
    /// Something may still open by itself. What the player asks for from outside waits until that is over.
    bool IsArriving() const { return m_IsArriving; }

protected:
    /// What differs between the maps.
    struct Place {
        HUDManager::TopMenuState m_MenuState;
        MetricsManager::State m_MetricsState;
        const char* m_Visits;  ///< the counters' names begin like this
        const char* m_OfferTrigger;
        const char* m_ScreenName;  ///< for analytics
    };
    explicit ArrivalWindow(const Place& place) : m_Place(place) {}

    void Started() override;
    /// Rewards, offers and the ends of events.
    Routine ShowNews();
    /// The last steps: the first landmark, and where a link from outside leads.
    Routine FinishArrival();
    void EndArrival() { m_IsArriving = false; }

private:
    const Place m_Place;
    bool m_IsArriving = false;
    bool m_IsCheckDailyRewardDone = false;
    bool m_IsCheckOfferPackDone = false;
    bool m_IsDynamicMeterDone = false;
    bool m_IsCheckSpecialQuestEndedPopup = false;
    bool m_FirstAirportChallengeUnlockDone = false;
};

}  // namespace voyage
