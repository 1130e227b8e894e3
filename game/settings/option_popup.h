#pragma once

#include <vector>

#include "engine/base/per_run.h"
#include "game/core/windows/window.h"

namespace voyage {

class OptionPopupTab;
class Tab;

/// Inbox, special events and settings in one window, a tab each.
class OptionPopup : public Window {
public:
    enum class TabEnum { Inbox, SpecialEvent, Settings, Count };

    /// One that is open already turns to that tab.
    static void LoadPopup(TabEnum i_Tab);

    void UpdateNotif();
    void OnClickTab(int i_Index);
    bool PausesBoard() const override { return true; }
    void OnClickClose() override;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateOutro_Exit() override;

private:
    void SetHelpNotification(bool /*i_HasNotif*/) { UpdateNotif(); }
    void SetTab(int index);
    /// Null before the first tab is chosen.
    OptionPopupTab* CurrentPanel() const;

    static inline PerRun<TabEnum> m_StartingTab{TabEnum::Settings};
    int m_CurrentTab = static_cast<int>(TabEnum::Count);
    std::vector<Ref<Tab>> m_Tabs;  ///< these two in the order of `TabEnum`
    std::vector<Ref<OptionPopupTab>> m_PopupTabs;
};

}  // namespace voyage
