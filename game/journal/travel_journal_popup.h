#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

class Tab;
class TravelJournalBasePanel;

/// The travel journal: a book with a row of tabs, of which one shows its panel. While that panel is busy the book stays
/// open where it is. A further panel is a class from `TravelJournalBasePanel` with a layout of its name, which the
/// window's layout names in `m_TabsPrefab`.
class TravelJournalPopup : public Window {
public:
    enum class Tabs { Passport, Collectables, Quests, SpecialQuest, PlayerProfile, Count, None };

    /// On the passport. The source is reported.
    static void LoadPopup(const std::string& i_Source, const Callback<>& i_EndCallback);
    static TravelJournalPopup& Open(Tabs i_TabToLoad, const Callback<>& i_EndCallback);

    /// `None` until the book has come in.
    Tabs CurrentTab() const { return m_CurrentTab; }
    TravelJournalBasePanel* GetCurrentTabPanel() const;  ///< null until then
    bool IsBusy() const;
    /// A tab that the journal doesn't have now shows the passport.
    void OnClickTab(Tabs i_Tab);
    /// Refreshes the badges on the tabs.
    void UpdateNotif();
    void CreateTab(Tabs i_Tab);

    bool PausesBoard() const override { return true; }
    void OnClickClose() override;
    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateOutro_Enter() override;
    void StateOutro_Exit() override;
    void PlaySoundOnIn() override;
    void PlaySoundOnOut() override;

private:
    void CreatePanel(Tabs tab);
    void UpdateTabs();

    std::vector<Ref<TravelJournalBasePanel>> m_TabsPrefab;
    Ref<Tab> m_TabPrefab;
    Ref<SceneObject> m_TabParent;
    Ref<SceneObject> m_PanelParent;

    Tabs m_CurrentTab = Tabs::None;
    Tabs m_TabToLoad = Tabs::Passport;
    Event<> m_EndCallbacks;  ///< it may be asked for again while it is open
    std::map<Tabs, Ref<Tab>> m_Tabs;
    std::map<Tabs, Ref<TravelJournalBasePanel>> m_Panels;
    std::string m_Source;
};
const std::vector<EnumerationWord>& WordsOf(const TravelJournalPopup::Tabs*);

}  // namespace voyage
