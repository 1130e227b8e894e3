/*
 * Prepares the game for a player who arrives on a map, then feeds the PopupQueue. Started sets up
 * the display, counts the visit and asks for a save; the derived windows decide what to queue
 * through QueueNews, QueueOffer and QueueFirstLandmark. FrameStep watches the server's clock for a
 * new day and for the next event. The queued turns call back into this window, except for the
 * offer.
 */
#include "game/map/arrival_window.h"

#include <utility>

#include "game/core/application/application_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/quests/quest_manager.h"
#include "game/quests/special/special_quest_ended_popup.h"
#include "game/settings/helpshift_manager.h"
#include "game/settings/options_manager.h"

namespace voyage {

using Turn = PopupQueue::Turn;

void ArrivalWindow::Started() {
    // Set before the first FrameStep, which would otherwise take the arrival for a change of day.
    m_Today = ServerTime::UtcNow().Midnight();
    const auto hud = HUDManager::Instance();
    hud->SetGameState(m_Place.m_MenuState);
    hud->UpdateInboxNotif();
    hud->ShowTopMenu(true, true);
    LeanplumManager::Instance()->CheckContentUpdate();
    MetricsManager::Instance()->AdvanceState(m_Place.m_MetricsState);
    OptionsManager::Instance()->InitMusicSfx();
    HelpshiftManager::Instance()->Initialize();
    GameInfos& infos = SavedGame();
    // The prefix keeps the counts of the maps apart. ShowFirstLandmark reads the same two counters
    // later, so this visit is included in what it reports.
    const std::string visits = m_Place.m_Visits;
    infos.m_UserAttributesData.IncrementValue(visits + "SessionCount", 1);
    infos.m_UserAttributesData.IncrementValue(visits + "DailyCount", 1);
    infos.UpdateRewardsAvailable(true);
    if (!RewardManager::Instance()->IsShowing())
        infos.m_PlayerData.ShowUnseenCoins();
    GameDataManager::Instance()->PromiseSaveGame();  // the next start leads here again
    ApplicationManager::Instance()->CheckConsumeDeepLink();
}

void ArrivalWindow::FrameStep() {
    Window::FrameStep();
    const DateTime now = ServerTime::UtcNow(), today = now.Midnight();
    // The exchange stores the new day and returns the old one, so the condition holds only in the
    // first frame after midnight UTC and the reward is queued once.
    if (std::exchange(m_Today, today) != today)
        PopupQueue::Instance()->Add(Turn::DailyReward, {this, &ArrivalWindow::ShowDailyReward});
    // Until QueueEvents has run, m_NextEventTime is the largest date and nothing happens here. The
    // quest is enabled first, because QueueEvents then asks for the next time; that has to lie
    // ahead, or events would be queued in every frame.
    if (now >= m_NextEventTime) {
        QuestManager::Instance()->EnableSpecialQuestIfPossible();
        QueueEvents();
    }
}

void ArrivalWindow::QueueNews() {
    const auto queue = PopupQueue::Instance();
    queue->Add(Turn::DailyReward, {this, &ArrivalWindow::ShowDailyReward});
    QueueOffer();
    QueueEvents();
    // New variables can move the events, so their times and turns are worked out again.
    MessageManager::AddListener<>(LeanplumManager::VARIABLES_CHANGED_MESSAGE, {this, &ArrivalWindow::QueueEvents});
}

void ArrivalWindow::QueueEvents() {
    m_NextEventTime = QuestManager::Instance()->GetNextEventTime();
    const auto queue = PopupQueue::Instance();
    queue->Add(Turn::Meter, {this, &ArrivalWindow::ShowDynamicMeter});
    queue->Add(Turn::EndedEvent, {this, &ArrivalWindow::ShowEndedSpecialQuest});
}

void ArrivalWindow::QueueOffer() {
    LeanplumManager* live = LeanplumManager::Instance().Get();
    // Captures the manager and the trigger but not this window, so the turn can outlive it. Only
    // the pointer to the trigger's text is copied; the text itself has to last, as a literal does.
    const auto offer = [live, trigger = m_Place.m_OfferTrigger] { live->CheckOfferPack(trigger, {}); };
    PopupQueue::Instance()->Add(Turn::Offer, {live, offer});
}

void ArrivalWindow::ShowDailyReward() {
    DailyRewardManager::Instance()->AttemptToShowDailyReward({});
}

/// Again and again, until it has nothing more to show.
void ArrivalWindow::ShowDynamicMeter() {
    // Takes a new turn after each success instead of looping. With two things to show it runs
    // three times, and the third call ends the chain.
    if (QuestManager::Instance()->DynamicMeter().AttemptToShowDynamicMeter({}))
        PopupQueue::Instance()->Add(Turn::Meter, {this, &ArrivalWindow::ShowDynamicMeter});
}

void ArrivalWindow::ShowEndedSpecialQuest() {
    SpecialQuestEndedPopup::LoadPopup({this, &ArrivalWindow::OnSpecialQuestEndedPopup});
}

void ArrivalWindow::OnSpecialQuestEndedPopup() {
    // Returning here leaves the quest unmarked, so its end can be shown on the next arrival.
    if (WindowManager::Instance()->GetWindow(WindowID::TransitionWindow))  // it has been taken away, not read
        return;
    SpecialQuest* quest = QuestManager::Instance()->CurrentSpecialQuest();
    // Takes the quest's present state: one that is still running is not marked as shown.
    quest->SpecialQuestExpiredShowed = quest->HasEnded();
    GameDataManager::Instance()->PromiseSaveGame();
}

void ArrivalWindow::QueueFirstLandmark() {
    const auto queue = PopupQueue::Instance();
    // The queue waits for the routine, so this turn lasts until the routine has ended.
    queue->Add(Turn::FirstLandmark, {this, [=, this] { queue->WaitFor(StartRoutine(ShowFirstLandmark())); }});
}

Routine ArrivalWindow::ShowFirstLandmark() {
    auto* hud = WindowManager::Instance()->GetWindow<HUDWindow>();
    // Without a HUD window, or with nothing to unlock, there is no wait. Otherwise the routine
    // checks once per frame for the flag that OnFirstAirportChallengeUnlockEnded sets; a callback
    // that comes before the loop isn't lost.
    if (hud && hud->CheckForFirstAirportChallengeUnlock({this, &ArrivalWindow::OnFirstAirportChallengeUnlockEnded}))
        while (!m_FirstAirportChallengeUnlockDone)
            co_await NextFrame();
    UserAttributesData& visits = SavedGame().m_UserAttributesData;
    const std::string name = m_Place.m_Visits;
    // Reported only after the unlock has finished; the daily count goes before the session count.
    MetricsManager::Instance()->TrackLoadScreen(m_Place.m_ScreenName, visits.GetValue(name + "DailyCount"),
                                                visits.GetValue(name + "SessionCount"));
}

}  // namespace voyage
