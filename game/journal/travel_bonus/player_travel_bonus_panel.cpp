/*
 * Writes the bonus, turned into text by Utility, after an inline sprite tag in the panel's one
 * text field.
 */
#include "game/journal/travel_bonus/player_travel_bonus_panel.h"

#include "engine/ui/text.h"
#include "game/core/values/utility.h"

namespace voyage {

void PlayerTravelBonusPanel::Describe(Members& members) {
    members.Field("m_CurrentBonusValue", m_CurrentBonusValue);
}

void PlayerTravelBonusPanel::Setup(int i_CurrentBonus) {
    m_CurrentBonusValue->SetText("<sprite=9> " + Utility::GetAmountAsString(i_CurrentBonus));
}

}  // namespace voyage
