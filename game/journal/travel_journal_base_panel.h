#pragma once

#include "game/journal/travel_journal_popup.h"

namespace voyage {

enum class LocID;

/// What one tab of the travel journal shows. The journal makes it when it opens, and keeps it inactive while another
/// tab is chosen. Its layout fills the open book, 880 x 478, and has the tab's label.
class TravelJournalBasePanel : public Component {
public:
    /// `None` when the journal is never opened at it.
    TravelJournalPopup::Tabs GetTab() const { return m_Tab; }
    LocID GetLabel() const { return m_Label; }
    /// Asked when the journal opens, before there is a panel.
    virtual bool IsOffered() const { return true; }
    /// Its tab gets a badge. The journal asks when the saved game or the quests have news, or `UpdateNotif` is called.
    virtual bool HasNews() const { return false; }

    /// Once, while the panel is still inactive. Whoever overrides it calls this one first.
    virtual void Setup(TravelJournalPopup& i_Window) { m_Window = &i_Window; }
    /// What a lesson points at.
    virtual void SetTutoFx(bool /*i_IsOn*/) {}
    /// The journal still comes up: what is new on its pages waits for that.
    bool IsOpening() const { return m_Window->CurrentState() == Window::WindowState::Intro; }
    /// While it is, the tab cannot be left and the journal not closed.
    virtual bool IsBusy() const { return false; }
    /// It leaves the screen.
    virtual void Unload() {}
    /// It has just been shown.
    virtual void Load() {}

    void Describe(Members& members) override;

protected:
    Ref<TravelJournalPopup> m_Window;

private:
    TravelJournalPopup::Tabs m_Tab = TravelJournalPopup::Tabs::None;
    LocID m_Label{};
};

}  // namespace voyage
