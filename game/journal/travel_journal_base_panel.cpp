/*
 * Registers a journal panel's tab and label as fields, described by name.
 */
#include "game/journal/travel_journal_base_panel.h"

#include "game/storage/loc_id.h"

namespace voyage {

void TravelJournalBasePanel::Describe(Members& members) {
    members.Field("m_Tab", m_Tab);
    members.Field("m_Label", m_Label);
}

}  // namespace voyage
