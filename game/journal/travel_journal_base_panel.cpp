#include "game/journal/travel_journal_base_panel.h"

namespace voyage {

void TravelJournalBasePanel::Describe(Members& members) {
    members.Field("m_Tab", m_Tab);
}

void TravelJournalBasePanel::Setup(TravelJournalPopup& i_Window) {
    m_Window = &i_Window;
    i_Window.CreateTab(m_Tab);
}

}  // namespace voyage
