/*
 * Looks the remote value up afresh at each Enabled, so a later change shows only after the next
 * one.
 */
#include "game/storage/leanplum_localizer.h"

#include "engine/ui/text.h"
#include "game/liveops/leanplum_manager.h"

namespace voyage {

void LeanplumLocalizer::Describe(Members& members) {
    members.Field("m_Text", m_Text);
    members.Field("m_LeanplumKey", m_LeanplumKey);
}

void LeanplumLocalizer::Enabled() {
    m_Text->SetText(Remote<std::string>(m_LeanplumKey));
}

}  // namespace voyage
