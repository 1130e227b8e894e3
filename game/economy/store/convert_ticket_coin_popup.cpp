/*
 * Writes the player's conversion rate from tickets to coins into the window when it starts; the
 * conversion itself doesn't happen here.
 */
#include "game/economy/store/convert_ticket_coin_popup.h"

#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void ConvertTicketCoinPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_CoinsTxt", m_CoinsTxt);
}

void ConvertTicketCoinPopup::Started() {
    m_CoinsTxt->SetText(Utility::GetAmountAsString(Player().m_TicketsToCoinsConversionRate));
}

}  // namespace voyage
