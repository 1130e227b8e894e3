#pragma once

#include "engine/data/date.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/windows/window.h"
#include "game/map/bar/hud_manager.h"

namespace voyage {

/// Base of the windows over the maps. Whenever the player arrives on one, it puts into the `PopupQueue` what may wait
/// for him there: the reward of the day, an offer, the end of an event, the way to the first landmark. To a player
/// who stays over midnight the reward comes there, too, and so do the events that begin or end meanwhile.
class ArrivalWindow : public Window {
public:
    void OnSpecialQuestEndedPopup();
    void OnFirstAirportChallengeUnlockEnded() { m_FirstAirportChallengeUnlockDone = true; }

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
    void FrameStep() override;
    /// Rewards, offers and the ends of events.
    void QueueNews();
    /// It waits for the next map if the player leaves this one.
    void QueueOffer();
    /// Those that have begun or ended.
    void QueueEvents();
    /// The last step.
    void QueueFirstLandmark();

private:
    void ShowDailyReward();
    void ShowDynamicMeter();
    void ShowEndedSpecialQuest();
    Routine ShowFirstLandmark();

    const Place m_Place;
    DateTime m_Today;                                ///< the day whose reward has been queued
    DateTime m_NextEventTime = DateTime::Largest();  ///< when events are queued again
    bool m_FirstAirportChallengeUnlockDone = false;
};

}  // namespace voyage
