/*
 * Asks the player to confirm an order that is paid for with vouchers, and gives his answer to
 * LocalStore. Ask opens the sheet and Show fills it from the order and the account; the answer is
 * sent from Ended, not from the button.
 */
#include "game/economy/store/store_sheet.h"

#include <cmath>

#include "engine/ui/text.h"
#include "game/core/widgets/event_button.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

std::string WhenTheNextComes(const VoucherAccount& account) {
    if (account.IsFull())
        return {};
    // Part of a day counts as a whole one: 2.1 days are shown as 3, while 0.3 days, or a time
    // already past, give the text for soon.
    const int days = static_cast<int>(std::ceil((account.NextVoucher() - DeviceClock::UtcNow()).TotalDays()));
    return days <= 1 ? TextOf(LocID::id_StoreSheet_NextSoon)
                     : TextOf(LocID::id_StoreSheet_Next, {std::to_string(days)});
}

}  // namespace

void StoreSheet::Describe(Members& members) {
    ServiceSheet::Describe(members);
    members.Field("m_Product", m_Product);
    members.Field("m_Description", m_Description);
    members.Field("m_Price", m_Price);
    members.Field("m_Left", m_Left);
    members.Field("m_Note", m_Note);
    members.Field("m_PayButton", m_PayButton);
    members.Method("OnClickPay", &StoreSheet::OnClickPay);
}

void StoreSheet::Ask(const LocalStore::Order& order) {
    Open<StoreSheet>(WindowID::StoreSheet).Show(order);
}

void StoreSheet::Show(const LocalStore::Order& order) {
    const VoucherAccount& account = LocalStore::Get().Account();
    // Having exactly as many vouchers as the price is enough. With fewer, the note says so and the
    // button is disabled.
    const bool isShort = account.Vouchers() < order.m_Vouchers;
    m_Product->SetText(order.m_Name);
    m_Description->SetText(order.m_Description);
    m_Price->SetText(std::to_string(order.m_Vouchers));
    m_Left->SetText(std::to_string(account.Vouchers()));
    m_Note->SetText((isShort ? TextOf(LocID::id_StoreSheet_TooFew) + " " : "") + WhenTheNextComes(account));
    m_PayButton->SetDisabled(isShort);
}

void StoreSheet::OnClickPay() {
    // Set before closing, because Ended passes this flag on as the answer.
    m_IsConfirmed = true;
    Close();
}

void StoreSheet::Ended() {
    LocalStore::Get().Answer(m_IsConfirmed);
}

}  // namespace voyage
