#include "engine/scene/scene_object.h"
#include "game/core/run/server_time.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/quest_view.h"
#include "game/quests/views/travel_journal_quests_panel.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

constexpr auto SOURCE = AdRelayManager::Source::Quest;

bool TakesFilm() {
    return Remote<bool>("Quest.Settings.Skip By Video");
}

bool HasFilm() {
    return AdRelayManager::Instance()->CanViewRewardedAd(SOURCE, false);
}

}  // namespace

bool QuestView::CanBeSkipped() const {
    if (m_Quest->IsExpired())
        return Remote<bool>("Quest.Settings.Skip Available");
    const TimeSpan wait = TimeSpan::FromSeconds(RemoteSeconds("Quest.Settings.Skip Available Timer"));
    return QuestManager::Instance()->AreAllQuestExpired() ||
           ((!TakesFilm() || HasFilm()) && m_Quest->GetRelativeStartingTime() <= ServerTime::UtcNow() - wait);
}

void QuestView::UpdateSkipButton() {
    const bool isOpen = m_Quest && !m_Quest->IsCompleted();
    m_BtnSkip->SetActive(isOpen && CanBeSkipped());
    m_TimerIcon->SetActive(isOpen && m_Quest->IsExpired() && !CanBeSkipped());
}

void QuestView::SkipQuest(bool i_Force) {
    if (m_Collecting || m_Skipping || (!i_Force && !CanClick()))
        return;
    if (m_Quest->IsExpired())
        VideoSkipEnded(true, false);
    else if (!TakesFilm() || HasFilm())
        ConfirmationPopup::LoadPopup({this, &QuestView::OnConfirmSkipLoad});
}

void QuestView::OnConfirmSkipLoad(ConfirmationPopup* i_Popup) {
    const auto skip = TakesFilm() ? &QuestView::WatchSkipVideo : &QuestView::NoVideoSkipEnded;
    const auto accept = [this, skip, asked = m_Quest] {
        if (asked == m_Quest)  // it may have expired meanwhile, and made way for another
            (this->*skip)();
    };
    i_Popup->SetInfoPopup(LocID::id_QuestMode_Skip_Title, LocID::id_QuestMode_Skip_Message,
                          LocID::id_QuestMode_Skip_btnWatch, LocID::id_QuestMode_Skip_btnCancel, {this, accept}, {});
    i_Popup->ShowVideoIcon(TakesFilm());
}

void QuestView::WatchSkipVideo() {
    QuestManager::Instance()->FirstTimeSkip = false;
    if (!HasFilm())
        return VideoSkipEnded(false, true);
    const auto ended = [this, asked = m_Quest](bool isWatched, bool hasNoFilm) {
        if (asked == m_Quest && !m_Skipping)  // it may have expired during the film
            VideoSkipEnded(isWatched, hasNoFilm);
    };
    AdRelayManager::Instance()->ShowRewardAd(SOURCE, {this, ended});
}

void QuestView::VideoSkipEnded(bool i_Success, bool i_NoVideo) {
    if (!m_Quest)
        return;
    const auto films = AdRelayManager::Instance();
    const bool isChosen = !m_Quest->IsExpired();
    if (i_Success && isChosen) {
        if (!i_NoVideo)
            SavedGame().m_UserAttributesData.IncrementValue("QuestSkippedDailyCount", 1);
        films->TrackRewardReceived(Reward(), i_NoVideo);
    }
    if (isChosen && (i_Success || i_NoVideo))
        films->IncrementVideoReward(SOURCE, i_NoVideo);
    if (i_Success) {
        m_Skipping = true;
        PlayAnim(isChosen ? "Skip" : "Expired");
    } else if (i_NoVideo) {
        films->TellOfNoFilm();
    }
    m_Panel->UpdateSkipButtons();
}

void QuestView::OnSkipQuest() {
    if (std::exchange(m_Skipping, false))
        QuestManager::Instance()->SkipQuest(m_Quest);
}

}  // namespace voyage
