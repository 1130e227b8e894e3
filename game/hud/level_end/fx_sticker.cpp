/*
 * Writes the number of coins won into a label, so that 25 reads "+25 Coins!".
 */
#include "game/hud/level_end/fx_sticker.h"

#include "engine/ui/text.h"

namespace voyage {

void FXSticker::Describe(Members& members) {
    members.Field("m_TicketsWon", m_TicketsWon);
    members.Method("ShowTicketsWon", &FXSticker::ShowTicketsWon);
}

void FXSticker::ShowTicketsWon(int i_Ticket) {
    m_TicketsWon->SetText("+" + std::to_string(i_Ticket) + " Coins!");
}

}  // namespace voyage
