/*
 * Shows in a switch whether notices are enabled and turns the setting over at a click.
 */
#include "game/settings/notices/notices_sheet.h"

#include "game/core/widgets/switch_line.h"
#include "platform/device/notices.h"

namespace voyage {

void NoticesSheet::Describe(Members& members) {
    ServiceSheet::Describe(members);
    members.Field("m_Allowed", m_Allowed);
    members.Method("OnClickToggle", &NoticesSheet::OnClickToggle);
}

void NoticesSheet::Started() {
    ServiceSheet::Started();
    m_Allowed->Show(Notices::AreNotificationsEnabled());
}

void NoticesSheet::OnClickToggle() {
    Notices::SetNotificationsEnabled(!Notices::AreNotificationsEnabled());
    // Read back instead of assumed, so the switch shows the setting as it stands even if the
    // change did not take.
    m_Allowed->Show(Notices::AreNotificationsEnabled());
}

}  // namespace voyage
