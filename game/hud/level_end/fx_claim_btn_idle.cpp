/*
 * Puts a word on a button's label; SetText is also registered by name in Describe.
 */
#include "game/hud/level_end/fx_claim_btn_idle.h"

#include "engine/ui/text.h"

namespace voyage {

void FXClaimBtnIdle::Describe(Members& members) {
    members.Field("m_Text", m_Text);
    members.Method("SetText", &FXClaimBtnIdle::SetText);
}

void FXClaimBtnIdle::SetText(std::string i_Text) {
    m_Text->SetText(std::move(i_Text));
}

}  // namespace voyage
