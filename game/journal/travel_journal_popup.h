#pragma once

#include <string>
#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

class Tab;
class TravelJournalBasePanel;

/// The travel journal: a book with a row of tabs, of which one shows its panel. While that panel is busy the book stays
/// open where it is. The window's layout lists the panels in `m_TabsPrefab`, from left to right; each is a
/// `TravelJournalBasePanel` and says all that the journal has to know of its tab.
class TravelJournalPopup : public Window {
public:
    /// Those that others open it at.
    enum class Tabs { Passport, Collectables, Quests, SpecialQuest, PlayerProfile, Count, None };

    /// On the passport. The source is reported.
    static void LoadPopup(const std::string& i_Source, const Callback<>& i_EndCallback);
    static TravelJournalPopup& Open(Tabs i_TabToLoad, const Callback<>& i_EndCallback);

    TravelJournalBasePanel* GetCurrentTabPanel() const;  ///< null until the book has started
    bool IsBusy() const;
    /// A tab that the journal doesn't have now shows the passport.
    void OnClickTab(Tabs i_Tab);
    /// Refreshes the badges on the tabs.
    void UpdateNotif();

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
    struct Page {
        Ref<TravelJournalBasePanel> m_Panel;
        Ref<Tab> m_Tab;
    };

    void CreatePage(const Ref<TravelJournalBasePanel>& prefab);
    TravelJournalBasePanel* PanelOf(Tabs tab) const;  ///< null when it isn't offered
    void Show(TravelJournalBasePanel& panel);

    std::vector<Ref<TravelJournalBasePanel>> m_TabsPrefab;
    Ref<Tab> m_TabPrefab;
    Ref<SceneObject> m_TabParent;
    Ref<SceneObject> m_PanelParent;

    std::vector<Page> m_Pages;
    Ref<TravelJournalBasePanel> m_CurrentPanel;
    Tabs m_TabToLoad = Tabs::Passport;
    Event<> m_EndCallbacks;  ///< it may be asked for again while it is open
    std::string m_Source;
};
const std::vector<EnumerationWord>& WordsOf(const TravelJournalPopup::Tabs*);

}  // namespace voyage
