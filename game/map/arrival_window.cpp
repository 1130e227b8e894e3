#include "game/map/arrival_window.h"

#include "game/core/application/application_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/quests/quest_manager.h"
#include "game/quests/special/special_quest_ended_popup.h"
#include "game/settings/options_manager.h"

namespace voyage {

void ArrivalWindow::Started() {
    const auto hud = HUDManager::Instance();
    hud->SetGameState(m_Place.m_MenuState);
    hud->UpdateInboxNotif();
    hud->ShowTopMenu(true, true);
    LeanplumManager::Instance()->CheckContentUpdate();
    MetricsManager::Instance()->AdvanceState(m_Place.m_MetricsState);
    OptionsManager::Instance()->InitMusicSfx();
    GameInfos& infos = SavedGame();
    const std::string visits = m_Place.m_Visits;
    infos.m_UserAttributesData.IncrementValue(visits + "SessionCount", 1);
    infos.m_UserAttributesData.IncrementValue(visits + "DailyCount", 1);
    infos.UpdateRewardsAvailable(true);
}

Routine ArrivalWindow::ShowNews() {
    m_IsShowingNews = true;
    DailyRewardManager::Instance()->AttemptToShowDailyReward({this, &ArrivalWindow::OnShowDailyEnd});
    while (!m_IsCheckDailyRewardDone || !m_IsCheckOfferPackDone)
        co_await EndOfFrame();

    while (QuestManager::Instance()->DynamicMeter().AttemptToShowDynamicMeter(
        {this, &ArrivalWindow::OnDynamicMeterEndedPopup})) {
        while (!m_IsDynamicMeterDone || WindowManager::Instance()->GetWindow(WindowID::DynamicMeterPopup))
            co_await EndOfFrame();
        m_IsDynamicMeterDone = false;
    }

    if (SpecialQuestEndedPopup::LoadPopup({this, &ArrivalWindow::OnSpecialQuestEndedPopup}))
        while (!m_IsCheckSpecialQuestEndedPopup)
            co_await EndOfFrame();
}

void ArrivalWindow::OnShowDailyEnd(bool /*i_ForceClose*/) {
    m_IsCheckDailyRewardDone = true;
    if (!LeanplumManager::Instance()->CheckOfferPack(m_Place.m_OfferTrigger,
                                                     {this, &ArrivalWindow::OnCheckOfferPackEnd}))
        m_IsCheckOfferPackDone = true;
}

void ArrivalWindow::OnSpecialQuestEndedPopup() {
    m_IsCheckSpecialQuestEndedPopup = true;
    SpecialQuest* quest = QuestManager::Instance()->CurrentSpecialQuest();
    quest->SpecialQuestExpiredShowed = quest->HasEnded();
    GameDataManager::Instance()->PromiseSaveGame();
}

Routine ArrivalWindow::FinishArrival() {
    const Ref<HUDWindow> hud = WindowManager::Instance()->GetWindow<HUDWindow>();
    if (hud && hud->CheckForFirstAirportChallengeUnlock({this, &ArrivalWindow::OnFirstAirportChallengeUnlockEnded}))
        while (hud && !m_FirstAirportChallengeUnlockDone)
            co_await EndOfFrame();

    UserAttributesData& visits = SavedGame().m_UserAttributesData;
    const std::string name = m_Place.m_Visits;
    MetricsManager::Instance()->TrackLoadScreen(m_Place.m_ScreenName, visits.GetValue(name + "DailyCount"),
                                                visits.GetValue(name + "SessionCount"));
    GameDataManager::Instance()->PromiseSaveGame();  // the next start leads here again
    m_IsShowingNews = false;
    ApplicationManager::Instance()->CheckConsumeDeepLink();
}

}  // namespace voyage
