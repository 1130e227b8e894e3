#include "game/quests/views/travel_journal_quests_panel.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/application/popup_queue.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/player/game_data_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/quest_view.h"

namespace voyage {

using Status = QuestManager::QuestsExpirationStatus;

void TravelJournalQuestsPanel::Describe(Members& members) {
    QuestTab::Describe(members);
    members.Field("m_QuestsView", m_QuestsView);
    members.Field("m_QuestViewPrefab", m_QuestViewPrefab);
    members.Field("m_Timer", m_Timer);
    members.Field("m_TimerLabel", m_TimerLabel);
}

TravelJournalQuestsPanel* TravelJournalQuestsPanel::Shown() {
    const auto* journal = WindowManager::Instance()->GetWindow<TravelJournalPopup>();
    return journal ? dynamic_cast<TravelJournalQuestsPanel*>(journal->GetCurrentTabPanel()) : nullptr;
}

bool TravelJournalQuestsPanel::IsOffered() const {
    return QuestManager::Instance()->IsQuestEnabled();
}

bool TravelJournalQuestsPanel::HasNews() const {
    return QuestManager::Instance()->GetQuestNotifAmount() > 0;
}

void TravelJournalQuestsPanel::Setup(TravelJournalPopup& i_Window) {
    QuestTab::Setup(i_Window);
    for (int i = 0; i < QuestManager::MAX_QUEST_AMOUNT; ++i)
        m_Quests.emplace_back(&Instantiate(m_QuestViewPrefab, m_QuestsView.Get()));
}

void TravelJournalQuestsPanel::Load() {
    const auto quests = QuestManager::Instance();
    const Status status = quests->GetAllQuestsExpirationStatus();
    m_Timer->SetActive(status == Status::ToBeExpired);
    if (status == Status::AllExpired)
        quests->RemoveAllIncompletedQuest();
    quests->CheckForMinQuests();
    ShowQuests();
    NoteCompletedQuests();
    quests->m_QuestsChangeCallback.Add({this, &TravelJournalQuestsPanel::OnQuestsChange});
    quests->m_OnAnyQuestExpiredByLeanplumCallback.Add({this, &TravelJournalQuestsPanel::OnAnyQuestExpired});
    quests->m_OnExpireAllQuestsCallback.Add({this, &TravelJournalQuestsPanel::OnExpirationTimerReached});
    StartRoutine(ShowLessonIfDue(TutorialId::FIRST_QUEST));
}

void TravelJournalQuestsPanel::Unload() {
    if (!QuestManager::Exists())
        return;
    const auto quests = QuestManager::Instance();
    if (!WindowManager::Instance()->GetWindow(WindowID::TransitionWindow))
        quests->QuestCompleted = false;
    quests->m_QuestsChangeCallback.Remove({this, &TravelJournalQuestsPanel::OnQuestsChange});
    quests->m_OnAnyQuestExpiredByLeanplumCallback.Remove({this, &TravelJournalQuestsPanel::OnAnyQuestExpired});
    quests->m_OnExpireAllQuestsCallback.Remove({this, &TravelJournalQuestsPanel::OnExpirationTimerReached});
}

/// He is told of them again if he doesn't come to collect what they bring.
void TravelJournalQuestsPanel::NoteCompletedQuests() {
    QuestManager::Instance()->QuestCompleted = std::ranges::any_of(m_Quests, &QuestView::IsCompleted);
}

void TravelJournalQuestsPanel::Destroyed() {
    if (LevelSelectorCity* map = LevelSelector::City(); map && PopupQueue::Exists())
        map->QueuePassedFriends();
    if (GameDataManager::Exists())
        GameDataManager::Instance()->PromiseSaveGame();
}

bool TravelJournalQuestsPanel::IsBusy() const {
    const auto isLeaving = [](const Ref<QuestView>& card) { return card->IsCompleted() || card->IsSkipping(); };
    return m_ShowingTuto || (std::ranges::any_of(m_Quests, isLeaving) && QuestManager::Instance()->IsQuestEnabled());
}

void TravelJournalQuestsPanel::ShowEmpty(QuestView& card, int grants) {
    const auto quests = QuestManager::Instance();
    card.SetupQuestView(*this, quests->GetNextQuestTime(grants));
    if (quests->AreAllQuestExpired())
        card.DisableExpiredQuest();
}

void TravelJournalQuestsPanel::ShowQuests() {
    const auto& current = QuestManager::Instance()->CurrentQuests();
    for (int i = 0, empty = 0; i < std::ssize(m_Quests); ++i)
        if (i < std::ssize(current))
            m_Quests[i]->SetupQuestView(*this, current[i], true);
        else
            ShowEmpty(*m_Quests[i], ++empty);
}

void TravelJournalQuestsPanel::OnQuestsChange() {
    std::vector<QuestPtr> unshown = QuestManager::Instance()->CurrentQuests();
    for (const Ref<QuestView>& card : m_Quests)
        std::erase_if(unshown, [&](const QuestPtr& quest) { return card->IsCurrentQuest(quest); });
    auto next = unshown.begin();
    int empty = 0;
    for (const Ref<QuestView>& card : m_Quests)
        if (card->IsInCurrentQuests())
            card->UpdateSkipButton();
        else if (next != unshown.end())
            card->SetupQuestView(*this, *next++, false);
        else
            ShowEmpty(*card, ++empty);
    NoteCompletedQuests();
}

void TravelJournalQuestsPanel::OnExpirationTimerReached() {
    m_Timer->SetActive(false);
    QuestManager::Instance()->RemoveAllIncompletedQuest();
    for (const Ref<QuestView>& card : m_Quests)
        card->DisableExpiredQuest();
}

void TravelJournalQuestsPanel::OnAnyQuestExpired() {
    for (const Ref<QuestView>& card : m_Quests)
        if (card->IsExpired())
            card->DisableExpiredQuest();
}

void TravelJournalQuestsPanel::FrameStep() {
    if (m_Timer->IsActiveSelf())
        m_TimerLabel->SetText(GetCountdownText(QuestManager::Instance()->GetAllQuestsExpirationTimeRemaining()));
}

void TravelJournalQuestsPanel::UpdateSkipButtons() {
    for (const Ref<QuestView>& card : m_Quests)
        card->UpdateSkipButton();
}

void TravelJournalQuestsPanel::LockCollectQuest(bool i_Lock) {
    for (const Ref<QuestView>& card : m_Quests)
        card->LockCollectBtn(i_Lock);
}

void TravelJournalQuestsPanel::Close() {
    m_Window->Close();
}

}  // namespace voyage
