/*
 * Builds a page, made of a panel and its tab, for each prefab that is offered, and shows one panel
 * at a time. Each change of panel, whether from a tab, from Open or at the start, goes through
 * Show, which refuses while the current panel is busy. The board's pause begins in Started and
 * ends in StateOutro_Exit, where the callbacks of all who opened the journal run last.
 */
#include "game/journal/travel_journal_popup.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/widgets/tab.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/travel_journal_base_panel.h"
#include "game/player/game_data_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {

using Tabs = TravelJournalPopup::Tabs;

// The parameter is never read; its type alone picks this overload. Count is no tab and has no
// word.
const std::vector<EnumerationWord>& WordsOf(const Tabs*) {
    using enum TravelJournalPopup::Tabs;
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
    members.State("m_CurrentPanel", m_CurrentPanel);
}

void TravelJournalPopup::LoadPopup(const std::string& i_Source, const Callback<>& i_EndCallback) {
    // The source is read only when the journal closes, so it can be set after Open.
    Open(Tabs::Passport, i_EndCallback).m_Source = i_Source;
    MetricsManager::Instance()->TrackOpenPassport(i_Source);
}

TravelJournalPopup& TravelJournalPopup::Open(Tabs i_TabToLoad, const Callback<>& i_EndCallback) {
    const auto windows = WindowManager::Instance();
    windows->AddWindow(WindowID::TravelJournalPopup);
    auto& journal = dynamic_cast<TravelJournalPopup&>(*windows->GetWindow(WindowID::TravelJournalPopup));
    journal.m_TabToLoad = i_TabToLoad;
    journal.m_EndCallbacks.Add(i_EndCallback);
    // A journal that has started has already used m_TabToLoad, so the tab is switched here, unless
    // the current panel is busy. Otherwise Started picks the tab.
    if (journal.m_CurrentPanel)
        journal.OnClickTab(i_TabToLoad);
    return journal;
}

void TravelJournalPopup::Started() {
    BoardPause::BeginAtTable();
    for (const auto& prefab : m_TabsPrefab)
        if (prefab->IsOffered())
            CreatePage(prefab);
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Passport);

    const Callback<> updateNotif(this, &TravelJournalPopup::UpdateNotif);
    SavedGame().m_NotificationCallback.Add(updateNotif);
    QuestManager::Instance()->m_QuestsChangeCallback.Add(updateNotif);
    QuestManager::Instance()->m_SpecialQuestChangeCallback.Add(updateNotif);
    UpdateNotif();
    OnClickTab(m_TabToLoad);
}

void TravelJournalPopup::CreatePage(const Ref<TravelJournalBasePanel>& prefab) {
    TravelJournalBasePanel& panel = Instantiate(prefab, m_PanelParent.Get());
    panel.Object().SetActive(false);
    panel.Setup(*this);
    Tab& tab = Instantiate(m_TabPrefab, m_TabParent.Get());
    // The size before push_back is the index of this page. The tab keeps the index and not an
    // address, since m_Pages may move its elements as it grows; pages must therefore keep their
    // order.
    tab.Setup(static_cast<int>(m_Pages.size()), panel.GetLabel(),
              {this, [this](int page) { Show(*m_Pages[page].m_Panel); }});
    m_Pages.push_back({&panel, &tab});
}

TravelJournalBasePanel* TravelJournalPopup::GetCurrentTabPanel() const {
    return m_CurrentPanel.Get();
}

bool TravelJournalPopup::IsBusy() const {
    return m_CurrentPanel && m_CurrentPanel->IsBusy();
}

TravelJournalBasePanel* TravelJournalPopup::PanelOf(Tabs tab) const {
    const auto page = std::ranges::find(m_Pages, tab, [](const Page& other) { return other.m_Panel->GetTab(); });
    return page == m_Pages.end() ? nullptr : page->m_Panel.Get();
}

void TravelJournalPopup::OnClickTab(Tabs i_Tab) {
    TravelJournalBasePanel* panel = PanelOf(i_Tab);
    // The fallback is dereferenced at once, so the passport has to be among the offered panels.
    Show(panel ? *panel : *PanelOf(Tabs::Passport));
}

void TravelJournalPopup::Show(TravelJournalBasePanel& panel) {
    // Choosing the shown panel again spares it an Unload and a Load.
    if (IsBusy() || &panel == m_CurrentPanel.Get())
        return;
    if (m_CurrentPanel) {
        m_CurrentPanel->Object().SetActive(false);
        m_CurrentPanel->Unload();
    }
    // Set between the old panel's Unload and the new one's Load, so that either finds itself the
    // current panel while it runs.
    m_CurrentPanel = &panel;
    panel.Object().SetActive(true);
    panel.Load();
    for (const Page& page : m_Pages)
        page.m_Tab->SetSelected(page.m_Panel.Get() == &panel);
}

void TravelJournalPopup::UpdateNotif() {
    for (const Page& page : m_Pages)
        page.m_Tab->UpdateNotif(page.m_Panel->HasNews());
}

void TravelJournalPopup::OnClickClose() {
    if (m_CurrentPanel && !IsBusy())
        Close();
}

void TravelJournalPopup::StateOutro_Enter() {
    // The panel is unloaded but not made inactive, so the book doesn't lose its page as it closes.
    if (m_CurrentPanel)
        m_CurrentPanel->Unload();
    Window::StateOutro_Enter();
}

void TravelJournalPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    BoardPause::EndAtTable();
    if (MetricsManager::Exists())
        MetricsManager::Instance()->TrackClosePassport(m_Source);
    // The list is emptied before it is raised, so a callback may open the journal again: what it
    // adds goes into the fresh list and waits for the next close.
    std::exchange(m_EndCallbacks, {}).Raise();
}

void TravelJournalPopup::PlaySoundOnIn() {
    AudioManager::Instance()->Play(AudioID_Global::ui_passport_open);
}

void TravelJournalPopup::PlaySoundOnOut() {
    AudioManager::Instance()->Play(AudioID_Global::ui_passport_close);
}

}  // namespace voyage
