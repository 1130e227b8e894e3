/*
 * Runs a window of tabs in which one page at a time is active. The start, a click and LoadPopup
 * all go through OnClickTab, which marks the tab and lets SetTab exchange the pages. The marks for
 * news on the inbox and settings tabs are worked out afresh from their managers whenever one of
 * the subscribed events is raised.
 */
#include "game/settings/option_popup.h"

#include <array>

#include "engine/scene/scene_object.h"
#include "game/core/widgets/tab.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/settings/helpshift_manager.h"
#include "game/settings/option_popup_tab.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

// The position is the tab's number, so the order must follow TabEnum.
constexpr std::array TAB_CAPTIONS{LocID::id_OptionPopup_InboxTab, LocID::id_OptionPopup_SpecialEventsTab,
                                  LocID::id_OptionPopup_SettingsTab};

}  // namespace

void OptionPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Tabs", m_Tabs);
    members.Field("m_PopupTabs", m_PopupTabs);
    members.State("m_CurrentTab", m_CurrentTab);
}

void OptionPopup::LoadPopup(TabEnum i_Tab) {
    // Waits here for Started, which takes no argument. If the callback below and Started both ask
    // for the same tab, the second finds it current in SetTab and changes nothing.
    m_StartingTab = i_Tab;
    WindowManager::Instance()->AddWindow<OptionPopup>(
        WindowID::OptionPopup, [i_Tab](auto& popup) { popup.OnClickTab(static_cast<int>(i_Tab)); });
}

void OptionPopup::Started() {
    BoardPause::BeginAtTable();
    HelpshiftManager::Instance()->m_SetNotificationIcon.Add({this, &OptionPopup::SetHelpNotification});
    InboxManager::Instance()->OnServerEventsChanged.Add({this, &OptionPopup::UpdateNotif});
    LeanplumManager::Instance()->m_OnSpecialEventUpdated.Add({this, &OptionPopup::UpdateNotif});
    // There must be a tab for each caption, since at() throws on a missing one.
    for (int i = 0; i < std::ssize(TAB_CAPTIONS); ++i)
        m_Tabs.at(i)->Setup(i, TAB_CAPTIONS[i], {this, &OptionPopup::OnClickTab});
    OnClickTab(static_cast<int>(*m_StartingTab));
    UpdateNotif();
}

void OptionPopup::UpdateNotif() {
    m_Tabs.at(static_cast<int>(TabEnum::Inbox))->UpdateNotif(InboxManager::Instance()->GetInboxAmount() > 0);
    m_Tabs.at(static_cast<int>(TabEnum::Settings))->UpdateNotif(HelpshiftManager::Instance()->HasUnread());
}

void OptionPopup::OnClickTab(int i_Index) {
    for (int i = 0; i < std::ssize(m_Tabs); ++i)
        m_Tabs[i]->SetSelected(i == i_Index);
    SetTab(i_Index);
}

OptionPopupTab* OptionPopup::CurrentPanel() const {
    // The starting value is Count, which is 3. With three pages it fails the upper bound, so the
    // first SetTab has no page to unload.
    return m_CurrentTab >= 0 && m_CurrentTab < std::ssize(m_PopupTabs) ? m_PopupTabs[m_CurrentTab].Get() : nullptr;
}

void OptionPopup::SetTab(int index) {
    if (index == m_CurrentTab)
        return;
    // CurrentPanel depends on m_CurrentTab, so the old page must be unloaded before the number
    // changes and the new one loaded after it.
    if (OptionPopupTab* panel = CurrentPanel())
        panel->Unload();
    m_CurrentTab = index;
    if (OptionPopupTab* panel = CurrentPanel())
        panel->Load();
    // Load has already run by now, so an override of it can't count on its page being active.
    for (const Ref<OptionPopupTab>& panel : m_PopupTabs)
        panel->Object().SetActive(panel.Get() == CurrentPanel());
}

void OptionPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // Ended here and not in OnClickClose, so the pause lasts until the window has finished its
    // outro.
    BoardPause::EndAtTable();
}

void OptionPopup::OnClickClose() {
    // No SetTab follows when the window closes, so the page is told here.
    if (OptionPopupTab* panel = CurrentPanel())
        panel->Unload();
    Close();
}

}  // namespace voyage
