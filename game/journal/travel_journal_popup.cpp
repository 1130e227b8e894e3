#include "game/journal/travel_journal_popup.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/windows/board_pause.h"
#include "game/core/widgets/tab.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/travel_journal_base_panel.h"
#include "game/player/game_data_manager.h"
#include "game/quests/quest_manager.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

using Tabs = TravelJournalPopup::Tabs;

struct TabLabel {
    Tabs m_Tab;
    LocID m_Label;
};

/// From left to right.
constexpr TabLabel TAB_LABELS[] = {{Tabs::Quests, LocID::id_Passport_Quests_Tab},
                                   {Tabs::SpecialQuest, LocID::id_Passport_SpecialQuest_Tab},
                                   {Tabs::Passport, LocID::id_Passport_Passport_Tab},
                                   {Tabs::Collectables, LocID::id_Passport_Collectables_Tab},
                                   {Tabs::PlayerProfile, LocID::id_Passport_PlayerProfile_Tab}};

bool IsOffered(Tabs tab) {
    if (tab == Tabs::Quests)
        return QuestManager::Instance()->IsQuestEnabled();
    if (tab == Tabs::SpecialQuest)
        return QuestManager::Instance()->IsSpecialQuestEnabled(false);
    return true;
}

bool HasNews(Tabs tab) {
    const GameInfos& save = SavedGame();
    switch (tab) {
        case Tabs::Quests:
            return QuestManager::Instance()->GetQuestNotifAmount() > 0;
        case Tabs::SpecialQuest:
            return QuestManager::Instance()->DoesSpecialQuestHasNotif();
        case Tabs::Passport:
            return save.RewardsAvailable() > 0;
        case Tabs::Collectables:
            return save.NbNotifDeck() > 0 || save.NbNotifFrame() > 0;
        default:
            return false;
    }
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const Tabs*) {
    using enum Tabs;
    static const std::vector<EnumerationWord> words{
        {"Passport", Passport},         {"Collectables", Collectables},   {"Quests", Quests},
        {"SpecialQuest", SpecialQuest}, {"PlayerProfile", PlayerProfile}, {"None", None}};
    return words;
}

void TravelJournalPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TabsPrefab", m_TabsPrefab);
    members.Field("m_TabPrefab", m_TabPrefab);
    members.Field("m_TabParent", m_TabParent);
    members.Field("m_PanelParent", m_PanelParent);
    members.State("m_CurrentTab", m_CurrentTab);
}

void TravelJournalPopup::LoadPopup(const std::string& i_Source, const Callback<>& i_EndCallback) {
    Open(Tabs::Passport, i_EndCallback).m_Source = i_Source;
    MetricsManager::Instance()->TrackOpenPassport(i_Source);
}

TravelJournalPopup& TravelJournalPopup::Open(Tabs i_TabToLoad, const Callback<>& i_EndCallback) {
    const auto windows = WindowManager::Instance();
    windows->AddWindow(WindowID::TravelJournalPopup);
    auto& journal = dynamic_cast<TravelJournalPopup&>(*windows->GetWindow(WindowID::TravelJournalPopup));
    journal.m_TabToLoad = i_TabToLoad;
    journal.m_EndCallbacks.Add(i_EndCallback);
    if (journal.GetCurrentTabPanel())
        journal.OnClickTab(i_TabToLoad);
    return journal;
}

void TravelJournalPopup::Started() {
    BoardPause::BeginAtTable();
    for (const TabLabel& label : TAB_LABELS)
        if (IsOffered(label.m_Tab))
            CreatePanel(label.m_Tab);
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Passport);
    UpdateTabs();

    const Callback<> updateNotif(this, &TravelJournalPopup::UpdateNotif);
    SavedGame().m_NotificationCallback.Add(updateNotif);
    QuestManager::Instance()->m_QuestsChangeCallback.Add(updateNotif);
    QuestManager::Instance()->m_SpecialQuestChangeCallback.Add(updateNotif);
    UpdateNotif();
    OnClickTab(m_TabToLoad);
}

void TravelJournalPopup::CreatePanel(Tabs tab) {
    const auto prefab = std::ranges::find(m_TabsPrefab, tab, [](const auto& panel) { return panel->GetTab(); });
    if (prefab == m_TabsPrefab.end())
        return;
    TravelJournalBasePanel& panel = Instantiate(*prefab, m_PanelParent.Get());
    panel.Object().SetActive(false);
    panel.Setup(*this);
    m_Panels[tab] = &panel;
}

void TravelJournalPopup::CreateTab(Tabs i_Tab) {
    Tab& button = Instantiate(m_TabPrefab, m_TabParent.Get());
    button.Setup(static_cast<int>(i_Tab), std::ranges::find(TAB_LABELS, i_Tab, &TabLabel::m_Tab)->m_Label,
                 {this, [this](int tab) { OnClickTab(static_cast<Tabs>(tab)); }});
    m_Tabs[i_Tab] = &button;
}

TravelJournalBasePanel* TravelJournalPopup::GetCurrentTabPanel() const {
    return m_Panels.contains(m_CurrentTab) ? m_Panels.at(m_CurrentTab).Get() : nullptr;
}

bool TravelJournalPopup::IsBusy() const {
    const TravelJournalBasePanel* panel = GetCurrentTabPanel();
    return panel && panel->IsBusy();
}

void TravelJournalPopup::OnClickTab(Tabs i_Tab) {
    const Tabs tab = m_Panels.contains(i_Tab) ? i_Tab : Tabs::Passport;
    if (IsBusy() || tab == m_CurrentTab)
        return;
    if (TravelJournalBasePanel* left = GetCurrentTabPanel()) {
        left->Object().SetActive(false);
        left->Unload();
    }
    m_CurrentTab = tab;
    TravelJournalBasePanel& panel = *m_Panels.at(tab);
    panel.Object().SetActive(true);
    panel.Load();
    UpdateTabs();
}

void TravelJournalPopup::UpdateTabs() {
    for (const auto& [tab, button] : m_Tabs)
        button->SetSelected(tab == m_CurrentTab);
}

void TravelJournalPopup::UpdateNotif() {
    for (const auto& [tab, button] : m_Tabs)
        button->UpdateNotif(HasNews(tab));
}

void TravelJournalPopup::OnClickClose() {
    if (GetCurrentTabPanel() && !IsBusy())
        Close();
}

void TravelJournalPopup::StateOutro_Enter() {
    if (TravelJournalBasePanel* panel = GetCurrentTabPanel())
        panel->Unload();
    Window::StateOutro_Enter();
}

void TravelJournalPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    BoardPause::EndAtTable();
    if (MetricsManager::Exists())
        MetricsManager::Instance()->TrackClosePassport(m_Source);
    std::exchange(m_EndCallbacks, {}).Raise();
}

void TravelJournalPopup::PlaySoundOnIn() {
    AudioManager::Instance()->Play(AudioID_Global::ui_passport_open);
}

void TravelJournalPopup::PlaySoundOnOut() {
    AudioManager::Instance()->Play(AudioID_Global::ui_passport_close);
}

}  // namespace voyage
